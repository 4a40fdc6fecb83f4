import type { SuppressionsWire } from '../../data/wire/admin/usage'
import { formatTimestamp, MISSING } from '../../lib/format'
import { useLanguage } from '../../state/language/LanguageProvider'
import { AdminTable, TableHead } from '../kit/AdminTable'
import { formatCount } from '../kit/formatCount'
import { PANELS, TEXTS } from './texts'
import './usage.css'

/** The addresses that get no e-mail any more, and why. */
export function Suppressions({ rows, total, available }: SuppressionsWire) {
  const { language } = useLanguage()
  if (!available) return <p className="usage-note">{TEXTS.suppressionsInactive}</p>
  if (rows.length === 0) return <p className="usage-good">{TEXTS.noSuppressions}</p>
  return (
    <>
      <p className="usage-note">
        <strong>{formatCount(total, language)}</strong> suppressed address{total === 1 ? '' : 'es'}
        {total !== undefined && total > rows.length && ` (showing ${rows.length} most recent)`}
      </p>
      <AdminTable label={PANELS.suppressions.title}>
        <TableHead headers={['Email', 'Reason', 'Type', 'Recorded']} />
        <tbody>
          {rows.map(({ id, email, reason, bounce_type, updated_at }) => (
            <tr key={id}>
              <th scope="row" className="usage-address">
                {email}
              </th>
              <td>{reason}</td>
              <td>{bounce_type || MISSING}</td>
              <td className="usage-date">{formatTimestamp(updated_at, language)}</td>
            </tr>
          ))}
        </tbody>
      </AdminTable>
    </>
  )
}
