import { useEffect, useLayoutEffect, useRef, useState } from 'react'
import { useActiveTooltipDataPoints, usePlotArea } from 'recharts'
import { formatCompactCurrency } from '../../lib/compactCurrency'
import { useLanguage } from '../../state/language/LanguageProvider'
import './chart.css'
import { useChartFrame } from './frameContext'
import {
  RING_AMOUNT_FONT_STEPS,
  RING_NAME_FONT_PX,
  RING_ONE_LINE_HEIGHT,
  RING_TWO_LINE_HEIGHT,
  type RingNameLayout,
  ringChordWidth,
  ringNameLayout,
  ringShareText,
} from './ringLayout'
import { useSpokenFigure } from './spokenFigure'

export interface Slice {
  name: string
  value: number
  color: string
}

interface FitState extends RingNameLayout {
  key: string
  decided: boolean
  /** The position of the amount's font size in the list of sizes. */
  step: number
  short: boolean
  fits: boolean
}

const startFor = (key: string): FitState => ({
  key,
  decided: false,
  lines: 1,
  dot: true,
  step: 0,
  short: false,
  fits: true,
})

/** Measures the width of groups of words in the drawn text. */
function measureWords(element: HTMLElement, words: readonly string[]) {
  const text = element.firstChild
  if (!text) return () => 0
  const starts = words.map((_, i) => words.slice(0, i).join(' ').length + (i > 0 ? 1 : 0))
  return (from: number, to: number) => {
    const range = document.createRange()
    range.setStart(text, starts[from] ?? 0)
    range.setEnd(text, (starts[to - 1] ?? 0) + (words[to - 1]?.length ?? 0))
    return range.getBoundingClientRect().width
  }
}

/** Checks the drawn text: returns what to try next, or the same state when it fits. */
function nextFit(
  state: FitState,
  name: HTMLElement,
  amount: HTMLElement,
  inner: number,
  width: number,
): FitState {
  if (!state.decided) {
    const words = (name.textContent ?? '').split(' ')
    const one = ringChordWidth(inner, RING_ONE_LINE_HEIGHT)
    const two = ringChordWidth(inner, RING_TWO_LINE_HEIGHT)
    return { ...state, ...ringNameLayout(words, measureWords(name, words), one, two), decided: true }
  }
  if (!state.fits || amount.getBoundingClientRect().width <= width + 0.01) return state
  if (state.step < RING_AMOUNT_FONT_STEPS.length - 1) return { ...state, step: state.step + 1 }
  return state.short ? { ...state, fits: false } : { ...state, short: true, step: 0 }
}

interface RingCentreReadoutProps {
  inner: number
  format: (value: number) => string
  total: number
}

/** The name and value of the slice under the pointer, as large as they fit into the ring's hole. */
export function RingCentreReadout({ inner, format, total }: RingCentreReadoutProps) {
  const { language } = useLanguage()
  const plot = usePlotArea()
  const slice = useActiveTooltipDataPoints<Slice>()?.[0]
  const line = slice ? `${slice.name} ${ringShareText(slice.value, total, language)}` : ''
  const key = [line, slice?.value, inner, language].join('\u0000')
  const [stored, setFit] = useState(() => startFor(key))
  const fit = stored.key === key ? stored : startFor(key)
  const width = ringChordWidth(inner, fit.lines === 1 ? RING_ONE_LINE_HEIGHT : RING_TWO_LINE_HEIGHT)

  const nameRef = useRef<HTMLSpanElement>(null)
  const amountRef = useRef<HTMLSpanElement>(null)
  // Runs after every drawing until the text fits, which takes a few rounds.
  // oxlint-disable-next-line react/exhaustive-deps
  useLayoutEffect(() => {
    if (!nameRef.current || !amountRef.current) return
    const next = nextFit(fit, nameRef.current, amountRef.current, inner, width)
    if (next !== fit) setFit(next)
  })

  useSpokenFigure(slice ? [line, format(slice.value)] : [])

  const setRingCard = useChartFrame()?.setRingCard
  const needsCard = slice !== undefined && !fit.fits
  useEffect(() => {
    setRingCard?.(needsCard)
    return () => setRingCard?.(null)
  }, [setRingCard, needsCard])

  if (!slice || !plot || width <= 0) return null
  const height = fit.lines === 1 ? RING_ONE_LINE_HEIGHT : RING_TWO_LINE_HEIGHT
  const amount = fit.short ? formatCompactCurrency(slice.value, { language }) : format(slice.value)
  return (
    <foreignObject
      x={plot.x + plot.width / 2 - width / 2}
      y={plot.y + plot.height / 2 - height / 2}
      width={width}
      height={height}
      pointerEvents="none"
      visibility={fit.fits ? undefined : 'hidden'}
      aria-hidden="true"
    >
      <div className="ring-readout" style={{ height }}>
        <span
          className="ring-readout__name"
          style={{ fontSize: RING_NAME_FONT_PX, '--ring-slice': slice.color }}
          data-lines={fit.lines}
          data-dot={fit.dot}
        >
          <span ref={nameRef}>{line}</span>
        </span>
        <span
          ref={amountRef}
          className="ring-readout__amount"
          style={{ fontSize: RING_AMOUNT_FONT_STEPS[fit.step] }}
          data-ph-mask=""
        >
          {amount}
        </span>
      </div>
    </foreignObject>
  )
}
