/*
 * Lets operators list the product's messages, look at one with sample data, and send one to
 * themselves. The table of templates holds only labels, links and examples; the wording comes from
 * composeMessage. Both the preview and the test go through compose, which checks the request's
 * key, example and language, so that what is shown and what is sent are built in the same way.
 * Sending also counts against a limit and leaves a note in the log.
 */
import type { EmailTemplateRecord } from '../../client/src/data/wire/admin/emailTemplates'
import type { Bilingual } from '../../client/src/lib/bilingual'
import { isLanguage, type Language } from '../../client/src/lib/language'
import type { Backend } from '../app'
import { composeMessage, type MessageKind } from '../messages'
import { invalid, notFound, suppressed } from '../refusal'
import { languageOf, siteOf } from '../site'
import type { Answer } from './adminRoutes'
import { ALERT_EVENTS, type AlertEventKey } from './alertMailEvents'

/**
 * The type of a template's category is taken from this list, so a category that isn't here doesn't
 * compile. The panel receives the same list.
 */
const CATEGORIES = ['transactional', 'product_update', 'newsletter', 'operational'] as const

/** Sample data for a message. */
interface Example {
  /**
   * The panel sends this back as the variant, so it has to be unique within its template.
   */
  id: string
  label: Bilingual
  note?: Bilingual
  /**
   * A plain string, such as a route, serves for both languages. A pair is narrowed to one language
   * in compose.
   */
  name?: string | Bilingual
  news?: Bilingual
}

interface Template {
  label: Bilingual
  category: (typeof CATEGORIES)[number]
  /** The address that the link leads to, or the code. */
  link?: string
  /**
   * A template without examples gets the usual case alone, through examplesOf.
   */
  examples?: readonly Example[]
}

const USUAL: Example = { id: 'usual', label: { en: 'Usual case', fr: 'Cas habituel' } }

const accountLink = (type: string) => `/auth/confirm?token_hash=example&type=${type}`

/**
 * Takes the label from the alert's own definition, so both places show the same words. Only the
 * sample name differs from one alert to the next.
 */
const alertTemplate = (event: AlertEventKey, name: Example['name']): Template => ({
  label: ALERT_EVENTS[event].label,
  category: 'operational',
  examples: [{ ...USUAL, name }],
})

/** Every kind of message needs an entry here, or this doesn't compile. */
const TEMPLATES: Record<MessageKind, Template> = {
  signup: {
    label: { en: 'New account', fr: 'Nouveau compte' },
    category: 'transactional',
    link: accountLink('signup'),
  },
  account_exists: {
    label: { en: 'New account for a known address', fr: 'Nouveau compte pour une adresse connue' },
    category: 'transactional',
  },
  magiclink: {
    label: { en: 'Sign-in link', fr: 'Lien de connexion' },
    category: 'transactional',
    link: accountLink('magiclink'),
  },
  recovery: {
    label: { en: 'Forgotten password', fr: 'Mot de passe oublié' },
    category: 'transactional',
    link: accountLink('recovery'),
  },
  email_change: {
    label: { en: 'New address', fr: 'Nouvelle adresse' },
    category: 'transactional',
    link: accountLink('email_change'),
  },
  'verify-email': {
    label: { en: 'Address still to confirm', fr: 'Adresse encore à confirmer' },
    category: 'transactional',
    link: '/verify-email?token=example',
  },
  proof: {
    label: { en: 'Code for another service', fr: 'Code pour un autre service' },
    category: 'transactional',
    link: '482913',
  },
  'newsletter-confirm': {
    label: { en: 'Newsletter asked for', fr: 'Demande d’infolettre' },
    category: 'transactional',
    link: '/newsletter/confirm?token=example',
  },
  'newsletter-welcome': {
    label: { en: 'Newsletter confirmed', fr: 'Infolettre confirmée' },
    category: 'transactional',
    link: '/newsletter/unsubscribe?token=example',
  },
  'broker-ready': {
    label: { en: 'Broker’s files can be read', fr: 'Fichiers du courtier lisibles' },
    category: 'product_update',
    link: '/app',
    examples: [
      { ...USUAL, name: 'Disnat' },
      {
        id: 'markup',
        label: { en: 'Code in place of a name', fr: 'Code au lieu d’un nom' },
        note: {
          en: 'Anybody can type anything into the waitlist’s form. It has to arrive as plain text.',
          fr: 'N’importe qui peut taper n’importe quoi dans le formulaire de la liste d’attente. Cela doit arriver comme du simple texte.',
        },
        name: '<script>alert(1)</script><b>Disnat</b>',
      },
      {
        id: 'long',
        label: { en: 'Longest name', fr: 'Nom le plus long' },
        note: {
          en: 'A name of 100 characters without a blank, the most that the form takes.',
          fr: 'Un nom de 100 caractères sans espace, le maximum que le formulaire accepte.',
        },
        name: 'Disnat'.repeat(17).slice(0, 100),
      },
    ],
  },
  'figures-found': {
    label: { en: 'New figures of the law', fr: 'Nouveaux chiffres de la loi' },
    category: 'operational',
    examples: [
      {
        ...USUAL,
        name: { en: 'Federal tax brackets', fr: 'Paliers d’impôt fédéral' },
        news: { en: '2 changed, 1 added', fr: '2 modifiés, 1 ajouté' },
      },
    ],
  },
  service_critical: alertTemplate('service_critical', {
    en: 'Supabase database (96%)',
    fr: 'Base de données Supabase (96\u00a0%)',
  }),
  service_warning: alertTemplate('service_warning', {
    en: 'Finnhub calls per minute (82%)',
    fr: 'Appels Finnhub par minute (82\u00a0%)',
  }),
  server_error: alertTemplate('server_error', 'GET /api/sync/boot'),
  sign_in_guesses: alertTemplate('sign_in_guesses', 'POST /auth/v1/token'),
  'alert-test': {
    label: { en: 'Test of an alert', fr: 'Essai d’une alerte' },
    category: 'operational',
    examples: [{ ...USUAL, name: ALERT_EVENTS.server_error.label }],
  },
  'newsletter-preview': {
    label: { en: 'Preview of a newsletter', fr: 'Aperçu d’une infolettre' },
    category: 'operational',
    examples: [
      {
        ...USUAL,
        name: { en: 'What changed in Talvo this month', fr: 'Quoi de neuf dans Talvo ce mois-ci' },
        news: {
          en: 'You can now see the room left in your registered accounts in one place.',
          fr: 'Vous voyez maintenant au même endroit les droits qui restent dans vos comptes enregistrés.',
        },
      },
    ],
  },
}

