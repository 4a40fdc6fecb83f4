import { createStore } from '../../lib/store'
import type { AuthContextValue } from './authContext'

type AccountState = Pick<
  AuthContextValue,
  'profile' | 'profileFailed' | 'profileProvisional' | 'secondFactor' | 'oauthPending'
>

const NOTHING_KNOWN: AccountState = {
  profile: null,
  profileFailed: false,
  profileProvisional: false,
  secondFactor: null,
  oauthPending: null,
}

/** What is known about the account. Who is signed in is in `state/session`. */
export const accountState = createStore(NOTHING_KNOWN)

export const setAccountState = (changes: Partial<AccountState>) =>
  accountState.set((state) => ({ ...state, ...changes }))
