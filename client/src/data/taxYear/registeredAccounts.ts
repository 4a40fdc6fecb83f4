// Limits of the registered accounts. Source: Canada Revenue Agency, 2026.

export const TFSA_FIRST_YEAR = 2009

export const TFSA_ANNUAL_LIMITS: Readonly<Record<number, number>> = {
  2009: 5_000,
  2010: 5_000,
  2011: 5_000,
  2012: 5_000,
  2013: 5_500,
  2014: 5_500,
  2015: 10_000,
  2016: 5_500,
  2017: 5_500,
  2018: 5_500,
  2019: 6_000,
  2020: 6_000,
  2021: 6_000,
  2022: 6_000,
  2023: 6_500,
  2024: 7_000,
  2025: 7_000,
  2026: 7_000,
  2027: 7_500,
}

export const RRSP_MAX = 33_810
/** New room as a share of last year's earned income. */
export const RRSP_INCOME_RATE = 0.18
/** What may be paid in beyond the room, once in a lifetime, without a penalty. */
export const RRSP_ALLOWED_EXCESS = 2_000
/** At the end of the year of this birthday an RRSP must be converted. */
export const RRSP_MATURITY_AGE = 71

export const FHSA_ANNUAL_LIMIT = 8_000
export const FHSA_LIFETIME_LIMIT = 40_000
export const FHSA_MIN_AGE = 18
/** In these provinces and territories people come of age at 19, and can't open an FHSA before. */
export const OF_AGE_AT_19 = ['BC', 'NB', 'NL', 'NS', 'NT', 'NU', 'YT']
export const FHSA_MAX_AGE = 71
export const FHSA_FIRST_YEAR = 2023

/** Home Buyers' Plan */
export const HBP_MAX_WITHDRAWAL = 60_000
export const HBP_REPAYMENT_YEARS = 15

export const RESP_LIFETIME_LIMIT = 50_000
/** The education savings grant: a share of the contributions, with a yearly and a lifetime maximum. */
export const CESG_MATCH_RATE = 0.2
export const CESG_ANNUAL_ELIGIBLE_CONTRIBUTION = 2_500
export const CESG_ANNUAL_MAX = 500
export const CESG_LIFETIME_MAX = 7_200
export const CESG_LAST_AGE = 17

/** The share that must leave a RRIF in a year, by age at its start. */
export const RRIF_MIN_WITHDRAWAL_FACTORS: Readonly<Record<number, number>> = {
  65: 0.04,
  66: 0.0417,
  67: 0.0435,
  68: 0.0454,
  69: 0.0476,
  70: 0.05,
  71: 0.0528,
  72: 0.054,
  73: 0.0553,
  74: 0.0567,
  75: 0.0582,
  76: 0.0598,
  77: 0.0617,
  78: 0.0636,
  79: 0.0658,
  80: 0.0682,
  81: 0.0708,
  82: 0.0738,
  83: 0.0771,
  84: 0.0808,
  85: 0.0851,
  86: 0.0899,
  87: 0.0955,
  88: 0.1021,
  89: 0.1099,
  90: 0.1192,
  91: 0.1306,
  92: 0.1449,
  93: 0.1634,
  94: 0.1879,
  95: 0.2,
}
