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
  /** Names the field for those who don't see its placeholder. */
  label: string
  placeholder: string
  value: string
  onChange: (text: string) => void
  maxLength?: number
  /** Names the button that empties it; without one, the browser's own does. */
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
