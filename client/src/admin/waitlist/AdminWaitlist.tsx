import { useEffect, useMemo, useRef, useState } from 'react'
import { useTexts } from '../../state/language/useTexts'
import { isFocusLost, tryFocus } from '../../ui/overlay/focus'
import { AdminTab } from '../kit/AdminTab'
import { Notice } from '../kit/Notice'
import { SkeletonTable } from '../kit/Skeletons'
import { EmptyState, ErrorState } from '../kit/states'
import { BrokerCard, type Question } from './BrokerCard'
import { brokerKey, groupWaitlistEntries, NO_FILTER } from './groupEntries'
import { TEXTS } from './texts'
import { useWaitlist } from './useWaitlist'
import './waitlist.css'
import { WaitlistFilters } from './WaitlistFilters'

/** People whose broker's files can't be imported yet, and who want to be told when they can. */
export function AdminWaitlist() {
  const text = useTexts(TEXTS)
  const waitlist = useWaitlist()
  const [filter, setFilter] = useState(NO_FILTER)
  const [openKey, setOpenKey] = useState<string | null>(null)
  /** The broker that was worked on last, and what is asked there before it is done. */
  const [work, setWork] = useState<{ key: string; question: Question | null } | null>(null)
  const { groups: loaded, error, notified } = waitlist
  const groups = useMemo(() => groupWaitlistEntries(loaded, filter), [loaded, filter])
  const total = loaded.reduce((sum, { entries }) => sum + entries.length, 0)
  const shown = groups.reduce((sum, { entries }) => sum + entries.length, 0)

  // A broker disappears with its last entry, and the button that was pressed with it.
  const list = useRef<HTMLDivElement>(null)
  const isGone = work !== null && !groups.some(({ key }) => key === work.key)
  useEffect(() => {
    if (isGone && isFocusLost()) tryFocus(list.current?.querySelector('button'))
  }, [isGone])

  const onRenamed = (from: string, to: string) => {
    setOpenKey((now) => (now === from ? brokerKey(to) : now))
    setWork({ key: brokerKey(to), question: null })
  }
  return (
    <AdminTab title={text.title} intro={<p>{text.intro}</p>}>
      {error !== null && <ErrorState message={error} onRetry={waitlist.retry} retryLabel={text.retry} />}
      {notified && (
        <Notice tone="success" onDismiss={waitlist.dismissNotified} dismissLabel={text.dismiss}>
          {text.notified(notified.sent, notified.label)}
          {notified.failed > 0 && text.failed(notified.failed)}
        </Notice>
      )}
      {total > 0 && <WaitlistFilters filter={filter} onChange={setFilter} total={total} shown={shown} />}
      {waitlist.isFirstLoad && <SkeletonTable rows={5} columns={4} />}
      <div ref={list} className="waitlist-groups">
        {groups.map((group) => (
          <BrokerCard
            key={group.key}
            group={group}
            waitlist={waitlist}
            isOpen={group.key === openKey}
            onToggle={() => setOpenKey(group.key === openKey ? null : group.key)}
            isLatest={group.key === work?.key}
            question={group.key === work?.key ? work.question : null}
            onAsk={(question) => setWork({ key: group.key, question })}
            onRenamed={(name) => onRenamed(group.key, name)}
          />
        ))}
      </div>
      {total > 0 && groups.length === 0 && <EmptyState title={text.noMatch} />}
      {total === 0 && !waitlist.isFirstLoad && error === null && <EmptyState title={text.nobody} />}
    </AdminTab>
  )
}
