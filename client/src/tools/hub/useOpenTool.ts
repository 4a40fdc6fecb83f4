import { useCallback, useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from 'react'
import {
  type AccountAlias,
  type AnyToolKey,
  isGuestTool,
  isToolKey,
  resolveToolKey,
} from '../../data/toolKeys'
import { track } from '../../services/analytics/track'
import { onWindowEvent } from '../../services/windowEvents'
import { useAuth } from '../../state/auth/authContext'
import { isAuthModalOpen, openAuth } from '../../state/auth/authDialog'
import { pushBackHandler } from '../../state/backStack/backStack'
import { toolOfEntry } from '../../state/backStack/historyEntry'
import { useLanguage } from '../../state/language/LanguageProvider'
import { clearPendingTool, consumePendingTool, setPendingTool } from '../../state/pendingTool/pendingTool'
import { TOOL_NAMES } from '../../texts/toolNames'
import { getScrollContainer } from '../../ui/overlay/scroll'
import { hasScreen, type OpenToolKey } from './screens'
import { TEXTS } from './texts'

interface Open {
  tool: OpenToolKey | null
  /** Which account the registered-accounts calculator opens on. */
  account: AccountAlias | null
  /** Back leads to this one, not to the hub. */
  returnTo: OpenToolKey | null
  /** The browser already stands on this calculator's entry. */
  isReturn: boolean
}

const CLOSED: Open = { tool: null, account: null, returnTo: null, isReturn: false }

const openedBy = (key: string, current: Open): Open => {
  const { tool, account } = resolveToolKey(key)
  return hasScreen(tool) ? { ...CLOSED, tool, account: account ?? null } : current
}

function scrollToTop() {
  window.scrollTo(0, 0)
  for (const element of [document.documentElement, document.body, getScrollContainer()]) element.scrollTop = 0
}

interface OpenToolOptions {
  /** A calculator that somebody asked for from elsewhere. */
  requestedTool: AnyToolKey | null
  onRequestTaken: () => void
  onOpenToolChange: (isOpen: boolean) => void
}

/** Which calculator is open, and all the ways to open and leave one. */
export function useOpenTool({ requestedTool, onRequestTaken, onOpenToolChange }: OpenToolOptions) {
  const { isGuest, user } = useAuth()
  const { language } = useLanguage()
  const canOpen = (key: string) => !isGuest || isGuestTool(resolveToolKey(key).tool)

  const [open, setOpen] = useState<Open>(() => {
    const wanted = requestedTool ?? consumePendingTool()
    return wanted && canOpen(wanted) ? openedBy(wanted, CLOSED) : CLOSED
  })
  const { tool } = open

  const reportOpening = useEffectEvent(() => {
    // One that a guest may not open yet waits for the sign-up.
    if (tool) clearPendingTool()
    if (tool && isGuest) track('guest_tool_opened', { tool, source: 'direct_link' })
  })
  useEffect(() => reportOpening(), [])

  const [lastRequest, setLastRequest] = useState(requestedTool)
  if (requestedTool !== lastRequest) {
    setLastRequest(requestedTool)
    if (requestedTool && canOpen(requestedTool)) setOpen(openedBy(requestedTool, open))
  }
  const requestTaken = useEffectEvent(onRequestTaken)
  useEffect(() => {
    if (requestedTool) requestTaken()
  }, [requestedTool])

  /** Whether it may open now. A guest is asked to sign up for what needs an account, and gets it after that. */
  function guardGuestTool(key: AnyToolKey): boolean {
    if (canOpen(key)) return true
    setPendingTool(key)
    openAuth('signup', { reason: TEXTS[language].needsAccount(TOOL_NAMES[key][language]) })
    track('guest_signup_prompt_shown', { trigger: 'nav_away' })
    return false
  }

  // Who signs in goes on with what they had asked for; who signs out leaves what needs an account.
  const personId = user?.id ?? null
  const lastPersonId = useRef(personId)
  const changedHands = useEffectEvent((before: string | null) => {
    if (before !== null) {
      // Their figures are still on the screen, and not the next person's to see.
      setOpen(CLOSED)
      return
    }
    const pending = consumePendingTool()
    if (pending) setOpen((current) => openedBy(pending, current))
    clearPendingTool()
    if (isAuthModalOpen()) track('guest_to_signup_converted', { tool: pending ?? tool })
  })
  useEffect(() => {
    const before = lastPersonId.current
    lastPersonId.current = personId
    if (before !== personId) changedHands(before)
  }, [personId])

  const closeTool = useCallback(() => setOpen((current) => ({ ...CLOSED, account: current.account })), [])
  const openFromEvent = useEffectEvent((key: unknown) => {
    if (!isToolKey(key)) return
    const { tool: wanted } = resolveToolKey(key)
    if (!hasScreen(wanted) || !guardGuestTool(key)) return
    clearPendingTool()
    setOpen((current) => ({ ...CLOSED, tool: wanted, account: current.account }))
  })
  useEffect(() => {
    const stops = [
      onWindowEvent('tools-open-tool', (key) => openFromEvent(key)),
      onWindowEvent('tools-reset', closeTool),
    ]
    return () => {
      for (const stop of stops) stop()
    }
  }, [closeTool])

  const goBack = useEffectEvent((entryState: unknown) => {
    // Still an entry of this calculator, for another of its tabs: the router shows it.
    if (tool && toolOfEntry(entryState) === tool) return
    const { returnTo } = open
    if (returnTo) setOpen({ ...CLOSED, tool: returnTo, account: open.account, isReturn: true })
    else closeTool()
  })
  const isOnOwnEntry = useEffectEvent(() => open.isReturn)
  useEffect(() => {
    if (!tool) return
    // Closing on the screen leaves the entry behind: a second one would make the next Back lead to the same place.
    const isLeftBehind = toolOfEntry(window.history.state) === tool
    // The router's own marks stay in the entry.
    if (!isOnOwnEntry() && !isLeftBehind) window.history.pushState({ ...window.history.state, tool }, '')
    return pushBackHandler((entryState) => goBack(entryState))
  }, [tool])

  const report = useRef(onOpenToolChange)
  useEffect(() => {
    report.current = onOpenToolChange
  })
  useEffect(() => {
    report.current(tool !== null)
    return () => report.current(false)
  }, [tool])
  useLayoutEffect(scrollToTop, [tool])

  return {
    openTool: tool,
    preselectedAccount: open.account,
    guardGuestTool,
    closeTool,
    openToolFrom(key: OpenToolKey, source: string) {
      if (!guardGuestTool(key) || !hasScreen(key)) return
      setOpen({ ...CLOSED, tool: key, account: open.account })
      track('tool_opened', { tool_name: key, source })
    },
    openRegisteredFromSavings: hasScreen('registered')
      ? (account: AccountAlias) => {
          setOpen({ tool: 'registered', account, returnTo: 'savings', isReturn: false })
          track('tool_opened', { tool_name: 'registered', source: 'savings_callout' })
        }
      : undefined,
  }
}

export type Hub = ReturnType<typeof useOpenTool>
