import { useState } from 'react'
import { authActionError } from '../../../state/accountRules/actionError'
import { useAuth } from '../../../state/auth/authContext'
import { signinClient } from '../../../state/auth/owner/signinClient'
import { useLanguage } from '../../../state/language/LanguageProvider'
import { emailChangeSentText } from '../../../texts/accounts/actions'
import { useSaving } from '../useSaving'
import { TEXTS } from './texts'

const ADDRESS = /^[^\s@]+@[^\s@]+\.[^\s@]+$/

/**
 * Changes the account's address. The new one counts once the link that was sent to it has been opened. `linksEnded` says
 * how often such links have become invalid: another one can then be asked for.
 */
export function useEmailChange(linksEnded: number) {
  const { profile } = useAuth()
  const { language } = useLanguage()
  const [isOpen, setIsOpen] = useState(false)
  const [draft, setDraft] = useState('')
  const [sent, setSent] = useState({ to: '', linksEnded })
  const { status, error, save, refuse, forget } = useSaving(0)
  const text = TEXTS[language]
  const current = profile?.email?.toLowerCase()

  async function ask(email: string) {
    const client = await signinClient()
    const { error: refusal } = await client
      .updateUser({ email })
      .catch((failure: unknown) => ({ error: failure }))
    if (!refusal) return
    const result = authActionError(refusal, 'email_change', language)
    // For an address that is taken, nothing different is shown: nobody should find out who has an account.
    if (result.kind === 'error') throw new Error(result.message)
  }

  async function request() {
    const address = draft.trim().toLowerCase()
    if (!address || status === 'saving') return
    if (!ADDRESS.test(address)) return refuse(text.notAnAddress)
    if (address === current) return refuse(text.sameAddress)
    if (!(await save(() => ask(address)))) return
    setSent({ to: address, linksEnded })
    setIsOpen(false)
  }

  const isWaiting = sent.to && sent.to !== current && sent.linksEnded === linksEnded
  return {
    isOpen,
    draft,
    isSaving: status === 'saving',
    error,
    /** What to do next, until the link was opened. */
    sentText: isWaiting ? emailChangeSentText(sent.to, language) : '',
    toggle() {
      setIsOpen(!isOpen)
      forget()
    },
    type(next: string) {
      setDraft(next)
      forget()
    },
    request,
  }
}

export type EmailChange = ReturnType<typeof useEmailChange>
