// Provincial and territorial income tax. Source: the finance departments' indexed figures for 2026.
import { brackets, type TaxBracket } from './brackets'

export interface SurtaxRow {
  /** Dollars of basic provincial tax above which the surtax is due. */
  threshold: number
  rate: number
}

export type TaxReduction =
  | { kind: 'tax-tested'; base: number; perDependant: number }
  | { kind: 'income-tested'; base: number; phaseOutStart: number; phaseOutRate: number }

/** Over this range of income the basic personal amount falls to its lowest value. */
export interface BpaRule {
  phaseOutStart: number
  phaseOutEnd: number
  floor: number
}

export interface ProvinceRules {
  code: ProvinceCode
  name: string
  nameFr: string
  /** The basic personal amount, in dollars. */
  bpa: number
  brackets: readonly TaxBracket[]
  bpaRule?: BpaRule
  /** What changes the tax after its credits. */
  postTax?: { surtax?: readonly SurtaxRow[]; reduction?: TaxReduction }
}

const ABOVE = Number.POSITIVE_INFINITY

const PROVINCE_NAMES = {
  AB: { name: 'Alberta', nameFr: 'Alberta' },
  BC: { name: 'British Columbia', nameFr: 'Colombie-Britannique' },
  MB: { name: 'Manitoba', nameFr: 'Manitoba' },
  NB: { name: 'New Brunswick', nameFr: 'Nouveau-Brunswick' },
  NL: { name: 'Newfoundland & Labrador', nameFr: 'Terre-Neuve-et-Labrador' },
  NS: { name: 'Nova Scotia', nameFr: 'Nouvelle-Écosse' },
  NT: { name: 'Northwest Territories', nameFr: 'Territoires du Nord-Ouest' },
  NU: { name: 'Nunavut', nameFr: 'Nunavut' },
  ON: { name: 'Ontario', nameFr: 'Ontario' },
  PE: { name: 'Prince Edward Island', nameFr: 'Île-du-Prince-Édouard' },
  QC: { name: 'Québec', nameFr: 'Québec' },
  SK: { name: 'Saskatchewan', nameFr: 'Saskatchewan' },
  YT: { name: 'Yukon', nameFr: 'Yukon' },
} satisfies Record<string, { name: string; nameFr: string }>

export type ProvinceCode = keyof typeof PROVINCE_NAMES

export const PROVINCIAL_BPA: Record<ProvinceCode, number> = {
  AB: 22_769,
  BC: 13_216,
  MB: 15_780,
  NB: 13_664,
  NL: 13_094,
  NS: 11_932,
  NT: 18_198,
  NU: 19_659,
  ON: 12_989,
  PE: 15_000,
  QC: 18_952,
  SK: 20_381,
  YT: 16_452,
}

const PROVINCIAL_BPA_RULES: Partial<Record<ProvinceCode, BpaRule>> = {
  MB: { phaseOutStart: 200_000, phaseOutEnd: 400_000, floor: 0 },
}

