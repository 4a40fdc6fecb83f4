import { matchesMedia } from '../../lib/mediaQuery'

/** Checked at every event, because a mouse can be connected to a tablet at any time. */
export const isTouchDevice = () =>
  /android|iphone|ipad|ipod/i.test(navigator.userAgent) || matchesMedia('(pointer: coarse)')

/** If the browser can't tell, hovering is assumed to work. */
export const HAS_HOVER =
  typeof window === 'undefined' || typeof window.matchMedia !== 'function' || matchesMedia('(hover: hover)')
