import type { ReactNode } from 'react'
import { parseNumberOr } from '../../lib/parseNumberOr'
import { useTexts } from '../../state/language/useTexts'
import { TabSelector } from '../../ui/tabs/TabSelector'
import { InfoTip } from '../../ui/tooltip/InfoTip'
import { ToolEmptyState } from '../kit/layout/ToolEmptyState'
import { renderTooltipCard } from '../kit/renderTooltipCard'
import { balanceTotal } from './calculation'
import './drawdown.css'
import type { DrawdownForm, DrawdownValues } from './form'
import { readRetirementAge } from './horizon'
import { TEXTS } from './texts'

/** What the form still lacks before a plan can be shown; null when nothing does. */
export function missingEntry(values: DrawdownValues): 'noBalances' | 'noAge' | 'noSpending' | null {
  if (!(balanceTotal(values) > 0)) return 'noBalances'
  if (readRetirementAge(values.currentAge) === 0) return 'noAge'
  return parseNumberOr(values.annualSpend, 0) > 0 ? null : 'noSpending'
}

/** The results of a tab, or what is missing for them. Above them the person chooses today's or future dollars. */
export function DrawdownResults({ form, children }: { form: DrawdownForm; children: ReactNode }) {
  const text = useTexts(TEXTS)
  const missing = missingEntry(form.values)
  if (missing) return <ToolEmptyState message={text[missing]} />
  return (
    <>
      <ViewMode value={form.values.viewMode} onChange={(viewMode) => form.changeView({ viewMode })} />
      {children}
    </>
  )
}

interface ViewModeProps {
  value: DrawdownValues['viewMode']
  onChange: (value: DrawdownValues['viewMode']) => void
}

function ViewMode({ value, onChange }: ViewModeProps) {
  const text = useTexts(TEXTS)
  return (
    <div className="drawdown-view">
      <TabSelector
        semantics="radio"
        tone="blue"
        ariaLabel={text.viewMode}
        options={[
          { key: 'today', label: text.today },
          { key: 'future', label: text.future },
        ]}
        value={value}
        onChange={onChange}
      />
      <InfoTip
        text={renderTooltipCard({
          punchline: text.twoWays,
          rows: [
            { label: text.todaysDollars, text: text.todaysDollarsText },
            { label: text.futureDollars, text: text.futureDollarsText },
          ],
        })}
      />
    </div>
  )
}
