import { Construction } from 'lucide-react'
import type { ReactNode } from 'react'
import type { KillSwitchEntry } from '../../data/controls'
import { bilingual } from '../../lib/bilingual'
import { useLanguage } from '../../state/language/LanguageProvider'
import { useTexts } from '../../state/language/useTexts'
import '../surface/surface.css'
import './unavailable.css'
import { useEstimatedBack } from './useEstimatedBack'

const TEXTS = bilingual({
  title: { en: 'Temporarily unavailable', fr: 'Temporairement indisponible' },
  message: {
    en: "We're making improvements — please check back soon.",
    fr: 'Nous apportons des améliorations — revenez bientôt.',
  },
  back: { en: 'Estimated back: ', fr: 'Retour prévu\u00a0: ' },
})

interface UnavailableStateProps {
  title?: string
  messageEn?: KillSwitchEntry['message_en']
  messageFr?: KillSwitchEntry['message_fr']
  eta?: KillSwitchEntry['eta']
  compact?: boolean
  icon?: ReactNode
}

/** Shown instead of something that the operators have switched off. */
export function UnavailableState({
  title,
  messageEn,
  messageFr,
  eta,
  compact = false,
  icon,
}: UnavailableStateProps) {
  const text = useTexts(TEXTS)
  const { language } = useLanguage()
  const message = language === 'fr' ? messageFr || messageEn : messageEn || messageFr
  const end = useEstimatedBack(eta)
  return (
    <div className="surface-flat unavailable" role="status" aria-live="polite" data-compact={compact}>
      <div className="unavailable__title">
        {icon ?? <Construction size={compact ? 18 : 24} aria-hidden />}
        <h2>{title ?? text.title}</h2>
      </div>
      <p>{message || text.message}</p>
      {end && (
        <p className="unavailable__end">
          {text.back}
          {end}
        </p>
      )}
    </div>
  )
}
