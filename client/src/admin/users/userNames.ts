import type { AdminUserWire } from '../../data/wire/admin/users'

/** What an operator calls them. */
export const userDisplayName = ({ username, display_name, email }: AdminUserWire) =>
  username || display_name || email

/** What is typed to delete them: no two accounts share it. */
export const userIdentity = ({ email, username, id }: AdminUserWire) => email || username || id
