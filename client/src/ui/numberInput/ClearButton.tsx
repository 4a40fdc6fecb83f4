import { X } from 'lucide-react'
import '../fields/fields.css'
import { preventDefaultHandler } from './fieldEvents'

interface ClearButtonProps {
  label: string
  disabled?: boolean
  onClear: () => void
}

export const ClearButton = ({ label, disabled, onClear }: ClearButtonProps) => (
  <button
    type="button"
    className="number-input-clear"
    tabIndex={-1}
    aria-label={label}
    disabled={disabled}
    onMouseDown={preventDefaultHandler}
    onClick={onClear}
  >
    <X size={13} aria-hidden />
  </button>
)
