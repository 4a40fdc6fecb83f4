// The consumer price index of Canada, its provinces and three territorial capitals.
import { PRICE_INDEX_SERIES } from './series'

export const CPI_LATEST_YEAR = 2025
export const CPI_SOURCE_URL = {
  en: 'https://www150.statcan.gc.ca/t1/tbl1/en/tv.action?pid=1810000501',
  fr: 'https://www150.statcan.gc.ca/t1/tbl1/fr/tv.action?pid=1810000501',
}

const cityOnly = (firstYear: number) => ({
  note: `StatCan publishes city-level CPI only; territory-wide CPI not available. Data from ${firstYear}.`,
  noteFr: `Statistique Canada ne publie que l’IPC de la ville, pas celui du territoire. Données depuis ${firstYear}.`,
})

/** In the order of the pickers. */
export const CPI_REGIONS = {
  CA: { en: 'Canada', fr: 'Canada' },
  NL: { en: 'Newfoundland and Labrador', fr: 'Terre-Neuve-et-Labrador' },
  PE: { en: 'Prince Edward Island', fr: 'Île-du-Prince-Édouard' },
  NS: { en: 'Nova Scotia', fr: 'Nouvelle-Écosse' },
  NB: { en: 'New Brunswick', fr: 'Nouveau-Brunswick' },
  QC: { en: 'Quebec', fr: 'Québec' },
  ON: { en: 'Ontario', fr: 'Ontario' },
  MB: { en: 'Manitoba', fr: 'Manitoba' },
  SK: { en: 'Saskatchewan', fr: 'Saskatchewan' },
  AB: { en: 'Alberta', fr: 'Alberta' },
  BC: { en: 'British Columbia', fr: 'Colombie-Britannique' },
  YT: { en: 'Whitehorse (Yukon)', fr: 'Whitehorse (Yukon)', ...cityOnly(1983) },
  NT: {
    en: 'Yellowknife (Northwest Territories)',
    fr: 'Yellowknife (Territoires du Nord-Ouest)',
    ...cityOnly(1983),
  },
  NU: { en: 'Iqaluit (Nunavut)', fr: 'Iqaluit (Nunavut)', ...cityOnly(2003) },
} satisfies Record<string, { en: string; fr: string; note?: string; noteFr?: string }>

export const CPI_CATEGORIES = {
  'all-items': { en: 'All-items', fr: 'Ensemble' },
  food: { en: 'Food', fr: 'Aliments' },
  shelter: { en: 'Shelter', fr: 'Logement' },
  transportation: { en: 'Transportation', fr: 'Transports' },
  energy: { en: 'Energy', fr: 'Énergie' },
}

export type CpiRegion = keyof typeof CPI_REGIONS

export const isCpiRegion = (code: string): code is CpiRegion => Object.hasOwn(CPI_REGIONS, code)
export type CpiCategory = keyof typeof CPI_CATEGORIES

/** Year → index; 2002 is 100. */
export type CpiSeries = Readonly<Record<number, number>>

function readSeries(region: string, category: string): CpiSeries | undefined {
  const [first, ...tenths] = (PRICE_INDEX_SERIES[`${region} ${category}`] ?? '').split(' ').map(Number)
  if (!first) return undefined
  return Object.fromEntries(tenths.map((value, i) => [first + i, value / 10]))
}

/** Region → category → year → index. */
export const CPI_TABLE = Object.fromEntries(
  Object.keys(CPI_REGIONS).map((region) => [
    region,
    Object.fromEntries(
      Object.keys(CPI_CATEGORIES).flatMap((category) => {
        const series = readSeries(region, category)
        return series ? [[category, series]] : []
      }),
    ),
  ]),
) as Readonly<Record<CpiRegion, Readonly<Partial<Record<CpiCategory, CpiSeries>>>>>
