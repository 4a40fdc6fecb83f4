// Figures that no program can fetch from their official page: a person compares them with it now and then.
import type { Bilingual } from '../lib/bilingual'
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
  /** The name of the group, which guides show. */
  key: Bilingual
  /** A calendar day. */
  verifiedOn: string
  /** After this many months it must be verified again, and `npm run release-check` fails until it is. */
  cadenceMonths: number
  /** An address, or a note where there is no single page. Groups that guides show have an address for each language. */
  source: Bilingual | string
}

const CRA = 'https://www.canada.ca/en/revenue-agency/services'
const ARC = 'https://www.canada.ca/fr/agence-revenu/services'

export const VERIFIED_GROUPS = [
  {
    id: 'prov-basic-amounts',
    key: {
      en: 'Provincial + territorial basic personal amounts (12 jurisdictions; QC is Revenu Québec)',
      fr: 'Montants personnels de base des provinces et territoires (12 administrations; pour le Québec, Revenu Québec)',
    },
    verifiedOn: '2026-08-26',
    cadenceMonths: 6,
    source: `${CRA}/forms-publications/payroll/t4032-payroll-deductions-tables.html`,
  },
  {
    id: 'cmhc',
    key: {
      en: 'CMHC mortgage insurance (cap, min-down, premium tiers, provincial premium tax)',
      fr: 'Assurance prêt hypothécaire de la SCHL (plafond, mise de fonds minimale, taux des primes, taxe provinciale sur la prime)',
    },
    verifiedOn: '2026-05-22',
    cadenceMonths: 12,
    source: {
      en: 'https://www.cmhc-schl.gc.ca/consumers/home-buying/mortgage-loan-insurance-for-consumers',
      fr: 'https://www.schl.ca/',
    },
  },
  {
    id: 'mortgage-qual',
    key: {
      en: 'Mortgage qualification (stress test, GDS/TDS, rental offset)',
      fr: 'Admissibilité à une hypothèque (simulation de crise, ratios ABD et ATD, revenus de location)',
    },
    verifiedOn: '2026-05-22',
    cadenceMonths: 12,
    source: {
      en: 'https://www.osfi-bsif.gc.ca/en/guidance/guidance-library/residential-mortgage-underwriting-practices-procedures-guideline-2017',
      fr: 'https://www.osfi-bsif.gc.ca/fr',
    },
  },
  {
    id: 'capgains',
    key: {
      en: 'Capital gains inclusion rate + $250K threshold',
      fr: 'Taux d’inclusion des gains en capital et seuil de 250\u00a0000\u00a0$',
    },
    verifiedOn: '2026-05-22',
    cadenceMonths: 12,
    source: {
      en: `${CRA}/tax/individuals/topics/about-your-tax-return/tax-return/completing-a-tax-return/personal-income/line-12700-capital-gains.html`,
      fr: `${ARC}/impot/particuliers/sujets/tout-votre-declaration-revenus/declaration-revenus/remplir-declaration-revenus/revenu-personnel/ligne-12700-gains-capital.html`,
    },
  },
  {
    id: 'hbp',
    key: {
      en: 'Home Buyers’ Plan (withdrawal limit, repayment period)',
      fr: 'Régime d’accession à la propriété (retrait maximal, délai de remboursement)',
    },
    verifiedOn: '2026-05-22',
    cadenceMonths: 12,
    source: {
      en: `${CRA}/tax/individuals/topics/rrsps-related-plans/what-home-buyers-plan.html`,
      fr: `${ARC}/impot/particuliers/sujets/reer-regimes-connexes.html`,
    },
  },
  {
    id: 'prov-bpa',
    key: {
      en: 'Provincial + territorial basic personal amounts (13, indexed annually)',
      fr: 'Montants personnels de base des provinces et territoires (13, indexés chaque année)',
    },
    verifiedOn: '2026-08-25',
    cadenceMonths: 12,
    source: `${CRA}/tax/individuals/frequently-asked-questions-individuals/canadian-income-tax-rates-individuals-current-previous-years.html`,
  },
  {
    id: 'oas-gis',
    key: {
      en: 'OAS / GIS amounts + clawback thresholds (quarterly-indexed)',
      fr: 'Montants de la SV et du SRG, et seuils de récupération (indexés chaque trimestre)',
    },
    verifiedOn: '2026-01-01',
    cadenceMonths: 3,
    source: {
      en: 'https://www.canada.ca/en/services/benefits/publicpensions/old-age-security/payments.html',
      fr: 'https://www.canada.ca/fr/services/prestations/pensionspubliques.html',
    },
  },
  {
    id: 'ltt',
    key: {
      en: 'Land Transfer Tax (per-province brackets)',
      fr: 'Droits de mutation immobilière (tranches de chaque province)',
    },
    verifiedOn: '2026-03-29',
    cadenceMonths: 18,
    source: 'Provincial sources listed per province in the tax-year data',
  },
  {
    id: 'resp',
    key: {
      en: 'RESP / CESG (contribution limit, grant rate + annual/lifetime maxima, grant age)',
      fr: 'REEE et SCEE (plafond de cotisation, taux de la subvention, maximums annuel et à vie, âge limite)',
    },
    verifiedOn: '2026-05-24',
    cadenceMonths: 24,
    source: {
      en: 'https://www.canada.ca/en/services/benefits/education/education-savings.html',
      fr: 'https://www.canada.ca/fr/services/prestations/education/epargne-etudes.html',
    },
  },
  {
    id: 'etf-mer',
    key: {
      en: 'ETF MER reference table (Fee Analysis tool)',
      fr: 'Tableau des RFG des FNB (analyse des frais)',
    },
    verifiedOn: ETF_MER_VERIFIED_ON,
    cadenceMonths: ETF_MER_CADENCE_MONTHS,
    source:
      'Each provider fund page: Vanguard/iShares/BMO/Global X (Canada) + Vanguard/SSGA/Invesco/Schwab (US)',
  },
  {
    id: 'gas-prices',
    key: {
      en: 'Gas price per province (Car tool)',
      fr: 'Prix de l’essence par province (calculateur automobile)',
    },
    verifiedOn: GAS_PRICE_VERIFIED_ON,
    cadenceMonths: GAS_PRICE_CADENCE_MONTHS,
    source: GAS_PRICE_SOURCE_URL,
  },
  {
    id: 'elec-rate-d',
    key: {
      en: 'Québec Rate D, both tranches (Car tool)',
      fr: 'Tarif D du Québec, les deux tranches (calculateur automobile)',
    },
    verifiedOn: RATE_D_VERIFIED_ON,
    cadenceMonths: RATE_D_CADENCE_MONTHS,
    source: RATE_D_SOURCE_URL,
  },
  {
    id: 'elec-comparison',
    key: {
      en: 'Electricity added-kWh price by province (Car tool)',
      fr: 'Prix du kWh supplémentaire par province (calculateur automobile)',
    },
    verifiedOn: ELECTRICITY_COMPARISON_VERIFIED_ON,
    cadenceMonths: ELECTRICITY_COMPARISON_CADENCE_MONTHS,
    source: ELECTRICITY_COMPARISON_SOURCE_URL,
  },
] as const satisfies readonly VerifiedGroup[]

export type VerifiedGroupId = (typeof VERIFIED_GROUPS)[number]['id']
