import type { ToolKey } from '../../../data/toolKeys'
import { useLanguage } from '../../../state/language/LanguageProvider'
import { Button } from '../../../ui/button/Button'
import './carousel.css'
import { LANDING_SCENARIOS } from './scenarios'

const STEP_NAMES = {
  en: (step: number) => `Go to scenario ${step}`,
  fr: (step: number) => `Aller au scénario ${step}`,
}

interface ScenarioStepsProps {
  index: number
  runs: boolean
  isStill: boolean
  onGoTo: (index: number) => void
  onOpenTool: (tool: ToolKey) => void
}

/** Shows which example is open, and links to its calculator. */
export function ScenarioSteps({ index, runs, isStill, onGoTo, onOpenTool }: ScenarioStepsProps) {
  const { language } = useLanguage()
  const current = LANDING_SCENARIOS[index]
  return (
    <div className="carousel__foot">
      <div className="carousel__steps" data-runs={runs} data-still={isStill}>
        {LANDING_SCENARIOS.map(({ tool }, at) => (
          <button
            key={tool}
            type="button"
            aria-label={STEP_NAMES[language](at + 1)}
            aria-current={at === index}
            data-done={at < index}
            onClick={() => onGoTo(at)}
          />
        ))}
      </div>
      <Button variant="secondary" onClick={() => current && onOpenTool(current.tool)}>
        {current?.texts[language].toolLabel} →
      </Button>
    </div>
  )
}
