import { useEffect, useRef } from 'react'
import type { EmailContactRow } from '../../data/wire/admin/emails'
import { formatShortDate, MISSING } from '../../lib/format'
import { useLanguage } from '../../state/language/LanguageProvider'
import { useTexts } from '../../state/language/useTexts'
import { Button } from '../../ui/button/Button'
import { isFocusLost } from '../../ui/overlay/focus'
import { AdminTable, TableHead } from '../kit/AdminTable'
import { cohortChip, statusChip } from './cohorts'
import { ContactChip } from './ContactChip'
import './emails.css'
import { TABLE_TEXTS, TEXTS } from './texts'
import type { ContactAction } from './useEmailContacts'

interface EmailTableProps {
  rows: readonly EmailContactRow[]
  /** True while other rows are loading, or if they couldn't be loaded. */
  isOutdated: boolean
  /** True while no action is possible. */
  isBusy: boolean
  onView: (row: EmailContactRow) => void
  onAct: (action: ContactAction, row: EmailContactRow) => void
}

export function EmailTable({ rows, isOutdated, isBusy, onView, onAct }: EmailTableProps) {
  const title = useTexts(TEXTS).title
  const text = useTexts(TABLE_TEXTS)
  const { language } = useLanguage()
  const table = useRef<HTMLTableElement>(null)
  const hasActed = useRef(false)
  // The button that was pressed may have disappeared as a result.
  useEffect(() => {
    if (hasActed.current && isFocusLost()) table.current?.parentElement?.focus({ preventScroll: true })
  }, [rows])
  const act = (action: ContactAction, row: EmailContactRow) => {
    hasActed.current = true
    onAct(action, row)
  }
  const headers = [text.email, text.cohort, text.live, text.subscribed, text.account, text.details]
  return (
    <AdminTable ref={table} label={title} aria-busy={isOutdated}>
      <TableHead headers={headers} />
      <tbody>
        {rows.map((row) => {
          const status = statusChip(row.resend_status)
          return (
            <tr key={row.email}>
              <th scope="row">
                <code className="email-address">{row.email}</code>
              </th>
              <td>
                <ContactChip chip={cohortChip(row.cohort)} />
              </td>
              <td>
                {status ? <ContactChip chip={status} /> : <span className="email-none">{MISSING}</span>}
              </td>
              <td className="email-date">{formatShortDate(row.subscribed_at, language)}</td>
              <td className="email-date">{formatShortDate(row.account_created_at, language)}</td>
              <td>
                <div className="email-actions">
                  <Button size="sm" aria-label={`${text.view} ${row.email}`} onClick={() => onView(row)}>
                    {text.view}
                  </Button>
                  {row.resend_status === 'subscribed' && (
                    <Button
                      size="sm"
                      title={text.unsubscribeHint}
                      aria-label={`${text.unsubscribe} ${row.email}`}
                      disabled={isBusy}
                      onClick={() => act('unsubscribe', row)}
                    >
                      {text.unsubscribe}
                    </Button>
                  )}
                  {row.cohort !== 'suppressed' && (
                    <Button
                      size="sm"
                      variant="danger"
                      title={text.suppressHint}
                      aria-label={`${text.suppress} ${row.email}`}
                      disabled={isBusy}
                      onClick={() => act('suppress', row)}
                    >
                      {text.suppress}
                    </Button>
                  )}
                </div>
              </td>
            </tr>
          )
        })}
      </tbody>
    </AdminTable>
  )
}
