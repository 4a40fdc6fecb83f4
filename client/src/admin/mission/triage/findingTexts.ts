import { bilingual } from '../../../lib/bilingual'

const s = (count: number) => (count > 1 ? 's' : '')

const DONE = {
  // Findings can't be watched, so that text is empty.
  en: { acted: 'Acted on', watching: '', open: 'Reopened', dismissed: 'Marked not relevant' },
  fr: { acted: 'Traitée', watching: '', open: 'Rouverte', dismissed: 'Pas pertinente' },
}

export const FINDING_TEXTS = bilingual({
  help: {
    en: 'Single findings that the automated audits flagged, every week and at every release. Acted on: it is handled. Not relevant: the system stops re-surfacing the pattern.',
    fr: 'Des constatations isolées que les audits automatisés ont signalées, chaque semaine et à chaque version. Traitée\u00a0: c’est réglé. Pas pertinent\u00a0: le système cesse de ramener ce motif.',
  },
  waiting: {
    en: {
      title: 'Audit findings',
      subtitle: 'Raw findings from automated audits',
      empty: 'No unresolved findings',
      emptyHint: 'No finding matches the current filters.',
    },
    fr: {
      title: 'Constatations d’audit',
      subtitle: 'Constatations brutes des audits automatisés',
      empty: 'Aucune constatation non résolue',
      emptyHint: 'Aucune constatation ne correspond aux filtres actuels.',
    },
  },
  archive: {
    en: {
      title: 'Resolved findings',
      subtitle: 'With Reopen button',
      empty: 'No resolved findings',
      emptyHint: 'Findings you marked acted on or not relevant will appear here with a Reopen button.',
    },
    fr: {
      title: 'Constatations résolues',
      subtitle: 'Avec bouton Rouvrir',
      empty: 'Aucune constatation résolue',
      emptyHint:
        'Les constatations que vous avez traitées ou rejetées apparaîtront ici avec un bouton Rouvrir.',
    },
  },
  noMatch: {
    en: 'No finding matches the current filters.',
    fr: 'Aucune constatation ne correspond aux filtres actuels.',
  },
  select: {
    en: (name: string) => `Select finding ${name}`,
    fr: (name: string) => `Sélectionner la constatation ${name}`,
  },
  reopenHint: {
    en: 'Move back into the unresolved queue',
    fr: 'Remettre dans la file des constatations non résolues',
  },
  actedBulk: { en: 'Mark acted on', fr: 'Marquer comme traitées' },
  done: {
    en: (outcome: keyof typeof DONE.en, name: string) => `${DONE.en[outcome]}: ${name}`,
    fr: (outcome: keyof typeof DONE.en, name: string) => `${DONE.fr[outcome]}\u00a0: ${name}`,
  },
  doneBulk: {
    en: (outcome: 'acted' | 'dismissed', count: number) =>
      `${outcome === 'acted' ? 'Acted on' : 'Marked not relevant:'} ${count} finding${s(count)}`,
    fr: (outcome: 'acted' | 'dismissed', count: number) =>
      `${outcome === 'acted' ? 'Traitée' : 'Pas pertinente'}${s(count)}\u00a0: ${count} constatation${s(count)}`,
  },
  doneBatch: {
    en: (count: number) => `Acted on ${count}`,
    fr: (count: number) => `Traitée${s(count)}\u00a0: ${count}`,
  },
  dismissConsequence: {
    en: (count: number) =>
      `Marking ${count} finding${s(count)} as not relevant teaches the system these patterns are noise — it will stop re-surfacing similar ones. Reversible with Undo (Ctrl+Z) if you misclicked.`,
    fr: (count: number) =>
      `Marquer ${count} constatation${s(count)} comme non pertinente${s(count)} enseigne au système que ces motifs sont du bruit — il cessera de ramener les cas similaires. Réversible avec Annuler (Ctrl+Z) en cas d’erreur de clic.`,
  },
})

/** The label of each outcome in the archive. */
export const FINDING_OUTCOME = {
  acted: { en: 'Acted on', fr: 'Traitée' },
  dismissed: { en: 'Not relevant', fr: 'Pas pertinente' },
  other: { en: 'Stale', fr: 'Périmée' },
}

export const DETAIL_TEXTS = bilingual({
  theme: { en: 'Theme:', fr: 'Thème\u00a0:' },
  relevance: { en: 'Relevance:', fr: 'Pertinence\u00a0:' },
  sources: { en: 'Sources:', fr: 'Sources\u00a0:' },
  what: { en: 'What', fr: 'Quoi' },
  why: { en: 'Why (Talvo transposition)', fr: 'Pourquoi (transposition Talvo)' },
  account: {
    en: (account: string, platform: string) => `@${account} on ${platform}`,
    fr: (account: string, platform: string) => `@${account} sur ${platform}`,
  },
  verdict: { en: 'Verdict:', fr: 'Verdict\u00a0:' },
  received: { en: 'Received:', fr: 'Reçu\u00a0:' },
  open: { en: 'Open source ↗', fr: 'Voir la source ↗' },
})
