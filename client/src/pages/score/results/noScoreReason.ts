import { type Language, localeOf } from '../../../lib/language'
import { answerGap, QUIZ_FIELDS, type QuizAnswers } from '../quiz/answers'
import { QUIZ_LABELS, QUIZ_TEXTS } from '../quiz/texts'
import { RESULT_TEXTS } from './texts'

/** Explains why these answers give no score; undefined if the answers aren't the reason. */
export function noScoreReason(answers: QuizAnswers, language: Language): string | undefined {
  const text = RESULT_TEXTS[language]
  const names = QUIZ_FIELDS.filter((field) => answerGap(field, answers[field]) === 'missing').map((field) =>
    QUIZ_LABELS[field][language].replace(/\s*\([^)]*\)\s*$/, '').toLocaleLowerCase(localeOf(language)),
  )
  const last = names.pop()
  if (last === undefined) {
    return answerGap('expenses', answers.expenses) === 'zero' ? QUIZ_TEXTS[language].zeroExpenses : undefined
  }
  if (names.length === 0) return text.oneMissing(last)
  return text.severalMissing(`${names.join(', ')} ${language === 'fr' ? 'et' : 'and'} ${last}`)
}
