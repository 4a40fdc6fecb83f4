import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { dirname, join } from 'node:path'
import { expect, test } from 'vitest'
import { circles, wrongBackendImports, wrongImports } from './rooms.mjs'

test('imports go down the rooms only, screens leave each other alone, the backend uses none, and no folder needs itself', () => {
  const folder = mkdtempSync(join(tmpdir(), 'talvo-rooms-'))
  const files = {
    'ui/Button.tsx': "import { round } from '../lib/round'\nimport './button.css'",
    'engines/tax.ts': "import type { Shown } from '../ui/shown'",
    'tools/budget/Budget.tsx': "import { Button } from '../../ui/Button'\nimport('../../pages/about')",
    'services/api.ts': "export * from '../../../local-backend/app'",
    'state/money.ts': "import { cash } from '../../test/holding'",
    'state/money.test.ts': "import { cash } from '../../test/holding'",
    'state/money/purse.ts': "import { bank } from '../bank/bank'",
    'state/bank/bank.ts':
      "import { owner } from '../people/owner'\nimport type { Purse } from '../money/purse'",
    'state/people/owner.ts': 'export const owner = 1',
    'state/people/family.ts': "import { bank } from '../bank/bank'",
    '../backend/export.ts':
      "import { guard } from '../src/lib/guard'\nimport { row } from '../src/portfolio/csv/row'",
    '../backend/export.test.ts': "import { readRow } from '../src/portfolio/csv/row'",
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
    expect(wrongBackendImports(join(folder, 'backend'), join(folder, 'src'))).toEqual([
      expect.stringContaining('export.ts: the backend may not import from portfolio/'),
    ])
    expect(circles(join(folder, 'src/state'))).toEqual([expect.stringContaining('bank → people → bank')])
  } finally {
    rmSync(folder, { recursive: true })
  }
})
