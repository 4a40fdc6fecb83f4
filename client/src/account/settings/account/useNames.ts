import { useEffect, useEffectEvent, useState } from 'react'
import { usernameErrorMessage } from '../../../state/accountRules/username'
import { useAuth } from '../../../state/auth/authContext'
import { useLanguage } from '../../../state/language/LanguageProvider'
import { personHere } from '../../../state/session/session'
import { useSaving } from '../useSaving'

const SAVED_SHOWN_MS = 2500

/** A name that is saved when its field is left. */
function useName(field: 'display_name' | 'username', errorOf: (name: string) => string = () => '') {
  const { profile, updateProfile } = useAuth()
  const known = profile?.[field]
  const { status, error, save, refuse, forget } = useSaving(SAVED_SHOWN_MS)
  /** Null until the person changes the name. After that, a newer profile doesn't replace what they type. */
  const [typed, setTyped] = useState<string | null>(null)
  /**
   * The name that was saved last. If another device has changed it since, closing the settings must not bring this one
   * back.
   */
  const [saved, setSaved] = useState<string | null>(null)

  return {
    value: typed ?? known ?? '',
    known,
    status,
    error,
    type(text: string) {
      setTyped(text)
      setSaved(null)
      forget()
    },
    save() {
      const name = (typed ?? '').trim()
      if (!name || name === known || name === saved || status === 'saving') return
      const wrong = errorOf(name)
      if (wrong) return refuse(wrong)
      void save(async () => {
        await updateProfile({ [field]: name })
        setSaved(name)
      })
    },
  }
}

export type NameField = ReturnType<typeof useName>

/** What the person is called. Kept as long as the dialog is open; what was typed is saved when that closes. */
export function useNames() {
  const { language } = useLanguage()
  const displayName = useName('display_name')
  const username = useName('username', (name) => usernameErrorMessage(name, language))
  const save = () => {
    displayName.save()
    username.save()
  }

  const { user } = useAuth()
  const saveForOwner = useEffectEvent(() => {
    if (user && personHere()?.user.id === user.id) save()
  })
  useEffect(() => () => saveForOwner(), [])
  return { displayName, username, save }
}

export type Names = ReturnType<typeof useNames>
