import { Search } from 'lucide-react'
import type { ReactNode } from 'react'
import '../../ui/fields/fields.css'
import { ClearButton } from '../../ui/numberInput/ClearButton'
import './toolbar.css'

/** What narrows a tab's list, in one line above it. */
export const Toolbar = ({ children }: { children: ReactNode }) => (
  <div className="admin-toolbar">{children}</div>
)

interface SearchFieldProps {
  /** The accessible name of the field. */
  label: string
  placeholder: string
  value: string
  onChange: (text: string) => void
  maxLength?: number
  /** The label of the button that empties the field. Without it, the browser's own button is used. */
  clearLabel?: string
}

export const SearchField = ({
  label,
  placeholder,
  value,
  onChange,
  maxLength,
  clearLabel,
}: SearchFieldProps) => (
  <div className="tool-input number-input-clearable admin-search">
    <Search size={16} aria-hidden />
    <input
      type="search"
      className="number-input-inner"
      aria-label={label}
      placeholder={placeholder}
      autoComplete="off"
      spellCheck={false}
      maxLength={maxLength}
      value={value}
      onChange={(event) => onChange(event.target.value)}
    />
    {clearLabel && value && <ClearButton label={clearLabel} onClear={() => onChange('')} />}
  </div>
)
