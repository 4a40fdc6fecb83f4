import { Trash2 } from 'lucide-react'
import type { ReactNode } from 'react'
import { localeOf } from '../../../lib/language'
import { useLanguage } from '../../../state/language/LanguageProvider'
import { Button } from '../../../ui/button/Button'
import { CheckboxField } from '../../../ui/fields/CheckboxField'
import { TEXTS } from './savedPlansTexts'
import './savedPlans.css'

interface PlanLineProps {
  plan: { name: string; savedAt: number }
  facts: ReactNode
  isTicked: boolean
  onTick: () => void
  onLoad: () => void
  /** Called with the same button of the next or previous line, which can take the focus. */
  onRemove: (neighbour: HTMLElement | null) => void
}

const REMOVE = '.saved-plan__remove'

export function PlanLine({ plan, facts, isTicked, onTick, onLoad, onRemove }: PlanLineProps) {
  const { language } = useLanguage()
  const text = TEXTS[language]
  const { name, savedAt } = plan
  const day = new Date(savedAt).toLocaleDateString(localeOf(language), { month: 'short', day: 'numeric' })
  return (
    <li className="saved-plan" data-ticked={isTicked}>
      <CheckboxField checked={isTicked} onChange={onTick} aria-label={text.compare(name)}>
        {name}
      </CheckboxField>
      <span className="saved-plan__facts">
        {facts}
        <span>{day}</span>
      </span>
      <Button
        size="sm"
        variant="secondary"
        title={text.loadTitle}
        aria-label={`${text.load} ${name}`}
        onClick={onLoad}
      >
        {text.load}
      </Button>
      <Button
        size="sm"
        iconOnly
        className="saved-plan__remove"
        title={text.remove}
        aria-label={text.removeNamed(name)}
        onClick={({ currentTarget }) => {
          const line = currentTarget.closest('li')
          const next = line?.nextElementSibling ?? line?.previousElementSibling
          onRemove(next?.querySelector<HTMLElement>(REMOVE) ?? null)
        }}
      >
        <Trash2 size={16} aria-hidden />
      </Button>
    </li>
  )
}
