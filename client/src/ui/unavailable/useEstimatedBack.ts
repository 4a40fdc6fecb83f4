import { localeOf } from '../../lib/language'
import { useMinute } from '../../lib/useMinute'
import { useLanguage } from '../../state/language/LanguageProvider'

/** When something that is switched off should be back; null once that time has passed, or if it isn't known. */
export function useEstimatedBack(eta: string | null | undefined): string | null {
  const { language } = useLanguage()
  const end = new Date(eta ?? '')
  const isToCome = end.getTime() > useMinute()
  const style = { dateStyle: 'medium', timeStyle: 'short' } as const
  return isToCome ? new Intl.DateTimeFormat(localeOf(language), style).format(end) : null
}
