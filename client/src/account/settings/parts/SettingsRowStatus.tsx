import { Pill } from '../../../ui/pill/Pill'

const STATES = {
  synced: { en: 'Synced', fr: 'Synchronisé', tone: 'success' },
  'account-off': { en: 'Off', fr: 'Désactivé', tone: 'neutral' },
  verified: { en: 'Confirmed', fr: 'Confirmée', tone: 'success' },
  unverified: { en: 'Not confirmed', fr: 'À confirmer', tone: 'warning' },
} as const

interface SettingsRowStatusProps {
  state: keyof typeof STATES | 'off'
  fr: boolean
}

/** The small label beside a setting. */
export function SettingsRowStatus({ state, fr }: SettingsRowStatusProps) {
  if (state === 'off') return null
  const { en, fr: french, tone } = STATES[state]
  return <Pill tone={tone}>{fr ? french : en}</Pill>
}