/**
 * The list and compose both read examples through this function. Otherwise a template such as
 * signup, which names none, would be listed without a variant and couldn't be rendered.
 */
const examplesOf = ({ examples = [USUAL] }: Template) => examples

/** Enough to look at all of them, and too few to fill a mailbox by mistake. */
const TESTS = { times: 30, withinMs: 15 * 60_000 }

/** Shows operators each message as it is really composed. */
export function emailTemplateAnswers(answer: Answer, { signIn }: Backend) {
  const { accounts, limits, outbox } = signIn

  // Turns what the request asks for into a finished message. The variant and the language come in
  // unchecked, and each refusal happens before anything is composed.
  function compose(key: string, variant: unknown, language: unknown, to: string, site: string) {
    // Looks at the table's own keys only. A name that objects inherit, such as constructor, would
    // otherwise pass as a template. The cast below relies on this check.
    if (!Object.hasOwn(TEMPLATES, key)) throw notFound('such template')
    const kind = key as MessageKind
    const template = TEMPLATES[kind]
    const example = examplesOf(template).find(({ id }) => id === variant)
    if (!example) throw notFound('such example')
    if (!isLanguage(language)) throw invalid('language is en or fr.', { field: 'language' })
    const { link = '' } = template
    const { name, news } = example
    // With fr, the example of figures-found gives "Paliers d’impôt fédéral" and "2 modifiés, 1
    // ajouté". The name "Disnat" is the same in both languages, and a missing name or news stays
    // undefined.
    const details = { name: typeof name === 'object' ? name[language] : name, news: news?.[language] }
    // A path becomes a full address on the site that was asked, since a mail has no page to which
    // a path could be relative. The sample code 482913 has no slash in front and goes in as it is.
    const whole = link.startsWith('/') ? site + link : link
    return { template, example, message: composeMessage(kind, language, to, whole, details) }
  }
  // The recipient is looked up from the signed-in operator and never read from the request, so a
  // test can't be sent to somebody else.
  const addressOf = (operator: string) => {
    const account = accounts.find(operator)
    if (!account) throw new Error('An operator without an account.')
    return account.email
  }

  answer('GET /admin/email-templates', ({ c }) => {
    // This is the language of the panel, used for labels and notes. The language of a message is
    // chosen separately, with each preview or test.
    const language: Language = languageOf(c, c.req.header('X-Talvo-Lang'))
    const emails = Object.entries(TEMPLATES).map(
      ([key, template]): EmailTemplateRecord => ({
        key,
        label: template.label[language],
        category: template.category,
        languages: ['en', 'fr'],
        variants: examplesOf(template).map(({ id, label, note }) => ({
          id,
          label: label[language],
          note: note?.[language],
        })),
      }),
    )
    // The copy turns the read-only list into an ordinary array.
    return { emails, categories: [...CATEGORIES] }
  })

  answer('GET /admin/email-templates/:key/render', ({ path, query, operator, c }) => {
    // The message is addressed to the operator, as in a test, but it is only returned: nothing is
    // sent, counted or noted.
    const { template, example, message } = compose(
      path.key,
      query.get('variant'),
      query.get('language'),
      addressOf(operator),
      siteOf(c),
    )
    const { subject, preview, html, body } = message
    // An operator who works in English can look at the French message and still sees the English
    // label.
    const label = template.label[languageOf(c, c.req.header('X-Talvo-Lang'))]
    return { key: path.key, variantId: example.id, label, subject, preheader: preview, html, text: body }
  })

  answer('POST /admin/email-templates/:key/send', ({ path, body, operator, note, c }) => {
    const sentTo = addressOf(operator)
    // Composing comes before the count, so a request with a wrong key, example or language doesn't
    // use up one of the 30 tests.
    const { message } = compose(path.key, body.variant, body.language, sentTo, siteOf(c))
    // The count belongs to the operator and not to the template: 30 tests of one message leave
    // none for the others until the time is over.
    limits.count(`template-test ${operator}`, TESTS)
    // The outbox reports whether it took the message. If it didn't, the operator gets a refusal in
    // place of a false success, and no note is written. The attempt has been counted all the same.
    if (!outbox.send({ ...message, subject: `[TEST] ${message.subject}` })) throw suppressed()
    note('email_test_sent', { details: { template: path.key } })
    return { sentTo }
  })
}
