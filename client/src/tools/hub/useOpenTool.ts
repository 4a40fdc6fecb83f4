import { useCallback, useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from 'react'
import { type AccountAlias, type AnyToolKey, isToolKey, resolveToolKey } from '../../data/toolKeys'
import { track } from '../../services/analytics/track'
import { onWindowEvent } from '../../services/windowEvents'
import { useAuth } from '../../state/auth/authContext'
import { isAuthModalOpen } from '../../state/auth/authDialog'
import { clearPendingTool, consumePendingTool } from '../../state/pendingTool/pendingTool'
import { scrollToTop } from '../../ui/overlay/scroll'
import { hasScreen, type OpenToolKey } from './screens'
import { useToolAccess } from './useToolAccess'
import { useToolHistory } from './useToolHistory'

interface Open {
  tool: OpenToolKey | null
  /** The account that the registered-accounts calculator shows first. */
  account: AccountAlias | null
  /** The calculator that Back leads to, instead of the hub. */
  returnTo: OpenToolKey | null
}

const CLOSED: Open = { tool: null, account: null, returnTo: null }

const openedBy = (key: string, current: Open): Open => {
  const { tool, account } = resolveToolKey(key)
  return hasScreen(tool) ? { ...CLOSED, tool, account: account ?? null } : current
}

interface OpenToolOptions {
  /** A calculator that was asked for elsewhere in the application. */
  requestedTool: AnyToolKey | null
  onRequestTaken: () => void
  onOpenToolChange: (isOpen: boolean) => void
}

/** Which calculator is open, and all the ways to open and leave one. */
export function useOpenTool({ requestedTool, onRequestTaken, onOpenToolChange }: OpenToolOptions) {
  const { isGuest, user } = useAuth()
  const { canOpen, guardGuestTool } = useToolAccess()

  const [open, setOpen] = useState<Open>(() => {
    const wanted = requestedTool ?? consumePendingTool()
    return wanted && canOpen(wanted) ? openedBy(wanted, CLOSED) : CLOSED
  })
  const { tool } = open

  const reportOpening = useEffectEvent(() => {
    // A calculator that a guest may not open yet stays pending until they have signed up.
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

  // After a sign-in, the calculator that they had asked for opens. After a sign-out, the open one is closed.
  const personId = user?.id ?? null
  const lastPersonId = useRef(personId)
  const changedHands = useEffectEvent((before: string | null) => {
    if (before !== null) {
      // The next person must not see the figures that are still on the screen.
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

  useToolHistory(
    tool,
    () => setOpen((current) => ({ ...CLOSED, tool: current.returnTo, account: current.account })),
    open.account,
  )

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
          setOpen({ tool: 'registered', account, returnTo: 'savings' })
          track('tool_opened', { tool_name: 'registered', source: 'savings_callout' })
        }
      : undefined,
  }
}

export type Hub = ReturnType<typeof useOpenTool>
