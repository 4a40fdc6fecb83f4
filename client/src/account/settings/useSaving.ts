import { useEffect, useRef, useState } from 'react'
import type { ApiResult } from '../../services/backend/apiResult'
import { personHere } from '../../state/session/session'
import { toast } from '../../state/toasts/toasts'
import type { SaveStatus } from './parts/saveStatus'

/** How the saving of one setting stands. `okShownMs` is for how long "saved" stays beside it. */
export function useSaving(okShownMs: number) {
  const [state, setState] = useState<{ status: SaveStatus; error?: string }>({ status: 'idle' })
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
    setState({ status, error })
    if (status === 'ok') timer.current = window.setTimeout(() => setState({ status: 'idle' }), okShownMs)
  }

  function refuse(message: string) {
    show('error', message)
    // The settings were closed meanwhile: beside its field nobody would see it.
    if (isGone.current && personHere()) toast.error(message)
  }

  return {
    ...state,
    refuse,
    forget: () => show('idle'),
    /** Resolves false when it failed. `work` tells so by its answer, or by an error with words for the person. */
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
