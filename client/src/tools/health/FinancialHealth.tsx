import { HeartPulse } from 'lucide-react'
import { useRef, useState } from 'react'
import { prefersReducedMotion } from '../../lib/reducedMotion'
import { useTexts } from '../../state/language/useTexts'
import '../kit/layout/layout.css'
import { ToolHeader } from '../kit/layout/ToolHeader'
import { ToolLayout } from '../kit/layout/ToolLayout'
import './health.css'
import { HealthInputs } from './HealthInputs'
import { HealthResult } from './HealthResult'
import { Simulation } from './Simulation'
import { NO_OVERRIDES, simulatedHealthResult } from './overrides'
import { TEXTS } from './texts'
import { useHealthInputs } from './useHealthInputs'
import { HEALTH_INPUT_IDS, type HealthField } from './vitals'

/** How somebody's finances are doing, from their profile and their portfolio, and what would complete the picture. */
export function FinancialHealth() {
  const text = useTexts(TEXTS)
  const snapshot = useHealthInputs()
  const [overrides, setOverrides] = useState(NO_OVERRIDES)
  const simulated = simulatedHealthResult(snapshot, overrides)
  const inputs = useRef<HTMLDivElement>(null)

  const fillIn = (field?: HealthField) => {
    inputs.current?.scrollIntoView({
      block: 'start',
      behavior: prefersReducedMotion() ? 'instant' : 'smooth',
    })
    if (!field) return
    // Without `preventScroll`, the browser would jump to the field while the page is still scrolling there.
    requestAnimationFrame(() =>
      document.getElementById(HEALTH_INPUT_IDS[field])?.focus({ preventScroll: true }),
    )
  }
  return (
    <ToolLayout
      header={
        <ToolHeader icon={<HeartPulse size={24} aria-hidden />} title={text.title} subtitle={text.subtitle} />
      }
      inputs={
        <div ref={inputs} className="health-inputs">
          <HealthInputs hasHoldings={Boolean(snapshot.inputs.holdingsCount)} />
          <Simulation
            snapshot={snapshot}
            overrides={overrides}
            onChange={setOverrides}
            active={simulated.active}
          />
        </div>
      }
      results={<HealthResult snapshot={snapshot} simulated={simulated} onFillIn={fillIn} />}
      footer={<p className="tool-note">{text.footer}</p>}
    />
  )
}
