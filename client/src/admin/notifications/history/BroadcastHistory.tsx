import { Search } from 'lucide-react'
import { useEffect, useRef, useState } from 'react'
import type { BroadcastRecord } from '../../../data/wire/admin/broadcasts'
import { confirm } from '../../../state/questions/questions'
import { useRequest } from '../../../state/request/useRequest'
import { toast } from '../../../state/toasts/toasts'
import { adminPath, callAdmin } from '../../api/callAdmin'
import { AdminTable } from '../../kit/AdminTable'
import { SkeletonTable } from '../../kit/Skeletons'
import { EmptyState, ErrorState } from '../../kit/states'
import { composer } from '../composer/composer'
import { HISTORY_TEXTS as TEXTS } from '../texts'
import { BroadcastHistoryRow } from './BroadcastHistoryRow'
import './history.css'
import { HistoryPager } from './HistoryPager'
import { HistoryToolbar } from './HistoryToolbar'
import type { HistoryFilter } from './useHistoryFilter'

/** A page of the history. The one before stays until the next is there. */
function useBroadcasts({ asked, goTo }: HistoryFilter, revision: number) {
  const { q, type, limit, offset } = asked
  const route = 'GET /admin/notifications/history'
  const request = { query: { limit, offset, q: q || undefined, type: type || undefined } }
  const { data, error, isLoading, reload } = useRequest(`${adminPath(route, request)} ${revision}`, () =>
    callAdmin(route, request),
  )
  // The last message on the last page was deleted, so that page doesn't exist any more.
  const left = data?.total ?? 0
  const isPastEnd = left > 0 && offset >= left
  useEffect(() => {
    if (isPastEnd) goTo(Math.floor((left - 1) / limit) * limit)
  }, [isPastEnd, left, limit, goTo])
  const [shown, setShown] = useState(data)
  if (data && data !== shown && !isPastEnd) setShown(data)
  const isWaiting = isLoading || isPastEnd
  return {
    broadcasts: shown?.broadcasts ?? [],
    total: shown?.total ?? 0,
    isFirstLoad: isWaiting && !shown,
    isLoading: isWaiting,
    hasFailed: error !== null,
    reload,
  }
}

interface BroadcastHistoryProps {
  filter: HistoryFilter
  /** Changes when a message was sent, so that the list loads again. */
  revision: number
}

/** What was sent to everybody. */
export function BroadcastHistory({ filter, revision }: BroadcastHistoryProps) {
  const { asked, openId, toggle, goTo, choose } = filter
  const { broadcasts, total, isFirstLoad, isLoading, hasFailed, reload } = useBroadcasts(filter, revision)
  const [deletingId, setDeletingId] = useState<string | null>(null)
  const table = useRef<HTMLTableElement>(null)

  async function remove({ id, sent_count }: BroadcastRecord) {
    if (!(await confirm(TEXTS.deleteQuestion(sent_count)))) return
    setDeletingId(id)
    const answer = await callAdmin('DELETE /admin/notifications/broadcast/:id', { id })
    if (!answer.ok) {
      setDeletingId(null)
      // Another operator was faster: the list is out of date.
      if (answer.error.status === 404) reload()
      return toast.error(TEXTS.deleteFailed)
    }
    toast.success(TEXTS.deleted)
    // The focused button will disappear with its row.
    table.current?.parentElement?.focus({ preventScroll: true })
    reload()
  }

  const isFiltered = asked.q !== '' || asked.type !== ''
  const headers = [TEXTS.date, TEXTS.type, TEXTS.title, TEXTS.sent, TEXTS.read]
  return (
    <>
      <HistoryToolbar filter={filter} />
      {isFirstLoad && <SkeletonTable rows={4} columns={5} />}
      {hasFailed && <ErrorState title={TEXTS.failed} message={TEXTS.failedHint} onRetry={reload} />}
      {!isFirstLoad && !hasFailed && broadcasts.length === 0 && !isLoading && (
        <EmptyState
          icon={isFiltered ? <Search size={36} /> : undefined}
          title={isFiltered ? TEXTS.noMatch : TEXTS.none}
          description={isFiltered ? TEXTS.noMatchHint : TEXTS.noneHint}
        />
      )}
      {!hasFailed && broadcasts.length > 0 && (
        <AdminTable ref={table} label={TEXTS.list} className="broadcast-table" aria-busy={isLoading}>
          <thead>
            <tr>
              <th scope="col">
                <span className="sr-only">{TEXTS.expand}</span>
              </th>
              {headers.map((header) => (
                <th
                  key={header}
                  scope="col"
                  data-centered={header === TEXTS.sent || header === TEXTS.read || undefined}
                >
                  {header}
                </th>
              ))}
              <th scope="col">
                <span className="sr-only">{TEXTS.actions}</span>
              </th>
            </tr>
          </thead>
          <tbody>
            {broadcasts.map((record) => (
              <BroadcastHistoryRow
                key={record.id}
                record={record}
                isOpen={record.id === openId}
                isDeleting={record.id === deletingId}
                onToggle={() => toggle(record.id)}
                onOpen={(mode) => void composer.openBroadcast(record, mode)}
                onDelete={() => void remove(record)}
              />
            ))}
          </tbody>
        </AdminTable>
      )}
      {!hasFailed && broadcasts.length > 0 && (
        <HistoryPager place={{ ...asked, total }} onGo={goTo} onResize={(limit) => choose({ limit })} />
      )}
    </>
  )
}
