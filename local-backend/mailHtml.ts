import type { Language } from '../client/src/lib/language'

const SIGNS: Record<string, string> = { '&': '&amp;', '<': '&lt;', '>': '&gt;', '"': '&quot;' }
const escapeHtml = (text: string) => text.replace(/[&<>"]/g, (sign) => SIGNS[sign] ?? sign)

const BUTTON =
  'display:inline-block;padding:12px 20px;border-radius:8px;background:#2563eb;color:#ffffff;font-weight:600;text-decoration:none'
const CODE = 'font-size:28px;font-weight:600;letter-spacing:0.2em'
const SMALL = 'color:#665b52;font-size:13px;overflow-wrap:anywhere'

const OPEN_LABEL: Record<Language, string> = { en: 'Open the link', fr: 'Ouvrir le lien' }

/** The address is shown too, so that nobody has to trust a button in an e-mail. */
function linkHtml(link: string, language: Language) {
  const text = escapeHtml(link)
  if (!/^https?:/.test(link)) return `<p style="${CODE}">${text}</p>`
  return `<p><a href="${text}" target="_blank" rel="noopener" style="${BUTTON}">${OPEN_LABEL[language]}</a></p>
<p style="${SMALL}">${text}</p>`
}

interface MailText {
  language: Language
  subject: string
  preview?: string
  /** Paragraphs with an empty line between them; the link is one by itself. */
  body: string
  link: string
}

/** The page in an e-mail. Many mail programs ignore style sheets, so each element has its own styles. */
export function mailHtml({ language, subject, preview, body, link }: MailText): string {
  const paragraphs = body
    .split('\n\n')
    .map((text) => (text === link ? linkHtml(link, language) : `<p>${escapeHtml(text)}</p>`))
  return `<!doctype html>
<html lang="${language}">
<head>
<meta charset="utf-8">
<meta name="viewport" content="width=device-width">
<title>${escapeHtml(subject)}</title>
</head>
<body style="margin:0;background:#f2ece2;color:#1c1814;font-family:Arial,Helvetica,sans-serif;font-size:16px;line-height:1.5">
${preview ? `<div style="display:none">${escapeHtml(preview)}</div>\n` : ''}<div style="max-width:560px;margin:0 auto;padding:24px 16px">
<p style="margin:0 0 16px;font-size:20px;font-weight:700">Talvo</p>
<div style="padding:8px 24px;border-radius:12px;background:#ffffff">
${paragraphs.join('\n')}
</div>
</div>
</body>
</html>
`
}
