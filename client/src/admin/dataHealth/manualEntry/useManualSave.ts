import { useEffect, useRef, useState } from 'react'
import { useLanguage } from '../../../state/language/LanguageProvider'
import { confirm, notify } from '../../../state/questions/questions'
import { countValues, isPartial, type ManualData, sendEntries } from './sendEntries'
import { TEXTS } from './texts'

export interface ManualSave {
  isSaving: boolean
  /** Why sources could not be saved. */
  error: string | null
  isSaved: boolean
  send: (data: ManualData) => Promise<void>
  /** Called after an edit: what is on the screen isn't saved any more. */
  onEdit: () => void
}

/** Saves what was typed. It stays on the screen, whether or not that succeeds. */
export function useManualSave(fieldCount: number, onSaved: () => void): ManualSave {
  const { language } = useLanguage()
  const text = TEXTS[language]
  const [state, setState] = useState({ isSaving: false, isSaved: false, error: null as string | null })
  const isOpen = useRef(false)
  useEffect(() => {
    isOpen.current = true
    return () => {
      isOpen.current = false
    }
  }, [])

  const send = async (data: ManualData) => {
    const sent = countValues(data)
    const isMeant =
      !isPartial(sent, fieldCount) ||
      (await confirm({
        title: text.partialTitle,
        message: text.partial(sent, fieldCount),
        confirmLabel: text.continue,
        tone: 'warning',
        locale: language,
      }))
    if (!isMeant) return
    setState({ isSaving: true, isSaved: false, error: null })
    const failures = await sendEntries(data)
    const error = failures.length > 0 ? failures.join(' · ') : null
    setState({ isSaving: false, isSaved: error === null, error })
    if (error === null) onSaved()
    // Anyone who has closed the dialog meanwhile would believe that it was saved.
    else if (!isOpen.current)
      void notify({ title: text.failedAfterClosing, message: error, locale: language })
  }
  return {
    ...state,
    send,
    onEdit: () => setState((now) => (now.isSaved ? { ...now, isSaved: false } : now)),
  }
}
