import type { ThemeKey } from '../../data/themes'

// The chart library gets its colours as values, not from the style sheets. Each colour is listed here for every theme.

const byTheme =
  <T>(values: Record<ThemeKey, T>) =>
  (theme: ThemeKey): T =>
    Object.hasOwn(values, theme) ? values[theme] : values.dark

/** Background, border and text colours of tooltips. */
export const chartSurfaceColors = byTheme({
  light: { bg: '#ffffff', border: '#d4cbbf', primary: '#1c1814', second: '#7a6e66' },
  shadow: { bg: '#161618', border: '#2a2a2e', primary: '#e2e8f0', second: '#929dae' },
  green: { bg: '#151e18', border: '#2a3530', primary: '#e8e0d4', second: '#a89f91' },
  dark: { bg: '#1a1d2e', border: '#2a2d3e', primary: '#e2e8f0', second: '#94a3b8' },
})

/** Gains, positive values. */
export const gainColor = byTheme({ light: '#16a34a', shadow: '#4ade80', green: '#5a9a6e', dark: '#4ade80' })
/** Losses, negative values. */
export const lossColor = byTheme({ light: '#dc2626', shadow: '#f87171', green: '#c47a6c', dark: '#f87171' })
/** Translucent fill of gain areas. */
export const gainFill = byTheme({
  light: 'rgba(22, 163, 74, 0.08)',
  shadow: 'rgba(74, 222, 128, 0.08)',
  green: 'rgba(90, 154, 110, 0.08)',
  dark: 'rgba(74, 222, 128, 0.1)',
})
/** Translucent fill of loss areas. */
export const lossFill = byTheme({
  light: 'rgba(220, 38, 38, 0.08)',
  shadow: 'rgba(248, 113, 113, 0.08)',
  green: 'rgba(196, 122, 108, 0.08)',
  dark: 'rgba(248, 113, 113, 0.1)',
})
/** Highlighted series. */
export const highlightAmber = byTheme({
  light: '#d97706',
  shadow: '#fbbf24',
  green: '#d4af37',
  dark: '#fbbf24',
})
/** Warnings. */
export const warningColor = byTheme({
  light: '#d97706',
  shadow: '#fbbf24',
  green: '#d4af37',
  dark: '#f59e0b',
})
/** Purple accent. */
export const accentPurple = byTheme({
  light: '#7c3aed',
  shadow: '#a78bfa',
  green: '#8b6d4a',
  dark: '#a78bfa',
})
/** Muted text. */
export const mutedTextColor = byTheme({
  light: '#64748b',
  shadow: '#94a3b8',
  green: '#a89f91',
  dark: '#94a3b8',
})
/** Hover line of line charts. */
export const cursorStroke = byTheme({
  light: 'rgba(60, 45, 35, 0.25)',
  shadow: 'rgba(148, 163, 184, 0.25)',
  green: 'rgba(201, 168, 64, 0.2)',
  dark: 'rgba(255, 255, 255, 0.25)',
})
/** Hover band of bar charts. */
export const cursorFill = byTheme({
  light: 'rgba(60, 45, 35, 0.04)',
  shadow: 'rgba(148, 163, 184, 0.06)',
  green: 'rgba(201, 168, 64, 0.04)',
  dark: 'rgba(255, 255, 255, 0.05)',
})
/** Grid lines. */
export const gridStroke = byTheme({
  light: 'rgba(60, 45, 35, 0.07)',
  shadow: 'rgba(148, 163, 184, 0.07)',
  green: 'rgba(201, 168, 64, 0.07)',
  dark: 'rgba(255, 255, 255, 0.05)',
})

/** For charts with two series that must be easy to tell apart. */
export const twoSeriesColors = byTheme<readonly [string, string]>({
  light: ['#2563eb', '#b45a3c'],
  shadow: ['#60a5fa', '#2dd4bf'],
  green: ['#5a9a6e', '#c9a840'],
  dark: ['#60a5fa', '#f472b6'],
})

