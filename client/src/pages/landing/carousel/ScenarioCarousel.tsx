import { ChevronLeft, ChevronRight, Pause, Play } from 'lucide-react'
import { type FocusEvent, type KeyboardEvent, type PointerEvent, useEffect, useState } from 'react'
import type { ToolKey } from '../../../data/toolKeys'
import { bilingual } from '../../../lib/bilingual'
import { usePrefersReducedMotion } from '../../../lib/reducedMotion'
import { useTexts } from '../../../state/language/useTexts'
import { useSwipe } from '../../../ui/gestures/useSwipe'
import { useExampleFigures } from '../examples/useExampleFigures'
import './carousel.css'
import { ScenarioSlide } from './ScenarioSlide'
import { ScenarioSteps } from './ScenarioSteps'
import { LANDING_SCENARIOS } from './scenarios'

/** The style sheet fills the current step in the same time. */
const SCENARIO_INTERVAL_MS = 4_200
const SWIPE_PX = 41
const COUNT = LANDING_SCENARIOS.length

const TEXTS = bilingual({
  region: { en: 'Example scenarios', fr: 'Exemples de scénarios' },
  previous: { en: 'Previous', fr: 'Précédent' },
  next: { en: 'Next', fr: 'Suivant' },
  pause: { en: 'Pause', fr: 'Mettre en pause' },
  goOn: { en: 'Play', fr: 'Reprendre' },
})

/** Which example is shown. They change by themselves, but not while somebody uses them. */
function useRotation(isStill: boolean) {
  const [index, setIndex] = useState(0)
  const [isHeld, setIsHeld] = useState(false)
  const [isStopped, setIsStopped] = useState(false)
  const runs = !isHeld && !isStopped && !isStill

  useEffect(() => {
    if (!runs) return
    const timer = setInterval(() => setIndex((current) => (current + 1) % COUNT), SCENARIO_INTERVAL_MS)
    return () => clearInterval(timer)
  }, [runs])

  const step = (by: number) => setIndex((current) => (current + by + COUNT) % COUNT)
  // Only for the mouse: after a tap, browsers send these events too, but never the one for leaving.
  const hold = (held: boolean) => (event: PointerEvent) => {
    if (event.pointerType === 'mouse') setIsHeld(held)
  }
  const holdProps = {
    onPointerEnter: hold(true),
    onPointerLeave: hold(false),
    onFocus: ({ target }: FocusEvent) => {
      if (target.matches(':focus-visible')) setIsHeld(true)
    },
    onBlur: ({ currentTarget, relatedTarget }: FocusEvent) => {
      if (!currentTarget.contains(relatedTarget)) setIsHeld(false)
    },
    onKeyDown: (event: KeyboardEvent) => {
      const by = { ArrowRight: 1, ArrowLeft: -1 }[event.key]
      // With another key, arrows belong to the browser: Alt and an arrow go back a page.
      if (!by || event.altKey || event.ctrlKey || event.metaKey || event.shiftKey) return
      event.preventDefault()
      step(by)
    },
  }
  return { index, setIndex, step, runs, isStopped, toggle: () => setIsStopped(!isStopped), holdProps }
}

export function ScenarioCarousel({ onOpenTool }: { onOpenTool: (tool: ToolKey) => void }) {
  const text = useTexts(TEXTS)
  const isStill = usePrefersReducedMotion()
  const { index, setIndex, step, runs, isStopped, toggle, holdProps } = useRotation(isStill)
  const { bind } = useSwipe({
    direction: 'horizontal',
    threshold: SWIPE_PX,
    onSwipeLeft: () => step(1),
    onSwipeRight: () => step(-1),
  })
  const figures = useExampleFigures(index)
  const StopIcon = isStopped ? Play : Pause

  return (
    <section className="carousel" aria-label={text.region} {...holdProps} {...bind}>
      <div className="carousel__controls">
        {!isStill && (
          <button type="button" aria-label={isStopped ? text.goOn : text.pause} onClick={toggle}>
            <StopIcon size={16} aria-hidden />
          </button>
        )}
        <button type="button" aria-label={text.previous} onClick={() => step(-1)}>
          <ChevronLeft size={20} aria-hidden />
        </button>
        <button type="button" aria-label={text.next} onClick={() => step(1)}>
          <ChevronRight size={20} aria-hidden />
        </button>
      </div>
      {/* All slides lie in the same place, so that the card is as high as the longest one. */}
      <div className="carousel__stage">
        {LANDING_SCENARIOS.map((scenario, at) => (
          <ScenarioSlide
            key={scenario.tool}
            scenario={scenario}
            isShown={at === index}
            figure={scenario.figure && figures[scenario.figure.of]}
          />
        ))}
      </div>
      <ScenarioSteps
        index={index}
        runs={runs}
        isStill={isStill || isStopped}
        onGoTo={setIndex}
        onOpenTool={onOpenTool}
      />
    </section>
  )
}
