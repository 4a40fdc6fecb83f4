import { type KeyboardEvent, useRef } from 'react'
import { STRATEGY_NAMES, STRATEGY_PRIORITY } from '../../engines/retirement/drawdown/strategies'
import { DRAWDOWN_STRATEGY_KEYS, type DrawdownStrategy } from '../../engines/retirement/drawdown/types'
import { useLanguage } from '../../state/language/LanguageProvider'
import { nextByKey } from '../../ui/listKeys'
import { StepLabel } from '../../ui/panes/StepLabel'
import { plainTextOf } from '../../ui/plainText'
import { InfoTip } from '../../ui/tooltip/InfoTip'
import type { ToolField } from '../kit/form/useToolForm'
import '../kit/layout/layout.css'
import './drawdown.css'
import { STRATEGY_TEXTS } from './inputTexts'
import { strategyTooltip } from './strategyTooltip'

const ITEMS = DRAWDOWN_STRATEGY_KEYS.map((key) => ({ key }))

/** From which account the money comes first. */
export function StrategyPicker({ field }: { field: ToolField<DrawdownStrategy> }) {
  const { language } = useLanguage()
  const text = STRATEGY_TEXTS[language]
  const buttons = useRef(new Map<DrawdownStrategy, HTMLElement>())
  const onKeyDown = (event: KeyboardEvent, index: number) => {
    const next = DRAWDOWN_STRATEGY_KEYS[nextByKey(event.key, ITEMS, index) ?? -1]
    if (!next) return
    event.preventDefault()
    buttons.current.get(next)?.focus()
    field.onChange(next)
  }
  return (
    <>
      <StepLabel num="02" title={text.step} />
      <p className="tool-note">{text.note}</p>
      <div className="strategy-picker" role="radiogroup" aria-label={text.name}>
        {DRAWDOWN_STRATEGY_KEYS.map((key, index) => {
          const isChosen = key === field.value
          const priority = STRATEGY_PRIORITY[key]
          const tip = strategyTooltip(key, language)
          return (
            <div key={key} className="strategy-picker__choice">
              <button
                ref={(element) => {
                  if (element) buttons.current.set(key, element)
                  return () => void buttons.current.delete(key)
                }}
                type="button"
                role="radio"
                aria-checked={isChosen}
                aria-description={plainTextOf(tip)}
                tabIndex={isChosen ? 0 : -1}
                onClick={() => field.onChange(key)}
                onKeyDown={(event) => onKeyDown(event, index)}
              >
                <strong>
                  <span aria-hidden>{priority.icon}</span> {priority[language]}
                </strong>
                <small>{STRATEGY_NAMES[key][language]}</small>
              </button>
              <InfoTip text={tip} focusable={false} />
            </div>
          )
        })}
      </div>
    </>
  )
}
