import type { ProfileWire } from '../client/src/data/wire/account'
import { USERNAME_MAX_LENGTH } from '../client/src/state/accountRules/username'
import type { Store } from './store'

/** What people say about themselves. Their address belongs to the account. */
export type Profile = Omit<ProfileWire, 'email' | 'email_verified_at' | 'is_admin' | 'newsletter_sub'> & {
  /** The account's id. */
  id: string
}

export interface Profiles {
  list(): Profile[]
  find(id: string): Profile | null
  findByUsername(username: string): Profile | undefined
  save(profile: Profile): void
  /** The name itself, or with the first free number after it. */
  freeUsername(wanted: string): string
}

export function manageProfiles(store: Store): Profiles {
  const list = () => store.list<Profile>('profiles')
  const findByUsername = (username: string) =>
    list().find((profile) => profile.username.toLowerCase() === username.trim().toLowerCase())
  return {
    list,
    find: (id) => store.get<Profile>('profiles', id),
    findByUsername,
    save: (profile) => store.put('profiles', profile.id, profile),
    freeUsername(wanted) {
      let free = wanted
      for (let number = 2; findByUsername(free); number++) {
        const ending = `_${number}`
        free = wanted.slice(0, USERNAME_MAX_LENGTH - ending.length) + ending
      }
      return free
    },
  }
}
