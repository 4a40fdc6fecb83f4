import { ToolIcon } from '../../../blocks/toolIcon/ToolIcon'
import { useLanguage } from '../../../state/language/LanguageProvider'
import '../../../ui/reveal/reveal.css'
import '../../../ui/surface/surface.css'
import type { OpenTool } from '../useOpenTool'
import './doors.css'
import { LANDING_DOORS } from './doorTexts'
import './sections.css'

const TEXTS = {
  en: {
    title: 'What’s your money question?',
    what: 'Pick your moment. The tool does the math with your numbers, not averages.',
  },
  fr: {
    title: 'C’est quoi, ta\u00a0question d’argent?',
    what: 'Choisis ta situation\u00a0: l’outil calcule avec tes chiffres à toi, pas avec des moyennes.',
  },
}

/** Five questions, each the way into the calculator that answers it. */
export function Doors({ onOpenTool }: { onOpenTool: OpenTool }) {
  const { language } = useLanguage()
  return (
    <>
      <div className="reveal">
        <h2>{TEXTS[language].title}</h2>
        <p className="landing-section__what">{TEXTS[language].what}</p>
      </div>
      <div className="doors reveal reveal-group">
        {LANDING_DOORS.map(({ tool, texts }) => {
          const { question, line, open, proof } = texts[language]
          return (
            <button key={tool} type="button" className="door surface-flat" onClick={() => onOpenTool(tool)}>
              <span className="door__icon">
                <ToolIcon tool={tool} size={20} />
              </span>
              <strong>{question}</strong>
              <span className="door__line">{line}</span>
              <span className="door__proof">{proof}</span>
              <span className="door__open">{open} →</span>
            </button>
          )
        })}
      </div>
    </>
  )
}
