interface RrifChartProps {
  caption: string
  subtitle?: string
}

/** The share of a RRIF that must be withdrawn in a year, by age. */
export function RrifChart(_: RrifChartProps) {
  return null
}
