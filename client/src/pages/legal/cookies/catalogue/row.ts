import type { KEY_PREFIXES, SESSION_KEYS, STORAGE_KEYS } from '../../../../data/storageKeys'
import type { Bilingual } from '../../../../lib/bilingual'

/** The names that the application's keys have in its code. */
export type StoredName = keyof typeof STORAGE_KEYS | keyof typeof SESSION_KEYS | keyof typeof KEY_PREFIXES

/** Stored by others, such as the statistics library, so these have no key in our lists. */
type ExtraName =
  | 'sharedToolFigures'
  | 'plansOfAbsent'
  | 'visitSource'
  | 'statistics'
  | 'statisticsOfTab'
  | 'statisticsChoice'
  | 'recordings'

export type CookieCategory = 'necessary' | 'preferences' | 'analytics'
export type StorageKind = 'cookie' | 'localStorage' | 'sessionStorage' | 'memory'

/** What a key is for, in both languages. */
export interface Row extends Bilingual {
  /** How long it is kept. */
  kept: Bilingual
  /** "necessary" when absent. */
  category?: CookieCategory
  /**
   * Used if the key itself isn't clear enough. A bilingual text is a label, a plain one is a key or a pattern of keys.
   */
  name?: string | Bilingual
  /** Without it, the storage is that of the list to which the key belongs. */
  storage?: StorageKind
}

export type Rows = Partial<Record<StoredName | ExtraName, Row>>

export const UNTIL_CLEARED = { en: 'Until cleared', fr: 'Jusqu’à effacement' }
export const WITH_ACCOUNT = {
  en: 'Until you sign out\u00a0· without an account, until cleared',
  fr: 'Jusqu’à la déconnexion\u00a0· sans compte, jusqu’à effacement',
}
export const TAB_SESSION = { en: 'Browser tab session', fr: 'Session de l’onglet' }
