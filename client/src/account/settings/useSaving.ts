import { useEffect, useRef, useState } from 'react'
import type { Language } from '../../lib/language'
import type { ApiResult } from '../../services/backend/apiResult'
import { documentLanguage } from '../../state/language/documentLanguage'
import { useLanguage } from '../../state/language/LanguageProvider'
import { personHere } from '../../state/session/session'
import { toast } from '../../state/toasts/toasts'
import type { SaveStatus } from './parts/saveStatus'

const IDLE = { status: 'idle', error: undefined } as const

/** How the saving of one setting stands. `okShownMs` is for how long "saved" stays beside it. */
export function useSaving(okShownMs: number) {
  const { language } = useLanguage()
  const [state, setState] = useState<{ status: SaveStatus; error?: string; spokenIn?: Language }>(IDLE)
  const timer = useRef(0)
  const isGone = useRef(false)
  useEffect(() => {
    isGone.current = false
    return () => {
      isGone.current = true
      clearTimeout(timer.current)
    }
  }, [])

  function show(status: SaveStatus, error?: string) {
    clearTimeout(timer.current)
    setState({ status, error, spokenIn: documentLanguage() })
    if (status === 'ok') timer.current = window.setTimeout(() => setState(IDLE), okShownMs)
  }

  function refuse(message: string) {
    show('error', message)
    // The settings were closed meanwhile, so the message can't be shown beside the field.
    if (isGone.current && personHere()) toast.error(message)
  }

  // A message isn't translated: it is hidden once the person has changed the language.
  const { status, error } = state.error && state.spokenIn !== language ? IDLE : state
  return {
    status,
    error,
    refuse,
    forget: () => show('idle'),
    /**
     * Resolves to false if it failed. `work` reports a failure by its result, or by an error whose message is for the
     * person.
     */
    async save(work: () => Promise<ApiResult | void>): Promise<boolean> {
      show('saving')
      try {
        const answer = await work()
        if (answer?.ok === false) throw new Error(answer.error.message)
        show('ok')
        return true
      } catch (error) {
        refuse((error as Error).message)
        return false
      }
    },
  }
}
