import { SendHorizontal, Trash2 } from 'lucide-react'
import { type KeyboardEvent, useEffect, useId, useRef } from 'react'
import { useAIConsent } from '../../state/aiConsent/AIConsentProvider'
import { useAuth } from '../../state/auth/authContext'
import { usePortalBackHandler } from '../../state/backStack/backStack'
import { useLanguage } from '../../state/language/LanguageProvider'
import { useTexts } from '../../state/language/useTexts'
import { usePortfolio } from '../../state/portfolio/portfolioContext'
import { toast } from '../../state/toasts/toasts'
import { Button } from '../../ui/button/Button'
import '../../ui/fields/fields.css'
import { CloseButton } from '../../ui/overlay/CloseButton'
import { isFocusLost } from '../../ui/overlay/focus'
import './assistant.css'
import { Conversation } from './Conversation'
import { TEXTS } from './texts'
import type { AiChat } from './useAiChat'
import { useKeyboardSpace } from './useKeyboardSpace'

const FOCUS_DELAY_MS = 100

interface AssistantPanelProps {
  id: string
  chat: AiChat
  draft: string
  setDraft: (text: string) => void
  ask: (question: string) => void
  onClose: () => void
}

function PanelHead({
  titleId,
  chat,
  onClose,
}: { titleId: string } & Pick<AssistantPanelProps, 'chat' | 'onClose'>) {
  const text = useTexts(TEXTS)
  const { overviewMode, portfolios, activePortfolioId } = usePortfolio()
  const active = overviewMode && portfolios.find(({ id }) => id === activePortfolioId)
  return (
    <div className="assistant-panel__head">
      <div>
        <h2 id={titleId}>{text.title}</h2>
        <p data-ph-mask="words">{active ? text.onlyAbout(active.name) : text.subtitle}</p>
      </div>
      {chat.messages.length > 0 && (
        <button
          type="button"
          className="assistant-panel__clear"
          title={text.clear}
          aria-label={text.clear}
          onClick={chat.reset}
        >
          <Trash2 size={16} aria-hidden />
        </button>
      )}
      <CloseButton label={text.close} onClose={onClose} />
    </div>
  )
}

/** Stands beside the page, which stays usable. */
export function AssistantPanel({ id, chat, draft, setDraft, ask, onClose }: AssistantPanelProps) {
  const text = useTexts(TEXTS)
  const { t } = useLanguage('ai')
  const { isGuest } = useAuth()
  const { hasGranted, revoke } = useAIConsent()
  const titleId = useId()
  const input = useRef<HTMLInputElement>(null)
  const place = useKeyboardSpace()
  usePortalBackHandler(true, onClose)

  useEffect(() => {
    const timer = setTimeout(() => input.current?.focus({ preventScroll: true }), FOCUS_DELAY_MS)
    return () => clearTimeout(timer)
  }, [])
  // The button that had the focus may be gone (a suggestion, "Clear") or disabled ("Send" beside an empty field).
  const { length } = chat.messages
  useEffect(() => {
    if (isFocusLost()) input.current?.focus({ preventScroll: true })
  }, [length])

  const stopSharing = () => {
    revoke()
    toast.info(text.sharingStopped)
    // The button disappears.
    input.current?.focus({ preventScroll: true })
  }
  const onKeyDown = (event: KeyboardEvent) => {
    if (event.key !== 'Escape' || event.defaultPrevented) return
    event.preventDefault()
    onClose()
  }
  return (
    <div
      id={id}
      className="assistant-panel"
      role="dialog"
      aria-labelledby={titleId}
      style={place}
      onKeyDown={onKeyDown}
    >
      <PanelHead titleId={titleId} chat={chat} onClose={onClose} />
      <Conversation chat={chat} ask={ask} />
      <form
        className="assistant-panel__question"
        onSubmit={(event) => {
          event.preventDefault()
          ask(draft)
        }}
      >
        {/* Not disabled while an answer is on its way: it would lose the focus, and a phone would close its
            keyboard. */}
        <input
          ref={input}
          className="tool-input"
          data-ph-mask=""
          value={draft}
          placeholder={text.placeholder}
          aria-label={text.question}
          aria-disabled={chat.isLoading}
          readOnly={chat.isLoading}
          autoComplete="off"
          enterKeyHint="send"
          onChange={(event) => setDraft(event.target.value)}
          onKeyDown={(event) => {
            if (event.key === 'Enter' && event.shiftKey) event.preventDefault()
          }}
        />
        <Button
          type="submit"
          variant="primary"
          iconOnly
          aria-label={text.send}
          disabled={chat.isLoading || !draft.trim()}
        >
          <SendHorizontal size={18} aria-hidden />
        </Button>
      </form>
      <p className="assistant-panel__disclaimer">
        {t('ai.disclaimer')}
        {isGuest && hasGranted && (
          <Button variant="link" size="sm" onClick={stopSharing}>
            {text.stopSharing}
          </Button>
        )}
      </p>
    </div>
  )
}
