import type { DataHealthActivityWire } from '../../../data/wire/admin/dataSources'
import { useLanguage } from '../../../state/language/LanguageProvider'
import { HealthChip } from '../records/HealthChip'
import { formatClock } from '../records/formatClock'
import { formatTimeAgo } from '../records/formatTimeAgo'
import './header.css'
import { TEXTS } from './texts'

const withKey = (time: string, key?: string) => (key ? `${time} (${key})` : time)

export function RecentActivity({ activity }: { activity: DataHealthActivityWire }) {
  const { language } = useLanguage()
  const text = TEXTS[language]
  const { lastApprove, lastCronValidation, lastCronChange, lastScriptUpload: upload } = activity
  const ago = (at: string) => formatTimeAgo(at, language)
  return (
    <section className="health-activity" aria-label={text.activity}>
      <h2>{text.activity}</h2>
      <ul>
        <li>
          {text.lastAction}
          {lastApprove ? withKey(ago(lastApprove.at), lastApprove.sourceKey) : text.noneYet}
        </li>
        <li>
          {text.lastValidation}
          {lastCronValidation ? `${ago(lastCronValidation.at)} ${text.noChanges}` : text.noneYet}
        </li>
        <li>
          {text.lastChange}
          {lastCronChange ? withKey(ago(lastCronChange.at), lastCronChange.sourceKey) : text.noChangeYet}
        </li>
        {upload && (
          <li>
            <HealthChip>{text.viaScript}</HealthChip>{' '}
            {text.received(formatClock(upload.at, language), upload.total, upload.failed, upload.pending)}
          </li>
        )}
      </ul>
    </section>
  )
}
