// @vitest-environment jsdom
import { expect, test, vi } from 'vitest'
import { openBrowser } from '../../../../test/browserTabs'
import { holding, portfolio } from '../../../../test/holdings'
import { memoryStorage } from '../../../../test/memoryStorage'
import { settleLateWrites } from '../../../services/storage/lateWrites'
import { toastStore } from '../../toasts/toasts'
import {
  changePortfolio,
  duplicatePortfolioInState,
  isLive,
  restorePortfolio,
  softDeletePortfolioInState,
} from '../collection'
import { reconcilePortfolios } from '../merge/reconcile'
import type { Holding } from '../types'
import { createPortfolioOwner } from './portfolioOwner'

test('a change that waits to be stored is dropped once another tab has signed the person out', () => {
  localStorage.setItem('talvo_last_user_id', 'ada')
  const owner = createPortfolioOwner()
  owner.change(() => ({ portfolios: [portfolio('a', [holding('XIC.TO', 1)])], activeId: 'a' }))
  localStorage.clear()
  settleLateWrites()
  expect(Object.keys(localStorage)).toEqual([])
})

test.each([
  ['that knew earlier saves', ['VFV.TO']],
  ['that knew none', []],
])('a busy tab %s overwrites 20 saves of another one, and none is lost', async (_, before) => {
  const stored = { portfolios: [portfolio('a', [holding('XIC.TO', 1)])], activeId: 'a' }
  const browser = openBrowser({ finance_portfolios_v1: JSON.stringify(stored) })
  const [busy, other] = [browser.open(), browser.open()]
  const buy = ({ inTab, owner }: typeof busy, ticker: string) =>
    inTab(() => owner.changeHoldings((all) => [...all, holding(ticker, 1)]))
  for (const ticker of before) buy(busy, ticker)
  await Promise.resolve()
  busy.beBusy()
  const missed = Array.from({ length: 20 }, (_, i) => `T${i}`)
  for (const ticker of missed) buy(other, ticker)
  buy(busy, 'ZAG.TO')
  busy.beFree()
  await new Promise((resolve) => setTimeout(resolve))
  const all = ['XIC.TO', ...before, 'ZAG.TO', ...missed].sort()
  for (const { owner } of [busy, other]) {
    const held = owner.collection.get().portfolios[0]?.holdings ?? []
    expect(held.map(({ tickerData }) => tickerData.ticker).sort()).toEqual(all)
  }
})

test.each([
  ['closed', false],
  ['loaded anew', true],
])('what a tab had saved stays, also when it is %s before a busy one writes over it', async (_, returns) => {
  vi.useFakeTimers()
  const debt = { accountName: 'Margin', amount: 500, currency: 'CAD' }
  const stored = portfolio('a', [holding('XIC.TO', 1)], { liabilities: [debt] })
  const browser = openBrowser({
    finance_portfolios_v1: JSON.stringify({ portfolios: [stored], activeId: 'a' }),
  })
  const [busy, other] = [browser.open(), browser.open()]
  const change = ({ inTab, owner }: typeof busy, update: (all: readonly Holding[]) => Holding[]) =>
    inTab(() => owner.changeHoldings(update))
  const buy = (tab: typeof busy, ticker: string) => change(tab, (all) => [...all, holding(ticker, 1)])
  busy.beBusy()
  for (const ticker of ['SOLD.TO', 'VFV.TO']) buy(other, ticker)
  change(other, (all) => all.filter(({ tickerData }) => tickerData.ticker !== 'SOLD.TO'))
  other.close()
  const later = returns ? [browser.open()] : []
  busy.inTab(() =>
    busy.owner.change((all) => changePortfolio(all, 'a', (one) => ({ ...one, liabilities: [] }))),
  )
  buy(busy, 'ZAG.TO')
  busy.beFree()
  await vi.advanceTimersByTimeAsync(100)
  for (const tab of later) buy(tab, 'XEF.TO')
  await vi.advanceTimersByTimeAsync(10_000)
  vi.useRealTimers()
  const all = ['VFV.TO', 'XIC.TO', 'ZAG.TO', ...(returns ? ['XEF.TO'] : [])].sort()
  for (const { owner } of [busy, browser.open(), ...later]) {
    const [held] = owner.collection.get().portfolios
    expect(held?.holdings.map(({ tickerData }) => tickerData.ticker).sort()).toEqual(all)
    expect(held?.liabilities).toEqual([])
  }
})

