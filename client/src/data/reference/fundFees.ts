// Yearly costs of common funds. Source: each provider's own fund page.

export const ETF_MER_VERIFIED_ON = '2026-05-23'
/** After this many months the figures must be compared with their source again. */
export const ETF_MER_CADENCE_MONTHS = 12

/** Ticker without its exchange's ending → percent a year. Funds listed in Canada first, then in the United States. */
// biome-ignore format: a table
export const ETF_MER_REFERENCE: ReadonlyMap<string, number> = new Map([
  ['VEQT', 0.24], ['VGRO', 0.24], ['VBAL', 0.24], ['VCNS', 0.25], ['VCIP', 0.25], ['XEQT', 0.21],
  ['XGRO', 0.21], ['XBAL', 0.21], ['XCNS', 0.21], ['XINC', 0.2], ['ZEQT', 0.21], ['ZGRO', 0.2],
  ['ZBAL', 0.2], ['ZCON', 0.21], ['HEQT', 0.24], ['HBAL', 0.22], ['VCN', 0.05], ['XIC', 0.06],
  ['ZCN', 0.06], ['VCE', 0.06], ['XIU', 0.18], ['VUN', 0.17], ['XUU', 0.07], ['VI', 0.22], ['VFV', 0.09],
  ['VSP', 0.09], ['ZSP', 0.09], ['XUS', 0.09], ['XSP', 0.09], ['ZUE', 0.09], ['HXT', 0.08],
  ['HXS', 0.41], ['HXQ', 0.28], ['XQQ', 0.39], ['ZQQ', 0.39], ['ZNQ', 0.39], ['VGG', 0.31],
  ['VGH', 0.31], ['XHAK', 0.46], ['XRE', 0.61], ['ZRE', 0.63], ['XFN', 0.6], ['ZEB', 0.28],
  ['XGD', 0.62], ['ZLB', 0.39], ['VDY', 0.23], ['XEI', 0.23], ['XDV', 0.56], ['XDIV', 0.12],
  ['ZDV', 0.39], ['ZWB', 0.91], ['ZWC', 0.92], ['ZWU', 0.94], ['ZWH', 0.79], ['ZWG', 0.82],
  ['HMAX', 0.92], ['SMAX', 0.85], ['QMAX', 0.86], ['BANK', 1.63], ['HDIV', 2.84], ['HCAL', 2.09],
  ['HDIF', 2.64], ['QQCL', 2.82], ['HHL', 1.06], ['HBF', 1.05], ['HTA', 1.09], ['ENCC', 1.08],
  ['TXF', 0.77], ['XAW', 0.23], ['VXC', 0.22], ['VIU', 0.23], ['XEF', 0.25], ['VEE', 0.25],
  ['XEC', 0.29], ['HXDM', 0.51], ['HXEM', 0.58], ['ZAG', 0.09], ['VAB', 0.09], ['XBB', 0.1],
  ['XSB', 0.1], ['VSB', 0.12], ['ZDB', 0.1], ['ZFL', 0.22], ['ZGB', 0.16], ['XCB', 0.17], ['CASH', 0.11],
  ['PSA', 0.16], ['CSAV', 0.16], ['CBIL', 0.11], ['HSAV', 0.2], ['ZMMK', 0.13], ['FCUH', 0.41],
  ['FCUV', 0.56], ['FCIQ', 0.62],
  ['VOO', 0.03], ['IVV', 0.03], ['SPY', 0.09], ['VTI', 0.03], ['VT', 0.06], ['VV', 0.03], ['VO', 0.03],
  ['VB', 0.03], ['VEU', 0.04], ['VUG', 0.03], ['VTV', 0.03], ['VGT', 0.09], ['SCHB', 0.03],
  ['SCHX', 0.03], ['SCHG', 0.04], ['IWM', 0.19], ['IJR', 0.06], ['IJH', 0.05], ['DIA', 0.16],
  ['QQQ', 0.2], ['QQQM', 0.15], ['SCHD', 0.06], ['VYM', 0.06], ['DGRO', 0.08], ['HDV', 0.08],
  ['NOBL', 0.35], ['COWZ', 0.49], ['JEPI', 0.35], ['JEPQ', 0.35], ['XLK', 0.08], ['XLF', 0.08],
  ['XLE', 0.08], ['XLV', 0.08], ['VNQ', 0.13], ['SMH', 0.35], ['SOXX', 0.34], ['ARKK', 0.75],
  ['GLD', 0.4], ['SLV', 0.5], ['VEA', 0.03], ['VWO', 0.06], ['VXUS', 0.05], ['BND', 0.03], ['AGG', 0.03],
  ['BNDX', 0.07], ['VTEB', 0.03],
])
