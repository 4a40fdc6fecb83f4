import { Trash2 } from 'lucide-react'
import { useRef } from 'react'
import type { AlertEventSetting } from '../../../data/wire/admin/alertMails'
import { MISSING } from '../../../lib/format'
import { Button } from '../../../ui/button/Button'
import { useFocusReturn } from '../../../ui/overlay/useFocusReturn'
import { Switch } from '../../../ui/switch/Switch'
import { AdminTable, TableHead } from '../../kit/AdminTable'
import { AddressField } from './AddressField'
import './alertMails.css'
import { AlertStatusChip } from './AlertStatusChip'
import { copyAddress } from './events'
import { TestButton } from './TestButton'
import type { AlertMails } from './useAlertMails'

const HEADERS = ['Alert', 'Status', 'Enabled', 'Send to', 'Test']

export function AlertTable({ mails }: { mails: AlertMails }) {
  const { events } = mails
  const table = useRef<HTMLTableElement>(null)
  return (
    <AdminTable ref={table} label="Alert emails" className="alert-mails__table">
      <TableHead headers={HEADERS}>
        <td />
      </TableHead>
      <tbody>
        {events.map((event) => (
          <AlertRow
            key={event.event_type}
            event={event}
            address={copyAddress(events)}
            mails={mails}
            // The button that had the focus has disappeared with its row.
            onRemoved={() => table.current?.parentElement?.focus({ preventScroll: true })}
          />
        ))}
      </tbody>
    </AdminTable>
  )
}

interface AlertRowProps {
  event: AlertEventSetting
  /** The address for a row that doesn't exist yet. */
  address: string | null
  mails: AlertMails
  onRemoved: () => void
}

function AlertRow({ event, address, mails, onRemoved }: AlertRowProps) {
  const { event_type, label, description, emitter, category, status, row } = event
  const { busy, update, saveAddress, remove, settled } = mails
  const isBusy = busy === event_type
  const toggle = useRef<HTMLButtonElement>(null)
  useFocusReturn(isBusy, toggle)
  return (
    <tr>
      <th scope="row" className="alert-mail__name">
        <strong>{label}</strong>
        <p>{description}</p>
        {emitter && <small>{emitter}</small>}
      </th>
      <td>
        <AlertStatusChip status={status} />
      </td>
      <td>
        {row ? (
          <Switch
            ref={toggle}
            label={`${row.enabled ? 'Disable' : 'Enable'} ${label}`}
            checked={row.enabled}
            disabled={isBusy}
            onChange={(enabled) => void update(event, { enabled })}
          />
        ) : (
          <Button
            size="sm"
            disabled={isBusy || address === null}
            title={
              address === null
                ? 'Add another alert first so there is an address to copy'
                : `Create the row and send to ${address}`
            }
            onClick={() =>
              address !== null && void update(event, { enabled: true, email_to: address, category })
            }
          >
            Create row
          </Button>
        )}
      </td>
      <td className="alert-mail__address">
        {row ? (
          <AddressField
            label={`Send ${label} to`}
            stored={row.email_to}
            isBusy={isBusy}
            onSave={(email_to) => saveAddress(event, email_to)}
          />
        ) : (
          MISSING
        )}
      </td>
      <td>
        <TestButton event={event_type} hasRow={row !== null} disabled={busy !== null} settled={settled} />
      </td>
      <td>
        {row && (
          <Button
            size="sm"
            variant="danger"
            iconOnly
            aria-label={`Delete ${label}`}
            title={status === 'orphan_row' ? 'Remove this dead row' : 'Delete this alert configuration'}
            disabled={busy !== null}
            onClick={() =>
              void remove(event).then((isGone) => {
                if (isGone) onRemoved()
              })
            }
          >
            <Trash2 size={16} aria-hidden />
          </Button>
        )}
      </td>
    </tr>
  )
}
