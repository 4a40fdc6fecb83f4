import type { Dispatch, RefObject, SetStateAction } from 'react'
import type { Captcha } from '../../blocks/captcha/useCaptcha'

export type View = 'signIn' | 'reset' | 'resetSent' | 'link' | 'linkSent' | 'signUp' | 'created'

/** Kept while the dialog is open: who looks for a link instead comes back to what they had typed. */
interface Typed {
  /** An address or a username. */
  identifier: string
  password: string
}

export interface ViewProps {
  typed: Typed
  setTyped: Dispatch<SetStateAction<Typed>>
  captcha: Captcha
  /** Takes the focus when the view comes. */
  firstControl: RefObject<(HTMLInputElement & HTMLButtonElement) | null>
  /** To another view, with the address that was typed in this one. */
  go: (view: View, email?: string) => void
  close: () => void
}