export const chartPalette6 = byTheme({
  light: ['#2563eb', '#16a34a', '#b45a3c', '#d97706', '#7c3aed', '#0891b2'],
  shadow: ['#94a3b8', '#c084fc', '#f87171', '#2dd4bf', '#fbbf24', '#60a5fa'],
  green: ['#5a9a6e', '#c9a840', '#c47a6c', '#7a8b99', '#8b6d4a', '#7eb38d'],
  dark: ['#60a5fa', '#4ade80', '#f59e0b', '#f472b6', '#a78bfa', '#2dd4bf'],
})

/** The colours of categories, in this order. */
export const chartPalette = byTheme({
  light: [
    '#2563eb',
    '#ea580c',
    '#16a34a',
    '#9333ea',
    '#0891b2',
    '#dc2626',
    '#ca8a04',
    '#db2777',
    '#0d9488',
    '#64748b',
    '#8b7355',
    '#7d8f6b',
    '#9a6b7d',
    '#6b7a99',
    '#a1774f',
    '#808a94',
  ],
  shadow: [
    '#60a5fa',
    '#fb923c',
    '#4ade80',
    '#c084fc',
    '#22d3ee',
    '#f87171',
    '#fbbf24',
    '#f472b6',
    '#2dd4bf',
    '#94a3b8',
    '#b0a08c',
    '#9db892',
    '#c19bb0',
    '#8ea3c4',
    '#c4a882',
    '#a8b0b8',
  ],
  green: [
    '#c9a840',
    '#c47a6c',
    '#7a8b99',
    '#d4af37',
    '#b0855f',
    '#6ba3b8',
    '#c98fa0',
    '#9a86b0',
    '#a3b57e',
    '#a89f91',
    '#8b8272',
    '#96a08c',
    '#a89aa0',
    '#8a94a0',
    '#b0a488',
    '#99a294',
  ],
  dark: [
    '#60a5fa',
    '#fb923c',
    '#4ade80',
    '#c084fc',
    '#22d3ee',
    '#f87171',
    '#fbbf24',
    '#f472b6',
    '#2dd4bf',
    '#94a3b8',
    '#b8a68c',
    '#9db892',
    '#c19bb0',
    '#8ea3c4',
    '#c4a882',
    '#a8b0b8',
  ],
})

export const RETIREMENT_SERIES_COLORS = {
  portfolio: '#3b82f6',
  cpp: '#f59e0b',
  oas: '#10b981',
  gis: '#a78bfa',
} as const

export const CHART_FONT = {
  /** Pixels. */
  tickFontSize: 11,
  tooltipFontSize: '0.82rem',
}

/** The widths of a Y axis with amounts in dollars, and in another currency. */
export const CURRENCY_AXIS_WIDTH = 72
export const WIDE_AXIS_WIDTH = 80

export const CHART_MARGINS = {
  default: { top: 10, right: 30, left: 0, bottom: 20 },
  bar: { top: 5, right: 20, left: 0, bottom: 0 },
}

export const CHART_HEIGHTS = { admin: 220 }

export const CHART_ANIMATION = { duration: 2000, barDuration: 800 }

/** For charts with the library's own tooltip. */
export function tooltipContentStyle(theme: ThemeKey) {
  const { bg, border, primary } = chartSurfaceColors(theme)
  return {
    background: bg,
    border: `1px solid ${border}`,
    color: primary,
    borderRadius: 'var(--radius-sm)',
    boxShadow: '0 8px 32px rgba(0,0,0,0.5)',
    fontSize: CHART_FONT.tooltipFontSize,
  }
}

export function xAxisProps(theme: ThemeKey) {
  const { second } = chartSurfaceColors(theme)
  const tick = { fontSize: CHART_FONT.tickFontSize, fill: second }
  return { stroke: second, axisLine: false, tickLine: false, tick } as const
}
export const yAxisProps = xAxisProps

export const gridProps = (theme: ThemeKey) =>
  ({ strokeDasharray: '3 3', stroke: gridStroke(theme), vertical: false }) as const

export const barCursorProps = (theme: ThemeKey) => ({ fill: cursorFill(theme) })
