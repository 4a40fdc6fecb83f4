import type { LegalSection } from '../legalDocument'

/** What we learn about a person, and when. */
export const COLLECTED: readonly LegalSection[] = [
  { number: '2', title: { en: 'Information we collect', fr: 'Renseignements recueillis' }, blocks: [] },
  {
    number: '2.1',
    title: { en: 'Account information', fr: 'Renseignements du compte' },
    blocks: [
      {
        en: 'When you create an account, and while you use it, we collect:',
        fr: 'Quand vous créez un compte, puis quand vous l’utilisez, nous recueillons\u00a0:',
      },
      [
        { en: 'your e-mail address;', fr: 'votre adresse courriel;' },
        {
          en: 'your password, stored only in hashed form: we never see it or store it in plain text;',
          fr: 'votre mot de passe, conservé seulement sous forme hachée\u00a0: nous ne le voyons et ne le conservons jamais en clair;',
        },
        {
          en: 'your username, generated automatically or chosen by you;',
          fr: 'votre nom d’utilisateur, généré automatiquement ou choisi par vous;',
        },
        { en: 'your display name (optional);', fr: 'votre nom affiché (facultatif);' },
        {
          en: 'what brings you to Talvo and how you heard of it, if you say so in the welcome steps;',
          fr: 'ce qui vous amène chez Talvo et comment vous en avez entendu parler, si vous le dites aux étapes de bienvenue;',
        },
        {
          en: 'the devices on which you are signed in, each with its browser, system, IP address and last use, so that you can end a session that isn’t yours;',
          fr: 'les appareils où votre session est ouverte, avec leur navigateur, leur système, leur adresse IP et leur dernière utilisation, pour que vous puissiez fermer une session qui n’est pas la vôtre;',
        },
        {
          en: 'the key that you share with your authenticator app, if you turn on two-factor authentication;',
          fr: 'la clé partagée avec votre application d’authentification, si vous activez l’authentification à deux facteurs;',
        },
        {
          en: 'your newsletter subscription, which needs an e-mail address but no account.',
          fr: 'votre abonnement à l’infolettre, qui demande une adresse courriel, mais pas de compte.',
        },
      ],
    ],
  },
  {
    number: '2.2',
    title: { en: 'Financial profile (optional)', fr: 'Profil financier (facultatif)' },
    blocks: [
      {
        en: 'For calculations and projections that fit your situation, you can give:',
        fr: 'Pour des calculs et des projections adaptés à votre situation, vous pouvez indiquer\u00a0:',
      },
      [
        { en: 'your annual income or salary;', fr: 'votre revenu ou salaire annuel;' },
        {
          en: 'your province of residence, for tax calculations;',
          fr: 'votre province de résidence, pour les calculs d’impôt;',
        },
        {
          en: 'your year of birth, for retirement projections;',
          fr: 'votre année de naissance, pour les projections de retraite;',
        },
        {
          en: 'the rate of return and the inflation rate that you expect;',
          fr: 'le taux de rendement et le taux d’inflation que vous prévoyez;',
        },
        {
          en: 'your monthly expenses, emergency savings and debts other than a mortgage, for the financial health score.',
          fr: 'vos dépenses mensuelles, votre fonds d’urgence et vos dettes autres qu’une hypothèque, pour le score de santé financière.',
        },
      ],
      {
        en: 'If you have an account, it keeps these figures and brings them to your other devices, unless you switch off the sync of your financial profile in the settings. What it has by then stays until you delete your cloud data in the settings.',
        fr: 'Si vous avez un compte, il conserve ces données et les transmet à vos autres appareils, sauf si vous désactivez la synchronisation de votre profil financier dans les paramètres. Ce qu’il contient alors y reste jusqu’à ce que vous supprimiez vos données du nuage dans les paramètres.',
      },
    ],
  },
  {
    number: '2.3',
    title: { en: 'Portfolio data', fr: 'Données de portefeuille' },
    blocks: [
      { en: 'For the portfolio tracker, we use:', fr: 'Le suivi de portefeuille utilise\u00a0:' },
      [
        {
          en: 'the ticker symbols, numbers of shares and account names that you enter, with what you paid and what you owe on an account if you add it;',
          fr: 'les symboles boursiers, les nombres de parts et les noms de comptes que vous entrez, ainsi que le prix payé et les dettes liées à un compte si vous les ajoutez;',
        },
        {
          en: 'portfolio valuations, obtained from outside providers of financial data;',
          fr: 'la valeur du portefeuille, obtenue de fournisseurs externes de données financières;',
        },
        {
          en: 'if we can’t read your broker’s file yet and you ask to hear when we can: your e-mail address, the broker’s name, your note, and the size, encoding and first line of the file. The whole file comes with them only if you agree, with its account numbers hidden.',
          fr: 'si nous ne savons pas encore lire le fichier de votre courtier et que vous demandez à être avisé\u00a0: votre adresse courriel, le nom du courtier, votre note ainsi que la taille, l’encodage et la première ligne du fichier. Le fichier entier nous parvient seulement si vous l’acceptez, avec ses numéros de compte masqués.',
        },
      ],
    ],
  },
  {
    number: '2.4',
    title: { en: 'Preferences', fr: 'Préférences' },
    blocks: [
      { en: 'We remember:', fr: 'Nous retenons\u00a0:' },
      [
        { en: 'your language (English or French);', fr: 'votre langue (français ou anglais);' },
        { en: 'your theme (light or dark);', fr: 'votre thème (clair ou sombre);' },
        { en: 'your font;', fr: 'votre police de caractères;' },
        {
          en: 'which table columns you show, and their order;',
          fr: 'les colonnes affichées dans les tableaux, et leur ordre;',
        },
        {
          en: 'what else you enter in the calculators, stored locally on your device.',
          fr: 'vos autres saisies dans les calculateurs, conservées localement sur votre appareil.',
        },
      ],
    ],
  },
  {
    number: '2.5',
    title: { en: 'Consent records', fr: 'Preuves de consentement' },
    blocks: [
      {
        en: 'When you accept the terms of use and the privacy policy, we record:',
        fr: 'Quand vous acceptez les conditions d’utilisation et la politique de confidentialité, nous consignons\u00a0:',
      },
      [
        { en: 'which document, and the date of its version;', fr: 'le document et la date de sa version;' },
        {
          en: 'the date and time at which you accepted it;',
          fr: 'la date et l’heure de votre acceptation;',
        },
        {
          en: 'your user ID and e-mail address.',
          fr: 'votre identifiant d’utilisateur et votre adresse courriel.',
        },
      ],
      {
        en: 'We keep this record to show that we obtained valid consent, as the law requires.',
        fr: 'Nous gardons cette preuve pour démontrer que le consentement a été obtenu valablement, comme la loi l’exige.',
      },
    ],
  },
  {
    number: '2.6',
    title: { en: 'Technical and error data', fr: 'Données techniques et erreurs' },
    blocks: [
      {
        en: 'When an error occurs, we may collect:',
        fr: 'Quand une erreur survient, nous pouvons recueillir\u00a0:',
      },
      [
        {
          en: 'the type of the error, its message and its stack trace;',
          fr: 'le type de l’erreur, son message et sa trace d’exécution;',
        },
        { en: 'your browser’s user agent;', fr: 'l’agent utilisateur de votre navigateur;' },
        { en: 'the URL at which it occurred;', fr: 'l’URL où elle s’est produite;' },
        { en: 'your IP address;', fr: 'votre adresse IP;' },
        {
          en: 'your user ID, if you are signed in.',
          fr: 'votre identifiant d’utilisateur, si votre session est ouverte.',
        },
      ],
      {
        en: 'When you send us feedback, we receive your rating and message with your user ID, your browser, platform, language and window width, and what you had entered in the calculator, so that we can see the same thing.',
        fr: 'Quand vous nous envoyez un commentaire, nous recevons votre note et votre message avec votre identifiant d’utilisateur, votre navigateur, votre plateforme, votre langue, la largeur de votre fenêtre et vos saisies dans le calculateur, pour voir la même chose que vous.',
      },
    ],
  },
  {
    number: '2.7',
    title: { en: 'Analytics data', fr: 'Données statistiques' },
    blocks: [
      {
        en: 'Analytics describe how the Service is used as a whole. Financial values are masked in session recordings. Your identity is pseudonymised: you appear under a random identifier or, once signed in, under your username. The data serves only to improve the Service. Two anonymous logs don’t depend on your choice: when you complete the public financial health score, we receive the score, the vital sign to begin with and the guides suggested to you; when a form checks that you aren’t a robot, we receive the outcome. Neither says who you are or holds an amount.',
        fr: 'Les statistiques décrivent l’utilisation du Service dans son ensemble. Les valeurs financières sont masquées dans les enregistrements de session. Votre identité est pseudonymisée\u00a0: vous y figurez sous un identifiant aléatoire ou, une fois votre session ouverte, sous votre nom d’utilisateur. Les données servent uniquement à améliorer le Service. Deux relevés anonymes ne dépendent pas de votre choix\u00a0: quand vous remplissez la page publique du score de santé financière, nous recevons le score, le signe vital par lequel commencer et les guides qui vous sont suggérés; quand un formulaire vérifie que vous n’êtes pas un robot, nous recevons le résultat. Aucun des deux ne dit qui vous êtes ni ne contient de montant.',
      },
      {
        // The English policy says this only in the categories of storage.
        en: null,
        fr: 'Les statistiques comprennent aussi la provenance de la visite. Si vous arrivez par un lien de campagne, son étiquette reste uniquement en mémoire jusqu’à votre réponse au bandeau des témoins; si vous refusez les statistiques, elle est effacée. La première provenance connue demeure\u00a0: les suivantes ne la remplacent pas. Elle sert uniquement à savoir quelles campagnes amènent des gens au Service.',
      },
    ],
  },
]
