/*
 * Builds a fixed table that tells, for a fund's ticker, which sectors, countries and asset classes
 * the fund holds. Sector rows are written as percents and turned into parts of 1 by `sectors`,
 * while country rows are written as parts of 1 directly. `shares` and `balanced` join a sector row
 * and a country row into one LookThrough, and the map files the results under their tickers.
 * Everything is computed once, when the module loads, so the rows must stand above the map.
 */
import type { WeightingsWire } from '../../client/src/data/wire/market'

/** What is inside a fund, as parts of 1 that add up to 1: sample figures near the real ones. */
export interface LookThrough {
  /** Absent where nothing belongs to a sector. */
  sectorWeightings?: WeightingsWire
  countryWeightings: WeightingsWire
  assetClassWeightings: WeightingsWire
}

/**
 * A name's position decides which percent it gets in each `sectors(...)` row. A name inserted in
 * the middle moves the later figures to the wrong sectors, and the types don't notice. Missing
 * percents at the end count as 0, and sectors at 0 are left out of the result.
 */
const SECTORS = [
  'Technology',
  'Financials',
  'Healthcare',
  'ConsumerCyclical',
  'CommunicationServices',
  'Industrials',
  'ConsumerDefensive',
  'Energy',
  'BasicMaterials',
  'Utilities',
  'RealEstate',
] as const

/** Percents in the order of SECTORS. */
const sectors = (...percents: number[]): WeightingsWire =>
  Object.fromEntries(
    SECTORS.map((sector, i) => [sector, (percents[i] ?? 0) / 100]).filter(([, share]) => share),
  )

const CANADIAN_SHARES = sectors(10, 33, 0, 3, 2, 12, 4, 16, 14, 4, 2)
/**
 * The zeros hold places: without the first one, the 41 of Financials would land on Technology. The
 * row must add up to 100, which `sectors` doesn't check.
 */
const CANADIAN_DIVIDENDS = sectors(0, 41, 0, 2, 8, 3, 1, 32, 4, 9, 0)
const AMERICAN_SHARES = sectors(33, 13, 10, 11, 10, 8, 6, 3, 2, 2, 2)
const AMERICAN_TECHNOLOGY = sectors(53, 0, 5, 13, 16, 4, 5, 1, 1, 2, 0)
const AMERICAN_DIVIDENDS = sectors(9, 9, 16, 9, 4, 12, 19, 19, 3, 0, 0)
const WORLD_SHARES = sectors(24, 18, 9, 10, 8, 11, 6, 6, 4, 2, 2)
const SHARES_ABROAD = sectors(9, 23, 11, 10, 5, 18, 7, 4, 6, 4, 3)
const EMERGING_SHARES = sectors(27, 21, 4, 13, 9, 8, 4, 4, 6, 2, 2)

const ONLY_CANADA = { Canada: 1 }
const ONLY_UNITED_STATES = { 'United States': 1 }
const HOME_AND_WORLD = { Canada: 0.25, 'United States': 0.45, International: 0.25, 'Emerging Markets': 0.05 }
/**
 * What Canada gains, the United States loses, so the sum stays 1: 0.3 + 0.4 + 0.25 + 0.05.
 */
const MORE_HOME = { ...HOME_AND_WORLD, Canada: 0.3, 'United States': 0.4 }
const WORLD = { Canada: 0.03, 'United States': 0.62, International: 0.25, 'Emerging Markets': 0.1 }
const WITHOUT_HOME = { 'United States': 0.65, International: 0.25, 'Emerging Markets': 0.1 }
const ABROAD = { Japan: 0.24, 'United Kingdom': 0.15, Europe: 0.5, Australasia: 0.11 }
const EMERGING = { China: 0.26, Taiwan: 0.21, India: 0.2, 'South Korea': 0.12, 'Other Emerging': 0.21 }

const shares = (sectorWeightings: WeightingsWire, countryWeightings: WeightingsWire): LookThrough => ({
  sectorWeightings,
  countryWeightings,
  assetClassWeightings: { Stock: 1 },
})

