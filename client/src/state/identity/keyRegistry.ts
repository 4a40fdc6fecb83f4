import { STORAGE_KEYS, type StorageKey } from '../../data/storageKeys'

export interface StorageKeyEntry {
  key: StorageKey
  /**
   * "account": belongs to the person who is signed in. "session": belongs to one sign-in, and can be fetched again.
   * "device": stays when the person signs out.
   */
  scope: 'account' | 'session' | 'device'
  /** Whether the value is kept for the person when their session ends without their asking. */
  heldOnRevoke: boolean
  reason: string
}

const held = (key: StorageKey, reason: string): StorageKeyEntry => ({
  key,
  scope: 'account',
  heldOnRevoke: true,
  reason,
})
const gone = (key: StorageKey): StorageKeyEntry => ({
  key,
  scope: 'account',
  heldOnRevoke: false,
  reason: 'no longer written; clearing removes what older versions stored',
})
const device = (key: StorageKey, reason: string): StorageKeyEntry => ({
  key,
  scope: 'device',
  heldOnRevoke: false,
  reason,
})

const keys = STORAGE_KEYS

export const DEVICE_PREF_KEYS = [keys.theme, keys.font, keys.language, keys.colorblindCues]
const MISSION_KEYS = [
  keys.missionView,
  keys.missionDecisionSort,
  keys.missionDecisionSeverity,
  keys.missionDecisionSource,
  keys.missionFindingSort,
  keys.missionFindingSeverity,
  keys.missionFindingSource,
]
export const PHONE_DEVICE_KEYS = [
  keys.appLockEnabled,
  keys.widgetMasked,
  keys.staySignedIn,
  keys.lastSeenAt,
  keys.hapticsEnabled,
]

/** What happens to each stored key at a sign-out, or when a session ends without the person's asking. */
export const STORAGE_KEY_REGISTRY: readonly StorageKeyEntry[] = [
  held(keys.portfolios, 'the portfolios; without cloud sync the only copy'),
  held(keys.unsavedPortfolios, 'what was entered last, until the portfolios themselves are stored'),
  held(keys.unreadablePortfolios, 'a damaged copy of the portfolios, kept until somebody could mend it'),
  held(keys.unreadableTold, 'which damaged copy the person has heard of'),
  held(keys.legacyHoldings, 'the active holdings as one list, as older versions read them'),
  held(keys.cloudPortfolioId, 'the cloud copy that a merge starts from'),
  held(keys.syncEnabled, 'so that signing in again turns portfolio sync back on'),
  held(keys.prefsSync, 'copy of the switch for syncing preferences'),
  held(keys.columnsSync, 'copy of the switch for syncing column settings'),
  held(keys.personalSyncEnabled, 'switch of the financial profile’s sync'),
  held(keys.agreedSettings, 'tells whether this device or another has changed a setting last'),
  held(keys.sharedProfile, 'income, province, birth year, expenses and debts'),
  held(keys.scoreAnswers, 'answers of the score quiz'),
  held(keys.savedFirePlans, 'saved retirement plans; they go with the preferences consent too'),
  held(keys.savedDrawdownPlans, 'saved plans for drawing savings down; they go with that consent too'),
  held(keys.aiConsent, 'one person’s yes must never send the holdings of the next'),
  held(keys.broadcastDraft, 'what an operator was about to tell everybody, and nobody else may read yet'),
  gone(keys.portfolioHash),
  gone(keys.targetAllocations),
  device(keys.lastUserId, 'tells that somebody else is signing in, so it must stay where it is'),
  device(keys.lastDeparture, 'tells pages that slept that somebody has signed out'),
  device(keys.lastSigninMethod, 'marked in the sign-in dialog; it goes with the preferences consent'),
  device(keys.sidebarPrefs, 'how this device shows the sidebar; it goes with the preferences consent'),
  device(keys.debtInvestChart, 'which chart a calculator shows on this device'),
  device(keys.adminNavCollapsed, 'which parts of the operators’ menu are folded on this device'),
  device(keys.adminHealthGroups, 'which groups of sources operators have folded on this device'),
  ...MISSION_KEYS.map((key) => device(key, 'how this device lists what the operators decide on')),
  device(keys.fireTab, 'the tab on which the retirement calculator opens'),
  ...DEVICE_PREF_KEYS.map((key) => device(key, 'preference of this device')),
  ...PHONE_DEVICE_KEYS.map((key) =>
    device(key, 'behaviour of this phone, kept even when the account is deleted'),
  ),
]

export const HELD_ON_REVOKE_KEYS = STORAGE_KEY_REGISTRY.filter(({ heldOnRevoke }) => heldOnRevoke).map(
  ({ key }) => key,
)
