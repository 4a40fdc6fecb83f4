import { useCallback } from 'react'
import type { StorageKey } from '../../../data/storageKeys'
import { isRecord } from '../../../lib/record'
import { useStoredRecord } from '../../../lib/useStoredRecord'
import { readJson, safeLocalStorage, writeKey } from '../../../services/storage/browserStorage'
import { useOtherFigures } from '../../../state/session/personalFigures'
import { type FormFields, type FormValues, initialValues, readValues, storedRecord } from '../form/fields'

export const PLAN_LIMIT = 12
export const PLAN_NAME_LENGTH = 40

/** A plan that the person has saved under a name: its inputs, and the results that it had. */
export interface SavedPlan<F extends FormFields, S> {
  id: string
  name: string
  /** Milliseconds. */
  savedAt: number
  inputs: FormValues<F>
  summary: S
}

interface PlanKind<F extends FormFields, S> {
  key: StorageKey
  inputs: F
  /** Undefined for a damaged summary: the plan is then left out. */
  readSummary: (stored: Readonly<Record<string, unknown>>) => S | undefined
}

/** The plans of a device, newest first. One that is damaged is left out; the others stay. */
export function readPlans<F extends FormFields, S>({ key, inputs, readSummary }: PlanKind<F, S>) {
  const stored = readJson(safeLocalStorage(), key)
  if (!Array.isArray(stored)) return []
  return stored.filter(isRecord).flatMap((plan): SavedPlan<F, S>[] => {
    const { id, name, savedAt } = plan
    const summary = isRecord(plan.summary) ? readSummary(plan.summary) : undefined
    if (typeof id !== 'string' || !isRecord(plan.inputs) || summary === undefined) return []
    return [
      {
        id,
        name: typeof name === 'string' ? name : '',
        savedAt: typeof savedAt === 'number' ? savedAt : 0,
        inputs: readValues(inputs, plan.inputs, initialValues(inputs)),
        summary,
      },
    ]
  })
}

/** `kind` stays the same for as long as the calculator is open. */
export function useSavedPlans<F extends FormFields, S>(kind: PlanKind<F, S>) {
  const read = useCallback(() => readPlans(kind), [kind])
  // Follows other tabs: the next plan is stored together with this list, and must not replace theirs.
  const [plans, setPlans] = useStoredRecord(kind.key, read)
  // Somebody who signs in while the calculator is open gets theirs back.
  useOtherFigures(useCallback(() => setPlans(read()), [read, setPlans]))
  const replace = (next: SavedPlan<F, S>[]) => {
    setPlans(next)
    const stored = next.map((plan) => ({ ...plan, inputs: storedRecord(kind.inputs, plan.inputs) }))
    writeKey(safeLocalStorage(), kind.key, JSON.stringify(stored))
  }
  return {
    plans,
    isFull: plans.length >= PLAN_LIMIT,
    /** Without a name, the plan gets `defaultName` with its number. */
    save(name: string, defaultName: (n: number) => string, inputs: FormValues<F>, summary: S) {
      if (plans.length >= PLAN_LIMIT) return
      // `randomUUID` exists only on pages that were loaded over HTTPS or from this machine.
      const id =
        'randomUUID' in crypto
          ? crypto.randomUUID()
          : `${Date.now()}-${Math.random().toString(36).slice(2, 8)}`
      const ownName = name.trim().slice(0, PLAN_NAME_LENGTH) || defaultName(plans.length + 1)
      replace([{ id, name: ownName, savedAt: Date.now(), inputs, summary }, ...plans])
    },
    remove: (id: string) => replace(plans.filter((plan) => plan.id !== id)),
  }
}
