/** An example of a template: the same e-mail with other data. */
export interface TemplateVariant {
  id: string
  label: string
  /** Which situation it covers. */
  note?: string
}

export interface EmailTemplateRecord {
  key: string
  label: string
  category: string
  languages: string[]
  variants: TemplateVariant[]
}

export interface RenderedEmail {
  key: string
  variantId: string
  label: string
  subject: string
  /** The line that a mail program shows after the subject in its list. */
  preheader?: string
  html: string
  text: string
}

export interface EmailTemplateExchanges {
  /** Some categories may have no template yet. */
  'GET /admin/email-templates': { answer: { emails?: EmailTemplateRecord[]; categories?: string[] } }
  'GET /admin/email-templates/:key/render': {
    query: { variant: string; language: string }
    answer: RenderedEmail
  }
  /** Sends it to the operator who asks, and to nobody else. */
  'POST /admin/email-templates/:key/send': {
    body: { variant: string; language: string }
    answer: { sentTo: string }
  }
}
