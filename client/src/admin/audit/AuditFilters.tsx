import '../../ui/fields/fields.css'
import { TogglePill } from '../../ui/toggles/toggles'
import { SearchField, Toolbar } from '../kit/Toolbar'
import './auditLog.css'
import type { AuditFilter } from './filterEntries'

interface DayFieldProps {
  label: string
  value: string
  onChange: (day: string) => void
}

const DayField = ({ label, value, onChange }: DayFieldProps) => (
  <input
    type="date"
    className="tool-input"
    title={label}
    aria-label={label}
    value={value}
    onChange={(event) => onChange(event.target.value)}
  />
)

interface AuditFiltersProps {
  filter: AuditFilter
  onChange: (filter: AuditFilter) => void
  /** The actions of all entries that have loaded. */
  actions: readonly string[]
}

export function AuditFilters({ filter, onChange, actions }: AuditFiltersProps) {
  const change = (part: Partial<AuditFilter>) => onChange({ ...filter, ...part })
  return (
    <Toolbar>
      <SearchField
        label="Search the audit log"
        placeholder="Search by admin, target, or action..."
        value={filter.search}
        onChange={(search) => change({ search })}
      />
      <div className="audit-days">
        <DayField label="From date" value={filter.from} onChange={(from) => change({ from })} />
        to
        <DayField label="To date" value={filter.to} onChange={(to) => change({ to })} />
      </div>
      <div className="audit-actions" role="group" aria-label="Filter by action">
        {[null, ...new Set(actions)].map((action) => (
          <TogglePill key={action} checked={filter.action === action} onToggle={() => change({ action })}>
            {action === null ? 'All' : action.replaceAll('_', ' ')}
          </TogglePill>
        ))}
      </div>
    </Toolbar>
  )
}
