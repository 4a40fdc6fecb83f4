import { useCallback, useEffect, useRef, useState } from 'react'
import { useHeadTags } from '../../blocks/headTags/useHeadTags'
import { useLanguage } from '../../state/language/LanguageProvider'
import { useOtherFigures } from '../../state/session/personalFigures'
import { SharedProfileProvider } from '../../state/sharedProfile/SharedProfileProvider'
import { useSharedProfile } from '../../state/sharedProfile/sharedProfileContext'
import { scrollToElement } from '../../ui/overlay/scroll'
import { useRevealOnScroll } from '../../ui/reveal/useRevealOnScroll'
import { PublicHeader } from '../frame/PublicHeader'
import '../frame/publicPage.css'
import { scoreAnswers } from './quiz/answers'
import { QuizForm } from './quiz/QuizForm'
import { keepQuiz, openQuiz, shareAnswers } from './quiz/storedAnswers'
import { logScore } from './results/scoreLog'
import { ScoreResults } from './results/ScoreResults'
import { SCHEMAS, SCORE_PATH } from './schema'
import './scorecard.css'
import { TEXTS } from './texts'

/** The quiz as it is stored in this browser. It is read again when somebody signs out, and is empty then. */
function useQuiz() {
  const [quiz, setQuiz] = useState(openQuiz)
  useOtherFigures(useCallback(() => setQuiz(openQuiz()), []))
  useEffect(() => void keepQuiz(quiz), [quiz])
  return [quiz, setQuiz] as const
}

const HEADER_PX = 76
/** The second press of a double click would hit whatever has just appeared there. */
const DOUBLE_PRESS_MS = 400

/**
 * Shows the result from its beginning, on the screen and for screen readers, though the button was at the end of a long
 * form.
 */
function useArrival(view: string) {
  const stage = useRef<HTMLDivElement>(null)
  const known = useRef(view)
  useEffect(() => {
    if (known.current === view || !stage.current) return
    known.current = view
    const { style } = stage.current
    stage.current.focus({ preventScroll: true })
    scrollToElement(stage.current, HEADER_PX, 'instant')
    style.pointerEvents = 'none'
    const timer = setTimeout(() => style.removeProperty('pointer-events'), DOUBLE_PRESS_MS)
    return () => clearTimeout(timer)
  }, [view])
  return stage
}

function Scorecard() {
  const { language, t } = useLanguage()
  const text = TEXTS[language]
  const profile = useSharedProfile()
  const [quiz, setQuiz] = useQuiz()
  const { answers, submitted } = quiz
  const view = submitted ? 'results' : 'quiz'
  const stage = useArrival(view)
  useRevealOnScroll()
  useHeadTags({
    title: t('seo.score.title'),
    description: text.description,
    path: SCORE_PATH,
    schema: SCHEMAS[language],
  })
  const submit = () => {
    setQuiz({ answers, submitted: true, known: answers })
    shareAnswers(quiz, profile)
    logScore(scoreAnswers(answers))
  }
  return (
    <>
      <PublicHeader />
      <main id="main-content" tabIndex={-1} className="public-page scorecard">
        <header>
          <h1>{text.heading}</h1>
          <p>{text.lead}</p>
        </header>
        <div ref={stage} role="group" aria-label={text[view]} tabIndex={-1} className="scorecard__stage">
          {submitted ? (
            <ScoreResults submitted={answers} onEdit={() => setQuiz({ ...quiz, submitted: false })} />
          ) : (
            <QuizForm
              answers={answers}
              onChange={(next) => setQuiz({ ...quiz, answers: next })}
              onSubmit={submit}
            />
          )}
        </div>
        <footer className="public-page__end">{text.disclaimer}</footer>
      </main>
    </>
  )
}

/** The page of the health score: five answers, one score, and what to do next. The calculators share the answers. */
export const ScorecardPage = () => (
  <SharedProfileProvider>
    <Scorecard />
  </SharedProfileProvider>
)
