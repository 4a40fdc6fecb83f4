import { type RefObject, useLayoutEffect, useRef } from 'react'
import { prefersReducedMotion } from '../../lib/reducedMotion'

interface Place {
  left: number
  top: number
}

const GLIDE = { duration: 320, easing: 'cubic-bezier(0.2, 0, 0, 1)' }

const placeIn = (box: HTMLElement, card: HTMLElement): Place => ({
  left: card.offsetLeft - box.offsetLeft,
  top: card.offsetTop - box.offsetTop,
})

/** When cards make room for another one, they glide to their new places. `ref` is for the element around their grid. */
export function useGlide(ref: RefObject<HTMLElement | null>, count: number) {
  const places = useRef(new Map<Element, Place>())
  const shownCount = useRef(count)
  // Runs after every drawing, since a change of the window's size moves the cards too.
  useLayoutEffect(() => {
    const box = ref.current?.firstElementChild
    if (!(box instanceof HTMLElement)) return
    const before = places.current
    const cards = Array.from(box.children).filter((card) => card instanceof HTMLElement)
    places.current = new Map(cards.map((card) => [card, placeIn(box, card)]))
    if (shownCount.current === count) return
    shownCount.current = count
    if (prefersReducedMotion()) return
    for (const [card, now] of places.current) {
      const from = before.get(card)
      if (!from) continue
      const [x, y] = [from.left - now.left, from.top - now.top]
      if (Math.abs(x) <= 1 && Math.abs(y) <= 1) continue
      card.animate?.([{ transform: `translate(${x}px, ${y}px)` }, { transform: 'none' }], GLIDE)
    }
  })
}
