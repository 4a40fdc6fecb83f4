import { ToolIcon } from '../../blocks/toolIcon/ToolIcon'
import type { ToolKey } from '../../data/toolKeys'
import { useIsPastFirstFrame } from '../../lib/afterFirstFrame'
import './hub.css'
import type { HubToolEntry } from './hubToolEntries'
import { TOOL_ACCENT } from './toolGroups'

/** Which calculators use a figure of the profile. */
export const FIELD_TOOLS = {
  income: ['budget', 'car', 'payroll', 'registered', 'capgains', 'rentbuy'],
  province: [
    'budget',
    'car',
    'registered',
    'rentbuy',
    'payroll',
    'capgains',
    'drawdown',
    'fire',
    'inflation',
    'mortgage',
    'debt',
    'debtinvest',
  ],
  birthYear: ['fire', 'registered', 'drawdown'],
  debt: ['budget'],
  returnRate: ['savings', 'fire', 'rentbuy', 'debtinvest', 'goal', 'drawdown', 'registered'],
  inflationRate: ['savings', 'fire', 'drawdown', 'rentbuy'],
} as const satisfies Record<string, readonly ToolKey[]>

interface FieldToolPillsProps {
  field: keyof typeof FIELD_TOOLS
  tools: readonly HubToolEntry[]
  onOpen: (tool: ToolKey) => void
}

/** Opens the calculators that use a figure, from where it is entered. */
export function FieldToolPills({ field, tools, onOpen }: FieldToolPillsProps) {
  // Drawing the icons takes half of the hub's time, so they follow one frame later.
  const hasIcons = useIsPastFirstFrame()
  const entries = FIELD_TOOLS[field].flatMap((key) => tools.find((tool) => tool.key === key) ?? [])
  if (entries.length === 0) return null
  return (
    <span className="field-tools">
      {entries.map(({ key, label }) => (
        <button
          key={key}
          type="button"
          title={label}
          aria-label={label}
          style={{ '--accent': TOOL_ACCENT[key] }}
          onClick={() => onOpen(key)}
        >
          {hasIcons && <ToolIcon tool={key} size={14} />}
        </button>
      ))}
    </span>
  )
}
