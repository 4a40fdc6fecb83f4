/** GET /cookie-consent */
export interface CookieConsentWire {
  record: null | { version: number; preferences: boolean; analytics: boolean; updated_at: string }
}

/** POST /cookie-consent */
export interface CookieConsentRequestWire {
  version: number
  choice: { necessary: boolean; preferences: boolean; analytics: boolean }
  source: 'banner' | 'settings' | 'init'
  expires_at: string
}

export interface NotificationWire {
  id: string
  type: 'info' | 'success' | 'warning' | 'promo'
  title_en: string
  title_fr: string
  body_en: string
  body_fr: string
  created_at: string
  updated_at: string
  read_at: string | null
}

/** GET /notifications */
export interface NotificationsWire {
  notifications: NotificationWire[]
  unread: number
}

/** POST /widget/token */
export interface WidgetTokenWire {
  token: string
}

/** GET /features/groups */
export interface FeatureGroupWire {
  key: string
  sub_groups: { label_en: string; label_fr: string; features: { key: string }[] }[]
}
