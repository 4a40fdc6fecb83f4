import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { dirname, join } from 'node:path'
import { expect, test } from 'vitest'
import { breakableTexts } from './frenchSpaces.mjs'

test('a French text holds its signs and numbers together; times, addresses, code and English are left alone', () => {
  const folder = mkdtempSync(join(tmpdir(), 'talvo-french-'))
  const files = {
    'texts.ts': [
      "const a = { en: 'Tax: 5%', fr: 'Impôt : 5\\u00a0%' }",
      "const b = { en: 'Tax', fr: (rate: string) => `Taux\\u00a0: ${rate}%` }",
      "const c = { fr: 'Dès 12:30 sur https://example.com (%)', en: 'Total: $5' }",
      "const d = { fr: 'Dites «oui»' }",
    ].join('\n'),
    'Screen.tsx': [
      "const total = french ? 'Total de la paie: ' : 'Total pay: '",
      "const color = <p style={{ width: '50%' }} title={open ? 'a' : 'b'} />",
      'const pattern = { fr: new RegExp(String.raw`( ?)$`) }',
    ].join('\n'),
    'fr/family.ts': "export const TEXTS = { cash: 'ex. 5 000' }",
    'texts.test.ts': "const a = { fr: 'Impôt : 5%' }",
  }
  try {
    for (const [name, text] of Object.entries(files)) {
      mkdirSync(dirname(join(folder, name)), { recursive: true })
      writeFileSync(join(folder, name), text)
    }
    const spots = breakableTexts(folder).map((sentence) =>
      sentence.replace(/^.*talvo-french-\w+\//, '').replace(/ needs .*/, ''),
    )
    expect(new Set(spots)).toEqual(
      new Set([
        'texts.ts: "Impôt : 5\u00a0%"',
        'texts.ts: "Taux\u00a0: 0%"',
        'texts.ts: "Dites «oui»"',
        'Screen.tsx: "Total de la paie:"',
        'fr/family.ts: "ex. 5 000"',
      ]),
    )
  } finally {
    rmSync(folder, { recursive: true })
  }
})