/** Shares and bonds. The sectors are also parts of the whole fund, not only of its shares. */
function balanced(bondPercent: number, countryWeightings: WeightingsWire): LookThrough {
  const stockPercent = 100 - bondPercent
  // With 20 percent bonds, Technology becomes 0.24 * 80 = 19.2 percent, then 1920 / 10,000 =
  // 0.192. Rounding removes floating-point noise and loses nothing as long as both percents are
  // whole.
  const parts = Object.entries(WORLD_SHARES).map(([sector, share]) => [
    sector,
    Math.round(share * stockPercent * 100) / 10_000,
  ])
  // With 20 percent bonds the share sectors add up to 0.8, and the bonds add 0.14 and 0.06, which
  // makes 1.
  return {
    sectorWeightings: {
      ...Object.fromEntries(parts),
      Government_Bonds: (bondPercent * 0.7) / 100,
      Corporate_Bonds: (bondPercent * 0.3) / 100,
    },
    countryWeightings,
    assetClassWeightings: { Stock: stockPercent / 100, Bond: bondPercent / 100 },
  }
}

const BONDS: LookThrough = { countryWeightings: ONLY_CANADA, assetClassWeightings: { Bond: 1 } }

/**
 * Funds with the same rows share the same objects, and ReadonlyMap protects only the map itself.
 * Changing one fund's weightings in place would change the others too.
 */
export const LOOK_THROUGH: ReadonlyMap<string, LookThrough> = new Map([
  ['XEQT.TO', shares(WORLD_SHARES, HOME_AND_WORLD)],
  ['VEQT.TO', shares(WORLD_SHARES, MORE_HOME)],
  ['XGRO.TO', balanced(20, HOME_AND_WORLD)],
  ['VGRO.TO', balanced(20, MORE_HOME)],
  ['XBAL.TO', balanced(40, HOME_AND_WORLD)],
  ['VBAL.TO', balanced(40, MORE_HOME)],
  ['VFV.TO', shares(AMERICAN_SHARES, ONLY_UNITED_STATES)],
  ['VUN.TO', shares(AMERICAN_SHARES, ONLY_UNITED_STATES)],
  ['ZSP.TO', shares(AMERICAN_SHARES, ONLY_UNITED_STATES)],
  ['TDB902.TO', shares(AMERICAN_SHARES, ONLY_UNITED_STATES)],
  ['VOO', shares(AMERICAN_SHARES, ONLY_UNITED_STATES)],
  ['VTI', shares(AMERICAN_SHARES, ONLY_UNITED_STATES)],
  ['SPY', shares(AMERICAN_SHARES, ONLY_UNITED_STATES)],
  ['QQQ', shares(AMERICAN_TECHNOLOGY, ONLY_UNITED_STATES)],
  ['SCHD', shares(AMERICAN_DIVIDENDS, ONLY_UNITED_STATES)],
  ['VCN.TO', shares(CANADIAN_SHARES, ONLY_CANADA)],
  ['XIC.TO', shares(CANADIAN_SHARES, ONLY_CANADA)],
  ['XIU.TO', shares(CANADIAN_SHARES, ONLY_CANADA)],
  ['ZCN.TO', shares(CANADIAN_SHARES, ONLY_CANADA)],
  ['TDB900.TO', shares(CANADIAN_SHARES, ONLY_CANADA)],
  ['XEI.TO', shares(CANADIAN_DIVIDENDS, ONLY_CANADA)],
  ['VDY.TO', shares(CANADIAN_DIVIDENDS, ONLY_CANADA)],
  ['VRE.TO', shares({ RealEstate: 1 }, ONLY_CANADA)],
  ['XEF.TO', shares(SHARES_ABROAD, ABROAD)],
  ['HXDM.U.TO', shares(SHARES_ABROAD, ABROAD)],
  ['XEC.TO', shares(EMERGING_SHARES, EMERGING)],
  ['XAW.TO', shares(WORLD_SHARES, WITHOUT_HOME)],
  ['VT', shares(WORLD_SHARES, WORLD)],
  ['XBB.TO', BONDS],
  ['ZAG.TO', BONDS],
  ['TDB909.TO', BONDS],
  ['CASH.TO', { countryWeightings: ONLY_CANADA, assetClassWeightings: { Cash: 1 } }],
])
