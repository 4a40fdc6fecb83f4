import { useId } from 'react'
import { useColorblindCues } from '../../state/colorCues/ColorblindCuesProvider'
import { hatchPattern } from '../../ui/chart/cues'
import './allocation.css'
import type { Slice } from './useSlices'

/** The ring's legend. Who doesn't see it has the ring's table. */
export function SliceList({ slices }: { slices: readonly Slice[] }) {
  const { colorblindCues } = useColorblindCues()
  const id = useId()
  return (
    <ul className="allocation-legend" aria-hidden>
      {slices.map(({ category, label, color }, index) => (
        <li key={category}>
          <svg width="12" height="12">
            {colorblindCues && <defs>{hatchPattern(`${id}-${index}`, color, index)}</defs>}
            <circle cx="6" cy="6" r="6" fill={colorblindCues ? `url(#${id}-${index})` : color} />
          </svg>
          {label}
        </li>
      ))}
    </ul>
  )
}
