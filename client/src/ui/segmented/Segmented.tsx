import type { ReactNode } from 'react'
import './segmented.css'

interface SegmentedProps<K extends string> {
  label: string
  options: readonly { key: K; label: ReactNode }[]
  value: K
  onChange: (key: K) => void
  disabled?: boolean
}

/** A few choices side by side, of which one is selected. */
export const Segmented = <K extends string>({
  label,
  options,
  value,
  onChange,
  disabled,
}: SegmentedProps<K>) => (
  <div className="segmented" role="group" aria-label={label}>
    {options.map(({ key, label: name }) => (
      <button
        key={key}
        type="button"
        aria-pressed={key === value}
        disabled={disabled}
        onClick={() => onChange(key)}
      >
        {name}
      </button>
    ))}
  </div>
)
