import { Minus, Plus } from 'lucide-react'
import { Link } from 'react-router'
import { APP_PATH } from '../../data/paths'
import { track } from '../../services/analytics/track'
import { useLanguage } from '../../state/language/LanguageProvider'
import '../../ui/button/button.css'
import type { FaqEntry } from './entry'
import './faqItem.css'

interface FaqItemProps {
  entry: FaqEntry
  isOpen: boolean
  onToggle: () => void
}

export function FaqItem({ entry, isOpen, onToggle }: FaqItemProps) {
  const { language } = useLanguage()
  const { id, toolName } = entry
  const { question, answer } = entry[language]
  const questionId = `faq-q-${id}`
  const answerId = `faq-a-${id}`
  return (
    <div id={id} className="faq-item" data-open={isOpen}>
      <h3>
        <button
          type="button"
          id={questionId}
          className="faq-item__question"
          aria-expanded={isOpen}
          aria-controls={answerId}
          onClick={onToggle}
        >
          <span>{question}</span>
          {isOpen ? <Minus size={18} aria-hidden /> : <Plus size={18} aria-hidden />}
        </button>
      </h3>
      {/* In the page while it is closed too, since search engines read it. */}
      <section id={answerId} className="faq-item__answer" aria-labelledby={questionId} hidden={!isOpen}>
        <p>{answer}</p>
        {toolName && (
          <Link
            to={APP_PATH}
            className="btn btn-secondary btn-md faq-item__tool"
            onClick={() =>
              track('faq_cta_clicked', { question_id: id, target_tool: toolName[language], language })
            }
          >
            {toolName[language]} →
          </Link>
        )}
      </section>
    </div>
  )
}
