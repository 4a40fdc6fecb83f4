import { formatCurrency } from '../../../lib/format'
import type { Language } from '../../../lib/language'
import { useLanguage } from '../../../state/language/LanguageProvider'
import './carousel.css'
import type { LANDING_SCENARIOS } from './scenarios'
import { useCountUp } from './useCountUp'

type Scenario = (typeof LANDING_SCENARIOS)[number]

const formatScenarioNumber = (value: number, isAmount: boolean, language: Language) =>
  isAmount ? formatCurrency(value, language) : String(value)

/**
 * A figure that counts up each time its slide appears. It is a component of its own, since it is drawn sixty times a
 * second.
 */
function RisingFigure({ value, write }: { value: number; write: (value: number) => string }) {
  return <strong data-room={write(value)}>{write(useCountUp(value))}</strong>
}

interface ScenarioSlideProps {
  scenario: Scenario
  isShown: boolean
  /** Missing until the calculation has loaded. */
  figure?: number
}

export function ScenarioSlide({ scenario, isShown, figure }: ScenarioSlideProps) {
  const { language } = useLanguage()
  const { topic, question, before, after = '', unit = '' } = scenario.texts[language]
  const [mark = ''] = after.match(/^\S*/) ?? []
  const isAmount = scenario.figure?.isAmount ?? false
  const write = (value: number) => formatScenarioNumber(value, isAmount, language) + unit
  return (
    <div className="scenario" data-shown={isShown}>
      <p className="scenario__topic">{topic}</p>
      <p className="scenario__question">{question}</p>
      <p className="scenario__answer">
        {before}
        {/* In one piece, so that no line begins with the comma that follows the figure. */}
        <span className="scenario__figure">
          {scenario.figure && figure === undefined && '…'}
          {figure !== undefined &&
            (isShown ? <RisingFigure value={figure} write={write} /> : <strong>{write(figure)}</strong>)}
          {mark}
        </span>
        {after.slice(mark.length)}
      </p>
    </div>
  )
}
