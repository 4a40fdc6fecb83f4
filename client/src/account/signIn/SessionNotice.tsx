import { useState } from 'react'
import { safeLocalStorage } from '../../services/storage/browserStorage'
import { heldReasonIfRecent } from '../../state/heldData/manifest'
import { useTexts } from '../../state/language/useTexts'
import '../dialog/authDialog.css'
import { TEXTS } from './texts'

/** Says why somebody has to sign in again, and that their figures haven't been lost. */
export function SessionNotice() {
  const text = useTexts(TEXTS)
  const [reason] = useState(() => heldReasonIfRecent(safeLocalStorage(), Date.now()))
  return (
    reason && (
      <p className="auth-dialog__notice" role="status">
        {text[reason]}
      </p>
    )
  )
}
