import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { dirname, join } from 'node:path'
import { expect, test } from 'vitest'
import { wrongImports } from './rooms.mjs'

test('imports go down the rooms only, and a screen leaves other screens alone', () => {
  const folder = mkdtempSync(join(tmpdir(), 'talvo-rooms-'))
  const files = {
    'ui/Button.tsx': "import { round } from '../lib/round'\nimport './button.css'",
    'engines/tax.ts': "import type { Shown } from '../ui/shown'",
    'tools/budget/Budget.tsx': "import { Button } from '../../ui/Button'\nimport('../../pages/about')",
    'services/api.ts': "export * from '../../../local-backend/app'",
    'state/money.ts': "import { cash } from '../../test/holding'",
    'state/money.test.ts': "import { cash } from '../../test/holding'",
    'shell/main.tsx': "const Budget = lazy(() => import('../tools/budget/Budget'))",
  }
  try {
    for (const [name, text] of Object.entries(files)) {
      const file = join(folder, 'src', name)
      mkdirSync(dirname(file), { recursive: true })
      writeFileSync(file, text)
    }
    const wrong = wrongImports(join(folder, 'src')).map((sentence) => sentence.split(': ')[1])
    expect(new Set(wrong)).toEqual(
      new Set([
        'engines/ may not import from ui/',
        'services/ may not import from ../',
        'state/ may not import from ../',
        'tools/ may not import from pages/',
      ]),
    )
  } finally {
    rmSync(folder, { recursive: true })
  }
})
