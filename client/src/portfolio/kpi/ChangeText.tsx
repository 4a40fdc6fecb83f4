import type { ReactNode } from 'react'
import { deltaArrow } from '../../lib/deltaArrow'
import { useColorblindCues } from '../../state/colorCues/ColorblindCuesProvider'

interface ChangeTextProps {
  /** Colours the text, and leads it with an arrow for who doesn't tell green from red. */
  change: number
  children: ReactNode
  className?: string
}

/** A figure that is good or bad news. */
export function ChangeText({ change, children, className = '' }: ChangeTextProps) {
  const { colorblindCues } = useColorblindCues()
  const arrow = colorblindCues && deltaArrow(change)
  return (
    <span
      className={`change-text ${className}`.trimEnd()}
      data-direction={change >= 0 ? 'up' : 'down'}
      data-ph-mask=""
    >
      {arrow && <span aria-hidden>{arrow} </span>}
      {children}
    </span>
  )
}
