import { bilingual } from '../../lib/bilingual'
import { formatTime } from '../../lib/format'
import { useStore } from '../../lib/store'
import { useLanguage } from '../../state/language/LanguageProvider'
import './reloadLine.css'
import type { AutoReload } from './useAutoReload'

const TEXTS = bilingual({
  updated: { en: 'Updated', fr: 'Mis à jour' },
  next: { en: 'next in', fr: 'prochain dans' },
})

interface ReloadLineProps {
  of: Pick<AutoReload<unknown>, 'loadedAt' | 'secondsLeft'>
  /** For tabs that are always in English. */
  inEnglish?: boolean
}

/** "Updated 14:05 · next in 4:59" */
export function ReloadLine({ of: { loadedAt, secondsLeft }, inEnglish = false }: ReloadLineProps) {
  const { language } = useLanguage()
  const left = useStore(secondsLeft)
  if (loadedAt === null) return null
  const text = TEXTS[inEnglish ? 'en' : language]
  const countdown = `${Math.floor(left / 60)}:${String(left % 60).padStart(2, '0')}`
  return (
    <p className="admin-reload-line">
      {text.updated} {formatTime(loadedAt, language)} · {text.next} {countdown}
    </p>
  )
}
