import type { Guide } from './guide'
import { QUEBEC_RATES_PAGE } from './sources'
import { UNWRITTEN } from './unwritten'

export const GUIDE: Guide = {
  ...UNWRITTEN,
  updated: '2026-05-22',
  sources: [QUEBEC_RATES_PAGE],
  relatedGuides: [
    'dividend-tax-credit-canada',
    'capital-gains-investment-property-canada',
    'rrsp-vs-tfsa-vs-fhsa',
  ],
  relatedTool: 'payroll',
}
