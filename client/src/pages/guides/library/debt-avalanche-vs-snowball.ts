import type { Guide } from './guide'
import { MANAGING_DEBT_PAGE } from './sources'
import { UNWRITTEN } from './unwritten'

export const GUIDE: Guide = {
  ...UNWRITTEN,
  updated: '2026-07-02',
  reviewCadenceMonths: 24,
  sources: [MANAGING_DEBT_PAGE],
  relatedGuides: ['rent-vs-buy-canada', 'mortgage-affordability-canada', 'rrsp-vs-tfsa-vs-fhsa'],
  relatedTool: 'debt',
}
