interface AccountsHere {
  linkUserId: string
  /** Signed in on this device. */
  currentUserId: string | null
  /** Whose figures this device holds. */
  lastUserId: string | null
  /** For whom data waits here, as `slugOf` names them. */
  heldUserSlug: string | null
  slugOf: (userId: string) => string
}

export type AccountConflict = 'signed-in' | 'held' | 'last-used'

/** Whether a link's account is another one than this device's, and by which sign. */
export function detectAccountConflict(accounts: AccountsHere): AccountConflict | null {
  const { linkUserId, currentUserId, lastUserId, heldUserSlug, slugOf } = accounts
  if (currentUserId !== null && currentUserId !== linkUserId) return 'signed-in'
  if (heldUserSlug !== null && heldUserSlug !== slugOf(linkUserId)) return 'held'
  return lastUserId !== null && lastUserId !== linkUserId ? 'last-used' : null
}
