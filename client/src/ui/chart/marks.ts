import type { LegendPayload, TooltipPayloadEntry } from 'recharts'
import type { Mark } from './frameContext'

const lineMark = (dash: unknown): Mark =>
  dash && dash !== '0' ? { kind: 'line', dash: String(dash as string) } : { kind: 'line' }

export const legendEntryMark = ({ type, payload }: LegendPayload): Mark =>
  type === 'line' || type === 'plainline'
    ? lineMark((payload as { strokeDasharray?: unknown } | undefined)?.strokeDasharray)
    : { kind: 'dot' }

/** Only lines have the same colour as their stroke. */
export const tooltipEntryMark = ({ color, stroke, strokeDasharray }: TooltipPayloadEntry): Mark =>
  color !== undefined && color === stroke ? lineMark(strokeDasharray) : { kind: 'dot' }
