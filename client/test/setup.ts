import { afterEach } from 'vitest'

// Only component tests have a page.
if (typeof document !== 'undefined') {
  const { cleanup } = await import('@testing-library/react')
  afterEach(cleanup)
  // So that the language provider draws at once, in either language.
  const { loadTexts } = await import('../src/state/language/loadedTexts')
  await Promise.all([loadTexts('en', 'shell'), loadTexts('fr', 'shell')])
}
