import { RefreshCw, Trash2 } from 'lucide-react'
import { memo, useRef } from 'react'
import { useLanguage } from '../../state/language/LanguageProvider'
import { ActionMenu, type ActionMenuItem } from '../../ui/actionMenu/ActionMenu'
import { useFocusReturn } from '../../ui/overlay/useFocusReturn'
import { DeleteQuestion } from './DeleteQuestion'
import './table.css'
import { useHoldingsTable, useTableSlice } from './tableStore'
import { useHoldingsView } from './view'

interface AccountActionsProps {
  account: string
  name: string
  count: number
}

/** What can be done with all holdings of an account. */
export const AccountActions = memo(function AccountActions({ account, name, count }: AccountActionsProps) {
  const { t } = useLanguage('portfolio')
  const table = useHoldingsTable()
  const { overviewMode } = useHoldingsView()
  const isRefreshing = useTableSlice(({ refreshingAccounts }) => refreshingAccounts.has(account))
  const isAsking = useTableSlice(({ pendingAccountDelete }) => pendingAccountDelete === account)
  const menuRef = useRef<HTMLButtonElement>(null)
  useFocusReturn(isAsking || isRefreshing, menuRef)

  if (isAsking && !overviewMode) {
    const question = count === 1 ? 'table.confirmDeleteAccountOne' : 'table.confirmDeleteAccount'
    return (
      <DeleteQuestion
        question={t(question, { account: name, count })}
        onYes={() => {
          table.removeAccount(account)
          table.patch({ pendingAccountDelete: null })
        }}
        onNo={() => table.patch({ pendingAccountDelete: null })}
      />
    )
  }
  if (isRefreshing) {
    return (
      <span className="account__spinner" role="status" aria-label={t('table.btn.refreshAccount')}>
        <RefreshCw size={16} className="spinning" aria-hidden />
      </span>
    )
  }
  const refresh: ActionMenuItem = {
    key: 'refresh',
    label: t('table.btn.refreshAccount'),
    icon: <RefreshCw size={15} aria-hidden />,
    onSelect: () => void table.refresh(account),
  }
  const remove: ActionMenuItem = {
    key: 'delete',
    label: t('table.btn.deleteAccount', { account: name }),
    isPrivate: true,
    icon: <Trash2 size={15} aria-hidden />,
    danger: true,
    onSelect: () => table.patch({ pendingAccountDelete: account }),
  }
  // In the view of all portfolios, an account can't be changed, and no prices are asked for it.
  if (overviewMode) return null
  return (
    <ActionMenu
      ref={menuRef}
      label={t('table.btn.accountActions', { account: name })}
      items={[refresh, remove]}
    />
  )
})
