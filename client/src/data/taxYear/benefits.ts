// Public pensions and benefits. Sources: Service Canada and Retraite Québec, 2026.

/** OAS and GIS are adjusted to prices every three months. The amounts below are for these months. */
export const OAS_QUARTER = { en: 'January to March 2026', fr: 'janvier à mars 2026' }

export const OAS_START_AGE = 65
export const OAS_MONTHLY_65_TO_74 = 742.31
/** From this age on the pension is higher. */
export const OAS_HIGHER_AGE = 75
export const OAS_MONTHLY_75_PLUS = 816.54
/** People whose net income is above this pay back a share of what is above it. */
export const OAS_CLAWBACK_THRESHOLD = 95_323
export const OAS_CLAWBACK_RATE = 0.15
export const OAS_DEFERRAL_PER_MONTH = 0.006
export const OAS_MAX_DEFERRAL_MONTHS = 60
export const OAS_LATEST_START_AGE = OAS_START_AGE + OAS_MAX_DEFERRAL_MONTHS / 12

export const GIS_MONTHLY_SINGLE = 1_086.88
export const GIS_INCOME_CUTOFF_SINGLE = 21_768
/** For each member of a couple in which both receive OAS. */
export const GIS_MONTHLY_COUPLE = 654.23
/** For the income of both together. */
export const GIS_INCOME_CUTOFF_COUPLE = 28_752

export const CPP_MAX_ANNUAL_AT_65 = 18_092
export const CPP_EARLY_REDUCTION_PER_MONTH = 0.006
export const CPP_LATE_INCREASE_PER_MONTH = 0.007
export const CPP_EARLIEST_START_AGE = 60
export const CPP_STANDARD_START_AGE = 65
export const CPP_LATEST_START_AGE = 70
export const CPP_MAX_CONTRIBUTORY_YEARS = 47

export const QPP_MAX_ANNUAL_AT_65 = 18_092
/** The reduction for each month, in two parts: a fixed one, and one that grows with the size of the pension. */
export const QPP_EARLY_REDUCTION_BASE = 0.005
export const QPP_EARLY_REDUCTION_EXTRA = 0.001
export const QPP_LATE_INCREASE_PER_MONTH = 0.007
export const QPP_LATEST_START_AGE = 72
