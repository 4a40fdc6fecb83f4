import '../fields/fields.css'
import { preventDefaultHandler } from './fieldEvents'

export interface UnitToggle {
  /** "$" or "%". */
  label: string
  ariaLabel: string
  onToggle: () => void
}

/** Shows the unit of a figure. A press changes it. */
export const FieldUnitChip = ({ unit }: { unit: UnitToggle }) => (
  <button
    type="button"
    className="field-unit-chip touch-target-self"
    aria-label={unit.ariaLabel}
    title={unit.ariaLabel}
    onMouseDown={preventDefaultHandler}
    onClick={unit.onToggle}
  >
    {unit.label}
  </button>
)

/** The chip's name in the current language. */
export const unitLabel = (
  t: (key: 'field.unit.dollars' | 'field.unit.percent') => string,
  unit: 'amt' | 'pct',
) => t(unit === 'amt' ? 'field.unit.dollars' : 'field.unit.percent')
