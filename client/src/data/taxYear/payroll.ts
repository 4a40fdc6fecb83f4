// What is taken off a salary besides tax. Sources: Canada Revenue Agency and Retraite Québec, 2026.

export const CPP_RATE = 0.0595
export const CPP_BASIC_EXEMPTION = 3_500
export const CPP_MAX_PENSIONABLE_EARNINGS = 74_600
/** The second tier, between the two ceilings. */
export const CPP2_RATE = 0.04
export const CPP2_MAX_PENSIONABLE_EARNINGS = 85_000

export const QPP_RATE = 0.063
export const QPP_BASIC_EXEMPTION = 3_500
export const QPP_MAX_PENSIONABLE_EARNINGS = 74_600
export const QPP2_RATE = 0.04
export const QPP2_MAX_PENSIONABLE_EARNINGS = 85_000

/** The part of the base rate that is deducted from income. For the rest there is a credit. */
export const CPP_ENHANCEMENT_RATE = 0.01

export const EI_RATE = 0.0163
export const EI_RATE_QC = 0.013
export const EI_MAX_INSURABLE_EARNINGS = 68_900

export const QPIP_RATE = 0.0043
export const QPIP_MAX_INSURABLE_EARNINGS = 103_000
