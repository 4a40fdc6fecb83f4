import type { MissionDecision } from '../../../data/wire/admin/mission'
import type { Language } from '../../../lib/language'
import { missionSourceLabel, patternClassLabel } from './labels'

/** What is packed into the title of a recurring pattern. */
interface ParsedDecisionTitle {
  count: number | null
  /** Where the signals come from. */
  originalSource: string | null
  patternClassRaw: string | null
  themeRaw: string | null
}

/** Its signals come from other sources, which its title names. */
const RECURRING_PATTERN = 'growth-G3'

/** "Recurring pattern (3×) — cowork-social-watch · social-pattern · tfsa" */
export function parseDecisionTitle(title: string): ParsedDecisionTitle {
  const count = /\((\d+)×/.exec(title)?.[1]
  const dash = title.indexOf('—')
  const [, originalSource = null, patternClassRaw = null, themeRaw = null] =
    (dash >= 0 && /^—\s*([^\s·]+)\s*·\s*([^\s·]+)(?:\s*·\s*([^\s(]+))?/.exec(title.slice(dash))) || []
  return { count: count === undefined ? null : Number(count), originalSource, patternClassRaw, themeRaw }
}

/** "unclassified" is no theme. */
export const realTheme = (theme: string | null) => (theme && theme !== 'unclassified' ? theme : null)

/** What a decision is about, whether its title or its fields tell. */
export function subjectOf({ title, source, pattern_class }: MissionDecision) {
  const { count, originalSource, patternClassRaw, themeRaw } = parseDecisionTitle(title)
  const isRecurring = source === RECURRING_PATTERN
  return {
    count,
    theme: realTheme(themeRaw),
    patternClass: pattern_class || (isRecurring ? patternClassRaw : null),
    source: (isRecurring && originalSource) || source,
    /** Named by the title, whoever wrote it. */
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

/** A title in words that a person understands. */
export function decisionRowTitle(decision: MissionDecision, language: Language): string {
  const { count, theme, patternClass, originalSource, isRecurring } = subjectOf(decision)
  if (!isRecurring || !patternClass || !originalSource) return decision.title
  const label = patternClassLabel(patternClass, language)
  const wording = WORDING[language](count, label, missionSourceLabel(originalSource, language))
  return theme ? `${wording} · ${THEME[language]} ${theme}` : wording
}
