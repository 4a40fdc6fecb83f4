import { useEffect, useRef, useState } from 'react'
import { track } from '../../services/analytics/track'
import { useAuth } from '../../state/auth/authContext'
import { useLanguage } from '../../state/language/LanguageProvider'
import { sendFeedback } from './sendFeedback'

const FEEDBACK_CLOSE_DELAY_MS = 1500

/** The typed text stays until it is sent, even while the dialog is closed. */
export function useFeedback(toolKey: string) {
  const { session } = useAuth()
  const { language } = useLanguage()
  const [isOpen, setIsOpen] = useState(false)
  const [rating, setRating] = useState(0)
  const [message, setMessage] = useState('')
  const [phase, setPhase] = useState<'form' | 'sending' | 'sent'>('form')

  /** Sent again unchanged, feedback keeps its key: perhaps it has arrived, and only the answer got lost. */
  const key = useRef('')
  useEffect(() => {
    key.current = crypto.randomUUID()
  }, [rating, message])

  useEffect(() => {
    if (phase !== 'sent') return
    const timer = setTimeout(() => {
      setIsOpen(false)
      setRating(0)
      setMessage('')
      setPhase('form')
    }, FEEDBACK_CLOSE_DELAY_MS)
    return () => clearTimeout(timer)
  }, [phase])

  const canSend = phase === 'form' && (rating > 0 || message.trim() !== '')
  async function send() {
    if (!session || !canSend) return
    setPhase('sending')
    const answer = await sendFeedback({ toolKey, rating, message, language, key: key.current })
    setPhase(answer.ok ? 'sent' : 'form')
    if (answer.ok) {
      track('feedback_submitted', { tool_key: toolKey, rating: rating || null, has_message: message !== '' })
    } else if (answer.error.status >= 400 && answer.error.status < 500) {
      // With the same key, the backend would repeat its refusal.
      key.current = crypto.randomUUID()
    }
  }
  return { isOpen, setIsOpen, rating, setRating, message, setMessage, phase, canSend, send }
}
