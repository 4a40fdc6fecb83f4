import { Plus } from 'lucide-react'
import { useState } from 'react'
import { useTheme } from '../../../state/theme/ThemeProvider'
import { Button } from '../../../ui/button/Button'
import { chartPalette6 } from '../../../ui/chart/theme'
import type { RowId } from '../../kit/form/fields'
import { addSection } from '../lines'
import type { Budget } from '../useBudget'
import { SectionBlock } from './SectionBlock'
import './sections.css'
import { SplitSheet } from './SplitSheet'

/** All that is spent, section by section. */
export function Sections({ budget }: { budget: Budget }) {
  const { text, totals, values, edit } = budget
  const { theme } = useTheme()
  const [split, setSplit] = useState<{ line: RowId; anchor: Element } | null>(null)
  const splitLine = values.categories.find(({ id }) => id === split?.line)
  return (
    <div className="budget-sections" data-people={totals.isShared ? values.people.length : 1}>
      {totals.sections.map((sectionTotal) => (
        <SectionBlock
          key={sectionTotal.section.id}
          budget={budget}
          sectionTotal={sectionTotal}
          onSplit={(line, anchor) => setSplit({ line, anchor })}
        />
      ))}
      <Button
        variant="dashed"
        onClick={() => edit((now) => addSection(now, text.newSection, chartPalette6(theme)))}
      >
        <Plus size={16} aria-hidden />
        {text.addSection}
      </Button>
      {totals.isShared && splitLine && split && (
        <SplitSheet budget={budget} line={splitLine} anchor={split.anchor} onClose={() => setSplit(null)} />
      )}
    </div>
  )
}
