import { useEffect, useEffectEvent } from 'react'
import { bilingual } from '../../lib/bilingual'
import {
  cancelReminder,
  isReminderEnabled,
  nextReminderTime,
  scheduleReminder,
} from '../../services/device/reminder'
import { phoneBridge } from '../../services/hosts/phoneBridge'
import { onWindowEvent } from '../../services/windowEvents'
import { useTexts } from '../../state/language/useTexts'

const REMINDER = bilingual({
  title: { en: 'It has been a month', fr: 'Ça fait un mois' },
  body: {
    en: 'Markets moved while you were away — your numbers with them.',
    fr: 'Les marchés ont bougé depuis. Vos chiffres aussi.',
  },
})

/** Plans a reminder in a month. Each visit postpones it. */
export function useMonthlyReminder() {
  const text = useTexts(REMINDER)
  const putOff = useEffectEvent(() => {
    if (isReminderEnabled()) void scheduleReminder(nextReminderTime(Date.now()), text)
    else void cancelReminder()
  })
  useEffect(() => putOff(), [text])
  useEffect(() => {
    const stopPreference = onWindowEvent('talvo:reminder-pref', () => putOff())
    const stopPhone = phoneBridge.onActiveChange((isActive) => {
      if (isActive) putOff()
    })
    return () => {
      stopPreference()
      stopPhone()
    }
  }, [])
}
