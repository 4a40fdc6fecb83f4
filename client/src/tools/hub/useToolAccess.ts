import { type AnyToolKey, isGuestTool, resolveToolKey } from '../../data/toolKeys'
import { track } from '../../services/analytics/track'
import { useAuth } from '../../state/auth/authContext'
import { openAuth } from '../../state/auth/authDialog'
import { useLanguage } from '../../state/language/LanguageProvider'
import { setPendingTool } from '../../state/pendingTool/pendingTool'
import { TEXTS } from './texts'

/** Which calculators a guest may open, and what becomes of the others. */
export function useToolAccess() {
  const { isGuest } = useAuth()
  const { language } = useLanguage()
  const canOpen = (key: string) => !isGuest || isGuestTool(resolveToolKey(key).tool)
  return {
    canOpen,
    /**
     * Returns whether it may open now. If it needs an account, the guest is asked to sign up, and it opens after that.
     */
    guardGuestTool(key: AnyToolKey): boolean {
      if (canOpen(key)) return true
      setPendingTool(key)
      openAuth('signup', { reason: TEXTS[language].needsAccount(key) })
      track('guest_signup_prompt_shown', { trigger: 'nav_away' })
      return false
    },
  }
}
