import type { Guide } from './guide'
import { UNWRITTEN } from './unwritten'

export const GUIDE: Guide = {
  ...UNWRITTEN,
  updated: '2026-05-26',
  verifiedGroups: ['hbp'],
  relatedGuides: ['fhsa-first-home-savings-account', 'mortgage-affordability-canada', 'rent-vs-buy-canada'],
  relatedTool: 'rrsp',
}
