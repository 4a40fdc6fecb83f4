import { type PointerEvent, useRef, useState } from 'react'
import { PctInput } from '../../ui/percentInput/PctInput'

interface LivePercentInputProps {
  /** The person's own figure, or the one that is used without it. */
  value: string
  onType: (text: string) => void
  max: number
  step: number
  ariaLabel: string
}

/** A percentage that is used with every key. Until the field is left it shows what was typed, not what is kept. */
export function LivePercentInput({ value, onType, ...options }: LivePercentInputProps) {
  const [draft, setDraft] = useState<string | null>(null)
  const isLeaving = useRef(false)
  const change = (text: string) => {
    // Leaving the field reports its text once more. Anyone who only passes through has typed nothing.
    if (isLeaving.current) return
    setDraft(text)
    onType(text)
  }
  const takeFocus = ({ target, currentTarget }: PointerEvent<HTMLElement>) => {
    if ((target as Element).closest('button')) currentTarget.querySelector('input')?.focus()
  }
  return (
    <div
      onPointerDownCapture={takeFocus}
      onBlurCapture={() => {
        isLeaving.current = true
      }}
      onBlur={() => {
        isLeaving.current = false
        setDraft(null)
      }}
    >
      <PctInput compact value={draft ?? value} onChange={change} {...options} />
    </div>
  )
}
