import { Maximize2 } from 'lucide-react'
import { type ReactNode, useState } from 'react'
import { useTexts } from '../../../state/language/useTexts'
import { Button } from '../../../ui/button/Button'
import { Dialog } from '../../../ui/dialog/Dialog'
import '../../kit/layout/layout.css'
import './charts.css'
import { SERIES_TEXTS } from './series'

const LARGE = 'min(70vh, 640px)'

interface ExpandableChartProps {
  heading: ReactNode
  note: string
  /** The title of the dialog with the large copy. */
  title: string
  /** Draws the content; it gets a height for the large copy only. */
  render: (height?: string) => ReactNode
}

/** A chart or a table under its heading, which also opens in a window of its own. */
export function ExpandableChart({ heading, note, title, render }: ExpandableChartProps) {
  const text = useTexts(SERIES_TEXTS)
  const [isOpen, setIsOpen] = useState(false)
  return (
    <section className="expandable-chart">
      <div className="tool-chart-head">
        <h3>{heading}</h3>
        <Button
          size="sm"
          title={text.expand}
          aria-label={text.expandNamed(title)}
          onClick={() => setIsOpen(true)}
        >
          <Maximize2 size={14} aria-hidden />
          {text.expand}
        </Button>
      </div>
      <p className="tool-note">{note}</p>
      {render()}
      <Dialog open={isOpen} onClose={() => setIsOpen(false)} title={title} size="largest">
        {isOpen && render(LARGE)}
      </Dialog>
    </section>
  )
}
