import { Clock, DollarSign, ExternalLink as ExternalLinkIcon, X } from 'lucide-react'
import type { RunbookRecord } from '../../../data/wire/admin/thresholds'
import { bilingual } from '../../../lib/bilingual'
import { useLanguage } from '../../../state/language/LanguageProvider'
import { useTexts } from '../../../state/language/useTexts'
import { Button } from '../../../ui/button/Button'
import { ExternalLink } from '../../kit/ExternalLink'
import './runbooks.css'
import { readSteps } from './steps'

const TEXTS = bilingual({
  title: { en: 'Scaling Runbook', fr: 'Plan d’action' },
  close: { en: 'Close', fr: 'Fermer' },
  trigger: { en: 'Trigger:', fr: 'Déclencheur\u00a0:' },
  open: { en: 'Open dashboard', fr: 'Ouvrir le tableau de bord' },
})

interface RunbookCardProps {
  runbook: RunbookRecord
  onClose: () => void
}

export function RunbookCard({ runbook, onClose }: RunbookCardProps) {
  const text = useTexts(TEXTS)
  const { language } = useLanguage()
  const { cost_impact, estimated_time, url } = runbook
  return (
    <div className="runbook-card">
      <header>
        <h3>{text.title}</h3>
        <Button size="sm" iconOnly aria-label={text.close} onClick={onClose}>
          <X size={16} aria-hidden />
        </Button>
      </header>
      <p className="runbook-card__trigger">
        <strong>{text.trigger}</strong> {runbook[`trigger_${language}`]}
      </p>
      <ol>
        {readSteps(runbook[`action_steps_${language}`]).map((step) => (
          <li key={step}>{step}</li>
        ))}
      </ol>
      <footer>
        {cost_impact && (
          <span>
            <DollarSign size={14} aria-hidden />
            {cost_impact}
          </span>
        )}
        {estimated_time && (
          <span>
            <Clock size={14} aria-hidden />
            {estimated_time}
          </span>
        )}
        {url && (
          <ExternalLink href={url} className="runbook-card__link">
            <ExternalLinkIcon size={14} aria-hidden />
            {text.open}
          </ExternalLink>
        )}
      </footer>
    </div>
  )
}
