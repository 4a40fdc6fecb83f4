import { useLayoutEffect, useRef } from 'react'
import { useLanguage } from '../../state/language/LanguageProvider'
import { useTexts } from '../../state/language/useTexts'
import './assistant.css'
import { TEXTS } from './texts'
import type { AiChat } from './useAiChat'

function Suggestions({ ask }: { ask: (question: string) => void }) {
  const text = useTexts(TEXTS)
  return (
    <div className="assistant-suggestions">
      <p>{text.empty}</p>
      {text.suggestions.map((question) => (
        <button key={question} type="button" onClick={() => ask(question)}>
          {question}
        </button>
      ))}
    </div>
  )
}

/** Scrolls to the newest turn, or to its beginning if it is longer than the visible area. */
function useNewestInView(change: unknown) {
  const area = useRef<HTMLDivElement>(null)
  useLayoutEffect(() => {
    const newest = area.current?.lastElementChild
    if (newest instanceof HTMLElement) area.current?.scrollTo?.({ top: newest.offsetTop - 12 })
  }, [change])
  return area
}

interface ConversationProps {
  chat: AiChat
  ask: (question: string) => void
}

/** What was said is shown as it was written: nothing in it is ever taken for markup. */
export function Conversation({ chat: { messages, isLoading, hasFailed }, ask }: ConversationProps) {
  const text = useTexts(TEXTS)
  const { t } = useLanguage('ai')
  const area = useNewestInView(`${messages.length} ${isLoading} ${hasFailed}`)
  const isEmpty = messages.length === 0 && !isLoading
  return (
    <div
      ref={area}
      className="assistant-conversation"
      role="region"
      aria-label={text.conversation}
      aria-busy={isLoading}
      tabIndex={isEmpty ? undefined : 0}
      data-ph-mask="words"
    >
      {isEmpty && <Suggestions ask={ask} />}
      {messages.map(({ role, content }, place) => (
        // Messages are only ever added at the end. oxlint-disable-next-line react/no-array-index-key
        <p key={place} className="assistant-message" data-role={role}>
          <span className="sr-only">{role === 'user' ? text.you : text.assistant} </span>
          {content}
        </p>
      ))}
      {isLoading && (
        <div className="assistant-typing" aria-hidden>
          <span />
          <span />
          <span />
        </div>
      )}
      {hasFailed && (
        <p className="assistant-error" role="alert">
          {t('ai.error')}
        </p>
      )}
    </div>
  )
}
