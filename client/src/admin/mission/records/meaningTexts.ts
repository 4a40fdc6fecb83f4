import { CODING_ASSISTANT_NAME } from '../../../data/buildSettings'
import type { Bilingual } from '../../../lib/bilingual'
import type { DecisionExplanation } from './decisionMeaning'

interface Facts {
  /** "3× ", or an empty text if the number isn't known. */
  times: string
  theme: string
  patternClass: string
  /** The name of the source. */
  source: string
}

type Meaning = Bilingual<(facts: Facts) => DecisionExplanation>

const SEND = `Send it to ${CODING_ASSISTANT_NAME}`
const ENVOYER = `Envoyez-la à ${CODING_ASSISTANT_NAME}`

const COMPETITOR = {
  en: {
    help: 'Yes: it may call for another position, another price, or marketing that shows how Talvo compares.',
    action: `${SEND} to sum it up and propose a response, or “Watch” to learn more first.`,
  },
  fr: {
    help: 'Oui\u00a0: cela peut demander un autre positionnement, un autre prix ou un marketing qui montre où Talvo se situe.',
    action: `${ENVOYER} pour une synthèse et une proposition de réponse, ou «\u00a0Surveiller\u00a0» pour en savoir plus d’abord.`,
  },
}

/** What each kind of pattern means for Talvo. */
export const MEANINGS = {
  internal: {
    en: ({ patternClass, times }) => ({
      what: `The internal pattern “${patternClass}” showed up ${times}in the last 30 days, in code, docs or tests.`,
      help: 'Yes: a CI guard, as a rule of the documentation check, keeps it from coming back unnoticed.',
      action: 'Click “Approve & commit” to generate the PRD of that guard, or “Not relevant” if it is noise.',
    }),
    fr: ({ patternClass, times }) => ({
      what: `Le motif interne «\u00a0${patternClass}\u00a0» est apparu ${times}ces 30 derniers jours, dans le code, la documentation ou les tests.`,
      help: 'Oui\u00a0: une garde dans l’intégration continue, comme règle de l’audit de docs, l’empêche de revenir sans bruit.',
      action:
        'Cliquez sur «\u00a0Approuver + commit\u00a0» pour générer le PRD de cette garde, ou sur «\u00a0Pas pertinent\u00a0» si c’est du bruit.',
    }),
  },
  'regulator-change': {
    en: ({ times }) => ({
      what: `A regulator (CRA, AMF, OSFI…) changed rules or wording ${times}in the last 30 days.`,
      help: 'Yes: Talvo is exposed. Its tax data, its calculators and its compliance texts have to be verified.',
      action: `${SEND} to open an audit session, or “Watch” to wait for more signals.`,
    }),
    fr: ({ times }) => ({
      what: `Un organisme de réglementation (ARC, AMF, BSIF…) a changé des règles ou leur formulation ${times}ces 30 derniers jours.`,
      help: 'Oui\u00a0: Talvo est exposé. Ses données fiscales, ses calculateurs et ses textes de conformité sont à vérifier.',
      action: `${ENVOYER} pour ouvrir une session d’audit, ou «\u00a0Surveiller\u00a0» pour attendre d’autres signaux.`,
    }),
  },
  'vendor-status': {
    en: ({ times }) => ({
      what: `A vendor that Talvo uses (e-mail, database, hosting…) changed state ${times}in the last 30 days: a new feature, a breaking change or an outage.`,
      help: 'Likely: a breaking change can stop an integration, and a new feature can be picked up fast.',
      action: `${SEND} to assess the impact, or “Already done” if the migration is behind you.`,
    }),
    fr: ({ times }) => ({
      what: `Un fournisseur de Talvo (courriel, base de données, hébergement…) a changé d’état ${times}ces 30 derniers jours\u00a0: nouveauté, rupture de compatibilité ou panne.`,
      help: 'Probablement\u00a0: une rupture peut arrêter une intégration, et une nouveauté peut être adoptée vite.',
      action: `${ENVOYER} pour évaluer l’effet, ou «\u00a0Déjà traité\u00a0» si la migration est faite.`,
    }),
  },
  'competitor-pricing': {
    en: ({ times }) => ({
      what: `A competitor changed its pricing ${times}in the last 30 days.`,
      ...COMPETITOR.en,
    }),
    fr: ({ times }) => ({
      what: `Un concurrent a changé ses prix ${times}ces 30 derniers jours.`,
      ...COMPETITOR.fr,
    }),
  },
  'competitor-feature': {
    en: ({ times }) => ({
      what: `A competitor changed its features ${times}in the last 30 days.`,
      ...COMPETITOR.en,
    }),
    fr: ({ times }) => ({
      what: `Un concurrent a changé ses fonctions ${times}ces 30 derniers jours.`,
      ...COMPETITOR.fr,
    }),
  },
  'social-pattern': {
    en: ({ theme, times }) => ({
      what: `The marketing tactic “${theme}” appeared ${times}in social and intel feeds in the last 30 days.`,
      help: 'Possibly: if Talvo doesn’t use it and it keeps appearing, it is worth a test of a text or a channel.',
      action: `${SEND} to propose a test, or “Not relevant” if the angle isn’t worth chasing.`,
    }),
    fr: ({ theme, times }) => ({
      what: `La tactique marketing «\u00a0${theme}\u00a0» est apparue ${times}dans les fils sociaux et de veille ces 30 derniers jours.`,
      help: 'Peut-être\u00a0: si Talvo ne l’emploie pas et qu’elle revient, elle mérite l’essai d’un texte ou d’un canal.',
      action: `${ENVOYER} pour proposer un essai, ou «\u00a0Pas pertinent\u00a0» si l’angle n’en vaut pas la peine.`,
    }),
  },
  'social-pattern-without-theme': {
    en: ({ times }) => ({
      what: `A recurring marketing angle without a theme appeared ${times}in social feeds in the last 30 days.`,
      nohelp: 'without a theme the signal is too vague to act on. It only tells of volume.',
      action: 'Click “Not relevant”. Sorting such signals by theme can come later.',
    }),
    fr: ({ times }) => ({
      what: `Un angle marketing récurrent, sans thème, est apparu ${times}dans les fils sociaux ces 30 derniers jours.`,
      nohelp: 'sans thème, le signal est trop vague pour agir. Il ne renseigne que sur le volume.',
      action: 'Cliquez sur «\u00a0Pas pertinent\u00a0». Le classement par thème pourra venir plus tard.',
    }),
  },
  'cross-source-pattern': {
    en: ({ theme, times }) => ({
      what: `Several intel sources mentioned “${theme}” ${times}in the last 30 days, through at least 2 channels.`,
      help: 'Likely: what several sources tell is seldom noise. It deserves a decision: act, watch or dismiss.',
      action: `${SEND} to analyse it, “Already done” if it is covered, or “Watch” for one or two more signals.`,
    }),
    fr: ({ theme, times }) => ({
      what: `Plusieurs sources de veille ont mentionné «\u00a0${theme}\u00a0» ${times}ces 30 derniers jours, par au moins 2 canaux.`,
      help: 'Probablement\u00a0: ce que disent plusieurs sources est rarement du bruit. Il faut décider\u00a0: agir, surveiller ou rejeter.',
      action: `${ENVOYER} pour l’analyser, «\u00a0Déjà traité\u00a0» si c’est couvert, ou «\u00a0Surveiller\u00a0» pour un ou deux signaux de plus.`,
    }),
  },
  'cross-source-pattern-without-theme': {
    en: ({ times }) => ({
      what: `Several intel sources converged ${times}on a topic without a theme in the last 30 days.`,
      nohelp: 'without a theme nobody can tell what they converge on.',
      action: 'Click “Not relevant”.',
    }),
    fr: ({ times }) => ({
      what: `Plusieurs sources de veille ont convergé ${times}vers un sujet sans thème ces 30 derniers jours.`,
      nohelp: 'sans thème, personne ne peut dire vers quoi elles convergent.',
      action: 'Cliquez sur «\u00a0Pas pertinent\u00a0».',
    }),
  },
  'pricing-claim': {
    en: ({ times }) => ({
      what: `A claim about prices (Talvo’s, a competitor’s, or one about the CRA) appeared ${times}in the last 30 days. Marketing texts may no longer match.`,
      help: 'Yes: prices that contradict each other are a legal risk and confuse people.',
      action: `${SEND} for an audit of texts and prices, or “Already done” if they are corrected.`,
    }),
    fr: ({ times }) => ({
      what: `Une mention de prix (de Talvo, d’un concurrent ou liée à l’ARC) est apparue ${times}ces 30 derniers jours. Les textes marketing ne concordent peut-être plus.`,
      help: 'Oui\u00a0: des prix qui se contredisent sont un risque juridique et sèment la confusion.',
      action: `${ENVOYER} pour un audit des textes et des prix, ou «\u00a0Déjà traité\u00a0» si c’est corrigé.`,
    }),
  },
  'advice-leak': {
    en: ({ times }) => ({
      what: `Wording that could pass for financial advice was detected ${times}in the last 30 days. Constraint A of the voice guide forbids it.`,
      help: 'Yes: it exposes Talvo to the regulators (AMF, OSC), and must be fixed before the lawyers are consulted.',
      action: `${SEND} immediately: compliance depends on it.`,
    }),
    fr: ({ times }) => ({
      what: `Une formulation qui peut passer pour un conseil financier a été détectée ${times}ces 30 derniers jours. La contrainte A du guide de ton l’interdit.`,
      help: 'Oui\u00a0: Talvo s’expose aux autorités (AMF, CVMO). C’est à corriger avant la consultation des avocats.',
      action: `${ENVOYER} immédiatement\u00a0: la conformité en dépend.`,
    }),
  },
  'tax-data': {
    en: ({ times }) => ({
      what: `A Canadian tax figure (limit, rate or bracket) was flagged ${times}as possibly out of date.`,
      help: 'Yes: wrong tax data breaks 14 or more calculators. Nothing matters more.',
      action: `${SEND} to verify it against the official source of the CRA or the AMF.`,
    }),
    fr: ({ times }) => ({
      what: `Un chiffre fiscal canadien (plafond, taux ou palier) a été signalé ${times}comme peut-être périmé.`,
      help: 'Oui\u00a0: des données fiscales fausses touchent au moins 14 calculateurs. Rien n’est plus important.',
      action: `${ENVOYER} pour la vérifier auprès de la source officielle de l’ARC ou de l’AMF.`,
    }),
  },
  other: {
    en: ({ patternClass, source, times }) => ({
      what: `The recurring pattern “${patternClass}” came from ${source} ${times}in the last 30 days.`,
      nohelp:
        'nothing is known about this kind of pattern yet. It would have to be added to decisionMeaning.',
      action: 'Read the auto-generated PRD draft to decide, or “Not relevant” if it is clearly noise.',
    }),
    fr: ({ patternClass, source, times }) => ({
      what: `Le motif récurrent «\u00a0${patternClass}\u00a0» est venu de ${source} ${times}ces 30 derniers jours.`,
      nohelp: 'on ne sait encore rien de ce type de motif. Il faudrait l’ajouter à decisionMeaning.',
      action:
        'Lisez le brouillon de PRD autogénéré pour décider, ou «\u00a0Pas pertinent\u00a0» si c’est clairement du bruit.',
    }),
  },
} satisfies Record<string, Meaning>

export type MeaningCase = keyof typeof MEANINGS
