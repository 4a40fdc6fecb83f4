import type { ComponentProps } from 'react'
import { CartesianGrid, XAxis, YAxis } from 'recharts'
import { formatCompactCurrency } from '../../lib/compactCurrency'
import { useLanguage } from '../../state/language/LanguageProvider'
import { useTheme } from '../../state/theme/ThemeProvider'
import { type AxisPeriod, axisLabel } from './axisLabels'
import { CURRENCY_AXIS_WIDTH, gridProps, xAxisProps, yAxisProps } from './theme'

export const ChartGrid = (options: ComponentProps<typeof CartesianGrid>) => (
  <CartesianGrid {...gridProps(useTheme().theme)} {...options} />
)

interface ChartXAxisProps extends Omit<ComponentProps<typeof XAxis>, 'ref' | 'format'> {
  period?: AxisPeriod
  format?: (value: string | number) => string
}

export function ChartXAxis({ period, format, ...options }: ChartXAxisProps) {
  const { theme } = useTheme()
  const { language } = useLanguage()
  const label = (value: string | number) => axisLabel(value, { period, format }, language)
  return <XAxis {...xAxisProps(theme)} tickFormatter={label} {...options} />
}

type Domain = ComponentProps<typeof YAxis>['domain']

interface ChartYAxisProps extends Omit<ComponentProps<typeof YAxis>, 'ref' | 'format'> {
  /** "currency" writes short amounts in dollars; "plain" needs a `format`. */
  kind: 'currency' | 'plain'
  format?: (value: number) => string
  /** A domain that doesn't begin at 0 makes changes look larger, so it is used only together with a baseline. */
  baseline?: number | null
}

const keptDomain = (domain: Domain, baseline: number | null | undefined): { domain?: Domain } =>
  domain && ((Array.isArray(domain) && domain[0] === 0) || (baseline !== undefined && baseline !== null))
    ? { domain }
    : {}

export function ChartYAxis({ kind, format, domain, baseline, width, ...options }: ChartYAxisProps) {
  const { theme } = useTheme()
  const { language } = useLanguage()
  const isCurrency = kind === 'currency'
  const label = (value: number) =>
    isCurrency ? formatCompactCurrency(value, { language }) : (format?.(value) ?? String(value))
  const axisWidth = width ?? (isCurrency ? CURRENCY_AXIS_WIDTH : undefined)
  return (
    <YAxis
      {...yAxisProps(theme)}
      tickFormatter={label}
      {...(axisWidth !== undefined && { width: axisWidth })}
      {...keptDomain(domain, baseline)}
      {...options}
    />
  )
}

const MARGINS = {
  standard: { top: 10, right: 10, left: 0, bottom: 0 },
  withTopLabel: { top: 28, right: 10, left: 0, bottom: 0 },
  /** For an axis that ends with a label such as "An 14,5": half of it stands beyond the last point. */
  withEndLabel: { top: 10, right: 20, left: 0, bottom: 0 },
}

export const chartMarginFor = (name: keyof typeof MARGINS) => MARGINS[name]
