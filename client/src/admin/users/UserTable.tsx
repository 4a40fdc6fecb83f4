import { type Dispatch, type SetStateAction, useRef } from 'react'
import type { AdminUserWire } from '../../data/wire/admin/users'
import { formatDate, MISSING } from '../../lib/format'
import { useLanguage } from '../../state/language/LanguageProvider'
import { useTexts } from '../../state/language/useTexts'
import { Pill } from '../../ui/pill/Pill'
import { AdminTable, TableHead } from '../kit/AdminTable'
import { ExpandableRow } from '../kit/ExpandableRow'
import { TEXTS } from './texts'
import { AdminUserDetail } from './AdminUserDetail'
import { userIdentity } from './userNames'
import './users.css'

function UserName({ user: { username, display_name, suspended_at } }: { user: AdminUserWire }) {
  const text = useTexts(TEXTS)
  const hasOtherName = username && display_name && username.toLowerCase() !== display_name.toLowerCase()
  return (
    <div className="admin-user-name">
      {username || display_name || MISSING}
      {suspended_at && (
        <Pill tone="danger" marginLeft={0} style={{ textTransform: 'uppercase' }}>
          {text.suspended}
        </Pill>
      )}
      {hasOtherName && <small>{display_name}</small>}
    </div>
  )
}

/** Allows a line break before the "@" of a long address. */
function Address({ email }: { email: string }) {
  const at = email.indexOf('@')
  if (at < 0) return email || MISSING
  return (
    <>
      {email.slice(0, at)}
      <wbr />
      {email.slice(at)}
    </>
  )
}

interface UserTableProps {
  users: readonly AdminUserWire[]
  isLoading: boolean
  /** The account whose details show. */
  openId: string | null
  onOpen: Dispatch<SetStateAction<string | null>>
  /** Called when an account has changed. */
  onChange: () => void
}

export function UserTable({ users, isLoading, openId, onOpen, onChange }: UserTableProps) {
  const text = useTexts(TEXTS)
  const { language } = useLanguage()
  const table = useRef<HTMLTableElement>(null)
  const headers = [text.username, text.email, text.admin, text.sync, text.lastLogin, text.created]

  const onDeleted = (id: string) => {
    onOpen((now) => (now === id ? null : now))
    // The focused element has disappeared with the account.
    table.current?.parentElement?.focus({ preventScroll: true })
    onChange()
  }
  return (
    <AdminTable ref={table} label={text.title} aria-busy={isLoading}>
      <TableHead headers={headers} />
      <tbody>
        {users.map((user) => (
          <ExpandableRow
            key={user.id}
            isOpen={user.id === openId}
            onToggle={() => onOpen(user.id === openId ? null : user.id)}
            label={text.details(userIdentity(user))}
            columns={headers.length}
            head={<UserName user={user} />}
            cells={
              <>
                <td>
                  <div className="admin-user-email">
                    <Address email={user.email} />
                  </div>
                </td>
                <td>{user.is_admin ? '✓' : MISSING}</td>
                <td className="admin-user-sync" data-on={user.cloud_sync}>
                  {user.cloud_sync ? '☁' : MISSING}
                </td>
                <td className="admin-user-date">{formatDate(user.last_sign_in_at, language)}</td>
                <td className="admin-user-date">{formatDate(user.created_at, language)}</td>
              </>
            }
          >
            <AdminUserDetail user={user} onSaved={onChange} onDeleted={() => onDeleted(user.id)} />
          </ExpandableRow>
        ))}
      </tbody>
    </AdminTable>
  )
}
