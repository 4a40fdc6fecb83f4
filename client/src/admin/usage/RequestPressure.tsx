import type { PressureWire } from '../../data/wire/admin/usage'
import { MISSING } from '../../lib/format'
import { useLanguage } from '../../state/language/LanguageProvider'
import { formatCount } from '../kit/formatCount'
import { formatMinutes } from './formatMinutes'
import './usage.css'

interface StatLineProps {
  label: string
  value: string
  note?: string
}

const StatLine = ({ label, value, note }: StatLineProps) => (
  <div>
    <dt>{label}</dt>
    <dd>
      <strong>{value}</strong>
      {note && <small>{note}</small>}
    </dd>
  </div>
)

/** How many requests the server got lately, and how many it refused. */
export function RequestPressure(props: Partial<PressureWire>) {
  const { fxCalls24h, uptimeMs, vixCalls24h, distinctTickers24h, rateLimited24h, bootWindowOpen } = props
  const { language } = useLanguage()
  const count = (value?: number) => formatCount(value, language)
  const families = Object.entries(props.rateLimitedByFamily ?? {})
  const caches = props.caches ?? []
  return (
    <div className="usage-pressure">
      <dl className="usage-lines">
        <StatLine
          label="Exchange-rate vendor calls"
          value={count(fxCalls24h)}
          note={`target ≤ 8 / day · up ${uptimeMs === undefined ? MISSING : formatMinutes(uptimeMs)}`}
        />
        <StatLine label="VIX vendor calls" value={count(vixCalls24h)} />
        <StatLine
          label="Distinct tickers requested"
          value={count(distinctTickers24h)}
          note={
            props.tickersTruncated
              ? `at the ${count(props.tickersCap)} cap — ${count(props.tickersDropped)} more not counted`
              : undefined
          }
        />
        <StatLine
          label="429s emitted"
          value={count(rateLimited24h)}
          note={
            families.map(([name, refused]) => `${name} ${refused}`).join(' · ') ||
            (rateLimited24h === 0 ? 'no route refused a request' : undefined)
          }
        />
        <StatLine
          label="Cache misses in the first 10 min after boot"
          value={bootWindowOpen ? MISSING : count(props.missesPostBoot10m)}
          note={bootWindowOpen ? 'still measuring — the window has not closed' : undefined}
        />
      </dl>
      {caches.length > 0 && (
        <dl className="usage-lines">
          {caches.map(({ name, hitRate, hits, misses }) => (
            <StatLine
              key={name}
              label={`${name} cache`}
              value={hitRate === null ? MISSING : `${hitRate}%`}
              note={`${count(hits)} hits / ${count(misses)} misses`}
            />
          ))}
        </dl>
      )}
    </div>
  )
}
