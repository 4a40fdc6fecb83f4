import { expect, test } from 'vitest'
import { holding, portfolio } from '../../../test/holdings'
import { memoryStorage } from '../../../test/memoryStorage'
import type { KeyValueStorage } from '../../services/storage/browserStorage'
import { defaultPortfolioState } from '../portfolio/collection'
import { holdGuestData } from './holdGuestData'
import { heldReasonIfRecent, readHeldManifest, writeHeldManifest } from './manifest'
import { clearHeldData, restoreHeldData } from './restoreHeldData'

const collectionOf = (...ids: string[]) =>
  JSON.stringify({ portfolios: ids.map((id) => portfolio(id, [holding('XIC.TO', 1)])), activeId: ids[0] })

const PORTFOLIOS = 'finance_portfolios_v1'
const HELD = `talvo_held:${PORTFOLIOS}`
const live = {
  [PORTFOLIOS]: collectionOf('a'),
  talvo_sync_enabled: 'true',
  finance_shared_profile: '{"income":"85000"}',
}
const ada = { user: 'uada', reason: 'revoked', now: 1_000 } as const

function signIn(storage: KeyValueStorage) {
  const result = restoreHeldData(storage, { user: ada.user })
  clearHeldData(storage)
  return result
}

test('held, gone from view, and back for the same person', () => {
  const storage = memoryStorage({ ...live, theme: 'dark' })
  expect(holdGuestData(storage, ada)).toMatchObject({ ok: true, held: Object.keys(live) })
  expect([...storage.texts.keys()].filter((key) => !key.startsWith('talvo_held'))).toEqual(['theme'])
  expect(signIn(storage)).toMatchObject({
    outcome: 'restored',
    keys: Object.keys(live),
  })
  expect(Object.fromEntries(storage.texts)).toEqual({ ...live, theme: 'dark' })
  expect(restoreHeldData(storage, { user: 'uada' }).outcome).toBe('none')
})

const synced = { talvo_sync_enabled: 'true', talvo_settings_agreed: '{"theme":"dark"}' }
const inCloud = JSON.stringify({
  portfolios: [portfolio('b', [holding('XIC.TO', 1)], { cloudId: '1' })],
  activeId: 'b',
})
const sent = { annualIncome: '60000', inAccount: ['annualIncome'], toSend: [] }
const profileOf = (profile: object) => ({ finance_shared_profile: JSON.stringify(profile) })

test.each([
  [
    'an account that was opened by mistake',
    { ...synced, [PORTFOLIOS]: JSON.stringify(defaultPortfolioState()) },
    'ada',
  ],
  ['figures that their account gives back', { ...synced, [PORTFOLIOS]: inCloud, ...profileOf(sent) }, 'ada'],
  ['rates that the hub has filled in', { finance_shared_profile: '{"sharedReturnRate":"5"}' }, 'ada'],
  ['a portfolio without sync', { [PORTFOLIOS]: inCloud }, 'bob'],
  ['an income that was never sent', profileOf({ annualIncome: '60000' }), 'bob'],
  ['an income that was changed and not sent yet', profileOf({ ...sent, toSend: ['annualIncome'] }), 'bob'],
  ['a rate of his own', profileOf({ sharedReturnRate: '7', assumed: [] }), 'bob'],
])('Bob signs in while Ada’s figures wait, and his session ends with %s', (_, figures, kept) => {
  const storage = memoryStorage(live)
  holdGuestData(storage, ada)
  expect(restoreHeldData(storage, { user: 'ubob' }).keys).toEqual([])
  clearHeldData(storage)
  expect(storage.texts.has(PORTFOLIOS)).toBe(false)
  for (const [key, text] of Object.entries(figures)) storage.texts.set(key, text)
  expect(holdGuestData(storage, { user: 'ubob', reason: 'away', now: 2_000 }).ok).toBe(true)
  expect(readHeldManifest(storage)?.user).toBe(`u${kept}`)
  expect(storage.texts.get(HELD) === live[PORTFOLIOS]).toBe(kept === 'ada')
})

test('somebody who had switched the sync off, and turns it on before they sign in again, has it on', () => {
  const storage = memoryStorage({ ...live, talvo_sync_enabled: 'false' })
  holdGuestData(storage, ada)
  const press = String(Date.now())
  storage.texts.set('talvo_sync_enabled', press)
  signIn(storage)
  expect(storage.texts.get('talvo_sync_enabled')).toBe(press)
  expect([...storage.texts.keys()].some((key) => key.startsWith('talvo_held'))).toBe(false)
})

test('an untouched device has nothing to hold, but the person is told why they were signed out', () => {
  const storage = memoryStorage({
    [PORTFOLIOS]: JSON.stringify(defaultPortfolioState()),
    finance_shared_profile: '{"income":"","toSend":[]}',
  })
  expect(holdGuestData(storage, ada).held).toEqual([])
  const days30 = 30 * 24 * 3_600_000
  expect([heldReasonIfRecent(storage, 1_000 + days30), heldReasonIfRecent(storage, 1_001 + days30)]).toEqual([
    'revoked',
    null,
  ])
})

test('a second hold keeps the first time, the first copies and the stronger reason', () => {
  const storage = memoryStorage(live)
  holdGuestData(storage, ada)
  storage.texts.set(PORTFOLIOS, collectionOf('later'))
  storage.texts.set('talvo-score-v1', '{}')
  const second = holdGuestData(storage, { ...ada, reason: 'ended', now: 9_000 })
  expect(second.held).toEqual(['talvo-score-v1'])
  expect(readHeldManifest(storage)).toMatchObject({
    at: 1_000,
    reason: 'revoked',
    keys: [...Object.keys(live), 'talvo-score-v1'],
  })
  expect(storage.texts.get(HELD)).toBe(live[PORTFOLIOS])
})

