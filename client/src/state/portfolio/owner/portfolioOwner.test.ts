// @vitest-environment jsdom
import { expect, test } from 'vitest'
import { holding, portfolio } from '../../../../test/holdings'
import { settleLateWrites } from '../../../services/storage/lateWrites'
import { createPortfolioOwner } from './portfolioOwner'

test('a change that waits to be stored isn’t, once another tab has signed the person out', () => {
  localStorage.setItem('talvo_last_user_id', 'ada')
  const owner = createPortfolioOwner()
  owner.change(() => ({ portfolios: [portfolio('a', [holding('XIC.TO', 1)])], activeId: 'a' }))
  localStorage.clear()
  settleLateWrites()
  expect(Object.keys(localStorage)).toEqual([])
})
