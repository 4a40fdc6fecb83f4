import { ChevronDown } from 'lucide-react'
import { useId, useState } from 'react'
import { useLanguage } from '../../../state/language/LanguageProvider'
import '../../../ui/reveal/reveal.css'
import { LANDING_FAQ } from './faqTexts'
import './landingFaq.css'
import './sections.css'

const TEXTS = {
  en: { title: 'Frequently Asked Questions', more: 'Looking for more? Browse all our FAQ →' },
  fr: { title: 'Questions fréquentes', more: 'Tu cherches autre chose? Consulte toutes nos FAQ →' },
}

export function LandingFaq() {
  const { language } = useLanguage()
  const [openIndex, setOpenIndex] = useState<number | null>(null)
  const id = useId()
  return (
    <section id="faq" className="landing-section landing-faq">
      <h2 className="reveal">{TEXTS[language].title}</h2>
      {LANDING_FAQ.map((entry, index) => {
        const { question, answer } = entry[language]
        const isOpen = index === openIndex
        return (
          <div key={entry.en.question} className="landing-faq__entry">
            <h3>
              <button
                type="button"
                aria-expanded={isOpen}
                aria-controls={id + index}
                onClick={() => setOpenIndex(isOpen ? null : index)}
              >
                {question}
                <ChevronDown size={18} aria-hidden />
              </button>
            </h3>
            <p id={id + index} hidden={!isOpen}>
              {answer}
            </p>
          </div>
        )
      })}
      <p className="landing-faq__more">
        <a href="/faq">{TEXTS[language].more}</a>
      </p>
    </section>
  )
}
