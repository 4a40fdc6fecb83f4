import type { EmailTemplateRecord } from '../../data/wire/admin/emailTemplates'

/** Which e-mail is looked at. A template may have no example: then there is nothing to show. */
export interface Selection {
  key: string
  variant: string
  language: string
}

/** Another template begins with its first example, in the same language where it has that. */
export const select = ({ key, variants, languages }: EmailTemplateRecord, language = 'en'): Selection => ({
  key,
  variant: variants[0]?.id ?? '',
  language: languages.includes(language) ? language : (languages[0] ?? 'en'),
})
