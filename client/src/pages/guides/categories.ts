import { GUIDE_SLUGS, type GuideSlug } from '../../data/guides'
import type { Bilingual } from '../../lib/bilingual'

interface GuideCategory {
  id: string
  name: Bilingual
  slugs: readonly GuideSlug[]
}

const GUIDE_CATEGORIES: readonly GuideCategory[] = [
  {
    id: 'registered',
    name: { en: 'Registered accounts', fr: 'Comptes enregistrés' },
    slugs: [
      'tfsa-contribution-room',
      'rrsp-vs-tfsa-vs-fhsa',
      'fhsa-first-home-savings-account',
      'resp-canada-education-savings',
    ],
  },
  {
    id: 'retirement',
    name: { en: 'Retirement & income', fr: 'Retraite et revenu' },
    slugs: [
      'rrsp-meltdown-strategy-canada',
      'income-splitting-retirement-canada',
      'lira-lif-locked-in-accounts-canada',
      'cpp-oas-when-to-start-canada',
    ],
  },
  {
    id: 'realestate',
    name: { en: 'Real estate', fr: 'Immobilier' },
    slugs: [
      'mortgage-affordability-canada',
      'rent-vs-buy-canada',
      'capital-gains-investment-property-canada',
    ],
  },
  {
    id: 'taxdebt',
    name: { en: 'Tax & debt', fr: 'Impôt et dettes' },
    slugs: ['quebec-income-tax', 'dividend-tax-credit-canada', 'debt-avalanche-vs-snowball'],
  },
]

const MORE = { id: 'more', name: { en: 'More guides', fr: 'Autres guides' } }

/** Every guide of the library in one category: those that no category names come last. */
export function categorize(library: readonly GuideSlug[] = GUIDE_SLUGS): readonly GuideCategory[] {
  const named = GUIDE_CATEGORIES.map((category) => ({
    ...category,
    slugs: category.slugs.filter((slug) => library.includes(slug)),
  }))
  const placed = new Set(named.flatMap(({ slugs }) => slugs))
  const others = { ...MORE, slugs: library.filter((slug) => !placed.has(slug)) }
  return [...named, others].filter(({ slugs }) => slugs.length > 0)
}
