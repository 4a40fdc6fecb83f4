import type { Guide } from './guide'
import { UNWRITTEN } from './unwritten'

export const GUIDE: Guide = {
  ...UNWRITTEN,
  updated: '2026-05-22',
  relatedGuides: [
    'mortgage-affordability-canada',
    'hbp-rrsp-home-buyers-plan-canada',
    'capital-gains-investment-property-canada',
  ],
  relatedTool: 'rentbuy',
}