// Copies without the manifest would belong to nobody, and be lost.
test.each(['talvo_held:finance_shared_profile', 'talvo_held_meta'])(
  'a storage that refuses %s during the hold has everything where it was',
  (refused) => {
    const storage = memoryStorage(live)
    storage.refuses = (key) => key === refused
    expect(holdGuestData(storage, ada)).toMatchObject({ ok: false, held: [] })
    expect(Object.fromEntries(storage.texts)).toEqual(live)
  },
)

test('a page that closes halfway loses nothing, at the hold or at the restore', () => {
  const storage = memoryStorage(live)
  const states: Record<string, string>[] = []
  const { setItem, removeItem } = storage
  storage.setItem = (key, text) => {
    setItem(key, text)
    states.push(Object.fromEntries(storage.texts))
  }
  storage.removeItem = (key) => {
    removeItem(key)
    states.push(Object.fromEntries(storage.texts))
  }
  holdGuestData(storage, ada)
  signIn(storage)
  for (const state of states) {
    const reopened = memoryStorage(state)
    signIn(reopened)
    expect(Object.fromEntries(reopened.texts)).toEqual(live)
  }
})

test('a storage that takes nothing at all keeps what is held', () => {
  const storage = memoryStorage(live)
  holdGuestData(storage, ada)
  storage.refuses = () => true
  expect(signIn(storage).keys).toEqual([])
  storage.refuses = () => false
  expect(restoreHeldData(storage, { user: 'uada' }).keys).toEqual(Object.keys(live))
})

test('everything fits back into a full storage, since there is never a second copy', () => {
  const storage = memoryStorage(live)
  holdGuestData(storage, ada)
  storage.limit = [...storage.texts].reduce((sum, [key, text]) => sum + key.length + text.length, 0)
  expect(signIn(storage).keys).toEqual(Object.keys(live))
  expect(Object.fromEntries(storage.texts)).toEqual(live)
})

test('a copy that can’t be written back waits, and never replaces newer work', () => {
  const storage = memoryStorage(live)
  holdGuestData(storage, ada)
  storage.refuses = (key) => key === PORTFOLIOS || key === 'finance_shared_profile'
  expect(signIn(storage).keys).not.toContain(PORTFOLIOS)
  expect(storage.texts.get(HELD)).toBe(live[PORTFOLIOS])

  storage.refuses = () => false
  storage.texts.set(PORTFOLIOS, collectionOf('newer'))
  storage.texts.set('finance_shared_profile', '{"income":"90000"}')
  signIn(storage)
  expect(storage.texts.get(PORTFOLIOS)).toBe(collectionOf('newer'))

  // The session ended again without the person's asking. Both collections come back, beside the one made as a guest,
  // with the newer profile.
  holdGuestData(storage, { ...ada, now: 5_000 })
  expect(storage.texts.has(PORTFOLIOS)).toBe(false)
  storage.texts.set(PORTFOLIOS, collectionOf('of a guest'))
  signIn(storage)
  expect(storage.texts.get('finance_shared_profile')).toBe('{"income":"90000"}')
  expect(JSON.parse(storage.texts.get(PORTFOLIOS) ?? '')).toMatchObject({
    portfolios: [{ id: 'a' }, { id: 'newer' }, { id: 'of a guest' }],
    activeId: 'a',
  })
  expect([...storage.texts.keys()].some((key) => key.startsWith('talvo_held'))).toBe(false)
})

test.each([
  ['the waiting copy', '{', collectionOf('newer')],
  ['the newer collection', collectionOf('a'), '{'],
])('where %s can’t be read, the other is held and the damaged text is kept', (_, copy, newer) => {
  const storage = memoryStorage({ [PORTFOLIOS]: newer, [HELD]: copy })
  writeHeldManifest(storage, { version: 1, user: 'uada', at: 1, reason: 'away', keys: [] })
  expect(holdGuestData(storage, ada).ok).toBe(true)
  expect(storage.texts.get(HELD)).toBe(copy === '{' ? newer : copy)
  expect(storage.texts.get('talvo_held:finance_portfolios_unreadable')).toBe('{')
  expect(storage.texts.has(PORTFOLIOS)).toBe(false)
})

test('copies without a known owner are given to nobody', () => {
  const storage = memoryStorage({ ...live, 'talvo_held:talvo-score-v1': 'of somebody else' })
  expect(holdGuestData(storage, ada).ok).toBe(true)
  signIn(storage)
  expect(Object.fromEntries(storage.texts)).toEqual(live)
})

test('a copy that waits replaces an untouched default', () => {
  const storage = memoryStorage(live)
  holdGuestData(storage, ada)
  storage.refuses = (key) => key === PORTFOLIOS
  restoreHeldData(storage, { user: 'uada' })
  storage.refuses = () => false
  storage.texts.set(PORTFOLIOS, JSON.stringify(defaultPortfolioState()))
  expect(restoreHeldData(storage, { user: 'uada' }).keys).toEqual([PORTFOLIOS])
  expect(storage.texts.get(PORTFOLIOS)).toBe(live[PORTFOLIOS])
})

test.each([{ version: 2 }, { user: '' }, { reason: 'toString' }, { keys: [1] }, { at: null }])(
  'a manifest with %o counts as none',
  (change) => {
    const manifest = { version: 1, user: 'uada', at: 1, reason: 'away', keys: [], ...change }
    const storage = memoryStorage({ talvo_held_meta: JSON.stringify(manifest), [HELD]: 'x' })
    expect(restoreHeldData(storage, { user: 'uada' }).outcome).toBe('none')
    expect(storage.texts.get(HELD)).toBe('x')
  },
)
