import type { CSSProperties } from 'react'
import type { RetentionWire } from '../../data/wire/admin/analytics'
import { MISSING } from '../../lib/format'
import './analytics.css'
import { shortDateLabel } from './labels'

const MOST = 8

/** How many of each week's newcomers came back later. Their first week is left out, since it is always 100%. */
export function RetentionTable({ insight: { name, data } }: { insight: RetentionWire }) {
  if (data.length === 0) return <p className="insight-note">No retention data</p>
  const weeks = Math.min(Math.max(...data.map(({ values }) => values.length)) - 1, MOST)
  return (
    <div className="retention" role="region" aria-label={name} tabIndex={0}>
      <table>
        <thead>
          <tr>
            <th scope="col">Cohort</th>
            <th scope="col">Users</th>
            {Array.from({ length: Math.max(weeks, 0) }, (_, week) => (
              <th key={week} scope="col">
                W{week + 1}
              </th>
            ))}
          </tr>
        </thead>
        <tbody>
          {data.slice(0, MOST).map(({ label, date, peopleCount, values }, place) => (
            <tr key={place}>
              <th scope="row">{label || shortDateLabel(date) || `Week ${place}`}</th>
              <td>{peopleCount}</td>
              {values.slice(1, MOST + 1).map(({ percentage }, week) => (
                <td
                  key={week}
                  data-some={percentage > 0}
                  style={{ '--strength': `${Math.min(percentage, 100) / 2}%` } as CSSProperties}
                >
                  {percentage > 0 ? `${percentage}%` : MISSING}
                </td>
              ))}
            </tr>
          ))}
        </tbody>
      </table>
    </div>
  )
}
