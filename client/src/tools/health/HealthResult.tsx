import { AdmNoticePill } from '../../blocks/automatedDecision/AdmNoticePill'
import { BenchmarksMet } from '../../blocks/healthScore/BenchmarksMet'
import { ScoreRing } from '../../blocks/healthScore/ScoreRing'
import { findNextUnlock } from '../../engines/health/nextUnlock'
import { MIN_SCORED_VITALS } from '../../engines/health/score'
import { useLanguage } from '../../state/language/LanguageProvider'
import { formatUnlockHint, HEALTH_SCORE_NAME } from '../../texts/healthScore'
import { Button } from '../../ui/button/Button'
import { StepLabel } from '../../ui/panes/StepLabel'
import { Pill } from '../../ui/pill/Pill'
import '../../ui/surface/surface.css'
import { useSpokenResult } from '../kit/results/useSpokenResult'
import './health.css'
import { HealthVitalCard } from './HealthVitalCard'
import type { SimulatedHealth } from './overrides'
import { SIMULATION_TEXTS, TEXTS } from './texts'
import type { HealthSnapshot } from './useHealthInputs'
import { HEALTH_FIELDS, type HealthField } from './vitals'

interface HealthResultProps {
  snapshot: HealthSnapshot
  simulated: SimulatedHealth
  /** Leads to the figures that the person fills in, or to one of them. */
  onFillIn: (field?: HealthField) => void
}

export function HealthResult({ snapshot, simulated, onFillIn }: HealthResultProps) {
  const { language } = useLanguage()
  const text = TEXTS[language]
  const { result, active } = simulated
  const { composite, availableCount, totalCount } = result
  const isSimulated = active.length > 0
  const name = HEALTH_SCORE_NAME[language]
  // Looks at the real figures, not at values that are only being tried.
  const unlock = findNextUnlock(snapshot.inputs)
  const nextField = HEALTH_FIELDS.find((field) => unlock?.keys.includes(field))
  const isFilled = HEALTH_FIELDS.every((field) => snapshot.inputs[field] !== null)
  useSpokenResult(composite === null ? '' : `${name}: ${composite} / 100`)
  return (
    <>
      <StepLabel num="02" title={text.healthStep} />
      <div className="surface-flat health-score">
        <ScoreRing score={composite} label={name} />
        <div className="health-score__words">
          {composite === null ? (
            <p>{text.incomplete(MIN_SCORED_VITALS)}</p>
          ) : (
            <h4>
              {name}
              {isSimulated && (
                <Pill tone="warning" variant="filled">
                  {SIMULATION_TEXTS[language].simulation}
                </Pill>
              )}
            </h4>
          )}
          <BenchmarksMet result={result} />
          <p>
            {text.basedOn(availableCount, totalCount)}
            {!isFilled && (
              <>
                {' · '}
                <Button size="sm" variant="link" onClick={() => onFillIn(nextField)}>
                  {text.complete}
                </Button>
              </>
            )}
          </p>
          <AdmNoticePill system="score" />
          {composite === null && unlock && (
            <p className="health-score__hint">{formatUnlockHint(unlock, language)}</p>
          )}
          {/* With holdings, values can be tried. The note's room is kept, so that the cards below don't move when it
              appears. */}
          {Boolean(snapshot.inputs.holdingsCount) && (
            <p className="health-score__note" data-idle={!isSimulated}>
              {SIMULATION_TEXTS[language].note}
            </p>
          )}
        </div>
      </div>
      <div className="health-vitals">
        {result.components.map((component) => (
          <HealthVitalCard
            key={component.key}
            component={component}
            holdingsCount={snapshot.inputs.holdingsCount ?? 0}
            onFillIn={onFillIn}
          />
        ))}
      </div>
    </>
  )
}
