import { API_BASE } from '../../data/buildSettings'
import type { EmailQuery } from '../../data/wire/admin/emails'
import { currentAccessToken } from '../../services/auth/authClient'
import { saveFile } from '../../services/files/saveFile'
import { adminPath } from '../api/callAdmin'

/** Saves every contact that matches, also those that the list has no room for. Answers the backend's status. */
export async function exportEmailsCsv(query: EmailQuery): Promise<number> {
  const token = await currentAccessToken()
  const response = await fetch(API_BASE + adminPath('GET /admin/emails/export.csv', { query }), {
    credentials: 'include',
    headers: token ? { Authorization: `Bearer ${token}` } : {},
  })
  if (response.ok) {
    // The date in UTC, so that the name is the same in all time zones.
    const day = new Date().toISOString().slice(0, 10)
    await saveFile(await response.blob(), `talvo-emails-${query.cohort}-${day}.csv`)
  }
  return response.status
}
