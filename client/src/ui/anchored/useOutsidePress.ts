import { type RefObject, useEffect, useEffectEvent } from 'react'

/** Reports a press anywhere outside these elements. */
export function useOutsidePress(
  active: boolean,
  inside: readonly RefObject<Element | null>[],
  onPress: () => void,
) {
  const check = useEffectEvent((event: PointerEvent) => {
    const target = event.target as Node
    if (!inside.some(({ current }) => current?.contains(target))) onPress()
  })
  useEffect(() => {
    if (!active) return
    const listen = (event: PointerEvent) => check(event)
    document.addEventListener('pointerdown', listen, { capture: true })
    return () => document.removeEventListener('pointerdown', listen, { capture: true })
  }, [active])
}
