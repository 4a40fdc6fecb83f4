import { useState } from 'react'
import { useTexts } from '../../../state/language/useTexts'
import { Button } from '../../../ui/button/Button'
import { Form } from '../../../ui/form/Form'
import '../../../ui/reveal/reveal.css'
import '../../../ui/surface/surface.css'
import { QUIZ_FIELDS, type QuizAnswers, quizFieldError, scoreAnswers } from './answers'
import './quiz.css'
import { QuizMoneyField } from './QuizMoneyField'
import { QUIZ_TEXTS } from './texts'

interface QuizFormProps {
  answers: QuizAnswers
  onChange: (answers: QuizAnswers) => void
  /** Called only if the answers give a score. */
  onSubmit: () => void
}

export function QuizForm({ answers, onChange, onSubmit }: QuizFormProps) {
  const text = useTexts(QUIZ_TEXTS)
  const [isRefused, setIsRefused] = useState(false)
  const isScored = scoreAnswers(answers).composite !== null
  const submit = () => {
    if (QUIZ_FIELDS.some((field) => quizFieldError(answers[field]))) return
    if (isScored) onSubmit()
    else setIsRefused(true)
  }
  return (
    <Form className="surface-flat score-quiz reveal" aria-labelledby="score-quiz" onSubmit={submit}>
      <h2 id="score-quiz">{text.heading}</h2>
      <p className="score-quiz__lead">{text.lead}</p>
      {QUIZ_FIELDS.map((field) => (
        <QuizMoneyField
          key={field}
          field={field}
          value={answers[field]}
          onChange={(value) => onChange({ ...answers, [field]: value })}
          isAwaited={isRefused && !isScored}
        />
      ))}
      <Button type="submit" variant="primary">
        {text.submit}
      </Button>
    </Form>
  )
}
