import { TriangleAlert } from 'lucide-react'
import { operatorMessage } from '../../api/callAdmin'
import { SkeletonTable } from '../../kit/Skeletons'
import { ErrorState } from '../../kit/states'
import './alertMails.css'
import { AlertTable } from './AlertTable'
import { CustomAlert } from './CustomAlert'
import { gapsIn } from './events'
import { useAlertMails } from './useAlertMails'

const FAILED = 'Failed to load alert settings'

/** Which events send an e-mail, and to whom. In English only. */
export function AlertEmailSettings() {
  const mails = useAlertMails()
  const { events, error, isLoading, reload } = mails
  if (error) return <ErrorState title={FAILED} message={operatorMessage(error) || FAILED} onRetry={reload} />
  if (isLoading && events.length === 0) return <SkeletonTable rows={5} columns={5} />
  const gaps = gapsIn(events)
  return (
    <section className="alert-mails" lang="en">
      <h2>Alert emails</h2>
      <p>
        Operational alerts Talvo sends to you. An alert only sends when the code raises it<em> and</em> a row
        below is enabled — a missing row is silence, not a default.
      </p>
      {gaps.length > 0 && (
        <div className="alert-mails__gaps">
          <TriangleAlert size={18} aria-hidden />
          <p>
            {gaps.map(({ count, meaning }) => (
              <span key={count}>
                <strong>{count}</strong>
                {meaning}
              </span>
            ))}
          </p>
        </div>
      )}
      <AlertTable mails={mails} />
      <CustomAlert mails={mails} />
    </section>
  )
}
