// The e-mails that people get, in their language.
import type { Language } from '../client/src/lib/language'
import { mailHtml } from './mailHtml'
import type { Message } from './outbox'

/** The parts of a message that vary, besides its link. */
export interface MessageDetails {
  /** The name of the broker, the source or whatever else the message is about. */
  name?: string
  /** What there is to say about it, such as what has changed. */
  news?: string
}

/**
 * Each template gets the same three values by position and takes the ones it needs. A value that
 * the caller leaves out arrives as an empty string.
 */
interface Text {
  subject: string | ((name: string) => string)
  /** An inbox shows it after the subject, in place of the first words. */
  preview?: string
  body: (link: string, name: string, news: string) => string
}

/**
 * `satisfies` makes the compiler demand every language for each kind and gives the `body` and
 * `subject` functions their parameter types, yet keeps the exact keys, from which MessageKind is
 * derived.
 */
const MESSAGES = {
  signup: {
    en: {
      subject: 'Confirm your address',
      // The 24 hours are only words here. They must agree with the time for which the link really
      // works.
      body: (link) =>
        `Welcome to Talvo. Open this link to confirm your address:\n\n${link}\n\nIt works once, for 24 hours. If you didn't ask for an account, do nothing: without this step there is none.`,
    },
    fr: {
      subject: 'Confirmez votre adresse',
      body: (link) =>
        `Bienvenue chez Talvo. Ouvrez ce lien pour confirmer votre adresse\u00a0:\n\n${link}\n\nIl sert une seule fois, pendant 24 heures. Si vous n’avez pas demandé de compte, ne faites rien\u00a0: sans cette étape, il n’y en a pas.`,
    },
  },
  account_exists: {
    en: {
      subject: 'You have an account already',
      // Takes no link, since there is nothing to confirm. It quotes the label of a button, so a
      // new label there needs a new text here, in both languages.
      body: () =>
        `Somebody, probably you, asked for a new Talvo account with this address. It has one already, and nothing has changed. Sign in, or choose "Forgot password?" in the sign-in dialog.`,
    },
    fr: {
      subject: 'Vous avez déjà un compte',
      body: () =>
        `Quelqu’un, sans doute vous, a demandé un nouveau compte Talvo avec cette adresse. Elle en a déjà un, et rien n’a changé. Connectez-vous, ou choisissez «\u00a0Mot de passe oublié\u00a0?\u00a0» dans la fenêtre de connexion.`,
    },
  },
  magiclink: {
    en: {
      subject: 'Your sign-in link',
      // The link itself signs the reader in, and the text promises one hour instead of the 24 of a
      // signup.
      body: (link) =>
        `Open this link to sign in to Talvo:\n\n${link}\n\nIt works once, for an hour. If you didn't ask for it, do nothing.`,
    },
    fr: {
      subject: 'Votre lien de connexion',
      body: (link) =>
        `Ouvrez ce lien pour vous connecter à Talvo\u00a0:\n\n${link}\n\nIl sert une seule fois, pendant une heure. Si vous ne l’avez pas demandé, ne faites rien.`,
    },
  },
  recovery: {
    en: {
      subject: 'Choose a new password',
      body: (link) =>
        `Open this link to choose a new password:\n\n${link}\n\nIt works once, for an hour. If you didn't ask for it, do nothing: your password stays as it is.`,
    },
    fr: {
      subject: 'Choisissez un nouveau mot de passe',
      body: (link) =>
        `Ouvrez ce lien pour choisir un nouveau mot de passe\u00a0:\n\n${link}\n\nIl sert une seule fois, pendant une heure. Si vous ne l’avez pas demandé, ne faites rien\u00a0: votre mot de passe reste le même.`,
    },
  },
  email_change: {
    en: {
      subject: 'Confirm your new address',
      // "This address" is the one that receives the message, so `to` must be the new address and
      // not the one that the account still has.
      body: (link) =>
        `Open this link to use this address for your Talvo account:\n\n${link}\n\nIt works once, for 24 hours. Until then your account keeps its old address.`,
    },
    fr: {
      subject: 'Confirmez votre nouvelle adresse',
      body: (link) =>
        `Ouvrez ce lien pour utiliser cette adresse avec votre compte Talvo\u00a0:\n\n${link}\n\nIl sert une seule fois, pendant 24 heures. D’ici là, votre compte garde son ancienne adresse.`,
    },
  },
  'verify-email': {
    en: {
      subject: 'Confirm your address',
      // Unlike `signup`, this text speaks of an account that exists already, and it gives 3 days.
      body: (link) =>
        `Open this link to confirm the address of your Talvo account:\n\n${link}\n\nIt works once, for 3 days.`,
    },
    fr: {
      subject: 'Confirmez votre adresse',
      body: (link) =>
        `Ouvrez ce lien pour confirmer l’adresse de votre compte Talvo\u00a0:\n\n${link}\n\nIl sert une seule fois, pendant 3 jours.`,
    },
  },
  'newsletter-confirm': {
    en: {
      subject: 'Confirm your newsletter',
      // This text promises 3 days but, unlike the sign-in link, doesn't say that the link works
      // only once.
      body: (link) =>
        `Open this link to get the Talvo newsletter:\n\n${link}\n\nIt works for 3 days. If you didn't ask for it, do nothing: your address is on no list.`,
    },
    fr: {
      subject: 'Confirmez votre infolettre',
      body: (link) =>
        `Ouvrez ce lien pour recevoir l’infolettre de Talvo\u00a0:\n\n${link}\n\nIl sert pendant 3 jours. Si vous ne l’avez pas demandée, ne faites rien\u00a0: votre adresse n’est sur aucune liste.`,
    },
  },
  'newsletter-welcome': {
    en: {
      subject: 'You get the Talvo newsletter',
      // Here the link is for leaving the newsletter, not for confirming anything, and the text
      // names no time limit.
      body: (link) =>
        `From now on the Talvo newsletter comes to this address. You can leave whenever you like:\n\n${link}`,
    },
    fr: {
      subject: 'Vous recevez l’infolettre de Talvo',
      body: (link) =>
        `L’infolettre de Talvo arrive désormais à cette adresse. Vous pouvez vous désabonner en tout temps\u00a0:\n\n${link}`,
    },
  },
  proof: {
    en: {
      subject: 'Your code',
      // The code arrives in the place of the link, so composeMessage also hands it to mailHtml as
      // `link` and returns it in the message's `link` field.
      body: (code) =>
        `Type this code on the page that asks for it:\n\n${code}\n\nIt works once, for 10 minutes. Give it to nobody.`,
    },
    fr: {
      subject: 'Votre code',
      body: (code) =>
        `Tapez ce code dans la page qui le demande\u00a0:\n\n${code}\n\nIl sert une seule fois, pendant 10 minutes. Ne le donnez à personne.`,
    },
  },
  // The subject doesn't contain the broker's name, since anybody could have typed that into the form.
  'broker-ready': {
    en: {
      subject: 'Talvo can read your broker’s files now',
      preview: 'You asked us to tell you. Import your file again: it works.',
      // The name appears only in the body, and the preview does without it too. Without a name the
      // sentence would have a gap after "from".
      body: (link, name) =>
        `You asked us to tell you when Talvo can read files from ${name}. Now it can. Open your portfolio and import the file again:\n\n${link}\n\nThis is the only message that you asked for, and no other follows. If you want no e-mail from Talvo at all, reply with the word STOP.`,
    },
    fr: {
      subject: 'Talvo lit maintenant les fichiers de votre courtier',
      preview: 'Vous vouliez le savoir. Importez de nouveau votre fichier\u00a0: cela fonctionne.',
      // The name follows a colon, so the sentence stays correct for any name. Directly after "de"
      // it would need "d’" before a vowel. The word to reply with is ARRÊT here and STOP in
      // English.
      body: (link, name) =>
        `Vous vouliez savoir quand Talvo pourrait lire les fichiers de ce courtier\u00a0: ${name}. C’est fait. Ouvrez votre portefeuille et importez de nouveau le fichier\u00a0:\n\n${link}\n\nC’est le seul message que vous avez demandé, et aucun autre ne suivra. Si vous ne voulez plus aucun courriel de Talvo, répondez par le mot ARRÊT.`,
    },
  },
  'figures-found': {
    en: {
      // A function, because the name is part of the subject: with the name "ETF fees" it gives
      // "New figures to approve: ETF fees".
      subject: (name) => `New figures to approve: ${name}`,
      // The underscores skip the link and the name, since `news` comes third. Without news the
      // parentheses would be empty.
      body: (_, __, news) =>
        `The weekly check found new figures (${news}). They wait for your approval in the operators’ panel, under Data Health.`,
    },
    fr: {
      subject: (name) => `Nouveaux chiffres à approuver\u00a0: ${name}`,
      body: (_, __, news) =>
        `La vérification hebdomadaire a trouvé de nouveaux chiffres (${news}). Ils attendent votre approbation dans le panneau d’administration, sous Santé des données.`,
    },
  },
  service_critical: {
    en: {
      subject: (name) => `Critical: ${name}`,
      // The name opens the sentence and is followed by a colon, so it fits whether it is singular
      // or plural.
      body: (_, name) =>
        `${name}: this is over the critical threshold. The operators’ panel says what to do, under Infrastructure.`,
    },
    fr: {
      subject: (name) => `Critique\u00a0: ${name}`,
      body: (_, name) =>
        `${name}\u00a0: le seuil critique est dépassé. Le panneau d’administration dit quoi faire, sous Infrastructure.`,
    },
  },
  service_warning: {
    en: {
      subject: (name) => `Warning: ${name}`,
      // Differs from `service_critical` only in the threshold that it names. The caller decides
      // which of the two applies by choosing the kind.
      body: (_, name) =>
        `${name}: this is over the warning threshold. The operators’ panel says what to do, under Infrastructure.`,
    },
    fr: {
      subject: (name) => `Avertissement\u00a0: ${name}`,
      body: (_, name) =>
        `${name}\u00a0: le seuil d’avertissement est dépassé. Le panneau d’administration dit quoi faire, sous Infrastructure.`,
    },
  },
  server_error: {
    en: {
      subject: (name) => `Failed request: ${name}`,
      // The name stands for what failed and appears in both subject and body. Details are left to
      // the log.
      body: (_, name) => `The backend broke down over ${name}. Its log says where.`,
    },
    fr: {
      subject: (name) => `Requête en échec\u00a0: ${name}`,
      body: (_, name) => `Le serveur a échoué sur ${name}. Son journal dit où.`,
    },
  },
  sign_in_guesses: {
    en: {
      subject: 'Too many sign-in attempts',
      // The subject is fixed, so the name shows only in the body, in parentheses.
      body: (_, name) => `Somebody tried to sign in too often, and was refused (${name}).`,
    },
    fr: {
      subject: 'Trop de tentatives de connexion',
      body: (_, name) => `Quelqu’un a tenté trop souvent de se connecter et a été refusé (${name}).`,
    },
  },
  'alert-test': {
    en: {
      subject: (name) => `Test: ${name}`,
      // The name is that of the alert under test. The text says outright that it is a test, so
      // that nobody acts on it.
      body: (_, name) => `This is a test of the alert “${name}”. A real one would reach you at this address.`,
    },
    fr: {
      subject: (name) => `Essai\u00a0: ${name}`,
      body: (_, name) =>
        `Ceci est un essai de l’alerte «\u00a0${name}\u00a0». Une vraie alerte vous parviendrait à cette adresse.`,
    },
  },
  'newsletter-preview': {
    en: { subject: (name) => `[Preview] ${name}`, body: (_, __, news) => news },
    fr: { subject: (name) => `[Aperçu] ${name}`, body: (_, __, news) => news },
  },
} satisfies Record<string, Record<Language, Text>>

/**
 * Follows from the keys above, so a new entry there is a new kind at once. Had MESSAGES been
 * declared as a Record<string, …>, this would be any string.
 */
export type MessageKind = keyof typeof MESSAGES

/** `link` is an address to open, or a code. */
export function composeMessage(
  kind: MessageKind,
  language: Language,
  to: string,
  link = '',
  { name = '', news = '' }: MessageDetails = {},
): Message {
  // The annotation gives all entries one shape. Without it, `preview` would be missing from most
  // of them, and `subject` and `body` would differ in type from kind to kind.
  const text: Text = MESSAGES[kind][language]
  const { preview } = text
  // A fixed subject ignores the name. A function without a name gives "Critical: " with nothing
  // after it, so such kinds need one.
  const subject = typeof text.subject === 'string' ? text.subject : text.subject(name)
  const body = text.body(link, name, news)
  // Comes after the subject and the body because it takes the finished texts, so the HTML is made
  // from the same words as the plain text.
  const html = mailHtml({ language, subject, preview, body, link })
  // An empty link adds no `link` key at all, so the outbox prints no line for it. `account` isn't
  // set here: a caller that needs it has to add it.
  return { to, subject, preview, body, html, ...(link && { link }) }
}
