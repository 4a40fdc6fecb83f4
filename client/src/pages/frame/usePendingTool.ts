import { useEffect, useEffectEvent } from 'react'
import { useLocation } from 'react-router'
import { WEB_ROOT_PATH } from '../../data/paths'
import type { AnyToolKey } from '../../data/toolKeys'
import { leavePage } from '../../services/hosts/leavePage'
import { onWindowEvent } from '../../services/windowEvents'
import { useAuth } from '../../state/auth/authContext'
import { openAuth } from '../../state/auth/authDialog'
import { useLanguage } from '../../state/language/LanguageProvider'
import { addressInApp, clearPendingTool, peekPendingTool } from '../../state/pendingTool/pendingTool'

const REASONS = {
  en: (tool: string) => `Sign up free to open ${tool}.`,
  fr: (tool: string) => `Inscris-toi gratuitement pour ouvrir ${tool}.`,
}

/**
 * On the first page, offers an account to anyone who asked for a calculator that needs one. After that, the calculator
 * opens.
 */
export function usePendingTool() {
  const { user, isLoading } = useAuth()
  const { language } = useLanguage()
  const isFirstPage = useLocation().pathname === WEB_ROOT_PATH

  const offerAccount = async (tool: AnyToolKey) => {
    // Loaded only when needed: few visitors come here for a calculator.
    const { toolWithArticle } = await import('../../texts/toolNames')
    openAuth('signup', { reason: REASONS[language](toolWithArticle(tool, language)) })
  }
  const goOn = useEffectEvent(() => {
    const tool = peekPendingTool()
    if (!tool) return
    if (user) leavePage(addressInApp())
    else offerAccount(tool).catch(() => openAuth('signup'))
  })
  const personId = user?.id
  useEffect(() => {
    // Until the session has been read, everybody seems to be a guest.
    if (isFirstPage && !isLoading) goOn()
  }, [isFirstPage, isLoading, personId])

  const dialogClosed = useEffectEvent((mode: string) => {
    if (mode === 'signup' && !user) clearPendingTool()
  })
  useEffect(() => onWindowEvent('talvo-auth-closed', ({ mode }) => dialogClosed(mode)), [])
}
