import { useEffect } from 'react'
import { BenchmarksMet } from '../../../blocks/healthScore/BenchmarksMet'
import { ScoreRing } from '../../../blocks/healthScore/ScoreRing'
import type { HealthScoreResult } from '../../../engines/health/score'
import { MISSING } from '../../../lib/format'
import { useLanguage } from '../../../state/language/LanguageProvider'
import { HEALTH_SCORE_NAME } from '../../../texts/healthScore'
import { announce } from '../../../ui/announce/announce'
import { Button } from '../../../ui/button/Button'
import type { QuizAnswers } from '../quiz/answers'
import type { WhatIf } from '../whatIf/useWhatIf'
import { noScoreReason } from './noScoreReason'
import './results.css'
import { RESULT_TEXTS } from './texts'

/** The ring moves fast while a slider is moved, and slowly to a final score. */
function ringSpeed({ isMoving, isActive }: WhatIf) {
  if (isMoving) return 120
  return isActive ? 260 : 600
}

interface ScoreSummaryProps {
  /** The result of the answers, or of the values that are being tried. */
  result: HealthScoreResult
  submitted: QuizAnswers
  whatIf: WhatIf
  onEdit: () => void
}

export function ScoreSummary({ result, submitted, whatIf, onEdit }: ScoreSummaryProps) {
  const { language } = useLanguage()
  const text = RESULT_TEXTS[language]
  const { composite, availableCount, totalCount } = result
  const name = HEALTH_SCORE_NAME[language]
  const isSettled = whatIf.isActive && !whatIf.isMoving
  // Anyone who moves a slider without seeing the ring hears the new score.
  useEffect(() => {
    if (isSettled) announce(composite === null ? text.noScore : `${name} ${composite} / 100`)
  }, [isSettled, composite, name, text])
  return (
    <div className="score-summary">
      <div className="score-summary__now">
        {composite === null ? (
          <span aria-hidden>{MISSING}</span>
        ) : (
          <ScoreRing score={composite} label={name} transitionMs={ringSpeed(whatIf)} />
        )}
      </div>
      <div className="score-summary__words">
        <h2>{composite === null ? text.noScore : name}</h2>
        <BenchmarksMet result={result} />
        <p>
          {composite === null
            ? noScoreReason(submitted, language)
            : text.completeness(availableCount, totalCount)}
        </p>
      </div>
      <Button variant="secondary" onClick={onEdit}>
        {text.edit}
      </Button>
    </div>
  )
}
