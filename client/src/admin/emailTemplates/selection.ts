import type { EmailTemplateRecord } from '../../data/wire/admin/emailTemplates'

/** Which e-mail is looked at. A template may have no example: then there is nothing to show. */
export interface Selection {
  key: string
  variant: string
  language: string
}

/** Selects a template's first example, in the same language if it exists in that. */
export const select = ({ key, variants, languages }: EmailTemplateRecord, language = 'en'): Selection => ({
  key,
  variant: variants[0]?.id ?? '',
  language: languages.includes(language) ? language : (languages[0] ?? 'en'),
})
