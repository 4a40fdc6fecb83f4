import { expect, test } from 'vitest'
import { toastStore } from '../../toasts/toasts'
import { announceMerges } from './announcements'

test('cash whose amounts differed is called cash, not by its inner ticker', () => {
  const contestedTickers = ['UNLISTED-CASH', 'UNLISTED-CASH-USD', 'XIC.TO']
  announceMerges([{ portfolioId: 'a', contestedTickers, kept: null }], () => {})
  expect(toastStore.get().map(({ message }) => message)).toEqual([
    expect.stringContaining('different values for Cash, Cash USD, XIC.TO.'),
  ])
})
