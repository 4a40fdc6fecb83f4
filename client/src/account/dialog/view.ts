import type { Dispatch, RefObject, SetStateAction } from 'react'
import type { Captcha } from '../../blocks/captcha/useCaptcha'

export type View = 'signIn' | 'reset' | 'resetSent' | 'link' | 'linkSent' | 'signUp' | 'created'

/** Kept while the dialog is open: anyone who goes to another view finds what they had typed when they return. */
interface Typed {
  /** An address or a username. */
  identifier: string
  password: string
}

export interface ViewProps {
  typed: Typed
  setTyped: Dispatch<SetStateAction<Typed>>
  captcha: Captcha
  /** Takes the focus when the view appears. */
  firstControl: RefObject<(HTMLInputElement & HTMLButtonElement) | null>
  /** Switches to another view, which gets the address that was typed in this one. */
  go: (view: View, email?: string) => void
  close: () => void
}
