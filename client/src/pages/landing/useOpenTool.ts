import { useNavigate } from 'react-router'
import { type AnyToolKey, isGuestTool } from '../../data/toolKeys'
import { useAuth } from '../../state/auth/authContext'
import { openAuth } from '../../state/auth/authDialog'
import { linkToTool } from '../../state/backStack/historyEntry'
import { setPendingTool } from '../../state/pendingTool/pendingTool'

export type OpenTool = (tool: AnyToolKey) => void

/** Opens a calculator, or first offers the account that it needs. The header opens it after the sign-up. */
export function useOpenTool(): OpenTool {
  const { user } = useAuth()
  const navigate = useNavigate()
  return (tool) => {
    if (user || isGuestTool(tool)) {
      const { to, state } = linkToTool(tool)
      void navigate(to, { state })
      return
    }
    setPendingTool(tool)
    openAuth('signup')
  }
}
