// What fuel and electricity cost, for the car calculator. Each set says when it was last compared with its source.
import { GST_RATE, QST_RATE } from '../taxYear/homeBuying'

export const GAS_PRICE_SOURCE_URL = 'https://www150.statcan.gc.ca/t1/tbl1/en/tv.action?pid=1810000101'
export const GAS_PRICE_VERIFIED_ON = '2026-09-24'
export const GAS_PRICE_CADENCE_MONTHS = 4

export interface GasPrice {
  province: string
  city: string
  dollarsPerLitre: number
}

/** Nunavut has no published price. */
export const GAS_PRICES: readonly GasPrice[] = [
  { province: 'NL', city: "St. John's", dollarsPerLitre: 1.943 },
  { province: 'PE', city: 'Charlottetown', dollarsPerLitre: 1.885 },
  { province: 'NS', city: 'Halifax', dollarsPerLitre: 1.814 },
  { province: 'NB', city: 'Saint John', dollarsPerLitre: 1.794 },
  { province: 'QC', city: 'Montréal', dollarsPerLitre: 1.849 },
  { province: 'ON', city: 'Toronto', dollarsPerLitre: 1.703 },
  { province: 'MB', city: 'Winnipeg', dollarsPerLitre: 1.669 },
  { province: 'SK', city: 'Saskatoon', dollarsPerLitre: 1.637 },
  { province: 'AB', city: 'Calgary', dollarsPerLitre: 1.623 },
  { province: 'BC', city: 'Vancouver', dollarsPerLitre: 2.067 },
  { province: 'YT', city: 'Whitehorse', dollarsPerLitre: 1.959 },
  { province: 'NT', city: 'Yellowknife', dollarsPerLitre: 1.805 },
]

export const gasPriceForProvince = (code: string) => GAS_PRICES.find(({ province }) => province === code)

// Quebec: the price of one more kilowatt-hour at the residential rate, taxes included.
export const RATE_D_SOURCE_URL =
  'https://www.hydroquebec.com/data/documents-donnees/pdf/electricity-rates.pdf'
export const RATE_D_VERIFIED_ON = '2026-04-01'
export const RATE_D_CADENCE_MONTHS = 12
export const QUEBEC_RATE_D_CENTS_PER_KWH = 11.142 * (1 + GST_RATE + QST_RATE)

export const ELECTRICITY_COMPARISON_SOURCE_URL =
  'https://www.hydroquebec.com/data/documents-donnees/pdf/comparison-electricity-prices.pdf'
export const ELECTRICITY_COMPARISON_VERIFIED_ON = '2026-09-25'
export const ELECTRICITY_COMPARISON_CADENCE_MONTHS = 12

/** Monthly bills in dollars before taxes, at two levels of use. */
export const ELECTRICITY_BILL_COMPARISON = [
  { province: 'NL', city: "St. John's", billAt1000Kwh: 155.86, billAt2000Kwh: 296.08, taxRate: 0.15 },
  { province: 'PE', city: 'Charlottetown', billAt1000Kwh: 196.87, billAt2000Kwh: 369.17, taxRate: 0.15 },
  { province: 'NS', city: 'Halifax', billAt1000Kwh: 204.78, billAt2000Kwh: 390.39, taxRate: 0.05 },
  { province: 'MB', city: 'Winnipeg', billAt1000Kwh: 105.33, billAt2000Kwh: 201.2, taxRate: 0.14625 },
  { province: 'SK', city: 'Regina', billAt1000Kwh: 178.94, billAt2000Kwh: 327.89, taxRate: 0.15 },
  { province: 'AB', city: 'Calgary', billAt1000Kwh: 229.04, billAt2000Kwh: 422.23, taxRate: 0.05 },
  { province: 'BC', city: 'Vancouver', billAt1000Kwh: 126.02, billAt2000Kwh: 260.48, taxRate: 0.05 },
] as const

export interface ElectricityPrice {
  province: string
  city: string
  centsPerKwh: number
}

/** The price of one more kilowatt-hour, taxes included: it follows from the difference between the two bills. */
export const ELECTRICITY_PRICES: readonly ElectricityPrice[] = ELECTRICITY_BILL_COMPARISON.map(
  ({ province, city, billAt1000Kwh, billAt2000Kwh, taxRate }) => ({
    province,
    city,
    centsPerKwh: ((billAt2000Kwh - billAt1000Kwh) / 1_000) * (1 + taxRate) * 100,
  }),
)

/** Undefined for Quebec, which has its own rate above, and for provinces without a city in the comparison. */
export const electricityPriceForProvince = (code: string) =>
  ELECTRICITY_PRICES.find(({ province }) => province === code)
