import type { EmailTemplateRecord } from '../../data/wire/admin/emailTemplates'
import type { Bilingual } from '../../lib/bilingual'

interface Category {
  label: Bilingual
  /** When such an e-mail may be sent, and how it speaks. */
  rule: Bilingual
}

/** Shown in this order. Other categories follow by name. */
const EMAIL_CATEGORIES = new Map<string, Category>([
  [
    'transactional',
    {
      label: { en: 'Transactional', fr: 'Transactionnel' },
      rule: {
        en: 'Triggered by something the user did. VOUS. No consent needed.',
        fr: 'Déclenché par une action de la personne. VOUS. Aucun consentement requis.',
      },
    },
  ],
  [
    'product_update',
    {
      label: { en: 'Product update', fr: 'Nouvelle du produit' },
      rule: {
        en: 'Express consent for exactly one message about exactly one thing — carries an opt-out line. Never reuse for anything unasked-for.',
        fr: 'Consentement exprès pour un seul message sur un seul sujet — porte une ligne de retrait. Jamais réutilisé pour un envoi non demandé.',
      },
    },
  ],
  [
    'newsletter',
    {
      label: { en: 'Newsletter', fr: 'Infolettre' },
      rule: {
        en: 'Opt-in marketing. TU. CASL consent + unsubscribe are REQUIRED before any real send.',
        fr: 'Marketing avec adhésion. TU. Consentement LCAP + désabonnement OBLIGATOIRES avant tout envoi réel.',
      },
    },
  ],
  [
    'operational',
    {
      label: { en: 'Operational', fr: 'Opérationnel' },
      rule: {
        en: 'Internal alerts to us. Registered anyway — it is still email we send.',
        fr: 'Alertes internes. Inscrites quand même — ça reste du courriel que nous envoyons.',
      },
    },
  ],
])

export const emailCategory = (key: string): Partial<Category> => EMAIL_CATEGORIES.get(key) ?? {}

/** These categories are shown even if they have no template. */
export function groupTemplatesByCategory(
  templates: readonly EmailTemplateRecord[],
  declared: readonly string[],
): [category: string, templates: EmailTemplateRecord[]][] {
  const present = new Set([...templates.map(({ category }) => category), ...declared])
  const known = [...EMAIL_CATEGORIES.keys()]
  const others = [...present].filter((category) => !EMAIL_CATEGORIES.has(category)).sort()
  return [...known.filter((category) => present.has(category)), ...others].map((category) => [
    category,
    templates.filter((template) => template.category === category),
  ])
}
