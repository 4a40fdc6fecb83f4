import { type Row, type Rows, TAB_SESSION, UNTIL_CLEARED, WITH_ACCOUNT } from './row'

const FORM_KEPT = {
  en: 'Signed in, 1 year after you last opened the calculator\u00a0· 24 hours without an account, then deleted',
  fr: 'Si vous êtes connecté, 1 an après la dernière ouverture du calculateur\u00a0· 24 heures sans compte, puis supprimé',
}

/** The three keys with this beginning share one row. */
const COLUMNS: Row = {
  name: 'finance_cell_*',
  category: 'preferences',
  en: 'Which columns your portfolio shows, their order and the table view you chose. Stored once you change them, even without the Preferences consent, and deleted when you turn it off.',
  fr: 'Les colonnes affichées dans votre portefeuille, leur ordre et la vue choisie pour le tableau. Stockés dès que vous les modifiez, même si vous n’avez pas accepté les préférences, et supprimés quand vous les désactivez.',
  kept: UNTIL_CLEARED,
}

/** What most people look for. */
export const MAIN_ROWS = {
  cookieConsent: {
    en: 'Stores your cookie choice. The consent system itself needs it. After 12 months Talvo asks again: until you answer, it still uses what you let it keep, but keeps nothing new and sends no usage statistics. If you refuse, all of it is deleted.',
    fr: 'Conserve votre choix concernant les témoins. Le système de consentement lui-même en a besoin. Après 12 mois, Talvo repose la question\u00a0: jusqu’à votre réponse, il utilise encore ce que vous lui aviez permis de garder, mais ne garde rien de nouveau et n’envoie aucune statistique d’utilisation. Si vous refusez, tout cela disparaît.',
    kept: {
      en: '12 months, then until you answer again',
      fr: '12 mois, puis jusqu’à votre nouvelle réponse',
    },
  },
  theme: {
    en: 'Remembers your theme: Linen, Azure, Obsidian or Forest.',
    fr: 'Retient votre thème\u00a0: Linen, Azure, Obsidian ou Forêt.',
    kept: UNTIL_CLEARED,
  },
  language: {
    en: 'Remembers your language: EN or FR.',
    fr: 'Retient votre langue\u00a0: FR ou EN.',
    kept: UNTIL_CLEARED,
  },
  font: {
    en: 'Remembers your font, including the accessibility fonts OpenDyslexic and Atkinson Hyperlegible.',
    fr: 'Retient votre police, y compris les polices d’accessibilité OpenDyslexic et Atkinson Hyperlegible.',
    kept: UNTIL_CLEARED,
  },
  authSession: {
    en: 'Your sign-in session, as a JSON Web Token. Without it you couldn’t stay signed in. While you sign in, a second key that ends in “-code-verifier” proves that the answer belongs to you.',
    fr: 'Votre session de connexion, sous forme de jeton JSON Web Token. Sans elle, vous ne pourriez pas rester connecté. Pendant la connexion, une seconde clé qui finit par «\u00a0-code-verifier\u00a0» prouve que la réponse vous revient.',
    kept: {
      en: 'Session + refresh token TTL',
      fr: 'Session + TTL du jeton de rafraîchissement',
    },
  },
  staySignedIn: {
    en: 'Your choice for “Remember this device” when you sign in. When it is off, this device signs out once it hasn’t been used for longer than the time shown there, whether the page was left open or closed.',
    fr: 'Votre choix pour «\u00a0Se souvenir de cet appareil\u00a0» à la connexion. Quand l’option est désactivée, l’appareil se déconnecte s’il n’a pas servi pendant plus longtemps que la durée indiquée, que la page soit restée ouverte ou non.',
    kept: UNTIL_CLEARED,
  },
  lastSeenAt: {
    en: 'Used only while “Remember this device” is off: when this device was last used, to measure how long you were away.',
    fr: 'Utilisé seulement quand «\u00a0Se souvenir de cet appareil\u00a0» est désactivé\u00a0: le moment de la dernière utilisation de l’appareil, pour mesurer la durée de votre absence.',
    kept: { en: 'Cleared on every return', fr: 'Effacé à chaque retour' },
  },
  appLockEnabled: {
    en: 'Whether “Lock the app” is on in the Android app. It stays after you sign out, so that signing out never switches the lock off.',
    fr: 'Indique si «\u00a0Verrouiller l’application\u00a0» est activé dans l’application Android. Ce choix reste après la déconnexion\u00a0: se déconnecter ne désactive jamais le verrou.',
    kept: UNTIL_CLEARED,
  },
  widgetMasked: {
    en: 'Your choice for “Hide the amounts” in the Android home-screen widget. Stored once you have used that switch; until then the widget follows the app lock.',
    fr: 'Votre choix pour «\u00a0Masquer les montants\u00a0» dans le widget de l’écran d’accueil Android. Stocké dès que vous avez utilisé cette option; d’ici là, le widget suit le verrou de l’application.',
    kept: UNTIL_CLEARED,
  },
  hapticsEnabled: {
    en: 'Whether “Touch feedback” is on in the Android app. It is on by default, and your choice stays after you sign out.',
    fr: 'Indique si «\u00a0Retour tactile\u00a0» est activé dans l’application Android. Il l’est par défaut, et votre choix reste après la déconnexion.',
    kept: UNTIL_CLEARED,
  },
  heldCopy: {
    name: 'talvo_held:* (held copy)',
    en: 'When this device is signed out from another one, or your session ends on its own, your portfolio and profile figures move here, out of reach of anybody else who uses the device. They move back when you sign in again. They are hidden, not erased: the copy goes when another account’s figures have to be set aside here, or when you clear the site’s data.',
    fr: 'Quand cet appareil est déconnecté depuis un autre, ou que votre session se termine d’elle-même, les valeurs de votre portefeuille et de votre profil sont mises ici, hors de portée des autres personnes qui utilisent l’appareil. Elles reviennent à votre prochaine connexion. Elles sont masquées, pas effacées\u00a0: la copie disparaît quand les valeurs d’un autre compte doivent être mises de côté ici ou quand vous effacez les données du site.',
    kept: {
      en: 'Until you sign in again, another account’s figures have to be set aside, or the site data is cleared',
      fr: 'Jusqu’à votre prochaine connexion, à la mise de côté des valeurs d’un autre compte, ou à l’effacement des données du site',
    },
  },
  heldManifest: {
    en: 'Whose held copy it is (a short hash, not the account’s identifier), when it was set aside and why. The sign-in window can then say what happened, and only the same account gets the copy back.',
    fr: 'À qui appartient la copie retenue (une courte empreinte, pas l’identifiant du compte), quand et pourquoi elle a été mise de côté. La fenêtre de connexion peut ainsi expliquer ce qui s’est passé, et seul le même compte retrouve la copie.',
    kept: { en: 'Same as the held copy', fr: 'Même durée que la copie retenue' },
  },
  toolSession: {
    name: 'toolsess_<session>_* (per tool)',
    storage: 'sessionStorage',
    en: 'Keeps what you typed while you switch between calculators and come back. It is tied to your account, so another account can’t load it. Without an account nothing ties it: two people who share one open tab can see each other’s entries.',
    fr: 'Garde vos saisies pendant que vous passez d’un calculateur à l’autre. Elles sont liées à votre compte\u00a0: un autre compte ne peut pas les charger. Sans compte, rien ne les lie\u00a0: deux personnes qui partagent un onglet ouvert peuvent voir les saisies l’une de l’autre.',
    kept: TAB_SESSION,
  },
  toolForm: {
    name: 'tool_<session>_* (per tool)',
    category: 'preferences',
    en: 'Saves what you typed in a calculator for your next visit, only with the Preferences consent. Each key is tied to the account that typed it, so another account can’t load it. Without an account they share one anonymous key, which is why they are deleted after 24 hours.',
    fr: 'Enregistre vos saisies dans un calculateur pour votre prochaine visite, seulement si vous acceptez les préférences. Chaque clé est liée au compte qui a fait la saisie\u00a0: un autre compte ne peut pas la charger. Sans compte, les saisies partagent une clé anonyme; c’est pourquoi elles sont supprimées après 24 heures.',
    kept: FORM_KEPT,
  },
  sharedToolFigures: {
    name: 'tool_<session>_*_shared',
    storage: 'localStorage',
    category: 'preferences',
    en: 'Figures that several calculators share, such as your age and income, as they stood when the form was saved. The calculator can then tell you what has changed since. Tied to your account in the same way.',
    fr: 'Les valeurs que plusieurs calculateurs partagent, comme l’âge et le revenu, telles qu’elles étaient à l’enregistrement du formulaire. Le calculateur peut ainsi vous dire ce qui a changé depuis. Liées à votre compte de la même façon.',
    kept: FORM_KEPT,
  },
  columnPreset: COLUMNS,
  columnVisibility: COLUMNS,
  columnOrder: COLUMNS,
  sharedProfile: {
    category: 'preferences',
    en: 'Your financial profile (age, income, region and the like), which fills in several calculators. It is written and read only with the Preferences consent.',
    fr: 'Votre profil financier (âge, revenu, région, etc.), qui préremplit plusieurs calculateurs. Il n’est écrit et lu que si vous acceptez les préférences.',
    kept: WITH_ACCOUNT,
  },
  sidebarPrefs: {
    category: 'preferences',
    en: 'Whether the sidebar stays open, and whether it has introduced itself. Written only with the Preferences consent.',
    fr: 'Indique si la barre latérale reste ouverte et si elle s’est déjà présentée. Écrit seulement si vous acceptez les préférences.',
    kept: UNTIL_CLEARED,
  },
  lastSigninMethod: {
    category: 'preferences',
    en: 'How you last signed in on this device (Google, password or e-mail link), which the sign-in window marks “Last used”. The method only, never your e-mail address. Written only with the Preferences consent.',
    fr: 'Votre dernière façon de vous connecter sur cet appareil (Google, mot de passe ou lien par courriel), que la fenêtre de connexion marque «\u00a0Dernière fois\u00a0». La méthode seulement, jamais votre adresse courriel. Écrit seulement si vous acceptez les préférences.',
    kept: {
      en: 'Until you turn off Preferences or delete your account',
      fr: 'Jusqu’à ce que vous refusiez les préférences ou supprimiez votre compte',
    },
  },
  onboardingDone: {
    category: 'preferences',
    en: 'Whether you have been through the welcome steps, so that they don’t come back. Written only with the Preferences consent.',
    fr: 'Indique si vous avez terminé les étapes de bienvenue, pour qu’elles ne reviennent pas. Écrit seulement si vous acceptez les préférences.',
    kept: UNTIL_CLEARED,
  },
  updatePlatform: {
    en: 'Whether Talvo runs in the phone app or in a browser, so that updates fetch the right version for the device.',
    fr: 'Indique si Talvo s’exécute dans l’application mobile ou dans un navigateur, pour que les mises à jour cherchent la bonne version pour l’appareil.',
    kept: UNTIL_CLEARED,
  },
  visitSource: {
    name: { en: 'Visit source', fr: 'Provenance de la visite' },
    storage: 'memory',
    category: 'analytics',
    en: 'When you arrive through a tagged link (an ad, a newsletter, a partner’s site), the tag is read from the address bar and held in the page’s memory while you decide about cookies. Decline Analytics and it is thrown away; nothing is written to your device. Accept, and it goes to PostHog, to tell which campaigns bring people. The first source ever seen wins over any later one.',
    fr: 'Quand vous arrivez par un lien étiqueté (une publicité, une infolettre, le site d’un partenaire), l’étiquette est lue dans la barre d’adresse et gardée dans la mémoire de la page pendant que vous décidez. Si vous refusez les statistiques, elle est jetée et rien n’est écrit sur votre appareil. Si vous les acceptez, elle est envoyée à PostHog, pour savoir quelles campagnes amènent des gens. La première provenance connue l’emporte sur les suivantes.',
    kept: {
      en: 'Until the tab closes — or immediately, if you decline',
      fr: 'Jusqu’à la fermeture de l’onglet — ou tout de suite, si vous refusez',
    },
  },
  statistics: {
    name: 'ph_* (PostHog)',
    storage: 'localStorage',
    category: 'analytics',
    en: 'Usage statistics: pages viewed, features used, errors met. Amounts and the names you give to accounts or debts are hidden; ticker symbols, such as those of your holdings, can be sent. Written only with the Analytics consent.',
    fr: 'Statistiques d’utilisation\u00a0: pages vues, fonctions utilisées, erreurs rencontrées. Les montants et les noms que vous donnez à vos comptes ou à vos dettes sont masqués; les symboles boursiers, comme ceux de vos placements, peuvent être envoyés. Écrit seulement si vous acceptez les statistiques.',
    kept: UNTIL_CLEARED,
  },
  recordings: {
    name: 'posthog (session replay)',
    storage: 'localStorage',
    category: 'analytics',
    en: 'Session recordings, to find faults in the interface. They go to PostHog, which keeps them for the time shown here; your device only notes, in the key above, how far the current one has come. Every financial value is masked before it leaves your device. Only with the Analytics consent.',
    fr: 'Enregistrements de session, pour trouver les défauts de l’interface. Ils vont chez PostHog, qui les garde pendant la durée indiquée ici; votre appareil note seulement, dans la clé ci-dessus, où en est l’enregistrement en cours. Toute valeur financière est masquée avant de quitter votre appareil. Seulement si vous acceptez les statistiques.',
    kept: { en: '30 days', fr: '30 jours' },
  },
} satisfies Rows
