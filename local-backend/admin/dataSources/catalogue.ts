import { CPI_SOURCE_URL, CPI_TABLE } from '../../../client/src/data/priceIndex/priceIndex'
import * as benefits from '../../../client/src/data/taxYear/benefits'
import type { TaxBracket } from '../../../client/src/data/taxYear/brackets'
import { FEDERAL_BPA_MAX, FEDERAL_BRACKETS } from '../../../client/src/data/taxYear/federal'
import * as homeBuying from '../../../client/src/data/taxYear/homeBuying'
import * as payroll from '../../../client/src/data/taxYear/payroll'
import { type ProvinceCode, PROVINCES } from '../../../client/src/data/taxYear/provinces'
import * as accounts from '../../../client/src/data/taxYear/registeredAccounts'
import type { MonitorValuesWire, SourceShape } from '../../../client/src/data/wire/admin/dataSources'
import type { Figures } from './figures'

/** Several sources whose figures stand on one page, and are entered together. */
export type PageGroup = 'revenu-quebec' | 'plan-limits' | 'oas-payments'

interface Field {
  /** The name of this figure in the application's own data. */
  name: string
  label: string
  labelFr: string
  hint?: string
  hintFr?: string
}

export interface SourceDefinition {
  key: string
  label: string
  labelFr: string
  shape: SourceShape
  sourceName: string
  sourceUrl: string
  /** The site shuts out servers, but not a person's own computer; or it shuts out both. */
  access: 'open' | 'local' | 'by-hand'
  thresholdDays: number
  group?: PageGroup
  fields: readonly Field[]
  /** The application's own figures, and the file that contains them. */
  own: Figures
  file: string
  province?: ProvinceCode
  monitorValues?: MonitorValuesWire
}

const YEARLY_DAYS = 200
const QUARTERLY_DAYS = 100
const WEEKLY_DAYS = 14

const CRA = 'Canada Revenue Agency'
const CRA_SITE = 'https://www.canada.ca/en/revenue-agency/services'
const PAYROLL_FORMULAS_URL = `${CRA_SITE}/forms-publications/payroll/t4127-payroll-deductions-formulas/t4127-jan/t4127-jan-payroll-deductions-formulas-computer-programs.html`
const PLAN_LIMITS_URL = `${CRA_SITE}/tax/registered-plans-administrators/pspa/mp-rrsp-dpsp-tfsa-limits-ympe.html`
const PAYROLL_TOPICS_URL = `${CRA_SITE}/tax/businesses/topics/payroll/payroll-deductions-contributions`
const OAS_PAYMENTS_URL =
  'https://www.canada.ca/en/services/benefits/publicpensions/old-age-security/payments.html'
const REVENU_QUEBEC_URL =
  'https://www.revenuquebec.ca/en/businesses/source-deductions-and-employer-contributions/'

const TAX_YEAR_DATA = 'client/src/data/taxYear'

/** Converts rates for the panel without rounding errors: 0.0505, not 0.050499999999999996. */
const toWire = (brackets: readonly TaxBracket[]) =>
  brackets.map(({ min, max, rate }) => ({
    min,
    max: Number.isFinite(max) ? max : null,
    rate: Number(rate.toPrecision(12)),
  }))

type Where = Pick<SourceDefinition, 'sourceName' | 'sourceUrl' | 'access' | 'thresholdDays'> & {
  group?: PageGroup
}

/** Named numbers, each with what it is in both languages. */
function scalars(
  key: string,
  [label, labelFr]: [string, string],
  where: Where,
  file: string,
  fields: readonly [name: string, value: number | Readonly<Record<number, number>>, en: string, fr: string][],
  shape: SourceShape = 'scalars',
): SourceDefinition {
  return {
    key,
    label,
    labelFr,
    shape,
    ...where,
    fields: fields.map(([name, , en, fr]) => ({ name, label: en, labelFr: fr })),
    own: { scalars: Object.fromEntries(fields.map(([name, value]) => [name, value])) },
    file: `${TAX_YEAR_DATA}/${file}`,
  }
}

