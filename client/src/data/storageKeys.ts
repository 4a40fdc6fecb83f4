/**
 * Every key that the application writes into the browser's storage. `state/identity` says which of them belong to an
 * account, a session or the device. The page at /cookies tells people what each is for: a new key doesn't compile until
 * it has its line in `pages/legal/cookies/catalogue/`.
 */
export const STORAGE_KEYS = {
  // The device's own preferences
  theme: 'theme',
  font: 'font',
  language: 'language',
  colorblindCues: 'colorblindCues',
  appLockEnabled: 'talvo_app_lock_enabled',
  widgetMasked: 'talvo_widget_masked',
  staySignedIn: 'talvo_stay_signed_in',
  lastSeenAt: 'talvo_last_seen_at',
  hapticsEnabled: 'talvo_haptics_enabled',
  reminderEnabled: 'talvo_reminder_enabled',

  // Portfolios and the financial profile
  portfolios: 'finance_portfolios_v1',
  unsavedPortfolios: 'finance_portfolios_unsaved',
  unreadablePortfolios: 'finance_portfolios_unreadable',
  unreadableTold: 'finance_portfolios_unreadable_told',
  legacyHoldings: 'finance_portfolio_holdings',
  cloudPortfolioId: 'talvo_cloud_portfolio_id',
  targetAllocations: 'finance_target_allocations',
  portfolioHash: 'talvo_portfolio_hash',
  sharedProfile: 'finance_shared_profile',
  scoreAnswers: 'talvo-score-v1',
  savedFirePlans: 'talvo-fire-mc-scenarios-v1',
  savedDrawdownPlans: 'talvo-drawdown-scenarios-v1',
  marketSnapshot: 'talvo_market_snapshot',

  // Switches and times of synced data
  syncEnabled: 'talvo_sync_enabled',
  prefsSync: 'talvo_prefs_sync',
  columnsSync: 'talvo_col_sync',
  personalSyncEnabled: 'talvo_personal_sync_enabled',
  prefsPulledAt: '_sync_ts_prefs',
  columnsPulledAt: '_sync_ts_cols',
  agreedSettings: 'talvo_settings_agreed',

  // Accounts and consent
  authSession: 'talvo_auth_session',
  lastUserId: 'talvo_last_user_id',
  lastDeparture: 'talvo_last_departure',
  lastSigninMethod: 'talvo_last_signin_method',
  heldManifest: 'talvo_held_meta',
  cookieConsent: 'talvo-consent-v1',
  aiConsent: 'talvo-ai-consent-v1',
  featureFlags: 'talvo_feature_flags_cache_v1',

  // The dashboard
  sidebarPrefs: 'talvo-sidebar-prefs-v1',
  dashboardCollapsed: 'talvo-dashboard-collapsed-v1',
  returnPeriod: 'talvo_return_period',
  exportMode: 'talvo_export_mode',
  columnPreset: 'finance_cell_preset',
  columnVisibility: 'finance_cell_visibility',
  columnOrder: 'finance_cell_order',
  formerColumnVisibility: 'finance_col_visibility',
  formerColumnOrder: 'finance_col_order',
  priceHintDismissed: 'talvo_price_hint_dismissed',
  overflowNoteDismissed: 'talvo_table_overflow_nudge_dismissed',
  onboardingDone: 'talvo_onboarding_done',
  onboardingAccount: 'talvo_onboarding_show_account',

  // The operators' panel
  adminNavCollapsed: 'admin_nav_collapsed',
  broadcastDraft: 'talvo.admin.broadcastDraft',
  adminHealthGroups: 'talvo-admin-data-health-group-collapse-v1',
  missionView: 'mc.view',
  missionDecisionSort: 'mc.decisions.sort',
  missionDecisionSeverity: 'mc.decisions.sev',
  missionDecisionSource: 'mc.decisions.src',
  missionFindingSort: 'mc.audit.sort',
  missionFindingSeverity: 'mc.audit.sev',
  missionFindingSource: 'mc.audit.src',

  // The calculators' hub
  hubView: 'tools-hub-view',
  hubOrder: 'tools-hub-order',
  debtInvestChart: 'debtinvest:chart-mode',
  fireTab: 'talvo-fire-mode-v1',

  // The phone's bundle updater
  updateLog: 'talvo_ota_log',
  updatePlatform: 'talvo_ota_platform',
} as const

/** The beginnings of keys that end with something variable: a ticker, a person, a calculator. */
export const KEY_PREFIXES = {
  heldCopy: 'talvo_held:',
  quote: 'talvo_q_',
  playedAnimation: 'talvo-anim-',
  toolForm: 'tool_',
  toolSession: 'toolsess_',
} as const

export type DerivedStorageKey = `${(typeof KEY_PREFIXES)[keyof typeof KEY_PREFIXES]}${string}`

/** Keys of the browser tab's own storage. */
export const SESSION_KEYS = {
  pendingTool: 'talvo_pending_tool',
  fireHandoff: 'talvo_fire_to_drawdown',
  fundFees: 'talvo_etf_mer_cache_v1',
  knownDeparture: 'talvo_known_departure',
  updatePromptedFor: 'talvo_update_prompted_for',
  workerReloaded: 'talvo_sw_reloaded',
} as const

export type StorageKey =
  | (typeof STORAGE_KEYS)[keyof typeof STORAGE_KEYS]
  | (typeof SESSION_KEYS)[keyof typeof SESSION_KEYS]
  | DerivedStorageKey
