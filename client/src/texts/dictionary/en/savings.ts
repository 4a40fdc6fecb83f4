export const TEXTS = {
  'savings.tfsaRoom': 'Est. TFSA Room (2026)',
  'savings.rrspNote': '= 18% of prior year income',
  'savings.tfsaNotes': 'Cumulative since you turned 18 (from 2009)',
  'savings.inflationAdjusted': "Today's Dollars",
}