const openTo = (sourceName: string, sourceUrl: string): Where => ({
  sourceName,
  sourceUrl,
  access: 'open',
  thresholdDays: WEEKLY_DAYS,
})
const localTo = (
  sourceName: string,
  sourceUrl: string,
  more: { group?: PageGroup; thresholdDays?: number } = {},
): Where => ({ sourceName, sourceUrl, access: 'local', thresholdDays: YEARLY_DAYS, ...more })
const REVENU_QUEBEC: Where = {
  sourceName: 'Revenu Québec',
  sourceUrl: REVENU_QUEBEC_URL,
  access: 'by-hand',
  thresholdDays: YEARLY_DAYS,
  group: 'revenu-quebec',
}

const PROVINCE_PAGES: Partial<Record<ProvinceCode, Where>> = {
  AB: openTo('Government of Alberta', 'https://www.alberta.ca/personal-income-tax'),
  BC: openTo(
    'Government of British Columbia',
    'https://www2.gov.bc.ca/gov/content/taxes/income-taxes/personal/tax-rates',
  ),
  QC: REVENU_QUEBEC,
}

const BRACKETS = { label: 'Brackets', labelFr: 'Tranches d’imposition' }
const BPA = { label: 'Basic personal amount', labelFr: 'Montant personnel de base' }
const named = (field: typeof BPA, label: string, labelFr: string) => ({
  label: `${field.label} — ${label}`,
  labelFr: `${field.labelFr} — ${labelFr}`,
})

const FEDERAL_TAX: SourceDefinition = {
  key: 'tax-federal',
  label: 'Federal income tax',
  labelFr: 'Impôt fédéral sur le revenu',
  shape: 'brackets',
  ...localTo(CRA, PAYROLL_FORMULAS_URL),
  fields: [
    { name: 'FEDERAL_BPA_MAX', ...BPA },
    { name: 'FEDERAL_BRACKETS', ...BRACKETS },
  ],
  own: { bpa: FEDERAL_BPA_MAX, brackets: toWire(FEDERAL_BRACKETS) },
  file: `${TAX_YEAR_DATA}/federal.ts`,
}

const PROVINCIAL_TAXES = PROVINCES.map(
  ({ code, name, nameFr, bpa, brackets }): SourceDefinition => ({
    key: `tax-${code.toLowerCase()}`,
    label: `Income tax — ${name}`,
    labelFr: `Impôt sur le revenu — ${nameFr}`,
    shape: 'brackets',
    ...(PROVINCE_PAGES[code] ?? localTo(CRA, PAYROLL_FORMULAS_URL)),
    fields: [
      { name: 'PROVINCIAL_BPA', ...named(BPA, name, nameFr) },
      { name: 'PROVINCIAL_BRACKETS', ...named(BRACKETS, name, nameFr) },
    ],
    own: { bpa, brackets: toWire(brackets) },
    file: `${TAX_YEAR_DATA}/provinces.ts`,
    province: code,
  }),
)

const { CPP_RATE, CPP_BASIC_EXEMPTION, CPP_MAX_PENSIONABLE_EARNINGS, CPP2_MAX_PENSIONABLE_EARNINGS } = payroll

