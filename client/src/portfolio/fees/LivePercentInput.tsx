import { type PointerEvent, useRef, useState } from 'react'
import { PctInput } from '../../ui/percentInput/PctInput'

interface LivePercentInputProps {
  /** What is kept, or what counts in its place. */
  value: string
  onType: (text: string) => void
  max: number
  step: number
  ariaLabel: string
}

/** A percentage that counts with every key. Until the field is left it shows what was typed, not what is kept. */
export function LivePercentInput({ value, onType, ...options }: LivePercentInputProps) {
  const [draft, setDraft] = useState<string | null>(null)
  const isLeaving = useRef(false)
  const change = (text: string) => {
    // Somebody who only passes through the field has typed nothing.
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
