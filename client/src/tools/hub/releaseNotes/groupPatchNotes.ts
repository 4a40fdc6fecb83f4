import { type Language, localeOf } from '../../../lib/language'
import type { ReleaseNote } from '../../../texts/releaseNotes'

const PATCH_NOTES_INLINE_COUNT = 5

interface ReleaseMonthGroup {
  /** "2026-09" */
  key: string
  notes: ReleaseNote[]
}

const releaseMonthKey = (date: string) => date.slice(0, 7)

/** The newest releases, to be shown in full, and the older ones by month. */
export function groupPatchNotes(notes: readonly ReleaseNote[], inlineCount = PATCH_NOTES_INLINE_COUNT) {
  const months: ReleaseMonthGroup[] = []
  for (const note of notes.slice(inlineCount)) {
    const key = releaseMonthKey(note.date)
    const last = months.at(-1)
    if (last?.key === key) last.notes.push(note)
    else months.push({ key, notes: [note] })
  }
  return { inline: notes.slice(0, inlineCount), months }
}

export function formatReleaseMonth(key: string, language: Language) {
  const name = new Date(`${key}-01`).toLocaleDateString(localeOf(language), {
    month: 'long',
    year: 'numeric',
    timeZone: 'UTC',
  })
  return name.charAt(0).toUpperCase() + name.slice(1)
}

/** The build number, the fourth, tells people nothing. */
export const shortVersion = (version: string) => version.split('.').slice(0, 3).join('.')
