import { afterEach, vi } from 'vitest'

// A busy machine needs longer than the second that these would wait.
const LONGEST_WAIT_MS = 15_000
const { waitFor } = vi
vi.waitFor = (callback, options) => waitFor(callback, options ?? { timeout: LONGEST_WAIT_MS })

// Only component tests have a page.
if (typeof document !== 'undefined') {
  const { cleanup, configure } = await import('@testing-library/react')
  configure({ asyncUtilTimeout: LONGEST_WAIT_MS })
  afterEach(cleanup)
  // So that the language provider draws at once, in either language.
  const { loadTexts } = await import('../src/state/language/loadedTexts')
  await Promise.all([loadTexts('en', 'shell'), loadTexts('fr', 'shell')])
}