test('portfolios that a busy tab stores after their person has signed out are shown to nobody', async () => {
  const stored = { portfolios: [portfolio('a', [holding('XIC.TO', 1)])], activeId: 'a' }
  const browser = openBrowser({
    talvo_last_user_id: 'ada',
    finance_portfolios_v1: JSON.stringify(stored),
  })
  const [busy, other] = [browser.open(), browser.open()]
  const buy = ({ inTab, owner }: typeof busy, ticker: string) =>
    inTab(() => owner.changeHoldings((all) => [...all, holding(ticker, 1)]))
  const held = ({ owner }: typeof busy) =>
    owner.collection.get().portfolios.flatMap(({ holdings }) => holdings.map((row) => row.tickerData.ticker))
  buy(busy, 'VFV.TO')
  busy.beBusy()
  other.inTab(() => {
    for (const key of ['finance_portfolios_v1', 'finance_portfolio_holdings', 'talvo_last_user_id'])
      localStorage.removeItem(key)
    localStorage.setItem('talvo_last_departure', '1')
    other.owner.reopen()
  })
  buy(other, 'GUEST.TO')
  buy(busy, 'LATE.TO')
  await new Promise((resolve) => setTimeout(resolve))
  expect(held(browser.open())).toEqual(['GUEST.TO'])
  busy.beFree()
  busy.inTab(busy.owner.reopen)
  await new Promise((resolve) => setTimeout(resolve))
  for (const tab of [busy, other, browser.open()]) expect(held(tab)).toEqual(['GUEST.TO'])
})

test('a portfolio of the account that two tabs add at the same moment is there once', async () => {
  const browser = openBrowser()
  const [busy, other] = [browser.open(), browser.open()]
  const row = { id: 'r', name: 'Theirs', holdings: [holding('XIC.TO', 1)], sync_enabled: true }
  busy.beBusy()
  for (const { inTab, owner } of [other, busy]) {
    inTab(() => owner.change((current) => reconcilePortfolios(current, [row]).state))
  }
  busy.beFree()
  await new Promise((resolve) => setTimeout(resolve))
  for (const { owner } of [busy, other, browser.open()]) {
    expect(owner.collection.get().portfolios).toMatchObject([{ cloudId: 'r', holdings: [{ shares: 1 }] }])
  }
})

/** A page in the background, which stores everything at once, on a device with little room. */
function openWithin(limit: number, initial: object = {}) {
  const storage = memoryStorage({ finance_portfolios_v1: JSON.stringify(initial) })
  storage.limit = limit
  vi.stubGlobal('localStorage', storage)
  vi.spyOn(document, 'hidden', 'get').mockReturnValue(true)
  toastStore.set([])
  return { storage, owner: createPortfolioOwner() }
}
const many = Array.from({ length: 100 }, (_, i) => holding(`T${i}`, 1))
const sizeOfMany = JSON.stringify(many).length

test('when the storage is full, removed portfolios give way, except the latest and those that the account still has', () => {
  const [mine, unheard, heard] = [
    portfolio('a', many),
    portfolio('unheard', many, { deletedAt: '2026-01-01T00:00:00Z', cloudId: 'u' }),
    portfolio('heard', many, { deletedAt: '2026-01-02T00:00:00Z', cloudId: 'h', isRemovedInCloud: true }),
  ]
  const { owner } = openWithin(6 * sizeOfMany, { portfolios: [mine, unheard, heard], activeId: 'a' })
  let latest: string | null = null
  for (let copy = 0; copy < 17; copy++) {
    owner.changePortfolios((all) => {
      const { state, newId } = duplicatePortfolioInState(all, 'a')
      latest = newId
      return state
    })
    owner.changePortfolios((all) => softDeletePortfolioInState(all, latest ?? '', Date.now() + copy))
  }
  owner.changeHoldings((all) => [...all, holding('VFV.TO', 1)])
  expect(toastStore.get()).toEqual([])
  const reloaded = createPortfolioOwner()
  const ids = reloaded.collection.get().portfolios.map(({ id }) => id)
  expect(ids).toEqual(expect.arrayContaining(['a', 'unheard', latest]))
  expect(ids).not.toContain('heard')
  reloaded.change((all) => restorePortfolio(all, latest ?? ''))
  const live = reloaded.collection.get().portfolios.filter(isLive)
  expect(live.map(({ holdings }) => holdings.length)).toEqual([101, 100])
})

test('the note of what was entered last leaves its room to the portfolios, and stays when they can’t be stored', () => {
  const { storage, owner } = openWithin(1.5 * sizeOfMany)
  owner.change(() => ({ portfolios: [portfolio('a', many)], activeId: 'a' }))
  expect(toastStore.get()).toEqual([])
  expect(createPortfolioOwner().collection.get().portfolios[0]?.holdings).toHaveLength(100)
  storage.refuses = (key) => key === 'finance_portfolios_v1'
  owner.changeHoldings((all) => [...all, holding('VFV.TO', 1)])
  expect(toastStore.get()).toHaveLength(1)
  expect(createPortfolioOwner().collection.get().portfolios[0]?.holdings).toHaveLength(101)
})
