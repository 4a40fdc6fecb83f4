import { ShieldCheck } from 'lucide-react'
import { useId, useRef } from 'react'
import { CONTACT } from '../../data/buildSettings'
import { useAIConsent } from '../../state/aiConsent/AIConsentProvider'
import { useAuth } from '../../state/auth/authContext'
import { useTexts } from '../../state/language/useTexts'
import { Button } from '../../ui/button/Button'
import '../../ui/dialog/dialog.css'
import { DIALOG_EXIT_MS, DialogFrame } from '../../ui/dialog/DialogFrame'
import { useModalShell } from '../../ui/overlay/useModalShell'
import './consentDialog.css'
import { CONSENT_TEXTS } from './texts'

/** Above toasts and every other dialog. */
const AI_CONSENT_DIALOG_Z_INDEX = 10500

interface AiConsentDialogProps {
  open: boolean
  /** True when the person agreed. */
  onClose: (isGranted: boolean) => void
}

/** Says what the assistant is told, by whom it is answered and for how long that is kept, and asks whether it may. */
export function AiConsentDialog({ open, onClose }: AiConsentDialogProps) {
  const text = useTexts(CONSENT_TEXTS)
  const { grant, decline } = useAIConsent()
  const { isGuest } = useAuth()
  const id = useId()
  const grantButton = useRef<HTMLButtonElement>(null)
  const shell = useModalShell(open, () => onClose(false), {
    exitMs: DIALOG_EXIT_MS,
    initialFocus: grantButton,
    inertBackground: true,
  })
  if (!open) return null
  const answer = (isGranted: boolean) =>
    shell.leave(() => {
      if (isGranted) grant()
      else decline()
      onClose(isGranted)
    })
  return (
    <DialogFrame
      shell={shell}
      zIndex={AI_CONSENT_DIALOG_Z_INDEX}
      className="ai-consent"
      aria-labelledby={`${id}-title`}
      aria-describedby={`${id}-introduction`}
    >
      <div className="dialog__head">
        <ShieldCheck size={22} aria-hidden />
        <h2 id={`${id}-title`}>{text.title}</h2>
      </div>
      <p id={`${id}-introduction`}>{text.introduction}</p>
      <dl>
        <dt>{text.dataTitle}</dt>
        <dd>{text.data}</dd>
        <dt>{text.destinationTitle}</dt>
        <dd>{text.destination}</dd>
        <dt>{text.retentionTitle}</dt>
        <dd>
          {text.retention} {isGuest ? text.guestRevocation : text.revocation}
        </dd>
      </dl>
      <p className="ai-consent__note">
        {text.assessment}
        <a href={`mailto:${CONTACT.legal}?subject=PIA%20Assistant%20IA`}>{CONTACT.legal}</a>
      </p>
      <div className="ai-consent__buttons">
        <Button variant="secondary" onClick={() => answer(false)}>
          {text.decline}
        </Button>
        <Button ref={grantButton} variant="primary" onClick={() => answer(true)}>
          {text.grant}
        </Button>
      </div>
    </DialogFrame>
  )
}
