import {
  type ControlKey,
  type ControlState,
  type KillSwitchEntry,
  MAX_CONTROL_TEXT,
  SWITCHABLE_FEATURES,
} from '../../client/src/data/controls'
import { TOOL_KEYS } from '../../client/src/data/toolKeys'
import type { ControlRow } from '../../client/src/data/wire/admin/controls'
import type { Backend } from '../app'
import { checkFields } from '../body'
import { invalid, notFound } from '../refusal'
import type { Store } from '../store'
import type { Answer } from './adminRoutes'

const CONTROL_KEYS: readonly string[] = [
  'maintenance',
  ...SWITCHABLE_FEATURES.map((key) => `feature:${key}` as const),
  ...TOOL_KEYS.map((key) => `tool:${key}` as const),
] satisfies ControlKey[]

const TEXT_FIELDS = ['message_en', 'message_fr', 'reason'] as const

const NOTHING_SAID = { message_en: null, message_fr: null, eta: null, level: 'soft', reason: null } as const

const forPeople = ({ message_en, message_fr, eta }: ControlRow): KillSwitchEntry => ({
  message_en,
  message_fr,
  eta,
})

/** Without those whose switch is gone: nobody could switch them on again. */
const listRows = (store: Store) =>
  store.list<ControlRow>('controls').filter(({ key }) => CONTROL_KEYS.includes(key))

/** What the operators have switched off, without anything that is only for them. */
export function controlState(store: Store): ControlState {
  const off = listRows(store).filter(({ disabled }) => disabled)
  const under = (prefix: string) =>
    Object.fromEntries(
      off
        .filter(({ key }) => key.startsWith(prefix))
        .map((row) => [row.key.slice(prefix.length), forPeople(row)]),
    )
  const maintenance = off.find(({ key }) => key === 'maintenance')
  return {
    toolsDisabled: under('tool:'),
    featuresDisabled: under('feature:'),
    maintenance: maintenance ? { ...forPeople(maintenance), level: maintenance.level } : null,
  }
}

function readEta(eta: string | null): string | null {
  if (eta === null) return null
  const instant = new Date(eta)
  if (Number.isNaN(instant.getTime())) throw invalid('eta is no time.', { field: 'eta' })
  return instant.toISOString()
}

/** The message and the other details of something that is switched off. */
function readNotice(body: Record<string, unknown>) {
  const given = checkFields(body, {
    'message_en?': ['text', 'null'],
    'message_fr?': ['text', 'null'],
    'reason?': ['text', 'null'],
    'eta?': ['text', 'null'],
    'level?': ['text'],
  })
  const { message_en = null, message_fr = null, reason = null, eta = null, level = 'soft' } = given
  for (const field of TEXT_FIELDS) {
    if ((given[field] ?? '').length > MAX_CONTROL_TEXT) {
      throw invalid(`${field} has more than ${MAX_CONTROL_TEXT} characters.`, { field })
    }
  }
  if (level !== 'soft' && level !== 'hard') throw invalid('level is soft or hard.', { field: 'level' })
  return { message_en, message_fr, reason, eta: readEta(eta), level } as const
}

export function controlAnswers(answer: Answer, { store, now }: Backend) {
  answer('GET /admin/controls', () => listRows(store))

  answer('PATCH /admin/controls/:key', ({ path: { key }, body, note }) => {
    if (!CONTROL_KEYS.includes(key)) throw notFound(`switch “${key}”`)
    const { disabled } = checkFields(body, { disabled: ['boolean'] })
    const before = store.get<ControlRow>('controls', key)
    const wasOff = before?.disabled === true
    let row: ControlRow
    if (disabled) {
      const since = wasOff ? before.disabled_at : new Date(now()).toISOString()
      row = { key, disabled: true, ...readNotice(body), disabled_at: since }
    } else {
      // The messages are kept, in case somebody pressed the wrong button. The time when it would be back isn't.
      const { message_en = null, message_fr = null } = before ?? {}
      row = { key, disabled: false, ...NOTHING_SAID, message_en, message_fr, disabled_at: null }
    }
    store.atomically(() => {
      store.put('controls', key, row)
      const { message_en, message_fr, eta, level, reason } = row
      if (!row.disabled) note('control_enabled', { details: { key } })
      else {
        const details = { key, reason, message_en, message_fr, eta, ...(key === 'maintenance' && { level }) }
        note(wasOff ? 'control_edited' : 'control_disabled', { details })
      }
    })
    return row
  })
}