const PAYROLL_SOURCES = [
  scalars(
    'cpp',
    ['Canada Pension Plan contributions', 'Cotisations au Régime de pensions du Canada'],
    localTo(
      CRA,
      `${PAYROLL_TOPICS_URL}/canada-pension-plan-cpp/cpp-contribution-rates-maximums-exemptions.html`,
    ),
    'payroll.ts',
    [
      ['CPP_RATE', CPP_RATE, 'Rate', 'Taux'],
      ['CPP_BASIC_EXEMPTION', CPP_BASIC_EXEMPTION, 'Basic exemption', 'Exemption de base'],
      [
        'CPP_MAX_PENSIONABLE_EARNINGS',
        CPP_MAX_PENSIONABLE_EARNINGS,
        'Maximum pensionable earnings',
        'Maximum des gains admissibles',
      ],
      [
        'CPP2_MAX_PENSIONABLE_EARNINGS',
        CPP2_MAX_PENSIONABLE_EARNINGS,
        'Second earnings ceiling',
        'Deuxième plafond des gains',
      ],
    ],
  ),
  scalars(
    'ei',
    ['Employment Insurance premiums', 'Cotisations à l’assurance-emploi'],
    localTo(CRA, `${PAYROLL_TOPICS_URL}/employment-insurance-ei/ei-premium-rates-maximums.html`),
    'payroll.ts',
    [
      ['EI_RATE', payroll.EI_RATE, 'Rate outside Quebec', 'Taux hors Québec'],
      ['EI_RATE_QC', payroll.EI_RATE_QC, 'Rate in Quebec', 'Taux au Québec'],
      [
        'EI_MAX_INSURABLE_EARNINGS',
        payroll.EI_MAX_INSURABLE_EARNINGS,
        'Maximum insurable earnings',
        'Maximum de la rémunération assurable',
      ],
    ],
  ),
  scalars(
    'qpp',
    ['Québec Pension Plan contributions', 'Cotisations au Régime de rentes du Québec'],
    REVENU_QUEBEC,
    'payroll.ts',
    [
      ['QPP_RATE', payroll.QPP_RATE, 'QPP: rate', 'RRQ\u00a0: taux'],
      [
        'QPP_BASIC_EXEMPTION',
        payroll.QPP_BASIC_EXEMPTION,
        'QPP: basic exemption',
        'RRQ\u00a0: exemption générale',
      ],
      [
        'QPP_MAX_PENSIONABLE_EARNINGS',
        payroll.QPP_MAX_PENSIONABLE_EARNINGS,
        'QPP: maximum pensionable earnings',
        'RRQ\u00a0: maximum des gains admissibles',
      ],
    ],
  ),
  scalars(
    'qpip',
    ['Québec Parental Insurance Plan premiums', 'Cotisations au Régime québécois d’assurance parentale'],
    REVENU_QUEBEC,
    'payroll.ts',
    [
      ['QPIP_RATE', payroll.QPIP_RATE, 'QPIP: rate', 'RQAP\u00a0: taux'],
      [
        'QPIP_MAX_INSURABLE_EARNINGS',
        payroll.QPIP_MAX_INSURABLE_EARNINGS,
        'QPIP: maximum insurable earnings',
        'RQAP\u00a0: maximum du revenu assurable',
      ],
    ],
  ),
]

const OAS_PAYMENTS = localTo('Service Canada', OAS_PAYMENTS_URL, {
  group: 'oas-payments',
  thresholdDays: QUARTERLY_DAYS,
})

const BENEFITS = [
  scalars('oas', ['Old Age Security', 'Sécurité de la vieillesse'], OAS_PAYMENTS, 'benefits.ts', [
    ['OAS_MONTHLY_65_TO_74', benefits.OAS_MONTHLY_65_TO_74, 'Monthly, 65 to 74', 'Par mois, de 65 à 74 ans'],
    ['OAS_MONTHLY_75_PLUS', benefits.OAS_MONTHLY_75_PLUS, 'Monthly, 75 and over', 'Par mois, 75 ans et plus'],
  ]),
  scalars(
    'gis',
    ['Guaranteed Income Supplement', 'Supplément de revenu garanti'],
    OAS_PAYMENTS,
    'benefits.ts',
    [
      ['GIS_MONTHLY_SINGLE', benefits.GIS_MONTHLY_SINGLE, 'Monthly, single', 'Par mois, personne seule'],
      [
        'GIS_INCOME_CUTOFF_SINGLE',
        benefits.GIS_INCOME_CUTOFF_SINGLE,
        'Income limit, single',
        'Revenu limite, personne seule',
      ],
      ['GIS_MONTHLY_COUPLE', benefits.GIS_MONTHLY_COUPLE, 'Monthly, couple', 'Par mois, couple'],
      [
        'GIS_INCOME_CUTOFF_COUPLE',
        benefits.GIS_INCOME_CUTOFF_COUPLE,
        'Income limit, couple',
        'Revenu limite, couple',
      ],
    ],
  ),
]

const PLAN_LIMITS = localTo(CRA, PLAN_LIMITS_URL, { group: 'plan-limits' })

