import type { ReactNode } from 'react'
import { deltaArrow } from '../../lib/deltaArrow'
import { rounded } from '../../lib/format'
import { useColorblindCues } from '../../state/colorCues/ColorblindCuesProvider'
import './kpi.css'

interface ChangeTextProps {
  /** Its sign gives the text a colour, and an arrow for people who can't tell green from red. */
  change: number
  /** How many decimals the text has: a change that reads as zero is no loss. */
  decimals?: number
  children: ReactNode
  className?: string
}

/** A figure that is good or bad news. */
export function ChangeText({ change, decimals = 2, children, className = '' }: ChangeTextProps) {
  const { colorblindCues } = useColorblindCues()
  const shown = rounded(change, decimals)
  const arrow = colorblindCues && deltaArrow(shown)
  return (
    <span
      className={`change-text ${className}`.trimEnd()}
      data-direction={shown >= 0 ? 'up' : 'down'}
      data-ph-mask=""
    >
      {arrow && <span aria-hidden>{arrow} </span>}
      {children}
    </span>
  )
}
