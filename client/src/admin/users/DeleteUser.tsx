import { useId, useState } from 'react'
import { useTexts } from '../../state/language/useTexts'
import { Button } from '../../ui/button/Button'
import { CopyButton } from '../../ui/copyButton/CopyButton'
import '../../ui/fields/fields.css'
import { Form } from '../../ui/form/Form'
import { DETAIL_TEXTS } from './texts'
import './users.css'

interface DeleteUserProps {
  /** Has to be typed first. */
  identity: string
  isBusy: boolean
  isDeleting: boolean
  onConfirm: () => void
}

export function DeleteUser({ identity, isBusy, isDeleting, onConfirm }: DeleteUserProps) {
  const text = useTexts(DETAIL_TEXTS)
  const [step, setStep] = useState<'closed' | 'open' | 'cancelled'>('closed')
  const [typed, setTyped] = useState('')
  const id = useId()

  if (step !== 'open') {
    return (
      <Button
        variant="danger"
        disabled={isBusy}
        autoFocus={step === 'cancelled'}
        onClick={() => setStep('open')}
      >
        {text.delete}
      </Button>
    )
  }
  const cancel = () => {
    setTyped('')
    setStep('cancelled')
  }
  return (
    <Form className="admin-user-delete" onSubmit={onConfirm}>
      <div className="admin-user-delete__instruction">
        <label htmlFor={id}>
          {text.typeBefore}
          <strong>{identity}</strong>
          {text.typeAfter}
        </label>
        <CopyButton value={identity} ariaLabel={text.copy} />
      </div>
      <input
        id={id}
        type="text"
        className="tool-input"
        placeholder={identity}
        autoComplete="off"
        autoCapitalize="none"
        spellCheck={false}
        autoFocus
        value={typed}
        onChange={(event) => setTyped(event.target.value)}
      />
      <div className="admin-user-detail__buttons">
        <Button type="submit" variant="danger" loading={isDeleting} disabled={isBusy || typed !== identity}>
          {text.deleteConfirm}
        </Button>
        <Button onClick={cancel}>{text.cancel}</Button>
      </div>
    </Form>
  )
}