const ACCOUNTS = [
  scalars('tfsa', ['TFSA limits', 'Plafonds du CELI'], PLAN_LIMITS, 'registeredAccounts.ts', [
    ['TFSA_ANNUAL_LIMITS', accounts.TFSA_ANNUAL_LIMITS, 'TFSA: annual limit', 'CELI\u00a0: plafond annuel'],
  ]),
  scalars('rrsp', ['RRSP limit', 'Plafond du REER'], PLAN_LIMITS, 'registeredAccounts.ts', [
    ['RRSP_MAX', accounts.RRSP_MAX, 'RRSP: annual limit', 'REER\u00a0: plafond annuel'],
  ]),
  scalars(
    'cesg',
    ['Canada Education Savings Grant', 'Subvention canadienne pour l’épargne-études'],
    localTo(
      CRA,
      `${CRA_SITE}/tax/individuals/topics/registered-education-savings-plans-resps/canada-education-savings-programs-cesp/canada-education-savings-grant-cesg.html`,
    ),
    'registeredAccounts.ts',
    [
      ['CESG_MATCH_RATE', accounts.CESG_MATCH_RATE, 'Share of contributions', 'Part des cotisations'],
      ['CESG_ANNUAL_MAX', accounts.CESG_ANNUAL_MAX, 'Annual maximum', 'Maximum annuel'],
      ['CESG_LIFETIME_MAX', accounts.CESG_LIFETIME_MAX, 'Lifetime maximum', 'Maximum à vie'],
    ],
  ),
  scalars(
    'hbp',
    ['Home Buyers’ Plan withdrawal', 'Retrait du Régime d’accession à la propriété'],
    localTo(CRA, `${CRA_SITE}/tax/individuals/topics/rrsps-related-plans/what-home-buyers-plan.html`),
    'registeredAccounts.ts',
    [['HBP_MAX_WITHDRAWAL', accounts.HBP_MAX_WITHDRAWAL, 'Maximum withdrawal', 'Retrait maximal']],
    'watched',
  ),
  scalars(
    'stress-test',
    ['Mortgage stress test', 'Simulation de crise hypothécaire'],
    localTo(
      'Office of the Superintendent of Financial Institutions',
      'https://www.osfi-bsif.gc.ca/en/supervision/financial-institutions/banks/minimum-qualifying-rate-uninsured-mortgages',
    ),
    'homeBuying.ts',
    [['STRESS_TEST_FLOOR_PCT', homeBuying.STRESS_TEST_FLOOR_PCT, 'Lowest rate, in %', 'Taux plancher, en %']],
    'watched',
  ),
]

const PRICE_INDEX: SourceDefinition = {
  key: 'cpi',
  label: 'Consumer price index',
  labelFr: 'Indice des prix à la consommation',
  shape: 'matrix',
  ...openTo('Statistics Canada', CPI_SOURCE_URL.en),
  fields: [{ name: 'CPI_TABLE', label: 'Annual averages', labelFr: 'Moyennes annuelles' }],
  own: { matrix: CPI_TABLE },
  file: 'client/src/data/priceIndex/consumer-price-index.csv',
}

const MORTGAGE_INSURANCE: SourceDefinition = {
  key: 'cmhc',
  label: 'Mortgage insurance',
  labelFr: 'Assurance prêt hypothécaire',
  shape: 'monitor',
  sourceName: 'Canada Mortgage and Housing Corporation',
  sourceUrl:
    'https://www.cmhc-schl.gc.ca/consumers/home-buying/mortgage-loan-insurance-for-consumers/cmhc-mortgage-loan-insurance-cost',
  access: 'by-hand',
  thresholdDays: 180,
  fields: [],
  own: { scalars: {} },
  file: `${TAX_YEAR_DATA}/homeBuying.ts`,
  monitorValues: {
    premiumRates: homeBuying.CMHC_PREMIUM_TIERS,
    maxInsurablePrice: homeBuying.CMHC_MAX_PRICE,
    minDownPctNoInsurance: homeBuying.UNINSURED_MIN_DOWN_RATIO,
    premiumSalesTaxByProvince: homeBuying.PREMIUM_SALES_TAX_RATES,
  },
}

/** The sources that the application's figures are compared with. The running application counts with its own copies. */
export const CATALOGUE: readonly SourceDefinition[] = [
  FEDERAL_TAX,
  ...PROVINCIAL_TAXES,
  ...PAYROLL_SOURCES,
  ...BENEFITS,
  ...ACCOUNTS,
  PRICE_INDEX,
  MORTGAGE_INSURANCE,
]

/** The weekly job asks only sources that don't block servers. */
export const isWeekly = ({ access }: SourceDefinition) => access === 'open'
