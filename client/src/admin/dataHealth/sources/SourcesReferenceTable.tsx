import { ChevronDown, ChevronRight, ExternalLink as LeavesSign } from 'lucide-react'
import { useState } from 'react'
import type { DataSourceWire } from '../../../data/wire/admin/dataSources'
import { useLanguage } from '../../../state/language/LanguageProvider'
import { AdminTable } from '../../kit/AdminTable'
import { ExternalLink } from '../../kit/ExternalLink'
import { formatTimeAgo } from '../records/formatTimeAgo'
import './sources.css'
import { REVIEW_TEXTS } from './texts'

/** Every source with its official page, for looking things up. */
export function SourcesReferenceTable({ sources }: { sources: readonly DataSourceWire[] }) {
  const { language } = useLanguage()
  const text = REVIEW_TEXTS[language]
  const [isOpen, setIsOpen] = useState(false)
  const Chevron = isOpen ? ChevronDown : ChevronRight
  const title = text.all(sources.length)
  return (
    <section className="health-reference">
      <h2>
        <button type="button" aria-expanded={isOpen} onClick={() => setIsOpen(!isOpen)}>
          <Chevron size={16} aria-hidden />
          {title}
        </button>
      </h2>
      {isOpen && (
        <>
          <p>{text.allNote}</p>
          <AdminTable label={title}>
            <thead>
              <tr>
                <th scope="col">{text.name}</th>
                <th scope="col">{text.page}</th>
                <th scope="col" data-number>
                  {text.date}
                </th>
              </tr>
            </thead>
            <tbody>
              {sources.map(({ key, label, labelFr, sourceName, sourceUrl, state }) => (
                <tr key={key}>
                  <td>{language === 'fr' ? labelFr : label}</td>
                  <td>
                    <ExternalLink href={sourceUrl} title={sourceUrl}>
                      {sourceName}
                      {sourceUrl && <LeavesSign size={12} aria-hidden />}
                    </ExternalLink>
                  </td>
                  <td data-number className="health-reference__date">
                    {formatTimeAgo(state?.last_fetched_at, language)}
                  </td>
                </tr>
              ))}
            </tbody>
          </AdminTable>
        </>
      )}
    </section>
  )
}
