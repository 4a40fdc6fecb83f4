import { matchesMedia, useMedia } from './mediaQuery'

const REDUCED_MOTION = '(prefers-reduced-motion: reduce)'

export const prefersReducedMotion = () => matchesMedia(REDUCED_MOTION)
export const isReducedMotion = prefersReducedMotion

/** Follows the system's setting while the page is open. */
export const usePrefersReducedMotion = () => useMedia(REDUCED_MOTION)

/** A hidden page gets no entry animations: they would all start when it is shown again. */
export const isDocumentVisible = () => typeof document !== 'undefined' && !document.hidden
