import type { ApiResult } from '../../services/backend/apiResult'
import { callAdmin } from '../api/callAdmin'
import { useAutoReload } from '../kit/useAutoReload'

/** An empty list after a failure: the rest of the tab still works without it. */
const listIn = <T>(answer: ApiResult<T[]>): readonly T[] => (answer.ok ? answer.data : [])

export const useInfrastructure = () =>
  useAutoReload('infrastructure', async () => {
    const [report, thresholds, runbooks] = await Promise.all([
      callAdmin('GET /admin/infrastructure'),
      callAdmin('GET /admin/thresholds'),
      callAdmin('GET /admin/runbooks'),
    ])
    if (!report.ok) return report
    const data = { report: report.data, thresholds: listIn(thresholds), runbooks: listIn(runbooks) }
    return { ok: true, data }
  })
