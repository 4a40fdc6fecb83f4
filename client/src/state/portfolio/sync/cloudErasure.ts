import type { Language } from '../../../lib/language'
import { isRecord } from '../../../lib/record'
import type { ApiResult } from '../../../services/backend/apiResult'
import type { ToastKind } from '../../toasts/toasts'
import type { CloudDeleteResult } from '../detachFromCloud'
import { TEXTS } from './texts'

const count = (value: unknown) =>
  typeof value === 'number' && Number.isFinite(value) && value >= 0 ? value : 0

const readCounts = (value: unknown) => {
  const { portfolios, personalData } = isRecord(value) ? value : {}
  return { portfolios: count(portfolios), personalData: count(personalData) }
}

export function parseCloudDeleteResult(answer: ApiResult): CloudDeleteResult {
  if (answer.ok) {
    const { deleted, personalDataCleared } = isRecord(answer.data) ? answer.data : {}
    return {
      ok: true,
      deleted: readCounts(deleted),
      ...(personalDataCleared === false && { personalDataCleared }),
    }
  }
  const { message, details } = answer.error
  if (!isRecord(details) || !details.markerFailed) return { ok: false, message }
  return { ok: false, message, deleted: readCounts(details.deleted), markerFailed: true }
}

export function cloudDeleteMessage(
  { ok, personalDataCleared, markerFailed }: CloudDeleteResult,
  language: Language,
): { kind: ToastKind; message: string } {
  const text = TEXTS[language]
  if (ok) {
    return { kind: 'success', message: personalDataCleared === false ? text.profileNotErased : text.erased }
  }
  return { kind: 'error', message: markerFailed ? text.notSwitchedOff : text.notErased }
}
