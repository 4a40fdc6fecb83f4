import { Fragment } from 'react'
import type { PerformanceReport } from '../../data/wire/admin/performance'
import { MISSING } from '../../lib/format'
import { useTexts } from '../../state/language/useTexts'
import { AdminTable } from '../kit/AdminTable'
import { latencyLevel, PERCENTILES } from './latencyLevels'
import { formatMs } from './formatMs'
import './performance.css'
import { TEXTS } from './texts'

const MOST_ROUTES = 20

/** The routes, in the backend's order. */
export function RouteTable({ routes }: Pick<PerformanceReport, 'routes'>) {
  const text = useTexts(TEXTS)
  return (
    <AdminTable label={text.latency}>
      <thead>
        <tr>
          <th scope="col">{text.route}</th>
          {[text.requests, ...PERCENTILES, text.averageShort].map((header) => (
            <th key={header} scope="col" data-number>
              {header}
            </th>
          ))}
        </tr>
      </thead>
      <tbody>
        {routes.slice(0, MOST_ROUTES).map((row) => (
          <tr key={row.route}>
            <th scope="row" className="performance-route">
              {row.route.split(/(?=\/)/).map((part, place) => (
                <Fragment key={place}>
                  <wbr />
                  {part}
                </Fragment>
              ))}
            </th>
            <td data-number>{row.count ?? MISSING}</td>
            {PERCENTILES.map((percentile) => (
              <td
                key={percentile}
                className="performance-time"
                data-number
                data-level={latencyLevel(percentile, row[percentile])}
              >
                {formatMs(row[percentile])}
              </td>
            ))}
            <td className="performance-time" data-number>
              {formatMs(row.avg)}
            </td>
          </tr>
        ))}
      </tbody>
    </AdminTable>
  )
}
