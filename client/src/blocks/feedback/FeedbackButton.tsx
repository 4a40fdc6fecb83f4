import { MessageSquare } from 'lucide-react'
import { useEffect } from 'react'
import { FEEDBACK_MESSAGE_MAX } from '../../data/wire/feedback'
import { useAuth } from '../../state/auth/authContext'
import { useTexts } from '../../state/language/useTexts'
import { Button } from '../../ui/button/Button'
import '../../ui/dialog/dialog.css'
import { DIALOG_EXIT_MS, DialogFrame } from '../../ui/dialog/DialogFrame'
import { FieldCell, FieldLine } from '../../ui/fields/FieldCell'
import '../../ui/fields/fields.css'
import { Form } from '../../ui/form/Form'
import { CloseButton } from '../../ui/overlay/CloseButton'
import { useModalShell } from '../../ui/overlay/useModalShell'
import './feedback.css'
import { StarRating } from './StarRating'
import { TEXTS } from './texts'
import { useFeedback } from './useFeedback'

interface FeedbackProps {
  toolKey: string
  toolLabel: string
}

function FeedbackDialog({ feedback, toolLabel }: { feedback: Feedback; toolLabel: string }) {
  const text = useTexts(TEXTS)
  const { message, phase } = feedback
  const isSending = phase === 'sending'
  const shell = useModalShell(true, () => feedback.setIsOpen(false), {
    exitMs: DIALOG_EXIT_MS,
    inertBackground: true,
    // While it is being sent, only the button closes the form.
    onDismiss: isSending ? () => {} : undefined,
  })
  // The focused button disappears with the form.
  const { dialogRef } = shell
  useEffect(() => {
    if (phase === 'sent') dialogRef.current?.focus()
  }, [phase, dialogRef])
  return (
    <DialogFrame shell={shell} className="feedback" aria-label={text.title}>
      {phase === 'sent' ? (
        <p className="feedback__thanks" role="status">
          <span aria-hidden>✓</span>
          {text.thanks}
        </p>
      ) : (
        <>
          <div className="dialog__head">
            <h2>
              {text.title}
              <small>{toolLabel}</small>
            </h2>
            <CloseButton label={text.close} onClose={shell.close} />
          </div>
          <Form onSubmit={() => void feedback.send()}>
            <StarRating rating={feedback.rating} onChange={feedback.setRating} />
            <FieldCell
              label={text.message}
              hint={
                <FieldLine>
                  <span className="feedback__count">
                    {message.length}/{FEEDBACK_MESSAGE_MAX}
                  </span>
                </FieldLine>
              }
            >
              <textarea
                className="tool-input feedback__message"
                rows={4}
                maxLength={FEEDBACK_MESSAGE_MAX}
                placeholder={text.placeholder}
                // Text that is added now wouldn't be sent, and would then be deleted.
                readOnly={isSending}
                value={message}
                onChange={(event) => feedback.setMessage(event.target.value)}
              />
            </FieldCell>
            <p className="feedback__note">{text.note}</p>
            <Button type="submit" variant="primary" fullWidth disabled={!feedback.canSend}>
              {isSending ? '…' : text.send}
            </Button>
          </Form>
        </>
      )}
    </DialogFrame>
  )
}

type Feedback = ReturnType<typeof useFeedback>

function SignedInFeedback({ toolKey, toolLabel }: FeedbackProps) {
  const text = useTexts(TEXTS)
  const feedback = useFeedback(toolKey)
  return (
    <>
      <Button size="sm" className="feedback-button" onClick={() => feedback.setIsOpen(true)}>
        <MessageSquare size={15} aria-hidden />
        {text.feedback}
      </Button>
      {feedback.isOpen && <FeedbackDialog feedback={feedback} toolLabel={toolLabel} />}
    </>
  )
}

/** Lets people who are signed in send feedback from where they are. */
export const FeedbackButton = (props: FeedbackProps) =>
  useAuth().user ? <SignedInFeedback {...props} /> : null
