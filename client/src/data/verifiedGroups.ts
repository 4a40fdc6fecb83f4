// Figures that no programme can fetch from their official page: a person holds them against it now and then.
import {
  ELECTRICITY_COMPARISON_CADENCE_MONTHS,
  ELECTRICITY_COMPARISON_SOURCE_URL,
  ELECTRICITY_COMPARISON_VERIFIED_ON,
  GAS_PRICE_CADENCE_MONTHS,
  GAS_PRICE_SOURCE_URL,
  GAS_PRICE_VERIFIED_ON,
  RATE_D_CADENCE_MONTHS,
  RATE_D_SOURCE_URL,
  RATE_D_VERIFIED_ON,
} from './reference/energyPrices'
import { ETF_MER_CADENCE_MONTHS, ETF_MER_VERIFIED_ON } from './reference/fundFees'

interface VerifiedGroup {
  id: string
  /** Guides show it, in English in both languages. */
  key: string
  /** A calendar day. */
  verifiedOn: string
  /** After so many months it is due again: `npm run release-check` then fails. */
  cadenceMonths: number
  /** An address, or a note where there is no single page. */
  source: string
}

const CRA = 'https://www.canada.ca/en/revenue-agency/services'

export const VERIFIED_GROUPS = [
  {
    id: 'prov-basic-amounts',
    key: 'Provincial + territorial basic personal amounts (12 jurisdictions; QC is Revenu Québec)',
    verifiedOn: '2026-08-26',
    cadenceMonths: 6,
    source: `${CRA}/forms-publications/payroll/t4032-payroll-deductions-tables.html`,
  },
  {
    id: 'cmhc',
    key: 'CMHC mortgage insurance (cap, min-down, premium tiers, provincial premium tax)',
    verifiedOn: '2026-05-22',
    cadenceMonths: 12,
    source: 'https://www.cmhc-schl.gc.ca/consumers/home-buying/mortgage-loan-insurance-for-consumers',
  },
  {
    id: 'mortgage-qual',
    key: 'Mortgage qualification (stress test, GDS/TDS, rental offset)',
    verifiedOn: '2026-05-22',
    cadenceMonths: 12,
    source:
      'https://www.osfi-bsif.gc.ca/en/guidance/guidance-library/residential-mortgage-underwriting-practices-procedures-guideline-2017',
  },
  {
    id: 'capgains',
    key: 'Capital gains inclusion rate + $250K threshold',
    verifiedOn: '2026-05-22',
    cadenceMonths: 12,
    source: `${CRA}/tax/individuals/topics/about-your-tax-return/tax-return/completing-a-tax-return/personal-income/line-12700-capital-gains.html`,
  },
  {
    id: 'hbp',
    key: 'Home Buyers’ Plan (withdrawal limit, repayment period)',
    verifiedOn: '2026-05-22',
    cadenceMonths: 12,
    source: `${CRA}/tax/individuals/topics/rrsps-related-plans/what-home-buyers-plan.html`,
  },
  {
    id: 'prov-bpa',
    key: 'Provincial + territorial basic personal amounts (13, indexed annually)',
    verifiedOn: '2026-08-25',
    cadenceMonths: 12,
    source: `${CRA}/tax/individuals/frequently-asked-questions-individuals/canadian-income-tax-rates-individuals-current-previous-years.html`,
  },
  {
    id: 'oas-gis',
    key: 'OAS / GIS amounts + clawback thresholds (quarterly-indexed)',
    verifiedOn: '2026-01-01',
    cadenceMonths: 12,
    source: 'https://www.canada.ca/en/services/benefits/publicpensions/old-age-security/payments.html',
  },
  {
    id: 'ltt',
    key: 'Land Transfer Tax (per-province brackets)',
    verifiedOn: '2026-03-29',
    cadenceMonths: 18,
    source: 'Provincial sources listed per province in the tax-year data',
  },
  {
    id: 'resp',
    key: 'RESP / CESG (contribution limit, grant rate + annual/lifetime maxima, grant age)',
    verifiedOn: '2026-05-24',
    cadenceMonths: 24,
    source: 'https://www.canada.ca/en/services/benefits/education/education-savings.html',
  },
  {
    id: 'etf-mer',
    key: 'ETF MER reference table (Fee Analysis tool)',
    verifiedOn: ETF_MER_VERIFIED_ON,
    cadenceMonths: ETF_MER_CADENCE_MONTHS,
    source:
      'Each provider fund page: Vanguard/iShares/BMO/Global X (Canada) + Vanguard/SSGA/Invesco/Schwab (US)',
  },
  {
    id: 'gas-prices',
    key: 'Gas price per province (Car tool)',
    verifiedOn: GAS_PRICE_VERIFIED_ON,
    cadenceMonths: GAS_PRICE_CADENCE_MONTHS,
    source: GAS_PRICE_SOURCE_URL,
  },
  {
    id: 'elec-rate-d',
    key: 'Québec Rate D, both tranches (Car tool)',
    verifiedOn: RATE_D_VERIFIED_ON,
    cadenceMonths: RATE_D_CADENCE_MONTHS,
    source: RATE_D_SOURCE_URL,
  },
  {
    id: 'elec-comparison',
    key: 'Electricity added-kWh price by province (Car tool)',
    verifiedOn: ELECTRICITY_COMPARISON_VERIFIED_ON,
    cadenceMonths: ELECTRICITY_COMPARISON_CADENCE_MONTHS,
    source: ELECTRICITY_COMPARISON_SOURCE_URL,
  },
] as const satisfies readonly VerifiedGroup[]

export type VerifiedGroupId = (typeof VERIFIED_GROUPS)[number]['id']
