import { ChevronDown, Pencil, Trash2 } from 'lucide-react'
import { useRef, useState } from 'react'
import { confirm } from '../../../state/questions/questions'
import { Button } from '../../../ui/button/Button'
import { useLongPress } from '../../../ui/gestures/useLongPress'
import { useClickGuard } from '../../../ui/overlay/clickGuard'
import { passFocusOn } from '../../../ui/overlay/focus'
import { ColorDot } from '../ColorDot'
import { removeSection, setSection } from '../lines'
import { targetText } from '../texts'
import { type SectionTotal, sectionShareText } from '../totals'
import type { Budget } from '../useBudget'
import { InlineNameInput } from './InlineNameInput'
import './sectionHeader.css'

const HOLD_MS = 600

interface SectionHeaderProps {
  budget: Budget
  sectionTotal: SectionTotal
  lineCount: number
}

/** Opens and closes its section, and names it. */
export function SectionHeader({ budget, sectionTotal, lineCount }: SectionHeaderProps) {
  const { text, t, edit, totals, money, language, sectionName, segments } = budget
  const { section, total } = sectionTotal
  const name = sectionName(section)
  const { guard } = useClickGuard()
  const [isEditing, setIsEditing] = useState(false)
  const renameButton = useRef<HTMLButtonElement>(null)
  const hold = useLongPress({ onLongPress: () => setIsEditing(true), holdMs: HOLD_MS, disabled: isEditing })
  const toggle = () => budget.toggleSection(section)
  const rename = (typed: string) => edit((now) => setSection(now, section.id, { name: typed }))

  async function remove() {
    const question = {
      title: t('budget.deleteSectionTitle'),
      message:
        lineCount === 1
          ? t('budget.deleteSectionRow1', { name })
          : t('budget.deleteSectionRowN', { name, n: lineCount }),
      confirmLabel: t('budget.deleteSectionConfirm'),
      tone: 'danger',
      locale: language,
    } as const
    if (lineCount > 0 && !(await confirm(question))) return
    passFocusOn()
    edit((now) => removeSection(now, section))
  }
  return (
    <div className="budget-section-header">
      <button
        type="button"
        className="budget-section-header__chevron"
        aria-label={name}
        aria-expanded={!section.collapsed}
        onClick={toggle}
      >
        <ChevronDown size={18} aria-hidden />
      </button>
      <div
        {...hold.handlers}
        className="budget-section-header__title"
        onClick={guard(() => {
          if (!hold.consumeClick() && !isEditing) toggle()
        })}
      >
        <ColorDot color={section.color} />
        {isEditing ? (
          <InlineNameInput
            value={name}
            defaultValue={text.section}
            maxLength={24}
            ariaLabel={text.sectionName}
            onChange={rename}
            onEnter={() => renameButton.current?.focus()}
            onLeave={() => setIsEditing(false)}
          />
        ) : (
          <h4 title={text.holdToRename} data-ph-mask="words">
            {name}
          </h4>
        )}
        <Button
          ref={renameButton}
          iconOnly
          size="sm"
          className="budget-section-header__tool"
          title={text.renameSection}
          aria-label={text.renameSection}
          onClick={(event) => {
            event.stopPropagation()
            setIsEditing(true)
          }}
        >
          <Pencil size={14} aria-hidden />
        </Button>
      </div>
      <div
        className="budget-section-header__figures"
        data-faded={total === 0 && totals.total > 0}
        data-ph-mask=""
      >
        <span>
          {sectionShareText(totals, sectionTotal, segments, language)}{' '}
          <small>{targetText(section.targetMin, section.targetMax, language)}</small>
        </span>
        <strong>{money(total)}</strong>
      </div>
      <Button
        iconOnly
        size="sm"
        className="budget-section-header__tool"
        title={text.removeSection}
        aria-label={text.removeSection}
        onClick={() => void remove()}
      >
        <Trash2 size={14} aria-hidden />
      </Button>
    </div>
  )
}
