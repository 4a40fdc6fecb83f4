import { Fragment } from 'react'
import { bilingual } from '../../../lib/bilingual'
import { useLanguage } from '../../../state/language/LanguageProvider'
import './footer.css'
import type { SourceRef, ToolNote } from './toolNotes'

const TEXTS = bilingual({
  region: { en: 'Disclaimer and sources', fr: 'Avertissement et sources' },
  disclaimer: { en: 'Disclaimer: ', fr: 'Avertissement\u00a0: ' },
  sentence: {
    en: "Talvo's calculators use third-party data and simplified models. Investment returns, tax outcomes, and government benefits depend on factors not captured here. Not financial advice — consult a licensed professional for personal decisions.",
    fr: 'Les calculateurs Talvo utilisent des données tierces et des modèles simplifiés. Les rendements, résultats fiscaux et prestations gouvernementales dépendent de facteurs non saisis ici. Ce n’est pas un conseil financier — consultez un professionnel agréé pour vos décisions personnelles.',
  },
  reference: { en: 'Authoritative reference: ', fr: 'Source officielle\u00a0: ' },
  sources: { en: 'Sources: ', fr: 'Sources\u00a0: ' },
})

const OutsideLink = ({ label, href }: SourceRef) =>
  href ? (
    <a href={href} target="_blank" rel="noopener noreferrer">
      {label}
    </a>
  ) : (
    label
  )

interface DisclaimerFooterProps {
  note?: ToolNote
  /** Warnings about the figures that were entered. */
  warnings?: readonly string[]
  dynamicExtra?: string
}

/** Says how far a calculator's figures can be trusted, and where they come from. */
export function DisclaimerFooter({ note, warnings = [], dynamicExtra }: DisclaimerFooterProps) {
  const { language } = useLanguage()
  const text = TEXTS[language]
  const sources = note?.sources[language] ?? []
  const link = note?.authoritativeLink
  return (
    <aside className="disclaimer" role="note" aria-label={text.region}>
      <p>
        <strong>{text.disclaimer}</strong>
        {[text.sentence, note?.extra[language], dynamicExtra].filter(Boolean).join(' ')}
      </p>
      {warnings.map((warning) => (
        <p key={warning}>⚠ {warning}</p>
      ))}
      {link && (
        <p>
          {text.reference}
          <OutsideLink href={link.href} label={language === 'fr' ? link.labelFr : link.labelEn} />
        </p>
      )}
      {sources.length > 0 && (
        <p className="disclaimer__sources">
          {text.sources}
          {sources.map((source, index) => (
            <Fragment key={source.label}>
              {index > 0 && ' · '}
              <OutsideLink {...source} />
            </Fragment>
          ))}
        </p>
      )}
    </aside>
  )
}
