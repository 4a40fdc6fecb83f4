import { ChevronDown, ChevronUp } from 'lucide-react'
import { useId, useState } from 'react'
import type { ThresholdField, ThresholdRow } from '../../../data/wire/admin/thresholds'
import { bilingual } from '../../../lib/bilingual'
import { useLanguage } from '../../../state/language/LanguageProvider'
import { useTexts } from '../../../state/language/useTexts'
import { NumberInput } from '../../../ui/numberInput/NumberInput'
import '../../../ui/surface/surface.css'
import { callAdmin } from '../../api/callAdmin'
import { StatusLine } from '../../kit/states'
import './thresholds.css'
import { usePctField } from './usePctField'

const TEXTS = bilingual({
  title: { en: 'Alert Thresholds', fr: 'Seuils d’alerte' },
  warning_pct: { en: 'Warn', fr: 'Avertir' },
  critical_pct: { en: 'Critical', fr: 'Critique' },
  notSaved: {
    en: (field: string) => `${field}: not saved. Press Enter in the field to try again.`,
    fr: (field: string) => `${field}\u00a0: non enregistré. Appuyez sur Entrée dans le champ pour réessayer.`,
  },
})

type Saved = Partial<Record<ThresholdField, number>>

interface ThresholdsProps {
  rows: readonly ThresholdRow[]
  /** The backend has it. */
  onSaved: (serviceKey: string, saved: Saved) => void
}

/** The share of its limit from which each service counts as in danger. */
export function Thresholds({ rows, onSaved }: ThresholdsProps) {
  const text = useTexts(TEXTS)
  const { language } = useLanguage()
  const [isOpen, setIsOpen] = useState(false)
  const id = useId()
  if (rows.length === 0) return null
  const Chevron = isOpen ? ChevronUp : ChevronDown
  return (
    <section className="surface-flat thresholds">
      <h2>
        <button
          type="button"
          aria-expanded={isOpen}
          aria-controls={isOpen ? id : undefined}
          onClick={() => setIsOpen(!isOpen)}
        >
          {text.title}
          <Chevron size={16} aria-hidden />
        </button>
      </h2>
      {isOpen && (
        <ul id={id}>
          {rows.map((row) => (
            <li key={row.service_key}>
              <span>{row[`label_${language}`]}</span>
              {(['warning_pct', 'critical_pct'] as const).map((field) => (
                <PctField key={field} row={row} field={field} onSaved={onSaved} />
              ))}
            </li>
          ))}
        </ul>
      )}
    </section>
  )
}

interface PctFieldProps extends Pick<ThresholdsProps, 'onSaved'> {
  row: ThresholdRow
  field: ThresholdField
}

function PctField({ row, field, onSaved }: PctFieldProps) {
  const text = useTexts(TEXTS)
  const { language } = useLanguage()
  const service = row.service_key
  const { value, type, commit, cancel, isSaving, isFailed } = usePctField(row[field], async (pct) => {
    const body = { [field]: pct }
    const answer = await callAdmin('PATCH /admin/thresholds/:service', { service, body })
    if (answer.ok) onSaved(service, body)
    return answer.ok
  })
  return (
    <>
      <label data-field={field} data-saving={isSaving} onBlur={commit}>
        <span>{text[field]}</span>
        <NumberInput
          plain
          compact
          ariaLabel={`${row[`label_${language}`]}, ${text[field]} (%)`}
          enterKeyHint="done"
          value={value}
          onChange={type}
          onCommit={commit}
          onCancel={cancel}
        />
        %
      </label>
      <StatusLine text={isFailed ? text.notSaved(text[field]) : ''} isError />
    </>
  )
}
