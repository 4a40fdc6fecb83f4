import type { SyntheticEvent } from 'react'

/**
 * React also passes events from a dialog or a list to the component that rendered it, even if it is elsewhere on the
 * page.
 */
export const isFromOverlay = ({ currentTarget, target }: SyntheticEvent) =>
  !currentTarget.contains(target as Node)
