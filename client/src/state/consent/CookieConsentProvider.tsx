import { type ReactNode, useEffect, useMemo, useRef } from 'react'
import { useMinute } from '../../lib/useMinute'
import { useStoredRecord } from '../../lib/useStoredRecord'
import { clearAttributionCache, registerAttribution } from '../../services/analytics/attribution'
import { optInAnalytics, optOutAnalytics } from '../../services/analytics/track'
import { useAuth } from '../auth/authContext'
import { fetchConsentRecord, newerAccountChoice, saveConsentRecord } from './accountConsent'
import {
  CONSENT_STORAGE_KEY,
  purgePreferenceStorage,
  readConsentRecord,
  readLastAnswer,
  writeAnalyticsChoice,
  writeConsentRecord,
} from './consentRecord'
import { announceConsent } from './consentChanges'
import { CookieConsentContext, type CookieConsentContextValue } from './cookieConsentContext'
import { isInForce } from './storedRecord'

const OTHER_TAB_SAVES_MS = 500

export function CookieConsentProvider({ children }: { children: ReactNode }) {
  const userId = useAuth().user?.id
  const [answer, setRecord] = useStoredRecord(CONSENT_STORAGE_KEY, readConsentRecord)
  // In a page that stays open, the answer can run out. What is typed from then on is only stored after another one.
  useMinute()
  const record = answer && isInForce(answer) ? answer : null
  // After a yes in another tab, that one saves its forms first. This page hears of the yes before it can see them, and
  // would save its own over them, though they may be newer.
  const known = useRef(record)
  useEffect(() => {
    if (known.current === record) return
    known.current = record
    // Nothing has to wait after a no. In a hidden tab, the timer may run a minute late: if a yes followed meanwhile, nobody
    // here would know that the saved forms were deleted.
    if (!record?.choice.preferences) return announceConsent()
    const timer = setTimeout(announceConsent, OTHER_TAB_SAVES_MS)
    return () => clearTimeout(timer)
  }, [record])
  const allowsStatistics = record?.choice.analytics === true
  // No more statistics leave this page once the answer has run out, or was changed to a no in another tab.
  useEffect(() => {
    if (!allowsStatistics) optOutAnalytics()
  }, [allowsStatistics])

  useEffect(() => {
    if (!userId) return
    let current = true
    void fetchConsentRecord().then((fromAccount) => {
      if (!current) return
      const before = readConsentRecord()
      // This device's answer has run out: it asks again.
      if (!before && readLastAnswer()) return
      const newer = newerAccountChoice(fromAccount, before)
      if (!newer || newer.analytics === before?.choice.analytics) return
      const next = before
        ? writeAnalyticsChoice(before, newer.analytics, newer.time)
        : writeConsentRecord(newer, 'init', newer.time)
      setRecord(next)
      if (newer.analytics) optInAnalytics()
    })
    return () => {
      current = false
    }
  }, [userId, setRecord])

  const value = useMemo<CookieConsentContextValue>(
    () => ({
      record,
      hasChoice: record !== null,
      update(choice, source) {
        // Read from storage, because another tab may have changed it since this one was last drawn.
        const before = readConsentRecord()
        // What was allowed until the answer ran out is still stored.
        const last = readLastAnswer()
        const next = writeConsentRecord(choice, source)
        setRecord(next)
        if (!choice.analytics) clearAttributionCache()
        else if (!before?.choice.analytics) {
          optInAnalytics()
          registerAttribution()
        }
        if (last?.choice.preferences && !next.choice.preferences) purgePreferenceStorage()
        // At once: other tabs wait for what this one saves now.
        announceConsent()
        if (userId) saveConsentRecord(next)
        return next
      },
    }),
    [record, setRecord, userId],
  )
  return <CookieConsentContext value={value}>{children}</CookieConsentContext>
}
