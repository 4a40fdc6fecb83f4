import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { dirname, join } from 'node:path'
import { expect, test } from 'vitest'
import { withWidths } from '../client/src/lib/breakpoints'
import { leakingStyles } from './styles.mjs'

test('a class has one sheet, and each file that names it imports that sheet', () => {
  const folder = mkdtempSync(join(tmpdir(), 'talvo-styles-'))
  const files = {
    'ui/base.css': '.sr-only { width: 1px }',
    'ui/tabs.css': '@layer kit { .tab, .tab-strip:is(.wide, :hover) { color: red } }',
    'ui/Tabs.tsx': "import './tabs.css'\nconst a = <p className={`tab ${on ? 'tab-strip' : 'sr-only'}`} />",
    'pages/page.css': '.page .tab-strip { color: blue }\nbody:has(.tab) .page { color: red }',
    'pages/Page.tsx':
      "// Beside a tab-strip.\nimport './page.css'\nconst tab = <p className=\"page\" title='tab' />",
    'pages/Other.tsx': 'const a = <p className="page" />',
    'pages/flash.ts': "element.classList.add('tab-strip')",
    'pages/other.css': '.tab { color: blue }\n@media (max-width: 700px) { .other { color: red } }',
  }
  try {
    for (const [name, text] of Object.entries(files)) {
      mkdirSync(dirname(join(folder, name)), { recursive: true })
      writeFileSync(join(folder, name), text)
    }
    const leaks = leakingStyles(folder).map((sentence) => sentence.replaceAll(/[^ ]*talvo-styles-\w+\//g, ''))
    expect(new Set(leaks)).toEqual(
      new Set([
        '.tab stands in several sheets: pages/other.css, ui/tabs.css',
        'pages/other.css: "@media (max-width: 700…" needs a name from client/src/lib/breakpoints.ts',
        "pages/Other.tsx names .page: import './page.css'",
        "pages/flash.ts names .tab-strip: import '../ui/tabs.css'",
      ]),
    )
  } finally {
    rmSync(folder, { recursive: true })
  }
})

test('a sheet names its widths, and a misspelt one ends the build', () => {
  expect(withWidths('@media (--over-phone) and (hover: hover) { a { color: var(--phone) } }')).toBe(
    '@media (min-width: 640.02px) and (hover: hover) { a { color: var(--phone) } }',
  )
  expect(withWidths('@media (--tablet) {}')).toBe('@media (max-width: 768px) {}')
  expect(() => withWidths('@media (--fone) {}')).toThrow('fone')
})
