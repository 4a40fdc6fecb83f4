import type { ToolKey } from '../../../data/toolKeys'
import { isStorageScopeResolved } from '../../../state/identity/storageIdentity'
import {
  readToolConfig,
  readToolSession,
  readToolShared,
  type ToolRecord,
} from '../../../state/toolStorage/toolStorage'
import { changedFieldKeys } from './completion'
import { type FormFields, type FormValues, initialValues, readValues } from './fields'

export interface FormOptions<F extends FormFields> {
  /** Defaults that depend on the person, such as a rate from their profile. */
  defaults?: Partial<FormValues<F>>
  /** Fields that go on following `defaults` until somebody changes them: the profile may arrive after the form. */
  follows?: readonly (keyof F)[]
  /** Figures of the profile that are remembered beside the form, to see later which of them have changed. */
  shared?: ToolRecord
  /** Brings an older record into today's shape; it must take any record. */
  migrate?: (record: ToolRecord) => ToolRecord
  /**
   * What one field means for others: gives those that follow from a change. `before` is null for a form that has just
   * been opened or reset.
   */
  rules?: (values: FormValues<F>, before: FormValues<F> | null) => Partial<FormValues<F>> | undefined
}

export interface OpenedForm<V> {
  values: V
  /** As it lies in storage. */
  stored: ToolRecord | null
  /** From an earlier visit, not from this tab. */
  isFromEarlierVisit: boolean
  sharedDiffs: Readonly<Record<string, true>>
}

function changedShared(tool: ToolKey, current: ToolRecord | undefined) {
  const then = current && readToolShared(tool)
  if (!then) return {}
  const changed = changedFieldKeys(then, current).filter(
    (name) => then[name] !== undefined && current[name] !== undefined,
  )
  return Object.fromEntries(changed.map((name) => [name, true as const]))
}

/** What another calculator has saved, for one that starts from its figures; null without it. */
export function readSavedForm<F extends FormFields>(
  tool: ToolKey,
  fields: F,
  { defaults, migrate }: Pick<FormOptions<F>, 'defaults' | 'migrate'> = {},
): FormValues<F> | null {
  const saved = readToolConfig(tool)
  if (!saved) return null
  return readValues(fields, migrate ? migrate(saved) : saved, { ...initialValues(fields), ...defaults })
}

/** The form as this tab last had it, or as an earlier visit left it; null while nobody is known. */
export function openForm<F extends FormFields>(
  tool: ToolKey,
  fields: F,
  defaults: FormValues<F>,
  { shared, migrate }: FormOptions<F>,
): OpenedForm<FormValues<F>> | null {
  if (!isStorageScopeResolved()) return null
  const saved = readToolConfig(tool)
  const session = readToolSession(tool)
  const stored = session ?? saved
  const isFromEarlierVisit = saved !== null && session === null
  return {
    values: stored ? readValues(fields, migrate ? migrate(stored) : stored, defaults) : defaults,
    stored,
    isFromEarlierVisit,
    sharedDiffs: isFromEarlierVisit ? changedShared(tool, shared) : {},
  }
}
