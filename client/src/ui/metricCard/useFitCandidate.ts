import { type RefObject, useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from 'react'
import { observeSize } from '../../lib/elementSize'

export const MIN_VALUE_SCALE = 0.6

interface Fit {
  /** The position of the text that fits. */
  index: number
  scale: number
}

let measuringSpan: HTMLSpanElement | undefined

/** One element for the whole page, so that measuring doesn't change the layout of the cards. */
function getMeasureSpan(): HTMLSpanElement {
  if (measuringSpan?.isConnected) return measuringSpan
  measuringSpan = document.createElement('span')
  measuringSpan.setAttribute('aria-hidden', 'true')
  measuringSpan.setAttribute('data-ph-mask', '')
  // Where motion is reduced, every style changes in a very short transition. The old width would still be measured.
  measuringSpan.style.cssText =
    'position:absolute;left:-10000px;top:0;visibility:hidden;white-space:nowrap;pointer-events:none;contain:layout style;transition:none'
  document.body.append(measuringSpan)
  return measuringSpan
}

function widthOf(element: HTMLElement | null): number {
  if (!element) return 0
  return (
    element.getBoundingClientRect().width + (Number.parseFloat(getComputedStyle(element).marginLeft) || 0)
  )
}

function findFit(
  element: HTMLElement,
  candidates: readonly string[],
  suffix: HTMLElement | null,
  scale: number,
): Fit {
  const available = element.clientWidth - 1 - widthOf(suffix)
  if (available <= 0) return { index: 0, scale: 1 }
  const span = getMeasureSpan()
  const style = getComputedStyle(element)
  const fontSize = Number.parseFloat(style.fontSize)
  span.style.font = `${style.fontStyle} ${style.fontWeight} ${fontSize / scale}px ${style.fontFamily}`
  span.style.fontVariantNumeric = style.fontVariantNumeric
  span.style.fontFeatureSettings = style.fontFeatureSettings
  span.style.letterSpacing = `${(Number.parseFloat(style.letterSpacing) || 0) / fontSize}em`
  let width = 0
  for (const [index, text] of candidates.entries()) {
    span.textContent = text
    width = span.getBoundingClientRect().width
    if (width <= available) return { index, scale: 1 }
  }
  const fitting = width > 0 ? Math.floor((available / width) * 100) / 100 : 1
  return { index: candidates.length - 1, scale: Math.max(MIN_VALUE_SCALE, fitting) }
}

/** Finds the first of the texts that fits into the element. If none does, it is the last one, in a smaller font. */
export function useFitCandidate(
  ref: RefObject<HTMLElement | null>,
  candidates: readonly string[],
  suffixRef: RefObject<HTMLElement | null>,
): Fit {
  const [fit, setFit] = useState<Fit>({ index: 0, scale: 1 })
  const appliedScale = useRef(1)
  const update = useEffectEvent(() => {
    if (!ref.current) return
    const next = findFit(ref.current, candidates, suffixRef.current, appliedScale.current)
    appliedScale.current = next.scale
    setFit((known) => (known.index === next.index && known.scale === next.scale ? known : next))
  })

  // Measures only when a text has changed: measuring makes the browser calculate the layout, and figures can change
  // with every key.
  const texts = candidates.join('\n')
  useLayoutEffect(() => {
    if (texts) update()
  }, [texts])
  useEffect(() => {
    let isMounted = true
    void document.fonts?.ready.then(() => isMounted && update())
    const stop = ref.current ? observeSize(ref.current, () => update()) : undefined
    return () => {
      isMounted = false
      stop?.()
    }
  }, [ref])
  return fit
}
