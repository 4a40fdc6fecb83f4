import { useState } from 'react'
import type { AuditEntryWire } from '../../data/wire/admin/audit'
import { formatTimestamp, MISSING } from '../../lib/format'
import { useLanguage } from '../../state/language/LanguageProvider'
import { Pill } from '../../ui/pill/Pill'
import { callAdmin } from '../api/callAdmin'
import { type Page, usePages } from '../api/usePages'
import { AdminTab } from '../kit/AdminTab'
import { AdminTable, TableHead } from '../kit/AdminTable'
import { LoadMore } from '../kit/LoadMore'
import { SkeletonTable } from '../kit/Skeletons'
import { EmptyState, ErrorState } from '../kit/states'
import { AuditFilters } from './AuditFilters'
import './auditLog.css'
import { detailsText, filterEntries } from './filterEntries'

const PAGE_LENGTH = 50
const NO_MATCH = {
  title: 'No results match your filters',
  description: 'Try widening the date range, clearing the action filter, or changing the search query.',
}
const NO_ENTRIES = {
  title: 'No audit entries yet',
  description: 'Admin actions will be recorded here as they happen.',
}
const HEADERS = ['Date', 'Admin', 'Action', 'Target', 'Details']

async function askForEntries(offset = 0) {
  const answer = await callAdmin('GET /admin/audit-log', { query: { limit: PAGE_LENGTH, offset } })
  if (!answer.ok) return answer
  // The backend doesn't say how many entries there are: after a full page, there may be another.
  const next = answer.data.length === PAGE_LENGTH ? offset + PAGE_LENGTH : null
  return { ok: true, data: { items: answer.data, next } satisfies Page<AuditEntryWire, number> } as const
}

function AuditRow({ entry }: { entry: AuditEntryWire }) {
  const { language } = useLanguage()
  const details = detailsText(entry)
  return (
    <tr>
      <td className="audit-date">{formatTimestamp(entry.created_at, language, { seconds: true })}</td>
      <td>{entry.admin_username || MISSING}</td>
      <td>
        <Pill marginLeft={0}>{entry.action}</Pill>
      </td>
      <td>{entry.target_username || MISSING}</td>
      <td className="audit-details" title={details}>
        {details}
      </td>
    </tr>
  )
}

/** What operators have done, the latest first. */
export function AdminAuditLog() {
  const pages = usePages('log', askForEntries)
  const [filter, setFilter] = useState({ search: '', action: null as string | null, from: '', to: '' })
  const { items, isLoading, error, reload } = pages
  const entries = items ?? []
  const shown = filterEntries(entries, filter)

  return (
    <AdminTab title="Audit Log" lang="en">
      {error !== null && <ErrorState title="Failed to load audit log" message={error} onRetry={reload} />}
      <AuditFilters filter={filter} onChange={setFilter} actions={entries.map(({ action }) => action)} />
      {items === null && isLoading ? (
        <SkeletonTable rows={10} columns={5} />
      ) : (
        <AdminTable label="Audit Log" aria-busy={isLoading}>
          <TableHead headers={HEADERS} />
          <tbody>
            {shown.map((entry) => (
              <AuditRow key={entry.id} entry={entry} />
            ))}
            {shown.length === 0 && error === null && (
              <tr>
                <td colSpan={HEADERS.length}>
                  <EmptyState {...(entries.length > 0 ? NO_MATCH : NO_ENTRIES)} />
                </td>
              </tr>
            )}
          </tbody>
        </AdminTable>
      )}
      <LoadMore pages={pages} label="Load More" loadingLabel="Loading…" />
    </AdminTab>
  )
}
