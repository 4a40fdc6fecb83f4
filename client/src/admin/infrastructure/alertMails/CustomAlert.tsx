import { Plus } from 'lucide-react'
import { useRef, useState } from 'react'
import { toast } from '../../../state/toasts/toasts'
import { Button } from '../../../ui/button/Button'
import { FieldCell } from '../../../ui/fields/FieldCell'
import { TextField } from '../../../ui/fields/TextField'
import { Form } from '../../../ui/form/Form'
import { FormError } from '../../../ui/form/FormError'
import { useFocusReturn } from '../../../ui/overlay/useFocusReturn'
import { CustomSelect } from '../../../ui/select/CustomSelect'
import '../../../ui/surface/surface.css'
import './alertMails.css'
import { ALERT_TYPES, isAddress, toEventName } from './events'
import type { AlertMails } from './useAlertMails'

const EMPTY = { name: '', category: 'custom', address: '' }

/** An alert that the code doesn't raise yet. Cancelled, the form keeps what was typed. */
export function CustomAlert({ mails: { events, create, isCreating } }: { mails: AlertMails }) {
  const [isOpen, setIsOpen] = useState(false)
  const [fields, setFields] = useState(EMPTY)
  const [error, setError] = useState('')
  const opener = useRef<HTMLButtonElement>(null)
  useFocusReturn(isOpen, opener)

  const problemWith = (event: string) => {
    if (!event) return 'Event name is required'
    if (!isAddress(fields.address)) return 'A valid email address is required'
    return events.some(({ event_type }) => event_type === event) ? 'That event already exists' : ''
  }
  const close = () => {
    setError('')
    setIsOpen(false)
  }
  const submit = async () => {
    if (isCreating) return
    const event = toEventName(fields.name)
    const problem = problemWith(event)
    setError(problem)
    if (problem) return
    const { address, category } = fields
    if (!(await create(event, { enabled: true, email_to: address, category }))) {
      return setError('Failed to create the alert')
    }
    setFields(EMPTY)
    close()
    toast.success(`"${event}" created — it will only ever fire if code emits it`)
  }
  if (!isOpen) {
    return (
      <Button ref={opener} size="sm" className="alert-mails__add" onClick={() => setIsOpen(true)}>
        <Plus size={14} aria-hidden />
        Add a custom alert
      </Button>
    )
  }
  return (
    <Form className="surface-flat alert-mails__form" onSubmit={() => void submit()}>
      <h3>New custom alert</h3>
      <p>
        This creates the configuration only. Until something in the code calls <code>sendAdminAlert</code>{' '}
        with this exact name, it will sit here showing “controls nothing”.
      </p>
      <div>
        <TextField
          label="Event name"
          placeholder="e.g. failed_login_spike"
          autoFocus
          autoCapitalize="none"
          autoComplete="off"
          spellCheck={false}
          value={fields.name}
          onChange={(name) => setFields({ ...fields, name })}
        />
        <FieldCell label="Category">
          <CustomSelect
            ariaLabel="Category"
            value={fields.category}
            onChange={(category) => setFields({ ...fields, category })}
          >
            {Object.entries(ALERT_TYPES).map(([key, label]) => (
              <option key={key} value={key}>
                {label}
              </option>
            ))}
          </CustomSelect>
        </FieldCell>
        <TextField
          label="Send to"
          type="email"
          placeholder="you@example.com"
          value={fields.address}
          onChange={(address) => setFields({ ...fields, address })}
        />
      </div>
      <FormError>{error}</FormError>
      <div className="alert-mails__buttons">
        <Button type="submit" variant="primary" loading={isCreating}>
          {isCreating ? 'Creating…' : 'Create'}
        </Button>
        <Button onClick={close}>Cancel</Button>
      </div>
    </Form>
  )
}
