import type { MissionDecision } from '../../../data/wire/admin/mission'
import type { Language } from '../../../lib/language'
import { subjectOf } from './decisionTitle'
import { INTERNAL_PATTERN_SOURCES, missionSourceLabel } from './labels'
import { MEANINGS, type MeaningCase } from './meaningTexts'

/** Explains a decision to somebody who sees it for the first time. */
export interface DecisionExplanation {
  what: string
  /** Either how it can serve Talvo, or why it can't. */
  help?: string
  nohelp?: string
  action: string
}

/** Kinds of patterns that say too little without a theme. */
const NEED_THEME = ['social-pattern', 'cross-source-pattern'] as const
const needsTheme = (key: string): key is (typeof NEED_THEME)[number] =>
  (NEED_THEME as readonly string[]).includes(key)

function caseOf(patternClass: string | null, theme: string | null, isInternal: boolean): MeaningCase {
  if (!patternClass) return 'other'
  if (isInternal) return 'internal'
  if (needsTheme(patternClass) && !theme) return `${patternClass}-without-theme`
  return Object.hasOwn(MEANINGS, patternClass) ? (patternClass as MeaningCase) : 'other'
}

export function decisionMeaning(decision: MissionDecision, language: Language): DecisionExplanation {
  const { patternClass, theme, source, originalSource, count } = subjectOf(decision)
  const isInternal = INTERNAL_PATTERN_SOURCES.includes(originalSource ?? decision.source)
  return MEANINGS[caseOf(patternClass, theme, isInternal)][language]({
    // Left out if the number is 0 or unknown.
    times: count ? `${count}× ` : '',
    theme: theme ?? '',
    patternClass: patternClass || { en: 'unknown', fr: 'inconnu' }[language],
    source: missionSourceLabel(source, language),
  })
}
