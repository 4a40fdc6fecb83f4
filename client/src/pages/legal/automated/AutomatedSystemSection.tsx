import {
  AUTOMATED_SYSTEM_NAMES_EN,
  AUTOMATED_SYSTEM_NAMES_FR,
  type AutomatedSystemKey,
} from '../../../blocks/automatedDecision/AdmNoticePill'
import type { Bilingual } from '../../../lib/bilingual'
import { useLanguage } from '../../../state/language/LanguageProvider'
import '../../../ui/button/button.css'
import '../../../ui/surface/surface.css'
import './automatedSystem.css'
import { privacyRequestMailto } from './reviewRequest'
import { AUTOMATED_SYSTEMS } from './systems'
import { SYSTEM_SECTION_HEADINGS } from './texts'

export const SYSTEM_NAMES: Bilingual<Record<AutomatedSystemKey, string>> = {
  en: AUTOMATED_SYSTEM_NAMES_EN,
  fr: AUTOMATED_SYSTEM_NAMES_FR,
}

/** One automated decision, and the way to ask a person about it. Links elsewhere lead to its id. */
export function AutomatedSystemSection({ system }: { system: AutomatedSystemKey }) {
  const { language } = useLanguage()
  const heading = SYSTEM_SECTION_HEADINGS[language]
  const { description, inputs, methodology, interpretation } = AUTOMATED_SYSTEMS[system][language]
  return (
    <section id={system} className="surface-flat automated-system">
      <h2>{SYSTEM_NAMES[language][system]}</h2>
      <h3>{heading.description}</h3>
      <p>{description}</p>
      <h3>{heading.inputs}</h3>
      <ul>
        {inputs.map((input) => (
          <li key={input}>{input}</li>
        ))}
      </ul>
      <h3>{heading.methodology}</h3>
      <p>{methodology}</p>
      <h3>{heading.interpretation}</h3>
      <p>{interpretation}</p>
      <footer>
        <a className="btn btn-secondary btn-md" href={privacyRequestMailto(system, language === 'fr')}>
          {heading.mailto} →
        </a>
        <small>{heading.mailtoHint}</small>
      </footer>
    </section>
  )
}
