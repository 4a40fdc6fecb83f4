import { Check, CircleAlert, CloudOff } from 'lucide-react'
import { Pill } from '../../../ui/pill/Pill'

const STATES = {
  synced: { en: 'Synced', fr: 'Synchronisé', tone: 'success', Icon: Check },
  'account-off': { en: 'Off', fr: 'Désactivé', tone: 'neutral', Icon: CloudOff },
  verified: { en: 'Confirmed', fr: 'Confirmé', tone: 'success', Icon: Check },
  unverified: { en: 'Not confirmed', fr: 'À confirmer', tone: 'warning', Icon: CircleAlert },
} as const

const LOOK = { display: 'inline-flex', alignItems: 'center', gap: 4 } as const

interface SettingsRowStatusProps {
  state: keyof typeof STATES | 'off'
  fr: boolean
}

/** The small label beside a setting. */
export function SettingsRowStatus({ state, fr }: SettingsRowStatusProps) {
  if (state === 'off') return null
  const { en, fr: french, tone, Icon } = STATES[state]
  return (
    <Pill tone={tone} marginLeft={0} style={LOOK}>
      <Icon size={11} aria-hidden />
      {fr ? french : en}
    </Pill>
  )
}
