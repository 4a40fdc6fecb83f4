import { useEffect, useRef } from 'react'
import './sectionHeader.css'

const LETTER_PX = 10
const MIN_PX = 60

interface InlineNameInputProps {
  value: string
  /** Used when the name is left empty. */
  defaultValue: string
  maxLength?: number
  ariaLabel: string
  onChange: (name: string) => void
  /** Called on Enter. It moves the focus elsewhere, which also ends the editing. */
  onEnter: () => void
  onLeave: () => void
}

/** A name that is edited where it stands. */
export function InlineNameInput(props: InlineNameInputProps) {
  const { value, defaultValue, maxLength = 20, ariaLabel, onChange, onEnter, onLeave } = props
  const input = useRef<HTMLInputElement>(null)
  useEffect(() => input.current?.focus(), [])
  return (
    <input
      ref={input}
      className="budget-inline-name"
      value={value}
      maxLength={maxLength}
      aria-label={ariaLabel}
      autoComplete="off"
      style={{ width: Math.max(MIN_PX, Math.min(value.length, maxLength) * LETTER_PX + 16) }}
      onClick={(event) => event.stopPropagation()}
      onChange={(event) => onChange(event.target.value)}
      onFocus={(event) => event.target.select()}
      onKeyDown={(event) => {
        if (event.key !== 'Enter') return
        // Otherwise the key would press what gets the focus.
        event.preventDefault()
        onEnter()
      }}
      onBlur={() => {
        if (value.trim() === '') onChange(defaultValue)
        onLeave()
      }}
    />
  )
}
