import { useId } from 'react'
import { useColorblindCues } from '../../state/colorCues/ColorblindCuesProvider'
import './chart.css'
import { hatchPattern } from './cues'

/** The symbol of a ring's slice, with the same fill, for a list beside the ring. */
export function SliceMark({ color, index }: { color: string; index: number }) {
  const { colorblindCues } = useColorblindCues()
  const id = useId()
  return (
    <svg className="chart-slice-mark" width="12" height="12" aria-hidden>
      {colorblindCues && <defs>{hatchPattern(id, color, index)}</defs>}
      <circle cx="6" cy="6" r="6" fill={colorblindCues ? `url(#${id})` : color} />
    </svg>
  )
}
