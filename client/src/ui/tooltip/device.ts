import { matchesMedia } from '../../lib/mediaQuery'

/** Asked at every event: a tablet can have a mouse for a while. */
export const isTouchDevice = () =>
  /android|iphone|ipad|ipod/i.test(navigator.userAgent) || matchesMedia('(pointer: coarse)')

/** Where there is no telling, hovering is assumed to work. */
export const HAS_HOVER =
  typeof window === 'undefined' || typeof window.matchMedia !== 'function' || matchesMedia('(hover: hover)')
