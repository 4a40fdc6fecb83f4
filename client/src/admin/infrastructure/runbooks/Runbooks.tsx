import { ChevronDown, ChevronUp } from 'lucide-react'
import { useId, useRef, useState } from 'react'
import type { RunbookRecord, ThresholdRow } from '../../../data/wire/admin/thresholds'
import { bilingual } from '../../../lib/bilingual'
import { useLanguage } from '../../../state/language/LanguageProvider'
import { useTexts } from '../../../state/language/useTexts'
import { useFocusReturn } from '../../../ui/overlay/useFocusReturn'
import '../../../ui/surface/surface.css'
import { RunbookCard } from './RunbookCard'
import './runbooks.css'

const TEXTS = bilingual({ title: { en: 'Scaling Runbooks', fr: 'Plans d’action (Runbooks)' } })

interface RunbooksProps {
  runbooks: readonly RunbookRecord[]
  /** Used for the names of the services. */
  thresholds: readonly ThresholdRow[]
}

/** What to do when a service reaches its limit; one at a time. */
export function Runbooks({ runbooks, thresholds }: RunbooksProps) {
  const text = useTexts(TEXTS)
  const { language } = useLanguage()
  const [openKey, setOpenKey] = useState<string | null>(null)
  const nameOf = (key: string) =>
    thresholds.find(({ service_key }) => service_key === key)?.[`label_${language}`] || key
  if (runbooks.length === 0) return null
  return (
    <section className="runbooks">
      <h2>{text.title}</h2>
      <div>
        {runbooks.map((runbook) => (
          <Runbook
            key={runbook.service_key}
            runbook={runbook}
            name={nameOf(runbook.service_key)}
            isOpen={runbook.service_key === openKey}
            onToggle={(isOpen) => setOpenKey(isOpen ? runbook.service_key : null)}
          />
        ))}
      </div>
    </section>
  )
}

interface RunbookProps {
  runbook: RunbookRecord
  name: string
  isOpen: boolean
  onToggle: (isOpen: boolean) => void
}

function Runbook({ runbook, name, isOpen, onToggle }: RunbookProps) {
  const id = useId()
  const toggle = useRef<HTMLButtonElement>(null)
  useFocusReturn(isOpen, toggle)
  const Chevron = isOpen ? ChevronUp : ChevronDown
  return (
    <div className="surface-flat runbook">
      <button
        ref={toggle}
        type="button"
        className="runbook__toggle"
        aria-expanded={isOpen}
        aria-controls={isOpen ? id : undefined}
        onClick={() => onToggle(!isOpen)}
      >
        <span>{name}</span>
        <Chevron size={16} aria-hidden />
      </button>
      {isOpen && (
        <div id={id}>
          <RunbookCard runbook={runbook} onClose={() => onToggle(false)} />
        </div>
      )}
    </div>
  )
}
