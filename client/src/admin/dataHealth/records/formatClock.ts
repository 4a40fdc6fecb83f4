import { type Language, localeOf } from '../../../lib/language'

/** "14:05" */
export function formatClock(time: string | null | undefined, language: Language): string {
  if (!time) return language === 'fr' ? 'jamais' : 'never'
  const date = new Date(time)
  if (Number.isNaN(date.getTime())) return language === 'fr' ? 'heure inconnue' : 'unknown time'
  return date.toLocaleTimeString(localeOf(language), { hour: '2-digit', minute: '2-digit' })
}
