import type { WeightingsWire } from '../../client/src/data/wire/market'

/** What is inside a fund, as shares of 1 that add up to 1: sample figures near the real ones. */
export interface LookThrough {
  sectorWeightings: WeightingsWire
  countryWeightings: WeightingsWire
  assetClassWeightings: WeightingsWire
}

const SECTORS = [
  'Technology',
  'Financial Services',
  'Healthcare',
  'Consumer Cyclical',
  'Communication Services',
  'Industrials',
  'Consumer Defensive',
  'Energy',
  'Basic Materials',
  'Utilities',
  'Real Estate',
] as const

/** Percents in the order of SECTORS. */
const sectors = (...percents: number[]): WeightingsWire =>
  Object.fromEntries(
    SECTORS.map((sector, i) => [sector, (percents[i] ?? 0) / 100]).filter(([, share]) => share),
  )

const CANADIAN_SHARES = sectors(10, 33, 0, 3, 2, 12, 4, 16, 14, 4, 2)
const AMERICAN_SHARES = sectors(33, 13, 10, 11, 10, 8, 6, 3, 2, 2, 2)
const WORLD_SHARES = sectors(24, 18, 9, 10, 8, 11, 6, 6, 4, 2, 2)
const SHARES_ABROAD = sectors(9, 23, 11, 10, 5, 18, 7, 4, 6, 4, 3)

const ONLY_CANADA = { Canada: 1 }
const ONLY_UNITED_STATES = { 'United States': 1 }
const WORLD = { Canada: 0.25, 'United States': 0.45, International: 0.25, 'Emerging Markets': 0.05 }
const STOCKS = { Stock: 1 }

const fund = (
  sectorWeightings: WeightingsWire,
  countryWeightings: WeightingsWire,
  assetClassWeightings: WeightingsWire = STOCKS,
): LookThrough => ({ sectorWeightings, countryWeightings, assetClassWeightings })

export const LOOK_THROUGH: ReadonlyMap<string, LookThrough> = new Map([
  ['XEQT.TO', fund(WORLD_SHARES, WORLD)],
  ['VEQT.TO', fund(WORLD_SHARES, { ...WORLD, Canada: 0.3, 'United States': 0.4 })],
  ['XGRO.TO', fund(WORLD_SHARES, WORLD, { Stock: 0.8, Bond: 0.2 })],
  ['VGRO.TO', fund(WORLD_SHARES, { ...WORLD, Canada: 0.3, 'United States': 0.4 }, { Stock: 0.8, Bond: 0.2 })],
  ['XBAL.TO', fund(WORLD_SHARES, WORLD, { Stock: 0.6, Bond: 0.4 })],
  ['VBAL.TO', fund(WORLD_SHARES, WORLD, { Stock: 0.6, Bond: 0.4 })],
  ['VFV.TO', fund(AMERICAN_SHARES, ONLY_UNITED_STATES)],
  ['ZSP.TO', fund(AMERICAN_SHARES, ONLY_UNITED_STATES)],
  ['VOO', fund(AMERICAN_SHARES, ONLY_UNITED_STATES)],
  ['VTI', fund(AMERICAN_SHARES, ONLY_UNITED_STATES)],
  ['XIC.TO', fund(CANADIAN_SHARES, ONLY_CANADA)],
  ['XIU.TO', fund(CANADIAN_SHARES, ONLY_CANADA)],
  ['XEF.TO', fund(SHARES_ABROAD, { Japan: 0.24, 'United Kingdom': 0.15, Europe: 0.5, Australasia: 0.11 })],
])
