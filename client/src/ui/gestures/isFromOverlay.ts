import type { SyntheticEvent } from 'react'

/** React hands on what happens in a dialog or a list to whoever drew it, however far away it stands on the page. */
export const isFromOverlay = ({ currentTarget, target }: SyntheticEvent) =>
  !currentTarget.contains(target as Node)
