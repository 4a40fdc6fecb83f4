import type { GuideSlug } from '../../../data/guides'
import type { Guide } from './guide'

/** Each guide is a module of its own, so that its page loads no other one's text. */
export const GUIDE_MODULES: Readonly<Record<GuideSlug, () => Promise<{ GUIDE: Guide }>>> = {
  'tfsa-contribution-room': () => import('./tfsa-contribution-room'),
  'rrsp-vs-tfsa-vs-fhsa': () => import('./rrsp-vs-tfsa-vs-fhsa'),
  'fhsa-first-home-savings-account': () => import('./fhsa-first-home-savings-account'),
  'hbp-rrsp-home-buyers-plan-canada': () => import('./hbp-rrsp-home-buyers-plan-canada'),
  'dividend-tax-credit-canada': () => import('./dividend-tax-credit-canada'),
  'rrsp-meltdown-strategy-canada': () => import('./rrsp-meltdown-strategy-canada'),
  'resp-canada-education-savings': () => import('./resp-canada-education-savings'),
  'income-splitting-retirement-canada': () => import('./income-splitting-retirement-canada'),
  'lira-lif-locked-in-accounts-canada': () => import('./lira-lif-locked-in-accounts-canada'),
  'mortgage-affordability-canada': () => import('./mortgage-affordability-canada'),
  'quebec-income-tax': () => import('./quebec-income-tax'),
  'rent-vs-buy-canada': () => import('./rent-vs-buy-canada'),
  'debt-avalanche-vs-snowball': () => import('./debt-avalanche-vs-snowball'),
  'capital-gains-investment-property-canada': () => import('./capital-gains-investment-property-canada'),
  'cpp-oas-when-to-start-canada': () => import('./cpp-oas-when-to-start-canada'),
  'retirement-withdrawal-strategies-canada': () => import('./retirement-withdrawal-strategies-canada'),
}
