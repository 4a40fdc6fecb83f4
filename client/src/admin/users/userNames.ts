import type { AdminUserWire } from '../../data/wire/admin/users'

/** The name that operators see. */
export const userDisplayName = ({ username, display_name, email }: AdminUserWire) =>
  username || display_name || email

/** The text that has to be typed to delete an account. No two accounts have the same. */
export const userIdentity = ({ email, username, id }: AdminUserWire) => email || username || id
