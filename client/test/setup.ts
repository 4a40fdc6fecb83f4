import { afterEach } from 'vitest'

// Component tests choose jsdom in their first line: // @vitest-environment jsdom
if (typeof document !== 'undefined') {
  const { cleanup } = await import('@testing-library/react')
  afterEach(cleanup)
}
