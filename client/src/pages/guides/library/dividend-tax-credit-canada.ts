import type { Guide } from './guide'
import { DIVIDEND_CREDIT_PAGE } from './sources'
import { UNWRITTEN } from './unwritten'

export const GUIDE: Guide = {
  ...UNWRITTEN,
  updated: '2026-05-24',
  sources: [DIVIDEND_CREDIT_PAGE],
  relatedGuides: ['capital-gains-investment-property-canada', 'quebec-income-tax', 'tfsa-contribution-room'],
  relatedTool: 'payroll',
}
