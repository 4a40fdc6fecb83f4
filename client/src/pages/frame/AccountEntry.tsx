import { ChevronDown } from 'lucide-react'
import { useNavigate } from 'react-router'
import { AccountAvatar } from '../../blocks/account/AccountAvatar'
import { AccountMenu } from '../../blocks/account/AccountMenu'
import { APP_PATH } from '../../data/paths'
import './accountEntry.css'

export function AccountEntry() {
  const navigate = useNavigate()
  return (
    <AccountMenu
      align="right"
      className="account-entry"
      onOpenSettings={() => void navigate(APP_PATH, { state: { openAccountSettings: true } })}
    >
      <AccountAvatar size="md" />
      <ChevronDown size={14} aria-hidden />
    </AccountMenu>
  )
}
