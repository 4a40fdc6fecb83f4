/** GET /auth/me */
export interface ProfileWire {
  username: string
  display_name: string
  email: string
  /** Null until the address is confirmed. */
  email_verified_at: string | null
  is_admin: boolean
  onboarding_completed: boolean
  onboarding_intent?: string
  default_view?: 'dashboard' | 'tools'
  referral_source?: string
  newsletter_sub: boolean
}

/** GET /auth/me?if_missing=empty, for an account that has no profile yet */
export interface MissingProfileWire {
  profile_missing: true
}

/** POST /auth/profile */
export interface NewProfileWire {
  username: string
  display_name: string
  language: 'en' | 'fr'
}

/** PATCH /auth/profile */
export type ProfileChangeWire = Partial<
  Pick<
    ProfileWire,
    | 'username'
    | 'display_name'
    | 'default_view'
    | 'onboarding_completed'
    | 'onboarding_intent'
    | 'referral_source'
  >
>

/** POST /auth/native-login */
export interface NativeLoginWire {
  access_token: string
  refresh_token: string
}

/** POST /auth/send-email-verification */
export interface VerificationSentWire {
  alreadyVerified?: boolean
  cooldownMs?: number
}

export interface ActiveSessionWire {
  id: string
  /** Such as "Firefox · Windows"; empty while nothing is known. */
  device: string
  ip: string
  lastActiveAt: string
  isCurrent: boolean
}

/** GET /auth/sessions */
export interface ActiveSessionsWire {
  sessions: ActiveSessionWire[]
}

/** DELETE /auth/sessions: ends all sessions but the one that asks */
export interface SessionsEndedWire {
  revoked: number
}

/** POST /newsletter/confirm */
export interface NewsletterConfirmedWire {
  status: 'confirmed' | 'already_confirmed' | 'expired' | 'invalid'
}

/** POST /newsletter/unsubscribe */
export interface NewsletterLeftWire {
  status: 'unsubscribed' | 'already' | 'invalid'
  email?: string
}
