import { beforeEach, expect, test } from 'vitest'
import { toastStore } from '../../toasts/toasts'
import { announceMerges } from './announcements'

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
