import { beforeEach, expect, test } from 'vitest'
import { cash, holding, portfolio } from '../../../../test/holdings'
import { toastStore } from '../../toasts/toasts'
import { reconcilePortfolios } from '../merge/reconcile'
import { portfolioSignature } from '../signature'
import { announceMerges, isUndoable, withoutMerges } from './announcements'

const messages = () => toastStore.get().map(({ message }) => message)
beforeEach(() => toastStore.set([]))

test('cash whose amounts differed is called cash, not by its inner ticker', () => {
  const contestedTickers = ['UNLISTED-CASH', 'UNLISTED-CASH-USD', 'XIC.TO']
  announceMerges([{ portfolioId: 'a', contestedTickers, kept: null }])
  expect(messages()).toEqual([expect.stringContaining('different values for Cash, Cash USD, XIC.TO.')])
})

test('one holding that differed is spoken of in the singular, several in the plural', () => {
  for (const kept of ['ours', 'latest'] as const) {
    announceMerges([{ portfolioId: 'a', contestedTickers: ['XIC.TO'], kept }])
    announceMerges([{ portfolioId: 'a', contestedTickers: ['XIC.TO', 'VFV.TO'], kept }])
  }
  expect(messages()).toEqual([
    expect.stringMatching(/ XIC\.TO — this device's was kept\.$/),
    expect.stringMatching(/ XIC\.TO, VFV\.TO — this device's were kept\.$/),
    expect.stringMatching(/ XIC\.TO — the most recent was kept\.$/),
    expect.stringMatching(/ XIC\.TO, VFV\.TO — the most recent were kept\.$/),
  ])
})

test('“Undo” leaves alone what another device has added beside the cash that differed', () => {
  const ofFile = (id: string, amount: number) =>
    holding('UNLISTED-CASH', amount, { id, bookValue: amount }, { price: 1 })
  const typed = cash(500, 'CAD', { id: 'typed' })
  const undone = (changes: object) => {
    const lastSyncedSignature = portfolioSignature('a', [])
    const here = portfolio('a', [ofFile('here', 720)], { cloudId: 'c', lastSyncedSignature, ...changes })
    const before = { portfolios: [here], activeId: 'a' }
    const there = { id: 'c', name: 'a', holdings: [typed, ofFile('there', 710)], sync_enabled: true }
    const { state, merges } = reconcilePortfolios(before, [there])
    const shares = withoutMerges(state, merges, before).portfolios[0]?.holdings.map((row) => row.shares)
    return { shares: shares?.sort(), isOffered: isUndoable(state, merges, before) }
  }
  expect(undone({})).toEqual({ shares: [500, 720], isOffered: true })
  // This device's amount was kept, so there is nothing to undo.
  expect(undone({ dirtySince: 1 })).toEqual({ shares: [500, 720], isOffered: false })
})
