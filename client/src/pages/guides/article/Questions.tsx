import { useLanguage } from '../../../state/language/LanguageProvider'
import type { Guide } from '../library/guide'
import '../../../ui/surface/surface.css'
import { TEXTS } from '../texts'
import './questions.css'

export function Questions({ items }: { items: Guide['faq'] }) {
  const { language } = useLanguage()
  if (items.length === 0) return null
  return (
    <section className="guide-questions">
      <h2>{TEXTS[language].faq}</h2>
      <div className="surface-flat">
        {items.map(({ question, answer }) => (
          <details key={question.en}>
            <summary>{question[language]}</summary>
            <p>{answer[language]}</p>
          </details>
        ))}
      </div>
    </section>
  )
}
