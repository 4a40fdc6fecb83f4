import type { Account } from './signIn/accounts'
import type { SignIn } from './signIn/signIn'

/** A token for somebody who is signed in, without going through the sign-up. */
export async function tokenFor(
  { accounts, sessions }: SignIn,
  name: string,
  sessionId = `${name}'s phone`,
  account: Partial<Account> = {},
): Promise<string> {
  const confirmedAt = new Date().toISOString()
  const person =
    accounts.find(name) ??
    accounts.create({ id: name, email: `${name}@example.com`, confirmedAt, ...account })
  return (await sessions.begin(person, 'password', sessionId)).access_token
}