export const PROVINCIAL_BRACKETS: Record<ProvinceCode, readonly TaxBracket[]> = {
  AB: brackets([8, 61_200], [10, 154_259], [12, 185_111], [13, 246_813], [14, 370_220], [15, ABOVE]),
  BC: brackets(
    [5.6, 50_363],
    [7.7, 100_728],
    [10.5, 115_648],
    [12.29, 140_430],
    [14.7, 190_405],
    [16.8, 265_545],
    [20.5, ABOVE],
  ),
  MB: brackets([10.8, 47_564], [12.75, 101_200], [17.4, ABOVE]),
  NB: brackets([9.4, 52_333], [14, 104_666], [16, 193_861], [19.5, ABOVE]),
  NL: brackets(
    [8.7, 44_678],
    [14.5, 89_354],
    [15.8, 159_528],
    [17.8, 223_340],
    [19.8, 285_319],
    [20.8, 570_638],
    [21.3, 1_141_275],
    [21.8, ABOVE],
  ),
  NS: brackets([8.79, 30_995], [14.95, 61_991], [16.67, 97_417], [17.5, 157_124], [21, ABOVE]),
  NT: brackets([5.9, 53_003], [8.6, 106_009], [12.2, 172_346], [14.05, ABOVE]),
  NU: brackets([4, 55_801], [7, 111_602], [9, 181_439], [11.5, ABOVE]),
  ON: brackets([5.05, 53_891], [9.15, 107_785], [11.16, 150_000], [12.16, 220_000], [13.16, ABOVE]),
  PE: brackets([9.5, 33_928], [13.47, 65_820], [16.6, 106_890], [17.62, 142_520], [19, 200_000], [20, ABOVE]),
  QC: brackets([14, 54_345], [19, 108_680], [24, 132_245], [25.75, ABOVE]),
  SK: brackets([10.5, 54_532], [12.5, 155_805], [14.5, ABOVE]),
  YT: brackets([6.4, 58_523], [9, 117_045], [10.9, 181_440], [12.8, 500_000], [15, ABOVE]),
}

export const PROVINCIAL_SURTAX: Partial<Record<ProvinceCode, readonly SurtaxRow[]>> = {
  ON: [
    { threshold: 5_818, rate: 0.2 },
    { threshold: 7_446, rate: 0.36 },
  ],
}

export const PROVINCIAL_TAX_REDUCTIONS: Partial<Record<ProvinceCode, TaxReduction>> = {
  ON: { kind: 'tax-tested', base: 300, perDependant: 554 },
  BC: { kind: 'income-tested', base: 690, phaseOutStart: 25_570, phaseOutRate: 0.0356 },
}

/** The ten provinces and three territories, in the order of their codes. */
export const PROVINCES: readonly ProvinceRules[] = (Object.keys(PROVINCE_NAMES) as ProvinceCode[]).map(
  (code) => {
    const bpaRule = PROVINCIAL_BPA_RULES[code]
    const surtax = PROVINCIAL_SURTAX[code]
    const reduction = PROVINCIAL_TAX_REDUCTIONS[code]
    return {
      code,
      ...PROVINCE_NAMES[code],
      bpa: PROVINCIAL_BPA[code],
      brackets: PROVINCIAL_BRACKETS[code],
      ...(bpaRule && { bpaRule }),
      ...((surtax || reduction) && {
        postTax: { ...(surtax && { surtax }), ...(reduction && { reduction }) },
      }),
    }
  },
)

/** The Ontario Health Premium: the rate up to each income, and the most that it can come to. */
export const ONTARIO_HEALTH_PREMIUM_STEPS = [
  { upTo: 20_000, cap: 0, rate: 0 },
  { upTo: 36_000, cap: 300, rate: 0.06 },
  { upTo: 48_000, cap: 450, rate: 0.06 },
  { upTo: 72_000, cap: 600, rate: 0.25 },
  { upTo: 200_000, cap: 750, rate: 0.25 },
  { upTo: ABOVE, cap: 900, rate: 0.25 },
] as const

export const OHP_FREE_BELOW = ONTARIO_HEALTH_PREMIUM_STEPS[0].upTo
export const OHP_MAX = Math.max(...ONTARIO_HEALTH_PREMIUM_STEPS.map(({ cap }) => cap))

// Quebec
/** The rate of the first bracket, at which Quebec's credits are taken. */
export const QC_LOWEST_RATE = PROVINCIAL_BRACKETS.QC[0]?.rate ?? 0
/** The part of federal tax that Quebec residents don't pay. */
export const QC_ABATEMENT_RATE = 0.165
/** The deduction for workers: a share of employment income, up to a maximum. */
export const QC_WORKER_DEDUCTION_RATE = 0.06
export const QC_WORKER_DEDUCTION_MAX = 1_450
export const QC_RETIREMENT_INCOME_AMOUNT = 3_541
