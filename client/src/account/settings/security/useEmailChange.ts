import { useState } from 'react'
import { authClient } from '../../../services/auth/authClient'
import { authActionError } from '../../../state/accountRules/actionError'
import { useAuth } from '../../../state/auth/authContext'
import { useLanguage } from '../../../state/language/LanguageProvider'
import { emailChangeSentText } from '../../../texts/accounts/actions'
import type { SaveStatus } from '../parts/saveStatus'
import { TEXTS } from './texts'

const ADDRESS = /^[^\s@]+@[^\s@]+\.[^\s@]+$/

/** Asks for another address. It counts once the link that goes there was opened. */
export function useEmailChange() {
  const { profile } = useAuth()
  const { language } = useLanguage()
  const [isOpen, setIsOpen] = useState(false)
  const [draft, setDraft] = useState('')
  const [status, setStatus] = useState<SaveStatus>('idle')
  const [error, setError] = useState('')
  const [sentTo, setSentTo] = useState('')

  const settle = (problem: string) => {
    setStatus(problem ? 'error' : 'idle')
    setError(problem)
  }
  const text = TEXTS[language]
  const current = profile?.email?.toLowerCase()

  async function request() {
    const address = draft.trim().toLowerCase()
    if (!address || status === 'saving') return
    if (!ADDRESS.test(address)) return settle(text.notAnAddress)
    if (address === current) return settle(text.sameAddress)
    setStatus('saving')
    setError('')
    try {
      const client = await authClient()
      if (!client) return settle('')
      const { error: refusal } = await client.updateUser({ email: address })
      if (refusal) throw refusal
    } catch (failure) {
      // One that is taken looks like any other.
      const result = authActionError(failure, 'email_change', language)
      if (result.kind === 'error') return settle(result.message)
    }
    setStatus('ok')
    setSentTo(address)
    setIsOpen(false)
  }

  return {
    isOpen,
    draft,
    isSaving: status === 'saving',
    error,
    /** What to do next, until the link was opened. */
    sentText: sentTo && sentTo !== current ? emailChangeSentText(sentTo, language) : '',
    toggle() {
      setIsOpen(!isOpen)
      settle('')
    },
    type(next: string) {
      setDraft(next)
      settle('')
    },
    request,
  }
}

export type EmailChange = ReturnType<typeof useEmailChange>
