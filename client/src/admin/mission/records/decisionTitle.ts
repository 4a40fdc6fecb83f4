import type { MissionDecision } from '../../../data/wire/admin/mission'
import type { Language } from '../../../lib/language'
import { missionSourceLabel, patternClassLabel } from './labels'

/** The parts of a recurring pattern's title. */
interface ParsedDecisionTitle {
  count: number | null
  /** The source of the signals. */
  originalSource: string | null
  patternClassRaw: string | null
  themeRaw: string | null
}

/** The source of recurring patterns. Their signals come from other sources, which the title names. */
const RECURRING_PATTERN = 'growth-G3'

/** "Recurring pattern (3×) — cowork-social-watch · social-pattern · tfsa" */
export function parseDecisionTitle(title: string): ParsedDecisionTitle {
  const count = /\((\d+)×/.exec(title)?.[1]
  const dash = title.indexOf('—')
  const [, originalSource = null, patternClassRaw = null, themeRaw = null] =
    (dash >= 0 && /^—\s*([^\s·]+)\s*·\s*([^\s·]+)(?:\s*·\s*([^\s(]+))?/.exec(title.slice(dash))) || []
  return { count: count === undefined ? null : Number(count), originalSource, patternClassRaw, themeRaw }
}

/** Null if the theme is "unclassified". */
export const realTheme = (theme: string | null) => (theme && theme !== 'unclassified' ? theme : null)

/** What a decision is about, from its title or its fields. */
export function subjectOf({ title, source, pattern_class }: MissionDecision) {
  const { count, originalSource, patternClassRaw, themeRaw } = parseDecisionTitle(title)
  const isRecurring = source === RECURRING_PATTERN
  return {
    count,
    theme: realTheme(themeRaw),
    patternClass: pattern_class || (isRecurring ? patternClassRaw : null),
    source: (isRecurring && originalSource) || source,
    /** The source that the title names, even if the pattern isn't recurring. */
    originalSource,
    isRecurring,
  }
}

const WORDING: Record<Language, (count: number | null, label: string, source: string) => string> = {
  en: (count, label, source) =>
    count === null
      ? `"${label}" signals from ${source}`
      : `${count} "${label}" signal${count > 1 ? 's' : ''} from ${source}`,
  fr: (count, label, source) =>
    count === null
      ? `Signaux «\u00a0${label}\u00a0» depuis ${source}`
      : `${count} ${count > 1 ? 'signaux' : 'signal'} de type «\u00a0${label}\u00a0» depuis ${source}`,
}
const THEME = { en: 'theme', fr: 'thème' }

/** The title in everyday words. */
export function decisionRowTitle(decision: MissionDecision, language: Language): string {
  const { count, theme, patternClass, originalSource, isRecurring } = subjectOf(decision)
  if (!isRecurring || !patternClass || !originalSource) return decision.title
  const label = patternClassLabel(patternClass, language)
  const wording = WORDING[language](count, label, missionSourceLabel(originalSource, language))
  return theme ? `${wording} · ${THEME[language]} ${theme}` : wording
}
