import { readFileSync } from 'node:fs'
import { expect, test } from 'vitest'
import { PATCH_NOTES } from '../../../texts/releaseNotes'
import { formatReleaseMonth, groupPatchNotes, shortVersion } from './groupPatchNotes'

const release = (version: string, date: string) => ({ version, date, items: [] })

test('five releases are shown in full, and the older ones by month', () => {
  const notes = [
    ...[9, 8, 7, 6, 5, 4].map((patch) => release(`1.2.${patch}`, '2026-10-02')),
    release('1.2.3', '2026-09-30'),
    release('1.2.2', '2026-09-01'),
  ]
  const { inline, months } = groupPatchNotes(notes)
  expect(inline).toEqual(notes.slice(0, 5))
  expect(months).toEqual([
    { key: '2026-10', notes: notes.slice(5, 6) },
    { key: '2026-09', notes: notes.slice(6) },
  ])
  expect(groupPatchNotes(notes.slice(0, 5)).months).toEqual([])
})

test('a month begins with a capital letter in both languages', () => {
  expect(formatReleaseMonth('2026-09', 'en')).toBe('September 2026')
  expect(formatReleaseMonth('2026-09', 'fr')).toBe('Septembre 2026')
})

test('the newest note is about the version that people have', () => {
  const project = JSON.parse(readFileSync('package.json', 'utf8')) as { version: string }
  expect(PATCH_NOTES[0]?.version).toBe(project.version)
  expect(shortVersion(`${project.version}.39`)).toBe(project.version)
})
