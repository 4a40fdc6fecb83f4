import { type Row, type Rows, TAB_SESSION, UNTIL_CLEARED, WITH_ACCOUNT } from './row'

const UNTIL_SIGN_OUT = { en: 'Until you sign out', fr: 'Jusqu’à la déconnexion' }

const FORMER: Row = {
  en: 'No longer written. An older version of Talvo may have left it here.',
  fr: 'N’est plus écrit. Une ancienne version de Talvo peut l’avoir laissé ici.',
  kept: WITH_ACCOUNT,
}

const SAVED_PLANS_KEPT = {
  en: 'Until you delete the plans, turn off Preferences or delete your account',
  fr: 'Jusqu’à ce que vous supprimiez les plans, refusiez les préférences ou supprimiez votre compte',
}

/** A person's own figures, and what keeps them in step with their account. */
export const FIGURE_ROWS = {
  portfolios: {
    en: 'Your portfolios: holdings, accounts, debts and the prices last seen. Without cloud sync this is the only copy.',
    fr: 'Vos portefeuilles\u00a0: titres, comptes, dettes et derniers cours connus. Sans synchronisation, c’est la seule copie.',
    kept: WITH_ACCOUNT,
  },
  unsavedPortfolios: {
    en: 'What you entered last, in case the page closes before your portfolios are saved.',
    fr: 'Vos dernières saisies, au cas où la page se fermerait avant l’enregistrement de vos portefeuilles.',
    kept: { en: 'Until your portfolios are saved', fr: 'Jusqu’à l’enregistrement de vos portefeuilles' },
  },
  unreadablePortfolios: {
    en: 'A damaged copy of your portfolios, set aside so that nothing is lost.',
    fr: 'Une copie endommagée de vos portefeuilles, mise de côté pour que rien ne soit perdu.',
    kept: WITH_ACCOUNT,
  },
  unreadableTold: {
    en: 'Which damaged copy you have been told about, so that you hear of it once.',
    fr: 'La copie endommagée dont vous avez été avisé, pour que vous ne le soyez qu’une fois.',
    kept: WITH_ACCOUNT,
  },
  legacyHoldings: {
    en: 'The holdings of your current portfolio as one list, in the form that older versions of Talvo read.',
    fr: 'Les titres de votre portefeuille actuel en une seule liste, sous la forme que lisent les anciennes versions de Talvo.',
    kept: WITH_ACCOUNT,
  },
  cloudPortfolioId: {
    en: 'Which copy in the cloud your portfolio belongs to.',
    fr: 'La copie dans le nuage à laquelle correspond votre portefeuille.',
    kept: UNTIL_SIGN_OUT,
  },
  targetAllocations: FORMER,
  portfolioHash: FORMER,
  scoreAnswers: {
    en: 'Your answers to the financial health score, so that you find them again.',
    fr: 'Vos réponses au score de santé financière, pour que vous les retrouviez.',
    kept: WITH_ACCOUNT,
  },
  savedFirePlans: {
    en: 'The retirement plans that you saved under a name.',
    fr: 'Les plans de retraite que vous avez enregistrés sous un nom.',
    kept: SAVED_PLANS_KEPT,
  },
  savedDrawdownPlans: {
    en: 'The plans for drawing your savings down that you saved under a name.',
    fr: 'Les plans de retraits que vous avez enregistrés sous un nom.',
    kept: SAVED_PLANS_KEPT,
  },
  plansOfAbsent: {
    name: 'tool_<session>_*_plans',
    storage: 'localStorage',
    en: 'The plans that you saved under a name, while you are signed out. They are tied to your account, and come back when you sign in again on this device.',
    fr: 'Les plans que vous avez enregistrés sous un nom, pendant que votre session est fermée. Ils sont liés à votre compte et reviennent à votre prochaine connexion sur cet appareil.',
    kept: {
      en: 'Until you sign in again, or Preferences are turned off',
      fr: 'Jusqu’à votre prochaine connexion, ou au refus des préférences',
    },
  },
  marketSnapshot: {
    en: 'The last exchange rates, for when newer ones can’t be fetched.',
    fr: 'Les derniers taux de change, pour les moments où il est impossible d’en obtenir de plus récents.',
    kept: UNTIL_CLEARED,
  },

  syncEnabled: {
    en: 'Whether your portfolios are synced with your account, or when you asked for that without one.',
    fr: 'Indique si vos portefeuilles sont synchronisés avec votre compte, ou quand vous l’avez demandé sans en avoir un.',
    kept: WITH_ACCOUNT,
  },
  prefsSync: {
    en: 'Whether theme, language and font follow you to your other devices.',
    fr: 'Indique si le thème, la langue et la police vous suivent sur vos autres appareils.',
    kept: UNTIL_SIGN_OUT,
  },
  columnsSync: {
    en: 'Whether the columns of your portfolio follow you to your other devices.',
    fr: 'Indique si les colonnes de votre portefeuille vous suivent sur vos autres appareils.',
    kept: UNTIL_SIGN_OUT,
  },
  personalSyncEnabled: {
    en: 'Whether your financial profile follows you to your other devices.',
    fr: 'Indique si votre profil financier vous suit sur vos autres appareils.',
    kept: UNTIL_SIGN_OUT,
  },
  prefsPulledAt: {
    en: 'When your account was last asked for your theme, language and font.',
    fr: 'Le moment où votre thème, votre langue et votre police ont été demandés à votre compte pour la dernière fois.',
    kept: UNTIL_SIGN_OUT,
  },
  columnsPulledAt: {
    en: 'When your account was last asked for your columns.',
    fr: 'Le moment où vos colonnes ont été demandées à votre compte pour la dernière fois.',
    kept: UNTIL_SIGN_OUT,
  },
  agreedSettings: {
    en: 'The settings that this device and your account last had in common, to tell which of them has changed.',
    fr: 'Les derniers réglages que cet appareil et votre compte avaient en commun, pour savoir lequel des deux a changé.',
    kept: UNTIL_SIGN_OUT,
  },

  lastUserId: {
    en: 'The identifier of the account whose figures are on this device, so that nobody else gets to see them.',
    fr: 'L’identifiant du compte dont les valeurs se trouvent sur cet appareil, pour que personne d’autre ne les voie.',
    kept: UNTIL_SIGN_OUT,
  },
  lastDeparture: {
    en: 'When somebody last signed out here, so that pages left open forget their figures too.',
    fr: 'Le moment de la dernière déconnexion sur cet appareil, pour que les pages restées ouvertes oublient aussi les valeurs.',
    kept: UNTIL_CLEARED,
  },
  aiConsent: {
    en: 'Whether you allow the AI assistant to be told what you hold.',
    fr: 'Indique si vous acceptez que l’assistant IA reçoive le contenu de votre portefeuille.',
    kept: { en: '12 months, or until you sign out', fr: '12 mois, ou jusqu’à la déconnexion' },
  },

  pendingTool: {
    en: 'The calculator that you asked for before signing in, so that it opens afterwards.',
    fr: 'Le calculateur que vous avez demandé avant de vous connecter, pour qu’il s’ouvre ensuite.',
    kept: TAB_SESSION,
  },
  fireHandoff: {
    en: 'What the retirement calculator hands over to the drawdown planner: savings, ages and rates.',
    fr: 'Ce que le calculateur de retraite transmet au plan de retraits\u00a0: épargne, âges et taux.',
    kept: { en: 'Until the planner opens', fr: 'Jusqu’à l’ouverture du plan de retraits' },
  },
} satisfies Rows
