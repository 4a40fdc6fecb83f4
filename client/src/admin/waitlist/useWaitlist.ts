import { useState } from 'react'
import type { WaitlistEntryWire } from '../../data/wire/admin/waitlist'
import type { ApiResult } from '../../services/backend/apiResult'
import { callAdmin, operatorMessage } from '../api/callAdmin'
import { useAdminGet } from '../api/useAdminGet'

interface Notified {
  /** Who was told: the people who wait for a broker, or one person. */
  label: string
  sent: number
  failed: number
}

/** The list and its actions, of which one runs at a time. */
export function useWaitlist() {
  const { data, error, isLoading, reload } = useAdminGet('GET /admin/csv-waitlist')
  /** What is under way: a broker, or the id of an entry. */
  const [running, setRunning] = useState<string | null>(null)
  const [failure, setFailure] = useState<string | null>(null)
  const [notified, setNotified] = useState<Notified | null>(null)

  /** Returns undefined if it failed. */
  async function run<T>(name: string, work: () => Promise<ApiResult<T>>): Promise<T | undefined> {
    setRunning(name)
    setFailure(null)
    const answer = await work()
    setRunning(null)
    if (!answer.ok) {
      setFailure(operatorMessage(answer.error))
      // Another operator was faster: the list is out of date.
      if (answer.error.status === 404) reload()
      return undefined
    }
    reload()
    return answer.data
  }

  async function notify(
    name: string,
    label: string,
    body: { broker: string } | { entry_ids: string[] },
  ): Promise<boolean> {
    const answer = await run(name, () => callAdmin('POST /admin/csv-waitlist/notify', { body }))
    if (answer) setNotified({ label, sent: answer.sent ?? 0, failed: answer.failed ?? 0 })
    return answer !== undefined
  }

  return {
    groups: data?.groups ?? [],
    isFirstLoad: data === null && isLoading,
    error: failure ?? (error && operatorMessage(error)),
    /** Only offered if the list itself couldn't be loaded. */
    retry: failure === null ? reload : undefined,
    running,
    /** Also true while the list loads again, since its numbers are out of date until then. */
    isBusy: running !== null || isLoading,
    notified,
    dismissNotified: () => setNotified(null),
    notifyWaitlist: (broker: string) => notify(broker, broker, { broker }),
    notifyOne: ({ id, email, broker_guess }: WaitlistEntryWire) =>
      notify(id, `${email} (${broker_guess})`, { entry_ids: [id] }),
    archiveBrokerGroup: async (broker: string, only_notified: boolean) => {
      const body = { broker, only_notified }
      const work = () => callAdmin('POST /admin/csv-waitlist/archive-group', { body })
      return (await run(broker, work)) !== undefined
    },
    renameBroker: async (from: string, to: string) => {
      const work = () => callAdmin('POST /admin/csv-waitlist/rename-broker', { body: { from, to } })
      return (await run(from, work)) !== undefined
    },
    deleteWaitlistEntry: (id: string) => run(id, () => callAdmin('DELETE /admin/csv-waitlist/:id', { id })),
  }
}

export type Waitlist = ReturnType<typeof useWaitlist>
