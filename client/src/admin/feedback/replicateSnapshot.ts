import { isToolKey, resolveToolKey } from '../../data/toolKeys'
import { isRecord } from '../../lib/record'
import { sendWindowEvent } from '../../services/windowEvents'
import { hasPreferencesConsent } from '../../state/consent/consentRecord'
import { clearToolSession, type ToolRecord, writeToolConfig } from '../../state/toolStorage/toolStorage'

const isPlain = (value: unknown) => value === null || ['string', 'number', 'boolean'].includes(typeof value)

/** What a calculator can open again. A person may have sent anything; calculators read a list from its text too. */
export const readSnapshot = (snapshot: object): ToolRecord =>
  Object.fromEntries(
    Object.entries(snapshot).flatMap(([name, value]: [string, unknown]) => {
      if (isPlain(value)) return [[name, value]]
      return Array.isArray(value) && value.every(isRecord) ? [[name, JSON.stringify(value)]] : []
    }),
  )

/** Puts a person's figures into the operator's own calculator, and goes to the calculators. */
export function replicateSnapshot(toolKey: string, snapshot: object) {
  // Without the consent nothing is stored, and then the operator's own figures stay too.
  if (isToolKey(toolKey) && hasPreferencesConsent()) {
    const { tool } = resolveToolKey(toolKey)
    writeToolConfig(tool, readSnapshot(snapshot))
    // What the operator typed in this tab would come before it.
    clearToolSession(tool)
  }
  sendWindowEvent('talvo-navigate', 'tools')
}
