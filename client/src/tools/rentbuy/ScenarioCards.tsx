import { type KeyboardEvent, useId } from 'react'
import { useTexts } from '../../state/language/useTexts'
import { nextByKey } from '../../ui/listKeys'
import '../../ui/surface/surface.css'
import type { ToolField } from '../kit/form/useToolForm'
import type { RentBuyScenarioId } from './calculation'
import { SCENARIOS } from './form'
import './rentbuy.css'
import { TEXTS } from './texts'

const CARDS = SCENARIOS.map((key) => ({ key }))

/** What renting is compared with. */
export function ScenarioCards({ field }: { field: ToolField<RentBuyScenarioId> }) {
  const text = useTexts(TEXTS)
  const headingId = useId()
  const onKeyDown = (event: KeyboardEvent<HTMLElement>, index: number) => {
    const next = nextByKey(event.key, CARDS, index)
    const scenario = SCENARIOS[next ?? -1]
    if (next === undefined || !scenario) return
    event.preventDefault()
    const card = event.currentTarget.parentElement?.children[next]
    if (card instanceof HTMLElement) card.focus()
    field.onChange(scenario)
  }
  return (
    <section className="rentbuy-section">
      <h3 id={headingId}>{text.question}</h3>
      <div className="rentbuy-scenarios" role="radiogroup" aria-labelledby={headingId}>
        {SCENARIOS.map((scenario, index) => (
          <button
            key={scenario}
            type="button"
            role="radio"
            aria-checked={scenario === field.value}
            tabIndex={scenario === field.value ? 0 : -1}
            className="surface-flat rentbuy-scenario"
            onClick={() => field.onChange(scenario)}
            onKeyDown={(event) => onKeyDown(event, index)}
          >
            <strong>{text[scenario]}</strong>
            <span>{text[`caption${scenario}`]}</span>
          </button>
        ))}
      </div>
    </section>
  )
}
