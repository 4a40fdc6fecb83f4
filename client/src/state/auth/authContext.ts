import { createContext, useContext } from 'react'
import {
  type ControlState,
  DEFAULT_CONTROL_STATE,
  type KillSwitchEntry,
  type MaintenanceNotice,
} from '../../data/controls'
import type { ToolKey } from '../../data/toolKeys'

/** The account at the sign-in service. */
export interface AuthUser {
  id: string
  email?: string
  user_metadata?: Record<string, unknown>
}

export interface AuthSession {
  access_token: string
  refresh_token?: string
  user: AuthUser
}

/** The person's record at the backend. */
export interface Profile {
  username?: string
  display_name?: string
  email?: string
  /** Null while the address isn't confirmed. */
  email_verified_at?: string | null
  is_admin?: boolean
  onboarding_completed?: boolean
  onboarding_intent?: string
  default_view?: 'dashboard' | 'tools'
  referral_source?: string
  newsletter_sub?: boolean
}

/** Who is using the application and what they may use. */
export interface AuthContextValue {
  user: AuthUser | null
  session: AuthSession | null
  profile: Profile | null
  /** True whenever there is no user, so also while loading. */
  isGuest: boolean
  /** Until the stored session has been read once. */
  isLoading: boolean
  featureFlags: Record<string, string>
  hasFeature: (key: string) => boolean
  controlState: ControlState
  isToolDisabled: (tool: ToolKey) => KillSwitchEntry | null
  isFeatureDisabled: (feature: string) => KillSwitchEntry | null
  maintenance: MaintenanceNotice | null
}

/** A visitor without an account. */
export const GUEST: AuthContextValue = {
  user: null,
  session: null,
  profile: null,
  isGuest: true,
  isLoading: false,
  featureFlags: {},
  hasFeature: () => false,
  controlState: DEFAULT_CONTROL_STATE,
  isToolDisabled: () => null,
  isFeatureDisabled: () => null,
  maintenance: null,
}

export const AuthContext = createContext<AuthContextValue | null>(null)

export function useAuth(): AuthContextValue {
  const value = useContext(AuthContext)
  if (!value) throw new Error('useAuth must be used within AuthProvider')
  return value
}
