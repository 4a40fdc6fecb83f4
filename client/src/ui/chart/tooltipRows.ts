import type { ReactNode } from 'react'
import type { TooltipContentProps, TooltipPayloadEntry } from 'recharts'

interface TooltipRow {
  key: string
  dataKey: string
  name: ReactNode
  value: ReactNode
  entry: TooltipPayloadEntry
}

type Formatted = ReactNode | [ReactNode, ReactNode]
type Formatter = (...args: unknown[]) => Formatted

export type TooltipInput = Pick<
  TooltipContentProps,
  'active' | 'payload' | 'label' | 'formatter' | 'labelFormatter'
>

/** The content of a tooltip; null when there is nothing to show. */
export function buildTooltipRows(
  { active, payload, label, formatter, labelFormatter }: TooltipInput,
  { hideZeroRows = false } = {},
): { heading: ReactNode; rows: TooltipRow[] } | null {
  if (!active) return null
  const entries = (payload ?? []).filter(
    ({ type, value }) => type !== 'none' && !(hideZeroRows && Number(value) === 0),
  )
  if (entries.length === 0) return null
  const rows = entries.map((entry, index): TooltipRow => {
    const format = (entry.formatter ?? formatter) as Formatter | undefined
    const formatted = format
      ? format(entry.value, entry.name, entry, index, entries)
      : (entry.value as ReactNode)
    const [value, name] = Array.isArray(formatted) ? formatted : [formatted, entry.name]
    const dataKey = String(entry.dataKey as string)
    return { key: String(entry.dataKey ?? entry.name ?? index), dataKey, name, value, entry }
  })
  return { heading: labelFormatter ? labelFormatter(label, entries) : label, rows }
}

/** For places that take text only. */
export const textOf = (value: unknown) =>
  typeof value === 'string' || typeof value === 'number' ? String(value) : ''
