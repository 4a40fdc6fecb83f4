/** Each kind of figure has the same colour in the list, in the bar and in the chart. */
export const PAYROLL_COLORS = {
  fedTax: '#60a5fa',
  provTax: '#a78bfa',
  cpp: '#fb923c',
  ei: '#f472b6',
  qpip: '#34d399',
  rpa: '#fbbf24',
  rrsp: '#a3e635',
  extra: '#94a3b8',
  net: '#22c55e',
  health: '#34d399',
} as const
