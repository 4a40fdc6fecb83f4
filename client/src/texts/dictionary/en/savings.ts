import { TAX_YEAR } from '../../../data/taxYear/federal'
import { RRSP_INCOME_RATE, TFSA_FIRST_YEAR } from '../../../data/taxYear/registeredAccounts'
import { formatPercent } from '../../../lib/format'

export const TEXTS = {
  'savings.tfsaRoom': `Est. TFSA Room (${TAX_YEAR})`,
  'savings.rrspNote': `= ${formatPercent(RRSP_INCOME_RATE * 100, 'en', 0)} of prior year income`,
  'savings.tfsaNotes': `Cumulative since you turned 18 (from ${TFSA_FIRST_YEAR})`,
  'savings.inflationAdjusted': "Today's Dollars",
}
