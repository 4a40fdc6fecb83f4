interface AccountsHere {
  linkUserId: string
  /** Signed in on this device. */
  currentUserId: string | null
  /** The person whose figures are stored on this device. */
  lastUserId: string | null
  /** The person whose data is held here until they return, in the form that `slugOf` gives. */
  heldUserSlug: string | null
  slugOf: (userId: string) => string
}

export type AccountConflict = 'signed-in' | 'held' | 'last-used'

/** Tells whether the link belongs to another account than this device, and how that was noticed. */
export function detectAccountConflict(accounts: AccountsHere): AccountConflict | null {
  const { linkUserId, currentUserId, lastUserId, heldUserSlug, slugOf } = accounts
  if (currentUserId !== null && currentUserId !== linkUserId) return 'signed-in'
  if (heldUserSlug !== null && heldUserSlug !== slugOf(linkUserId)) return 'held'
  return lastUserId !== null && lastUserId !== linkUserId ? 'last-used' : null
}
