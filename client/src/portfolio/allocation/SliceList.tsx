import { SliceMark } from '../../ui/chart/SliceMark'
import './allocation.css'
import type { Slice } from './useSlices'

/** The ring's legend. Hidden from screen readers, which read the ring's table instead. */
export const SliceList = ({ slices }: { slices: readonly Slice[] }) => (
  <ul className="allocation-legend" aria-hidden>
    {slices.map(({ category, label, color }, index) => (
      <li key={category}>
        <SliceMark color={color} index={index} />
        {label}
      </li>
    ))}
  </ul>
)
