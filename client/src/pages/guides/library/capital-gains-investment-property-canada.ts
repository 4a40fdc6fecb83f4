import type { Guide } from './guide'
import { UNWRITTEN } from './unwritten'

export const GUIDE: Guide = {
  ...UNWRITTEN,
  updated: '2026-07-02',
  published: '2026-05-22',
  verifiedGroups: ['capgains'],
  relatedGuides: ['rent-vs-buy-canada', 'mortgage-affordability-canada', 'dividend-tax-credit-canada'],
  relatedTool: 'capgains',
}
