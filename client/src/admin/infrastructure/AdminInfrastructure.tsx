import type { InfrastructureReport } from '../../data/wire/admin/infrastructure'
import { formatTimestamp, MISSING } from '../../lib/format'
import { useLanguage } from '../../state/language/LanguageProvider'
import { useTexts } from '../../state/language/useTexts'
import { operatorMessage } from '../api/callAdmin'
import { AdminTab } from '../kit/AdminTab'
import { ReloadControls } from '../kit/ReloadControls'
import { SkeletonChartGrid } from '../kit/Skeletons'
import { ErrorState } from '../kit/states'
import { AlertEmailSettings } from './alertMails/AlertEmailSettings'
import { ServiceCards } from './cards/ServiceCards'
import { ConfigVerdictBanner } from './ConfigVerdictBanner'
import './infrastructure.css'
import { Runbooks } from './runbooks/Runbooks'
import { TEXTS } from './texts'
import { Thresholds } from './thresholds/Thresholds'
import { useInfrastructure } from './useInfrastructure'

/** Whether each service works, how close it is to its limits, what to do if there is a problem, and who is told. */
export function AdminInfrastructure() {
  const text = useTexts(TEXTS)
  const infrastructure = useInfrastructure()
  const { data, lastError, reload, loadedAt, change } = infrastructure
  return (
    <AdminTab title={text.title} actions={<ReloadControls of={infrastructure} />}>
      <ConfigVerdictBanner refreshKey={loadedAt} />
      {lastError && (
        <ErrorState
          title={text.failed}
          message={operatorMessage(lastError) || text.failed}
          onRetry={reload}
          retryLabel={text.retry}
        />
      )}
      {!data && !lastError && <SkeletonChartGrid count={9} minWidth={320} chartHeight={140} />}
      {data && (
        <>
          <ServiceCards report={data.report} />
          <BackendLine {...data.report._meta} />
          <Runbooks runbooks={data.runbooks} thresholds={data.thresholds} />
          <Thresholds
            rows={data.thresholds}
            onSaved={(key, saved) =>
              change((now) => ({
                ...now,
                thresholds: now.thresholds.map((row) =>
                  row.service_key === key ? { ...row, ...saved } : row,
                ),
              }))
            }
          />
        </>
      )}
      {/* Has its own error and "Retry", so that the focus stays down here after a new try. */}
      <div>
        <AlertEmailSettings />
      </div>
    </AdminTab>
  )
}

/** Figures of the backend itself. */
function BackendLine({ totalRequestsServed, nodeVersion, serverStartedAt }: InfrastructureReport['_meta']) {
  const text = useTexts(TEXTS)
  const { language } = useLanguage()
  return (
    <p className="infra-backend">
      <span>
        {text.requests}
        {text.colon} {totalRequestsServed ?? MISSING}
      </span>
      <span>Node.js {nodeVersion || MISSING}</span>
      <span>
        {text.started}
        {text.colon} {formatTimestamp(serverStartedAt, language)}
      </span>
    </p>
  )
}
