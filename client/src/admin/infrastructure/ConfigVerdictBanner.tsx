import { CircleAlert, CircleCheck, TriangleAlert } from 'lucide-react'
import { useEffect, useRef } from 'react'
import { useTexts } from '../../state/language/useTexts'
import { useAdminGet } from '../api/useAdminGet'
import './infrastructure.css'
import { TEXTS } from './texts'

const ICONS = { critical: CircleAlert, warn: TriangleAlert, ok: CircleCheck }
type Severity = keyof typeof ICONS

const isCritical = ({ severity }: { severity: string }) => severity === 'critical'

/** The backend's opinion on its own settings, loaded again with each new `refreshKey`. It may have none. */
export function ConfigVerdictBanner({ refreshKey }: { refreshKey: number | null }) {
  const text = useTexts(TEXTS)
  const { data, lastError, reload } = useAdminGet('GET /admin/config-verdict', {}, { silent: true })
  const askedFor = useRef(refreshKey)
  useEffect(() => {
    if (askedFor.current === refreshKey) return
    askedFor.current = refreshKey
    reload()
  }, [refreshKey, reload])

  const verdict = data?.verdict
  if (!verdict || lastError) return null
  const severity: Severity = Object.hasOwn(ICONS, verdict.severity) ? (verdict.severity as Severity) : 'ok'
  const Icon = ICONS[severity]
  const { problems } = verdict
  const sorted = [...problems.filter(isCritical), ...problems.filter((problem) => !isCritical(problem))]
  return (
    <div
      className="infra-verdict"
      data-severity={severity}
      role={severity === 'critical' ? 'alert' : 'status'}
    >
      <Icon size={18} aria-hidden />
      <strong>{verdict.ok ? text.settingsFit : text.settingsProblem}</strong>
      <span>{verdict.env}</span>
      {sorted.length > 0 && (
        <ul>
          {sorted.map((problem) => (
            <li key={problem.code} data-critical={isCritical(problem)}>
              {problem.message}
            </li>
          ))}
        </ul>
      )}
    </div>
  )
}
