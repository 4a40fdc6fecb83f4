import { SESSION_KEYS } from '../../data/storageKeys'
import { isRecord } from '../../lib/record'
import { readJson, removeKey, safeSessionStorage, writeKey } from '../../services/storage/browserStorage'

export const FIRE_HANDOFF_KEY = SESSION_KEYS.fireHandoff

/** What the retirement calculator hands over to the drawdown planner. Dollars a year, whole; rates in percent. */
export interface FireHandoff {
  source: 'fire'
  portfolioAtRetirement: number
  retirementAge: number
  province?: string
  expectedReturnPct?: number
  inflationPct?: number
  annualSpend?: number
  cppStartAge: number
  cppYears: number
  /** CPP or QPP; only where the calculator worked it out. */
  cppAnnualAt65?: number
  oasStartAge: number
}

export const saveFireToDrawdownHandoff = (handoff: FireHandoff) =>
  writeKey(safeSessionStorage(), FIRE_HANDOFF_KEY, JSON.stringify(handoff))

/** Returns it once: whatever was stored is gone afterwards. Optional fields are the reader's to check. */
export function takeFireHandoff(): FireHandoff | undefined {
  const stored = readJson(safeSessionStorage(), FIRE_HANDOFF_KEY)
  removeKey(safeSessionStorage(), FIRE_HANDOFF_KEY)
  const valid =
    isRecord(stored) &&
    stored.source === 'fire' &&
    Number.isFinite(stored.portfolioAtRetirement) &&
    Number.isFinite(stored.retirementAge)
  return valid ? (stored as unknown as FireHandoff) : undefined
}
