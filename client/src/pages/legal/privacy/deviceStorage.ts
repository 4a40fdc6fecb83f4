import { STORAGE_KEYS } from '../../../data/storageKeys'
import { type LegalSection, PRIVACY_MAIL, SITE_NAME } from '../legalDocument'

/** What stays on a person's device, and which part of it they can refuse. */
export const DEVICE_STORAGE: LegalSection = {
  number: '5',
  title: { en: 'Cookies and local storage', fr: 'Témoins et stockage local' },
  blocks: [
    {
      en: `**HTTP cookies.** We use none for tracking. Our authentication provider keeps you signed in with a few necessary cookies or local storage, here under the key \`${STORAGE_KEYS.authSession}\`. Signing in requires it, and it can’t be turned off while you are signed in.`,
      fr: `**Témoins HTTP.** Aucun ne sert au suivi. Notre fournisseur d’authentification garde votre session ouverte au moyen de quelques témoins nécessaires ou du stockage local, ici sous la clé \`${STORAGE_KEYS.authSession}\`. La connexion l’exige, et il est impossible de s’en passer tant que votre session est ouverte.`,
    },
    {
      en: '**Consent banner** (Law 25 §8.2, PIPEDA Principle 4.3, CASL §7). On your first visit and after every update of this policy, a banner asks which of three categories of local storage you allow. Until you choose, only necessary storage is active, apart from the columns of your portfolio if you change them. We ask again at least every 12 months. You can change your choice at any time on the [cookie page](/cookies) or, when signed in, under Settings\u00a0→ Security\u00a0→ My\u00a0Data\u00a0→ Cookie preferences.',
      fr: '**Bandeau de consentement** (Loi 25 art. 8.2, LPRPDE principe 4.3, LCAP art. 7). À votre première visite et après chaque mise à jour de cette politique, un bandeau vous demande lesquelles des trois catégories de stockage local vous acceptez. Jusqu’à votre choix, rien d’autre que le nécessaire n’est stocké, sauf les colonnes de votre portefeuille si vous les modifiez. Nous reposons la question au moins tous les 12 mois. Vous pouvez changer d’avis à tout moment sur la [page des témoins](/cookies) ou, quand votre session est ouverte, dans Paramètres\u00a0→ Sécurité\u00a0→ Mes\u00a0données\u00a0→ Préférences de témoins.',
    },
    [
      {
        en: '**Necessary** (always on, no opt-out). The state of your sign-in, your language, theme and font, and the record of your consent. Also what you ask Talvo to keep (your portfolios, your saved retirement plans, your answers to the financial health score) and small settings, such as whether your data is synced, which sections you closed and how you ordered the calculators. Nothing here tracks you, and none of it can be refused while you use the Service.',
        fr: '**Nécessaire** (toujours actif, sans refus possible). L’état de votre connexion, votre langue, votre thème et votre police, ainsi que la preuve de votre consentement. Aussi ce que vous confiez à Talvo (vos portefeuilles, vos plans de retraite enregistrés, vos réponses au score de santé financière) et de petits réglages, comme l’activation de la synchronisation, les sections que vous avez fermées et l’ordre de vos calculateurs. Rien de cela ne sert à vous suivre, et rien ne peut en être refusé tant que vous utilisez le Service.',
      },
      {
        en: '**Preferences** (opt-in). Automatic saving in each calculator, the shared financial profile (what you save once and reuse in several tools), the layout of the sidebar, the state of the welcome steps, and how you last signed in. Without this consent none of these is stored on your device, so each calculator opens empty on each visit, apart from what your account itself fills in. The columns of your portfolio belong here too, but they are stored once you change them, whatever you chose. Turning Preferences off deletes them.',
        fr: '**Préférences** (sur consentement). La sauvegarde automatique de chaque calculateur, le profil financier partagé (ce que vous enregistrez une fois et réutilisez dans plusieurs outils), la disposition de la barre latérale, l’état des étapes de bienvenue et votre dernière façon de vous connecter. Sans ce consentement, rien de cela n’est conservé sur votre appareil\u00a0: chaque calculateur s’ouvre vide à chaque visite, sauf ce que votre compte lui-même y inscrit. Les colonnes de votre portefeuille en font aussi partie, mais elles sont conservées dès que vous les modifiez, quel que soit votre choix. Désactiver les préférences les efface.',
      },
      {
        en: '**Analytics** (opt-in). Usage statistics and session replays by PostHog, which help us find where people get lost and what crashes, and the source of your visit. If you arrive through a link with a campaign tag (from an advertisement, a newsletter or a partner’s site), the tag is held in memory only, until you decide. Decline, and it is dropped and never stored on your device. The first source ever recorded for you stands; later ones don’t replace it. Without this consent PostHog receives nothing: no request is sent, and no usage data leaves your device except the anonymous logs named in section 2.7. If you withdraw it, you get a new anonymous identifier, which cuts the link to your earlier visits.',
        fr: '**Statistiques** (sur consentement). Les statistiques d’utilisation et les enregistrements de session de PostHog, qui nous aident à voir où l’on se perd et ce qui plante, ainsi que la provenance de votre visite. Si vous arrivez par un lien portant une étiquette de campagne (publicité, infolettre ou site d’un partenaire), cette étiquette reste uniquement en mémoire jusqu’à votre décision. Si vous refusez, elle est effacée et n’est jamais conservée sur votre appareil. La première provenance enregistrée demeure\u00a0: les suivantes ne la remplacent pas. Sans ce consentement, PostHog ne reçoit rien\u00a0: aucune requête n’est envoyée, et aucune donnée d’utilisation ne quitte votre appareil, sauf les relevés anonymes décrits à la section 2.7. Si vous retirez ce consentement, vous recevez un nouvel identifiant anonyme, ce qui rompt le lien avec vos visites précédentes.',
      },
    ],
    {
      en: '**Copy on our server.** When you are signed in, your choice is copied to a private table, `user_cookie_consent`, which forms part of the legal evidence of consent (Law 25 art. 13). What you choose about Analytics then applies on your other devices too. What you choose about Preferences is taken over only by a device on which nobody has answered yet. The copy holds at most a shortened IP address (/24 for IPv4, /48 for IPv6) and the family of your browser and operating system, never the full address or the full user agent. If you have no account, nothing is copied: your choice stays on your device (Law 25 art. 17, minimisation).',
      fr: '**Copie sur notre serveur.** Quand votre session est ouverte, votre choix est copié dans une table privée, `user_cookie_consent`, qui fait partie de la preuve légale du consentement (Loi 25 art. 13). Votre choix concernant les statistiques s’applique alors aussi sur vos autres appareils. Celui qui concerne les préférences n’est repris que sur un appareil où personne n’a encore répondu. La copie contient tout au plus une adresse IP tronquée (/24 en IPv4, /48 en IPv6) et la famille de votre navigateur et de votre système d’exploitation, jamais l’adresse complète ni l’agent utilisateur complet. Si vous n’avez pas de compte, rien n’est copié\u00a0: votre choix reste sur votre appareil (Loi 25 art. 17, minimisation).',
    },
    {
      en: `**Complete list.** Every cookie and local-storage key, with its purpose and how long it is kept, is listed at [${SITE_NAME}/cookies](/cookies). Your full consent history is available on request at ${PRIVACY_MAIL}.`,
      fr: `**Liste complète.** Chaque témoin et chaque clé de stockage local, avec son utilité et sa durée de conservation, figure à [${SITE_NAME}/cookies](/cookies). L’historique complet de vos consentements est offert sur demande à ${PRIVACY_MAIL}.`,
    },
  ],
}
