/** The guides, in the order of the library. Each is the page "/guides/" and its slug. */
export const GUIDE_SLUGS = [
  'tfsa-contribution-room',
  'rrsp-vs-tfsa-vs-fhsa',
  'fhsa-first-home-savings-account',
  'hbp-rrsp-home-buyers-plan-canada',
  'dividend-tax-credit-canada',
  'rrsp-meltdown-strategy-canada',
  'resp-canada-education-savings',
  'income-splitting-retirement-canada',
  'lira-lif-locked-in-accounts-canada',
  'mortgage-affordability-canada',
  'quebec-income-tax',
  'rent-vs-buy-canada',
  'debt-avalanche-vs-snowball',
  'capital-gains-investment-property-canada',
  'cpp-oas-when-to-start-canada',
  'retirement-withdrawal-strategies-canada',
] as const

export type GuideSlug = (typeof GUIDE_SLUGS)[number]

export const isGuideSlug = (value: unknown): value is GuideSlug => GUIDE_SLUGS.some((slug) => slug === value)
