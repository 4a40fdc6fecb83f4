import type { Bilingual } from '../../../lib/bilingual'
import type { Language } from '../../../lib/language'

type Labels = Readonly<Record<string, Bilingual>>

/** The most urgent first. */
const SEVERITIES = {
  blocker: { en: 'Urgent', fr: 'Urgent' },
  major: { en: 'Important', fr: 'Important' },
  minor: { en: 'Minor', fr: 'Mineur' },
  info: { en: 'Note', fr: 'Note' },
}
type Severity = keyof typeof SEVERITIES

export const SEVERITY_FILTERS = ['all', ...(Object.keys(SEVERITIES) as Severity[])] as const

/** Unknown severities come after all others. */
export function severityOrder(severity: string) {
  const place = Object.keys(SEVERITIES).indexOf(severity)
  return place < 0 ? 99 : place
}

const SOURCES: Labels = {
  'cowork-audit': { en: 'Q&A audit', fr: 'Audit Q&R' },
  'cowork-intel-daily': { en: 'Daily watch', fr: 'Veille quotidienne' },
  'cowork-intel-synthesis': { en: 'Weekly synthesis', fr: 'Synthèse hebdomadaire' },
  'cowork-social-watch': { en: 'Social watch', fr: 'Veille sociale' },
  'cowork-social-watch-backfill': { en: 'Social watch (history)', fr: 'Veille sociale (historique)' },
  'cowork-enrichment': { en: 'Enrichment pass', fr: 'Passe d’enrichissement' },
  'intel-external': { en: 'External intel', fr: 'Veille externe' },
  'cowork-self-audit': { en: 'Self-audit', fr: 'Auto-audit' },
  'cowork-usage-pulse': { en: 'Usage signal', fr: 'Signal d’usage' },
  manual: { en: 'Manual entry', fr: 'Saisie manuelle' },
  'check-docs': { en: 'Doc audit', fr: 'Audit de docs' },
  lint: { en: 'Code audit', fr: 'Audit de code' },
  'security-review': { en: 'Security review', fr: 'Revue sécurité' },
  'growth-G1': { en: 'Competitor signal', fr: 'Signal concurrent' },
  'growth-G2': { en: 'Metric signal', fr: 'Signal métrique' },
  'growth-G3': { en: 'Recurring pattern', fr: 'Motif récurrent' },
  'growth-G4': { en: 'Stale reference', fr: 'Référence périmée' },
  'growth-G5': { en: 'Document lifecycle', fr: 'Cycle de vie document' },
  'growth-G6': { en: 'Decision history', fr: 'Historique décision' },
  'growth-G7': { en: 'External trigger', fr: 'Déclencheur externe' },
  'growth-G8': { en: 'Content gap', fr: 'Manque de contenu' },
}

/** What these find is in Talvo itself: its code, documentation or tests. */
export const INTERNAL_PATTERN_SOURCES: readonly string[] = ['check-docs', 'eslint', 'tsc', 'vitest', 'manual']

const PATTERN_CLASSES: Labels = {
  'social-pattern': { en: 'Marketing angle', fr: 'Angle marketing' },
  'cross-source-pattern': { en: 'Cross-source', fr: 'Inter-sources' },
  'regulator-change': { en: 'Regulator', fr: 'Régulateur' },
  'vendor-status': { en: 'Vendor', fr: 'Fournisseur' },
  'competitor-pricing': { en: 'Competitor', fr: 'Concurrent' },
  'competitor-feature': { en: 'Competitor', fr: 'Concurrent' },
  'code-drift': { en: 'Code', fr: 'Code' },
  'stale-reference': { en: 'Stale doc', fr: 'Doc périmée' },
  'missing-coverage': { en: 'Coverage gap', fr: 'Manque de couverture' },
  'pricing-claim': { en: 'Pricing claim', fr: 'Mention de prix' },
  'advice-leak': { en: 'Advice risk', fr: 'Risque conseil' },
  'tax-data': { en: 'Tax data', fr: 'Données fiscales' },
  'usage-signal': { en: 'Demand signal', fr: 'Signal demande' },
  'security-finding': { en: 'Security', fr: 'Sécurité' },
}

/** A key that the panel doesn't know is shown as it is. */
const labelIn = (labels: Labels) => (key: string, language: Language) =>
  (Object.hasOwn(labels, key) && labels[key]?.[language]) || key

export const severityLabel = labelIn(SEVERITIES)
export const missionSourceLabel = labelIn(SOURCES)
export const patternClassLabel = labelIn(PATTERN_CLASSES)
