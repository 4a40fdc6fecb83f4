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
  /** Fields that keep following `defaults` until somebody changes them: the profile may load after the form. */
  follows?: readonly (keyof F)[]
  /** Figures of the profile that are remembered beside the form, to see later which of them have changed. */
  shared?: ToolRecord
  /** Converts a record of an earlier release. It must accept any record. */
  migrate?: (record: ToolRecord) => ToolRecord
  /**
   * Returns the fields that have to change because of a change in others. `before` is null for a form that has just
   * been opened or reset.
   */
  rules?: (values: FormValues<F>, before: FormValues<F> | null) => Partial<FormValues<F>> | undefined
}

export interface OpenedForm<V> {
  values: V
  /** The record as it is stored. */
  stored: ToolRecord | null
  /** True if the record comes from an earlier visit, not from this tab. */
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

/** Another calculator's saved form, for one that starts from its figures; null if there is none. */
export function readSavedForm<F extends FormFields>(
  tool: ToolKey,
  fields: F,
  { defaults, migrate }: Pick<FormOptions<F>, 'defaults' | 'migrate'> = {},
): FormValues<F> | null {
  const saved = readToolConfig(tool)
  if (!saved) return null
  return readValues(fields, migrate ? migrate(saved) : saved, { ...initialValues(fields), ...defaults })
}

/**
 * The form as this tab last had it, or as an earlier visit left it. Null as long as it isn't known who is signed in.
 */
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
