import type { ReactNode } from 'react'
import type { NewsletterOverlapWire } from '../../data/wire/admin/usage'
import { formatNumber, MISSING } from '../../lib/format'
import { useLanguage } from '../../state/language/LanguageProvider'
import { type Request, useRequest } from '../../state/request/useRequest'
import { useAdminGet } from '../api/useAdminGet'
import { callAdmin, operatorMessage } from '../api/callAdmin'
import { AdminTab } from '../kit/AdminTab'
import { ReloadLine } from '../kit/ReloadLine'
import { SkeletonChartGrid, SkeletonStatCards } from '../kit/Skeletons'
import { ErrorState } from '../kit/states'
import { useAutoReload } from '../kit/useAutoReload'
import { ServicePanels } from './ServicePanels'
import { Suppressions } from './Suppressions'
import { TEXTS } from './texts'
import './usage.css'
import { UsagePanel } from './UsagePanel'

const MOST_SUPPRESSIONS = 100

/** How close Talvo is to the limits of its services. */
export function AdminUsage() {
  const usage = useAutoReload('usage', () => callAdmin('GET /admin/usage'), { isSteady: true })
  // Loaded once and by itself, so that it stays when the figures above fail and load again.
  const suppressions = useRequest('suppressions', () =>
    callAdmin('GET /admin/email-suppressions', { query: { limit: MOST_SUPPRESSIONS, _: Date.now() } }),
  )
  const overlap = useAdminGet('GET /admin/mission/newsletter-overlap')
  const { data, lastError, reload } = usage
  return (
    <div lang="en">
      <AdminTab title={TEXTS.title} actions={data && !lastError && <ReloadLine of={usage} inEnglish />}>
        {lastError ? (
          <ErrorState
            title={TEXTS.failed}
            message={operatorMessage(lastError) || TEXTS.failedWithoutReason}
            onRetry={reload}
          />
        ) : data ? (
          <>
            <ServicePanels report={data} />
            <UsagePanel of="suppressions">
              <Answer to={suppressions} failed={TEXTS.suppressionsFailed}>
                {(answer) => <Suppressions {...answer} />}
              </Answer>
            </UsagePanel>
            <UsagePanel of="overlap">
              <Answer to={overlap} failed={TEXTS.overlapFailed}>
                {(answer) => <Overlap {...answer} />}
              </Answer>
            </UsagePanel>
          </>
        ) : (
          <>
            <SkeletonStatCards count={5} />
            <SkeletonChartGrid count={4} minWidth={320} chartHeight={140} />
          </>
        )}
      </AdminTab>
    </div>
  )
}

interface AnswerProps<T> {
  to: Request<T>
  failed: string
  children: (answer: T) => ReactNode
}

/** Shows nothing until the data has loaded, so that "none" is never claimed too early. */
function Answer<T>({ to: { data, lastError }, failed, children }: AnswerProps<T>) {
  if (data !== null) return children(data)
  return <p className="usage-note">{lastError ? failed : TEXTS.loading}</p>
}

function Overlap({ matchedAccounts, totalAccounts, overlapPct }: Partial<NewsletterOverlapWire>) {
  const { language } = useLanguage()
  if (matchedAccounts === undefined || totalAccounts === undefined) {
    return <p className="usage-note">{TEXTS.overlapFailed}</p>
  }
  return (
    <p className="usage-note">
      <strong>{formatNumber(matchedAccounts, language)}</strong> of{' '}
      <strong>{formatNumber(totalAccounts, language)}</strong> accounts (
      <span className="usage-good">{overlapPct ?? MISSING}%</span>) were already a newsletter subscriber at
      signup.
    </p>
  )
}
