import { useRef, useState } from 'react'
import type { AlertEventSetting, AlertMailChange } from '../../../data/wire/admin/alertMails'
import { confirm } from '../../../state/questions/questions'
import { toast } from '../../../state/toasts/toasts'
import { callAdmin } from '../../api/callAdmin'
import { useAdminGet } from '../../api/useAdminGet'

/** The key of the alert that is being created. No event can have this name. */
const NEW_ALERT = ' new'

export type AlertMails = ReturnType<typeof useAlertMails>

/** Who is told about what. The list is loaded again after each change. */
export function useAlertMails() {
  const { data, error, isLoading, reload, change } = useAdminGet('GET /admin/notifications')
  const [busy, setBusy] = useState<string | null>(null)

  const queue = useRef<Promise<unknown>>(Promise.resolve())

  /**
   * Sends changes one after the other, so that the last one counts. Resolves to true when the backend has saved the
   * change and the list shows it.
   */
  function send(event: string, body: AlertMailChange): Promise<boolean> {
    const sent = queue.current.then(async () => {
      const answer = await callAdmin('PATCH /admin/notifications/:event', { event, body })
      if (!answer.ok) {
        // Another operator was faster: the list is out of date.
        if (answer.error.status === 404) reload()
        return false
      }
      const fresh = await callAdmin('GET /admin/notifications')
      if (fresh.ok) change(() => fresh.data)
      else reload()
      return true
    })
    queue.current = sent
    return sent
  }

  async function sendBusy(marker: string, event: string, body: AlertMailChange) {
    setBusy(marker)
    const isDone = await send(event, body)
    setBusy(null)
    return isDone
  }

  const tellRefusal = (event: string) => toast.error(`Failed to update ${event}`)

  return {
    events: data?.events ?? [],
    error,
    isLoading,
    reload,
    busy,
    isCreating: busy === NEW_ALERT,
    create: (event: string, body: AlertMailChange) => sendBusy(NEW_ALERT, event, body),
    /** Resolves when all changes have been sent. */
    settled: () => queue.current,
    async update({ event_type }: AlertEventSetting, body: AlertMailChange) {
      if (!(await sendBusy(event_type, event_type, body))) tellRefusal(event_type)
    },
    /** Doesn't disable any button: it starts when the field is left, often because a button is pressed. */
    async saveAddress({ event_type }: AlertEventSetting, email_to: string) {
      const isDone = await send(event_type, { email_to })
      if (!isDone) tellRefusal(event_type)
      return isDone
    },
    async remove({ event_type, status }: AlertEventSetting) {
      const isDead = status === 'orphan_row'
      const isSure = await confirm({
        tone: 'danger',
        locale: 'en',
        ...(isDead
          ? {
              title: 'Remove this dead row?',
              message: `Nothing in the code emits "${event_type}", so this row configures an alert that cannot happen. Removing it changes no behaviour.`,
              confirmLabel: 'Remove',
            }
          : {
              title: 'Delete this alert configuration?',
              message: `"${event_type}" will stop sending until you configure it again. The code will keep raising the event — it just will not reach anyone.`,
              confirmLabel: 'Delete',
            }),
      })
      if (!isSure) return false
      const isDone = await sendBusy(event_type, event_type, { _delete: true })
      if (!isDone) toast.error(`Failed to delete ${event_type}`)
      else toast.success(isDead ? 'Dead row removed' : `"${event_type}" deleted`)
      return isDone
    },
  }
}
