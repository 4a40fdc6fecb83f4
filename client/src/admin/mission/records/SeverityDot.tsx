import { useLanguage } from '../../../state/language/LanguageProvider'
import { severityLabel } from './labels'
import './severityDot.css'

export function SeverityDot({ severity }: { severity: string }) {
  const label = severityLabel(severity, useLanguage().language)
  return (
    <span className="severity-dot" role="img" aria-label={label} title={label} data-severity={severity} />
  )
}
