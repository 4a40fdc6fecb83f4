import { mkdtempSync, rmSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { onTestFinished } from 'vitest'
import { type BackendSettings, createBackend } from './app'
import type { Account } from './signIn/accounts'
import { tokenFor } from './testPeople'

/** A folder for one test. */
export function temporaryFolder() {
  const folder = mkdtempSync(join(tmpdir(), 'talvo-backend-'))
  onTestFinished(() => rmSync(folder, { recursive: true, force: true }))
  return folder
}

/** A backend for one test, with a way to call it as somebody. */
export function testBackend(settings: Partial<BackendSettings> = {}) {
  const { app, backend, close } = createBackend({
    dataFolder: temporaryFolder(),
    testControls: true,
    passwordCost: 2,
    log: () => {},
    ...settings,
  })
  onTestFinished(close)

  async function call(method: string, path: string, body?: unknown, headers: Record<string, string> = {}) {
    const answer = await app.request(path, {
      method,
      headers,
      body: typeof body === 'string' || body === undefined ? body : JSON.stringify(body),
    })
    const text = await answer.text()
    return { status: answer.status, headers: answer.headers, body: text ? JSON.parse(text) : null }
  }
  const as = async (person: string, account?: Partial<Account>) => {
    const Authorization = `Bearer ${await tokenFor(backend.signIn, person, undefined, account)}`
    return (method: string, path: string, body?: unknown, headers?: Record<string, string>) =>
      call(method, path, body, { Authorization, ...headers })
  }
  return { app, backend, call, as }
}
