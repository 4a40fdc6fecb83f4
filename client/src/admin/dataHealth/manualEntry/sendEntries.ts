import type { ManualValueWire, MatrixWire } from '../../../data/wire/admin/dataSources'
import { callAdmin } from '../../api/callAdmin'

/** The figures to send, by source. */
export type ManualData = Readonly<Record<string, Readonly<Record<string, ManualValueWire>> | MatrixWire>>

export const countValues = (data: ManualData) =>
  Object.values(data).reduce((count, figures) => count + Object.keys(figures).length, 0)

/** So few of the values that the operator may have missed the others. */
export const isPartial = (sent: number, fieldCount: number) =>
  fieldCount >= 3 && sent > 0 && sent < Math.ceil(fieldCount / 2)

/** Sends each source its own figures, one after the other. Returns a message for each that wasn't saved. */
export async function sendEntries(data: ManualData): Promise<readonly string[]> {
  const failures: string[] = []
  for (const [key, figures] of Object.entries(data)) {
    if (Object.keys(figures).length === 0) continue
    const answer = await callAdmin(
      'POST /admin/data-sources/:key/manual',
      { key, body: { data: figures } },
      { errorContext: 'data_health' },
    )
    if (answer.ok) continue
    const { stage, devMessage } = answer.error
    failures.push(`${key}: ${stage ? `[${stage}] ` : ''}${devMessage}`)
  }
  return failures
}
