import { ChevronDown, ChevronUp, CircleCheck, Clock, TriangleAlert } from 'lucide-react'
import { useId, useState } from 'react'
import type { CrossCheckWire } from '../../../data/wire/admin/dataSources'
import { useLanguage } from '../../../state/language/LanguageProvider'
import '../../../ui/surface/surface.css'
import { CrossCheckDetail } from './CrossCheckDetail'
import './crossChecks.css'
import { crossCheckSummary } from './crossCheckSummary'

const MARKS = { success: CircleCheck, warning: TriangleAlert, waiting: Clock }

/** One check in a line. If its figures don't agree, it is open from the start. */
export function CrossCheckCard({ check }: { check: CrossCheckWire }) {
  const { language } = useLanguage()
  const [isOpen, setIsOpen] = useState(check.status === 'diverged')
  const id = useId()
  const { mark, summary } = crossCheckSummary(check, language)
  const Mark = MARKS[mark]
  const Chevron = isOpen ? ChevronUp : ChevronDown
  return (
    <div className="surface-flat health-check" data-mark={mark}>
      <button type="button" aria-expanded={isOpen} aria-controls={id} onClick={() => setIsOpen(!isOpen)}>
        <Mark size={16} aria-hidden />
        <span>
          <strong>{language === 'fr' ? check.labelFr : check.label}</strong> <code>{summary}</code>
        </span>
        <Chevron size={16} aria-hidden />
      </button>
      <div id={id} className="health-check__detail" hidden={!isOpen}>
        {isOpen && <CrossCheckDetail check={check} />}
      </div>
    </div>
  )
}
