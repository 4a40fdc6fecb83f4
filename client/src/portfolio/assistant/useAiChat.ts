import { useCallback, useEffect, useLayoutEffect, useRef, useState } from 'react'
import type { AiChatMessage, AiChatRequestWire } from '../../data/wire/assistant'
import { isRecord } from '../../lib/record'
import { apiFetch } from '../../services/backend/apiFetch'
import { useTexts } from '../../state/language/useTexts'
import { usePortfolio } from '../../state/portfolio/portfolioContext'
import { useOtherFigures } from '../../state/session/personalFigures'
import { currentSessionId } from '../../state/session/session'
import { announce } from '../../ui/announce/announce'
import { snapshotOf } from './snapshot'
import { TEXTS } from './texts'

interface Conversation {
  /** Oldest first. */
  messages: readonly AiChatMessage[]
  isLoading: boolean
  /** The last question got no answer. */
  hasFailed: boolean
}

const EMPTY: Conversation = { messages: [], isLoading: false, hasFailed: false }

/** Null when the reply can't be read at all, '' when there is no answer in it. */
export function readAnswer(reply: unknown): string | null {
  if (!isRecord(reply)) return null
  const first: unknown = Array.isArray(reply.choices) ? reply.choices[0] : undefined
  const content = isRecord(first) && isRecord(first.message) ? first.message.content : ''
  return typeof content === 'string' ? content : ''
}

/** The conversation about the active portfolio. Each portfolio has its own, for as long as the page is shown. */
export function useAiChat() {
  const text = useTexts(TEXTS)
  const { activePortfolioId: portfolioId, holdings } = usePortfolio()
  const [conversations, setConversations] = useState<ReadonlyMap<string, Conversation>>(new Map())
  const { messages, isLoading, hasFailed } = conversations.get(portfolioId) ?? EMPTY

  // One call for each portfolio. An answer counts only while its call is still in this map.
  const [calls] = useState(() => new Map<string, AbortController>())
  const isGone = useRef(false)
  const shownId = useRef(portfolioId)
  useLayoutEffect(() => {
    shownId.current = portfolioId
  }, [portfolioId])

  const drop = useCallback(
    (id: string) => {
      calls.get(id)?.abort()
      calls.delete(id)
    },
    [calls],
  )
  const forgetAll = useCallback(() => {
    for (const id of calls.keys()) drop(id)
    setConversations(new Map())
  }, [calls, drop])
  useOtherFigures(forgetAll)
  useEffect(() => {
    isGone.current = false
    return () => {
      isGone.current = true
      forgetAll()
    }
  }, [forgetAll])

  const write = (id: string, conversation: Conversation) =>
    setConversations((all) => new Map(all).set(id, conversation))

  async function sendMessage(question: string) {
    if (calls.has(portfolioId) || isGone.current) return
    const call = new AbortController()
    calls.set(portfolioId, call)
    const asked: AiChatMessage[] = [...messages, { role: 'user', content: question }]
    write(portfolioId, { messages: asked, isLoading: true, hasFailed: false })

    const reply = await apiFetch('/ai/chat', {
      method: 'POST',
      json: { messages: asked, portfolioSnapshot: snapshotOf(holdings) } satisfies AiChatRequestWire,
      signal: call.signal,
      forSession: currentSessionId(),
    })
    if (calls.get(portfolioId) !== call) return
    calls.delete(portfolioId)
    const answer = reply.ok ? readAnswer(reply.data) : null
    if (answer === null) return write(portfolioId, { messages: asked, isLoading: false, hasFailed: true })
    const content = answer || text.noAnswer
    write(portfolioId, {
      messages: [...asked, { role: 'assistant', content }],
      isLoading: false,
      hasFailed: false,
    })
    if (shownId.current === portfolioId) announce(content)
  }

  function reset() {
    drop(portfolioId)
    write(portfolioId, EMPTY)
  }

  return { messages, isLoading, hasFailed, sendMessage, reset }
}

export type AiChat = ReturnType<typeof useAiChat>
