import { MessageCircle } from 'lucide-react'
import { useId, useRef, useState } from 'react'
import { createPortal } from 'react-dom'
import { usePageMark } from '../../lib/pageMark'
import { useAIConsent } from '../../state/aiConsent/AIConsentProvider'
import { isInForce } from '../../state/consent/storedRecord'
import { useTexts } from '../../state/language/useTexts'
import { AiConsentDialog } from './AiConsentDialog'
import './assistant.css'
import { AssistantPanel } from './AssistantPanel'
import { TEXTS } from './texts'
import { useAiChat } from './useAiChat'

/** Answers questions about the portfolio, once the person has agreed to what is sent. */
export function AiAssistant() {
  const text = useTexts(TEXTS)
  const chat = useAiChat()
  const { record, hasGranted } = useAIConsent()
  const [isOpen, setIsOpen] = useState(false)
  const [draft, setDraft] = useState('')
  /** The question that waits for the person's consent. */
  const [pending, setPending] = useState<string | null>(null)
  const bubble = useRef<HTMLButtonElement>(null)
  const panelId = useId()
  usePageMark('has-assistant')

  const send = (question: string) => {
    // Anyone who declines keeps what they have typed.
    if (draft.trim() === question) setDraft('')
    void chat.sendMessage(question)
  }
  const ask = (typed: string) => {
    const question = typed.trim()
    if (!question || chat.isLoading) return
    if (hasGranted && record && isInForce(record)) send(question)
    else setPending(question)
  }
  const close = () => {
    setIsOpen(false)
    bubble.current?.focus({ preventScroll: true })
  }

  return (
    <>
      <div className="assistant-room" />
      {createPortal(
        <div className="assistant">
          <button
            ref={bubble}
            type="button"
            className="assistant-bubble"
            title={text.title}
            aria-label={text.title}
            aria-expanded={isOpen}
            aria-controls={isOpen ? panelId : undefined}
            onClick={() => (isOpen ? close() : setIsOpen(true))}
          >
            <MessageCircle size={22} aria-hidden />
          </button>
          {isOpen && (
            <AssistantPanel
              id={panelId}
              chat={chat}
              draft={draft}
              setDraft={setDraft}
              ask={ask}
              onClose={close}
            />
          )}
        </div>,
        document.body,
      )}
      <AiConsentDialog
        open={pending !== null}
        onClose={(isGranted) => {
          if (isGranted && pending !== null) send(pending)
          setPending(null)
        }}
      />
    </>
  )
}
