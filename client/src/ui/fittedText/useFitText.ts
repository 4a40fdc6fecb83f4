import { type RefObject, useLayoutEffect, useState } from 'react'
import { observeSize } from '../../lib/elementSize'
import { contentBoxWidth, getMeasureContext, styleSizeToPx } from './measure'

export const FIT_TEXT_MIN_PX = 13
const STEP_PX = 0.5
/**
 * In inputs, all digits have the same width. A canvas can't do that: there a "1" is narrower, and a "4" is too narrow
 * by at most this factor.
 */
const EVEN_DIGITS = 1.02

/** The largest font size at which the text fits into the input; undefined if it fits at the normal size. */
function fittingSize(input: HTMLInputElement, text: string, minPx: number): number | undefined {
  // Returns early, because reading a width makes the browser calculate the layout.
  if (text === '') return undefined
  const context = getMeasureContext()
  const style = getComputedStyle(input)
  const width = contentBoxWidth(input.clientWidth, style.paddingLeft, style.paddingRight)
  if (!context || width === 0) return undefined
  const rootSize = Number.parseFloat(getComputedStyle(document.documentElement).fontSize)
  const baseSize = styleSizeToPx(style.getPropertyValue('--fit-value-base'), rootSize)
  const evenText = text.replace(/\d/g, '4')
  const fits = (sizePx: number) => {
    context.font = `${style.fontStyle} ${style.fontWeight} ${sizePx}px ${style.fontFamily}`
    return context.measureText(evenText).width * EVEN_DIGITS <= width
  }
  if (fits(baseSize)) return undefined
  let size = baseSize
  while (size > minPx && !fits(size)) size -= STEP_PX
  return Math.max(size, minPx)
}

/** Makes the font of a number input smaller, so that its figure is never cut. Returns the size in pixels. */
export function useFitText(
  ref: RefObject<HTMLInputElement | null>,
  text: string,
  { disabled = false, minPx = FIT_TEXT_MIN_PX } = {},
): number | undefined {
  const [sizePx, setSizePx] = useState<number>()
  useLayoutEffect(() => {
    const input = ref.current
    if (disabled || !input) {
      setSizePx(undefined)
      return
    }
    const update = () => setSizePx(fittingSize(input, text, minPx))
    update()
    return observeSize(input, update)
  }, [ref, text, disabled, minPx])
  return sizePx
}
