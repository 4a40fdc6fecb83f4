import { Check, CircleAlert, X } from 'lucide-react'
import type { ReactNode } from 'react'
import { type Bilingual, bilingual } from '../../lib/bilingual'
import { useLanguage } from '../../state/language/LanguageProvider'
import { useTexts } from '../../state/language/useTexts'
import { Button } from '../../ui/button/Button'
import { LinkPage } from './LinkPage'
import './linkPage.css'
import type { LinkResult } from './linkResult'

const TEXTS = bilingual({ tryAgain: { en: 'Try again', fr: 'Réessayer' } })
const MARKS = { done: Check, refused: X, failed: CircleAlert }

interface LinkCardProps<Outcome> {
  title: Bilingual
  /** Shown until there is a result. */
  working: Bilingual
  result: LinkResult<Outcome> | null
  goOn?: (next: () => Promise<Outcome>) => void
  /** The way on, once there is a result. */
  children: ReactNode
}

export function LinkCard<Outcome>(props: LinkCardProps<Outcome>) {
  const { title, working, result, goOn, children } = props
  const text = useTexts(TEXTS)
  const { language } = useLanguage()
  const Mark = result && MARKS[result.kind]
  const tryAgain = result?.tryAgain
  return (
    <LinkPage title={title}>
      <div role="status" className="link-result" data-kind={result?.kind}>
        {Mark && (
          <span className="link-result__mark">
            <Mark size={24} aria-hidden />
          </span>
        )}
        {result ? <h1>{result.heading[language]}</h1> : <p>{working[language]}</p>}
        {/* Masked in recordings, since some of these texts contain an address. */}
        {result && <p data-ph-mask="words">{result.text[language]}</p>}
      </div>
      {tryAgain ? (
        <Button variant="primary" fullWidth onClick={() => goOn?.(tryAgain)}>
          {text.tryAgain}
        </Button>
      ) : (
        result && children
      )}
    </LinkPage>
  )
}
