import type { EmailTemplateRecord } from '../../data/wire/admin/emailTemplates'
import { useLanguage } from '../../state/language/LanguageProvider'
import { useTexts } from '../../state/language/useTexts'
import '../../ui/surface/surface.css'
import { Spinner } from '../kit/states'
import { emailCategory, groupTemplatesByCategory } from './categories'
import './emailTemplates.css'
import { LIST_TEXTS } from './texts'

interface TemplateListProps {
  emails: readonly EmailTemplateRecord[]
  categories: readonly string[]
  isLoading: boolean
  isLoaded: boolean
  selectedKey: string | undefined
  onSelect: (template: EmailTemplateRecord) => void
}

export function TemplateList(props: TemplateListProps) {
  const { emails, categories, isLoading, isLoaded, selectedKey, onSelect } = props
  const text = useTexts(LIST_TEXTS)
  const { language } = useLanguage()
  return (
    <nav className="surface-flat template-list" aria-label={text.list}>
      {isLoading && (
        <p role="status">
          <Spinner /> {text.loading}
        </p>
      )}
      {isLoaded && emails.length === 0 && <p>{text.none}</p>}
      {groupTemplatesByCategory(emails, categories).map(([category, templates]) => {
        const { label, rule } = emailCategory(category)
        return (
          <section key={category}>
            <h2>{label?.[language] ?? category}</h2>
            {rule && <p>{rule[language]}</p>}
            {templates.length === 0 && <p className="template-list__none">{text.noneYet}</p>}
            {templates.map((template) => {
              const languages = template.languages.join(' / ').toUpperCase()
              return (
                <button
                  key={template.key}
                  type="button"
                  aria-current={template.key === selectedKey || undefined}
                  onClick={() => onSelect(template)}
                >
                  <strong>{template.label}</strong>
                  <code>{template.key}</code>
                  <small>{text.examples(languages, template.variants.length)}</small>
                </button>
              )
            })}
          </section>
        )
      })}
    </nav>
  )
}
