import { CPI_LATEST_YEAR, CPI_REGIONS, type CpiRegion } from '../../data/priceIndex/priceIndex'
import { cpiRange } from '../../engines/inflation'
import { choice, entry } from '../kit/form/fields'

export const INFLATION_REGION_CODES = Object.keys(CPI_REGIONS) as CpiRegion[]

/** The first year of Canada's all-items price index. */
export const CPI_FIRST_YEAR = cpiRange('CA', 'all-items')?.earliest ?? 1914

/** Years whose prices many people remember. */
export const INFLATION_NOTABLE_YEARS = [1985, 1999, 2008, 2015, 2020]

export const INFLATION_FORM = {
  /** From a past year to today, or from today on. */
  mode: choice(['backward', 'forward'], 'backward'),
  /** Dollars. */
  amount: entry('100'),
  pastYear: entry('1985'),
  yearsAhead: entry('30'),
  salaryA: entry(),
  yearA: entry('2015'),
  salaryB: entry(),
  yearB: entry(String(CPI_LATEST_YEAR)),
}
