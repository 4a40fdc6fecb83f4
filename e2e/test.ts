import { test as base, expect, type Page } from '@playwright/test'
import type { NoticeText } from '../local-backend/notices'
import type { PlannedAnswer, SeenRequest } from '../local-backend/testControls'

/** Controls the local backend. All tests share it, so two tests must not plan answers for the same path. */
interface BackendControls {
  plan(answer: PlannedAnswer): Promise<void>
  requests(): Promise<SeenRequest[]>
  tokenFor(person: string): Promise<string>
  addNotice(notice: Partial<NoticeText>): Promise<void>
  /** E-mails to one address, the oldest first. */
  mailTo(address: string): Promise<string[]>
}

export const test = base.extend<{ backend: BackendControls; quietConsole: void; noSplash: void }>({
  backend: async ({ request }, provide) => {
    const post = async (path: string, data: object) =>
      (await request.post(`/__test/${path}`, { data })).json()
    await provide({
      plan: (answer) => post('answers', answer),
      requests: async () => (await request.get('/__test/requests')).json(),
      tokenFor: async (sub) => (await post('token', { sub, session_id: `session-${sub}` })).token,
      addNotice: (notice) => post('notices', notice),
      mailTo: async (address) => {
        const all: string[] = await (await request.get('/__test/outbox')).json()
        return all.filter((mail) => mail.startsWith(`To: ${address}\n`))
      },
    })
  },
  /** The start screen covers every page for two seconds, which tests needn't wait for. */
  noSplash: [
    async ({ page }, provide) => {
      await page.addInitScript(() => {
        const style = document.createElement('style')
        style.textContent = '.splash { display: none; }'
        document.addEventListener('DOMContentLoaded', () => document.head.append(style))
      })
      await provide()
    },
    { auto: true },
  ],
  /** Fails a test if its page writes an error or a warning to the console. */
  quietConsole: [
    async ({ page }, provide) => {
      const complaints: string[] = []
      page.on('console', (message) => {
        const text = message.text()
        const { url } = message.location()
        if (!['error', 'warning'].includes(message.type())) return
        // Messages from the browser itself: about the setting in playwright.config.ts, and about requests that the
        // backend refuses.
        if (text.startsWith('Service Worker registration blocked')) return
        if (text.startsWith('Failed to load resource') && /^\/(api|auth\/v1)\//.test(new URL(url).pathname))
          return
        complaints.push(`${text} ${url}`)
      })
      page.on('pageerror', (error) => complaints.push(String(error)))
      await provide()
      expect(complaints).toEqual([])
    },
    { auto: true },
  ],
})

/**
 * Opens pages as somebody who has already answered the question about cookies and seen the introductions, so that
 * nothing covers them. Consent that isn't in `granted` is refused.
 */
export async function answerConsent(page: Page, granted: { preferences?: boolean } = {}) {
  await page.addInitScript((answer) => {
    const [timestamp, expires_at] = [0, 365].map((days) =>
      new Date(Date.now() + days * 86_400_000).toISOString(),
    )
    const choice = { necessary: true, preferences: false, analytics: false, ...answer }
    localStorage['talvo-consent-v1'] ??= JSON.stringify({
      version: 2,
      choice,
      source: 'banner',
      timestamp,
      expires_at,
    })
    localStorage.talvo_onboarding_done ??= '1'
  }, granted)
}

/** Opens the developers' page, and waits until all of it has loaded. */
export async function openKit(page: Page) {
  await answerConsent(page)
  await page.goto('/kit')
  await expect(page.getByText('Some more text.')).toBeVisible()
}

/** For `evaluate`: whether nothing lies over the lower edge of a control, such as a card or the phone's navigation. */
export function isUncovered(control: Element) {
  const { x, bottom } = control.getBoundingClientRect()
  return control.contains(document.elementFromPoint(x + 20, bottom - 4))
}

export { expect }
