import { type Row, type Rows, TAB_SESSION, UNTIL_CLEARED } from './row'

const FORMER_COLUMNS: Row = {
  en: 'No longer written. An older version of Talvo kept the columns of your portfolio here.',
  fr: 'N’est plus écrit. Une ancienne version de Talvo y gardait les colonnes de votre portefeuille.',
  kept: { en: 'Until you open your portfolio', fr: 'Jusqu’à l’ouverture de votre portefeuille' },
}

/** The seven keys with this beginning share one row. */
const MISSION: Row = {
  name: 'mc.*',
  en: 'How lists are sorted and filtered in the panel of Talvo’s own operators. Nobody else has these.',
  fr: 'Le tri et les filtres des listes dans le panneau d’administration de Talvo. Personne d’autre n’a ces clés.',
  kept: UNTIL_CLEARED,
}

/** How a device shows the application, what it has fetched, and what keeps it up to date. */
export const DEVICE_ROWS = {
  colorblindCues: {
    en: 'Whether arrows and patterns accompany the colours.',
    fr: 'Indique si des flèches et des motifs accompagnent les couleurs.',
    kept: UNTIL_CLEARED,
  },
  reminderEnabled: {
    en: 'Whether the phone app may remind you when you haven’t opened it for a month.',
    fr: 'Indique si l’application mobile peut vous faire un rappel quand vous ne l’avez pas ouverte depuis un mois.',
    kept: UNTIL_CLEARED,
  },
  featureFlags: {
    en: 'Which features were on when Talvo last asked, so that they don’t flicker while it asks again.',
    fr: 'Les fonctions activées à la dernière vérification, pour qu’elles ne clignotent pas pendant la suivante.',
    kept: UNTIL_CLEARED,
  },

  dashboardCollapsed: {
    en: 'Which sections of your portfolio page you closed.',
    fr: 'Les sections de la page du portefeuille que vous avez fermées.',
    kept: UNTIL_CLEARED,
  },
  returnPeriod: {
    en: 'Whether the return on your portfolio page is the total or this year’s.',
    fr: 'Indique si le rendement affiché avec votre portefeuille est le total ou celui de l’année.',
    kept: UNTIL_CLEARED,
  },
  exportMode: {
    en: 'Which columns you last exported to a file.',
    fr: 'Les colonnes choisies à votre dernière exportation.',
    kept: UNTIL_CLEARED,
  },
  formerColumnVisibility: FORMER_COLUMNS,
  formerColumnOrder: FORMER_COLUMNS,
  priceHintDismissed: {
    en: 'That you closed the note about closing prices.',
    fr: 'Indique que vous avez fermé la note sur les cours de clôture.',
    kept: UNTIL_CLEARED,
  },
  overflowNoteDismissed: {
    en: 'That you closed the note about a table wider than the window.',
    fr: 'Indique que vous avez fermé la note sur un tableau plus large que la fenêtre.',
    kept: UNTIL_CLEARED,
  },
  onboardingAccount: {
    category: 'preferences',
    en: 'The account of the example holding that you added in the welcome steps, so that it is open when you see your portfolio. Written only with the Preferences consent.',
    fr: 'Le compte du titre d’exemple que vous avez ajouté aux étapes de bienvenue, pour qu’il soit ouvert quand vous voyez votre portefeuille. Écrit seulement si vous acceptez les préférences.',
    kept: { en: 'Until you open your portfolio', fr: 'Jusqu’à l’ouverture de votre portefeuille' },
  },
  hubView: {
    en: 'Whether the calculators are shown in the space view or the compact view.',
    fr: 'Indique si les calculateurs s’affichent en vue espacée ou en vue compacte.',
    kept: UNTIL_CLEARED,
  },
  hubOrder: {
    en: 'The order in which you arranged the calculators.',
    fr: 'L’ordre dans lequel vous avez disposé les calculateurs.',
    kept: UNTIL_CLEARED,
  },
  debtInvestChart: {
    en: 'Which chart the Debt vs Invest calculator shows.',
    fr: 'Le graphique qu’affiche le calculateur Rembourser ou investir.',
    kept: UNTIL_CLEARED,
  },
  fireTab: {
    en: 'The tab on which the retirement calculator opens.',
    fr: 'L’onglet sur lequel s’ouvre le calculateur de retraite.',
    kept: UNTIL_CLEARED,
  },
  adminNavCollapsed: {
    en: 'Which parts of the menu are folded in the panel of Talvo’s own operators. Nobody else has it.',
    fr: 'Les parties repliées du menu dans le panneau d’administration de Talvo. Personne d’autre n’a cette clé.',
    kept: UNTIL_CLEARED,
  },
  broadcastDraft: {
    en: 'The message to everybody that one of Talvo’s own operators hasn’t sent yet. Nobody else has it.',
    fr: 'Le message à tout le monde qu’un administrateur de Talvo n’a pas encore envoyé. Personne d’autre n’a cette clé.',
    kept: {
      en: 'Until it is sent or discarded, or the operator signs out',
      fr: 'Jusqu’à l’envoi, à l’abandon ou à la déconnexion de l’administrateur',
    },
  },
  adminHealthGroups: {
    en: 'Which groups of sources are folded in the panel of Talvo’s own operators. Nobody else has it.',
    fr: 'Les groupes de sources repliés dans le panneau d’administration de Talvo. Personne d’autre n’a cette clé.',
    kept: UNTIL_CLEARED,
  },
  missionView: MISSION,
  missionDecisionSort: MISSION,
  missionDecisionSeverity: MISSION,
  missionDecisionSource: MISSION,
  missionFindingSort: MISSION,
  missionFindingSeverity: MISSION,
  missionFindingSource: MISSION,

  updateLog: {
    en: 'The last 20 steps of the phone app’s updates, to find out why one failed.',
    fr: 'Les 20 dernières étapes des mises à jour de l’application mobile, pour comprendre un échec.',
    kept: UNTIL_CLEARED,
  },
  updatePromptedFor: {
    en: 'The new version that you have been offered, so that you are asked once.',
    fr: 'La nouvelle version qui vous a été proposée, pour que la question ne revienne pas.',
    kept: TAB_SESSION,
  },
  workerReloaded: {
    en: 'That this tab has reloaded for a new version, so that it doesn’t do so again and again.',
    fr: 'Indique que cet onglet s’est rechargé pour une nouvelle version, pour qu’il ne le fasse pas sans fin.',
    kept: TAB_SESSION,
  },
  quote: {
    name: 'talvo_q_*',
    storage: 'sessionStorage',
    en: 'The price of a security, so that a reload within the minute doesn’t ask for it again.',
    fr: 'Le cours d’un titre, pour qu’une page rechargée dans la minute ne le redemande pas.',
    kept: TAB_SESSION,
  },
  fundFees: {
    en: 'The management fees of funds that have been looked up.',
    fr: 'Les frais de gestion des fonds déjà consultés.',
    kept: TAB_SESSION,
  },
  knownDeparture: {
    en: 'The last sign-out that this tab knows of, so that nothing of a person who has left stays in it.',
    fr: 'La dernière déconnexion connue de cet onglet, pour que rien n’y reste d’une personne qui est partie.',
    kept: TAB_SESSION,
  },
  playedAnimation: {
    name: 'talvo-anim-*',
    storage: 'sessionStorage',
    en: 'Which opening animations have played, so that each plays once.',
    fr: 'Les animations d’ouverture déjà jouées, pour que chacune ne joue qu’une fois.',
    kept: TAB_SESSION,
  },

  statisticsChoice: {
    name: '__ph_opt_in_out_* (PostHog)',
    storage: 'localStorage',
    en: 'That you turned usage statistics off after having allowed them, so that nothing more is recorded.',
    fr: 'Indique que vous avez refusé les statistiques d’utilisation après les avoir acceptées, pour que plus rien ne soit enregistré.',
    kept: UNTIL_CLEARED,
  },
  statisticsOfTab: {
    name: 'ph_* (PostHog, per tab)',
    storage: 'sessionStorage',
    category: 'analytics',
    en: 'Tells the usage statistics which tab a visit happens in and how it began. Written only with the Analytics consent.',
    fr: 'Indique aux statistiques d’utilisation dans quel onglet se déroule une visite et comment elle a commencé. Écrit seulement si vous acceptez les statistiques.',
    kept: TAB_SESSION,
  },
} satisfies Rows
