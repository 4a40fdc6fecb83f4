import type { Bilingual } from '../lib/bilingual'

export interface ReleaseNoteItem extends Bilingual {
  kind: 'new' | 'improved' | 'fixed'
}

export interface ReleaseNote {
  version: string
  /** The day of the release: "2026-12-23". */
  date: string
  items: readonly ReleaseNoteItem[]
}

/** Newest first. The first entry has the version of `package.json`. */
export const PATCH_NOTES: readonly ReleaseNote[] = [
  {
    version: '1.114.36',
    date: '2026-12-24',
    items: [
      {
        kind: 'new',
        en: 'Guides: sixteen questions about money in Canada, answered with this year’s figures.',
        fr: 'Guides\u00a0: seize questions d’argent au Canada, avec les chiffres de cette année.',
      },
      {
        kind: 'new',
        en: 'Score: five answers, without an account, tell how healthy your money is and what would change it.',
        fr: 'Bilan financier\u00a0: cinq réponses, sans compte, disent comment se portent vos finances et ce qui y changerait quelque chose.',
      },
      {
        kind: 'new',
        en: 'Privacy: everything that Talvo stores on your device stands in one list, with the reason for each.',
        fr: 'Confidentialité\u00a0: tout ce que Talvo garde sur votre appareil figure dans une seule liste, avec la raison de chaque élément.',
      },
      {
        kind: 'new',
        en: 'Portfolio: holdings, cash and debts in any currency add up in Canadian dollars, in up to ten portfolios.',
        fr: 'Portefeuille\u00a0: titres, liquidités et dettes de toute devise s’additionnent en dollars canadiens, dans un maximum de dix portefeuilles.',
      },
      {
        kind: 'new',
        en: 'Import: bring in your holdings from a broker’s CSV file. You see what was understood before anything changes.',
        fr: 'Importation\u00a0: ajoutez vos titres à partir du fichier CSV d’un courtier. Vous voyez ce qui a été compris avant que rien ne change.',
      },
      {
        kind: 'new',
        en: 'Calculators: all fifteen are ready to use without an account, from the mortgage to the last year of retirement.',
        fr: 'Calculateurs\u00a0: les quinze sont prêts à l’emploi, sans compte, de l’hypothèque à la dernière année de retraite.',
      },
      {
        kind: 'new',
        en: 'Health score: one figure for your whole situation, with the next step that would improve it.',
        fr: 'Bilan de santé\u00a0: un seul chiffre pour toute votre situation, et la prochaine étape qui l’améliorerait.',
      },
      {
        kind: 'new',
        en: 'Portfolio: see what your funds are made of and what they cost, your dividends, and where it may lead.',
        fr: 'Portefeuille\u00a0: voyez de quoi vos fonds sont faits et ce qu’ils coûtent, vos dividendes, et où cela peut mener.',
      },
      {
        kind: 'new',
        en: 'Account: sign up, switch cloud sync on, and find the same portfolio on your other devices.',
        fr: 'Compte\u00a0: inscrivez-vous, activez la synchronisation, et retrouvez le même portefeuille sur vos autres appareils.',
      },
      {
        kind: 'improved',
        en: 'Portfolio: the menu on a grip moves an account or a column, without dragging.',
        fr: 'Portefeuille\u00a0: le menu d’une poignée déplace un compte ou une colonne, sans glisser.',
      },
      {
        kind: 'improved',
        en: 'Search: two words are enough to find a company.',
        fr: 'Recherche\u00a0: deux mots suffisent pour trouver une entreprise.',
      },
      {
        kind: 'fixed',
        en: 'Amounts: fast typing no longer loses a digit, and Ctrl+Z takes back what you typed.',
        fr: 'Montants\u00a0: une saisie rapide ne perd plus de chiffre, et Ctrl+Z annule ce que vous avez tapé.',
      },
    ],
  },
]
