import { AdmNoticePill } from '../../../blocks/automatedDecision/AdmNoticePill'
import { useTexts } from '../../../state/language/useTexts'
import '../../../ui/reveal/reveal.css'
import { NewsletterSignupBox } from '../newsletter/NewsletterSignupBox'
import { type QuizAnswers, scoreAnswers } from '../quiz/answers'
import { ScoreWhatIfPanel } from '../whatIf/ScoreWhatIfPanel'
import { useWhatIf } from '../whatIf/useWhatIf'
import { NextSteps } from './NextSteps'
import './results.css'
import { ScoreSummary } from './ScoreSummary'
import { firstVital } from './suggestions'
import { RESULT_TEXTS } from './texts'
import { VitalCard } from './VitalCard'

interface ScoreResultsProps {
  submitted: QuizAnswers
  onEdit: () => void
}

export function ScoreResults({ submitted, onEdit }: ScoreResultsProps) {
  const text = useTexts(RESULT_TEXTS)
  const whatIf = useWhatIf(submitted)
  const real = scoreAnswers(submitted)
  const shown = whatIf.isActive ? scoreAnswers(whatIf.draft) : real
  return (
    <div className="score-results">
      <div className="score-results__notice">
        <AdmNoticePill system="score" />
      </div>
      <div className="score-results__play">
        <ScoreSummary result={shown} submitted={submitted} whatIf={whatIf} onEdit={onEdit} />
        <ScoreWhatIfPanel submitted={submitted} submittedScore={real.composite} whatIf={whatIf} />
      </div>
      <section aria-labelledby="score-vitals">
        <h2 id="score-vitals">{text.vitals}</h2>
        <ul className="score-results__vitals reveal">
          {shown.components.map((component) => (
            <VitalCard key={component.key} component={component} />
          ))}
        </ul>
      </section>
      {/* These follow the real answers, not the values that are being tried. */}
      <NextSteps vital={firstVital(real)} />
      <NewsletterSignupBox />
    </div>
  )
}
