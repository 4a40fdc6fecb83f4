import { isToolKey, resolveToolKey } from '../../data/toolKeys'
import { isRecord } from '../../lib/record'
import { sendWindowEvent } from '../../services/windowEvents'
import { hasPreferencesConsent } from '../../state/consent/consentRecord'
import { clearToolSession, type ToolRecord, writeToolConfig } from '../../state/toolStorage/toolStorage'

const isPlain = (value: unknown) => value === null || ['string', 'number', 'boolean'].includes(typeof value)

/**
 * Keeps only values that a calculator can read, since a person may have sent anything. Lists are stored as text, which
 * calculators can read too.
 */
export const readSnapshot = (snapshot: object): ToolRecord =>
  Object.fromEntries(
    Object.entries(snapshot).flatMap(([name, value]: [string, unknown]) => {
      if (isPlain(value)) return [[name, value]]
      return Array.isArray(value) && value.every(isRecord) ? [[name, JSON.stringify(value)]] : []
    }),
  )

/** Opens the calculators with a person's figures in place of the operator's own. */
export function replicateSnapshot(toolKey: string, snapshot: object) {
  // Without consent nothing can be stored, so the operator's own figures aren't removed either.
  if (isToolKey(toolKey) && hasPreferencesConsent()) {
    const { tool } = resolveToolKey(toolKey)
    writeToolConfig(tool, readSnapshot(snapshot))
    // Otherwise the calculator would restore what the operator typed in this tab.
    clearToolSession(tool)
  }
  sendWindowEvent('talvo-navigate', 'tools')
}
