import { html } from 'hono/html'
import type { Language } from '../../client/src/lib/language'

const TEXTS = {
  en: {
    title: 'Choose an account',
    about: 'This page stands in for Google on your own machine. Nothing leaves it.',
    name: 'Name',
    email: 'Email',
    next: 'Continue',
    cancel: 'Cancel',
    otherLanguage: 'Français',
    codeTitle: 'Is this address yours?',
    sentTo: 'We sent a code to',
    whereItIs: 'On this machine it lies in the outbox, and in the log of the running program.',
    code: '6-digit code',
    problems: {
      address: 'Enter an email address like jo@example.com.',
      code: 'That code didn’t match. Check it, then try again.',
      limit: 'Too many tries in a row. Wait ten minutes, then try again.',
    },
    over: 'This sign-in is over',
    overHint: 'It took too long, or was finished already. Start again from Talvo.',
    back: 'Open Talvo',
  },
  fr: {
    title: 'Choisissez un compte',
    about: 'Cette page remplace Google sur votre propre ordinateur. Rien n’en sort.',
    name: 'Nom',
    email: 'Courriel',
    next: 'Continuer',
    cancel: 'Annuler',
    otherLanguage: 'English',
    codeTitle: 'Cette adresse est-elle à vous\u00a0?',
    sentTo: 'Nous avons envoyé un code à',
    whereItIs: 'Sur cet ordinateur, il se trouve dans la boîte d’envoi et dans le journal du programme.',
    code: 'Code à 6 chiffres',
    problems: {
      address: 'Entrez une adresse courriel du genre jo@example.com.',
      code: 'Ce code ne correspond pas. Vérifiez-le, puis réessayez.',
      limit: 'Trop d’essais d’affilée. Attendez dix minutes, puis réessayez.',
    },
    over: 'Cette connexion est terminée',
    overHint: 'Elle a pris trop de temps, ou a déjà servi. Recommencez depuis Talvo.',
    back: 'Ouvrir Talvo',
  },
}

type Html = ReturnType<typeof html>

const STYLE = `
  :root { color-scheme: light dark; font: 16px/1.5 system-ui, sans-serif }
  body { margin: 0; min-height: 100vh; display: grid; place-items: center }
  main { box-sizing: border-box; width: min(100%, 24rem); padding: 1.5rem }
  h1 { font-size: 1.5rem; line-height: 1.25; margin: 0 0 .5rem }
  p { margin: 0 0 1.25rem; overflow-wrap: anywhere }
  label { display: block; margin-bottom: 1rem }
  input { display: block; box-sizing: border-box; width: 100%; margin-top: .25rem; padding: .6rem .75rem; font: inherit }
  button { min-height: 2.75rem; padding: 0 1.25rem; font: inherit }
  button:first-child { border: 0; border-radius: .25rem; background: CanvasText; color: Canvas }
  form div { display: flex; gap: .75rem }
  footer { margin-top: 2rem }
`

const page = (language: Language, title: string, content: Html) => html`<!doctype html>
<html lang="${language}">
  <head>
    <meta charset="utf-8">
    <meta name="viewport" content="width=device-width">
    <title>${title}</title>
    <style>${STYLE}</style>
  </head>
  <body><main><h1>${title}</h1>${content}</main></body>
</html>`

const alert = (text: string | undefined) => (text ? html`<p role="alert">${text}</p>` : '')

interface AddressPage {
  language: Language
  passage: string
  name?: string
  address?: string
  problem?: 'address' | 'limit'
  /** The query of the same page in the other language. */
  otherLanguage?: string
}

export function addressPage({ language, passage, name, address, problem, otherLanguage }: AddressPage) {
  const text = TEXTS[language]
  return page(
    language,
    text.title,
    html`<p>${text.about}</p>
    <form method="post" action="/auth/v1/authorize">
      <input type="hidden" name="passage" value="${passage}">
      <input type="hidden" name="language" value="${language}">
      <label>${text.name} <input name="name" autocomplete="name" value="${name ?? ''}" autofocus></label>
      <label>${text.email}
        <input name="email" type="email" required autocomplete="email" value="${address ?? ''}"></label>
      ${alert(problem && text.problems[problem])}
      <div>
        <button>${text.next}</button>
        <button name="answer" value="cancel" formnovalidate>${text.cancel}</button>
      </div>
    </form>
    ${otherLanguage ? html`<footer><a href="${otherLanguage}">${text.otherLanguage}</a></footer>` : ''}`,
  )
}

interface CodePage {
  language: Language
  proof: string
  email: string
  problem?: 'code' | 'limit'
}

export function codePage({ language, proof, email, problem }: CodePage) {
  const text = TEXTS[language]
  return page(
    language,
    text.codeTitle,
    html`<p>${text.sentTo} <strong>${email}</strong>. ${text.whereItIs}</p>
    <form method="post" action="/auth/v1/authorize/code">
      <input type="hidden" name="proof" value="${proof}">
      <input type="hidden" name="language" value="${language}">
      <label>${text.code}
        <input name="code" inputmode="numeric" autocomplete="one-time-code" required autofocus></label>
      ${alert(problem && text.problems[problem])}
      <div><button>${text.next}</button></div>
    </form>`,
  )
}

export function overPage({ language, site }: { language: Language; site: string }) {
  const text = TEXTS[language]
  return page(language, text.over, html`<p>${text.overHint}</p><p><a href="${site}/app">${text.back}</a></p>`)
}
