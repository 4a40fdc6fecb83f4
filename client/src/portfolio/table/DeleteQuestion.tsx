import { useId } from 'react'
import { useLanguage } from '../../state/language/LanguageProvider'
import { Button } from '../../ui/button/Button'
import { passFocusOn } from '../../ui/overlay/focus'
import './table.css'

interface DeleteQuestionProps {
  question: string
  onYes: () => void
  onNo: () => void
  className?: string
}

/**
 * Takes the place of what was pressed. "No" gets the focus, which also brings the question into view. Screen readers
 * read the question with each answer.
 */
export function DeleteQuestion({ question, onYes, onNo, className = '' }: DeleteQuestionProps) {
  const { t } = useLanguage('portfolio')
  const id = useId()
  return (
    <span className={`${className} delete-question`.trimStart()}>
      <span id={id} data-ph-mask="words">
        {question}
      </span>
      <Button
        size="sm"
        variant="danger"
        aria-describedby={id}
        onClick={() => {
          passFocusOn()
          onYes()
        }}
      >
        {t('table.confirmYes')}
      </Button>
      <Button size="sm" autoFocus aria-describedby={id} onClick={onNo}>
        {t('table.confirmNo')}
      </Button>
    </span>
  )
}
