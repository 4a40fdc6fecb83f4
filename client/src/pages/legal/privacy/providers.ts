import { type LegalSection, PRIVACY_MAIL } from '../legalDocument'
import { ProviderTable, PROVIDERS_HEADING_ID } from './ProviderTable'

/** Which other companies receive data, and in which country. */
export const PROVIDERS: readonly LegalSection[] = [
  {
    number: '4',
    title: { en: 'Service providers', fr: 'Fournisseurs de services' },
    id: PROVIDERS_HEADING_ID,
    blocks: [
      {
        en: 'We share limited data with these providers, solely to operate the Service:',
        fr: 'Nous communiquons des données limitées aux fournisseurs suivants, uniquement pour faire fonctionner le Service\u00a0:',
      },
      ProviderTable,
      {
        en: 'We never sell, rent or trade your personal information to anyone.',
        fr: 'Nous ne vendons, ne louons et n’échangeons jamais vos renseignements personnels, avec qui que ce soit.',
      },
    ],
  },
  {
    number: '4.1',
    title: {
      en: 'Cross-border transfers (Law 25, Art. 17)',
      fr: 'Transferts hors Québec (Loi 25, art. 17)',
    },
    blocks: [
      {
        en: 'Some providers process personal information outside Quebec: chiefly in the United States (Supabase, Resend, PostHog, Render and NVIDIA), and at edge locations around the world (Cloudflare’s content delivery network and Turnstile, which route you by region).',
        fr: 'Certains fournisseurs traitent des renseignements personnels hors du Québec\u00a0: principalement aux États-Unis (Supabase, Resend, PostHog, Render et NVIDIA), et à des points de présence dans le monde entier (le réseau de diffusion de contenu et Turnstile de Cloudflare, qui vous dirigent selon votre région).',
      },
      {
        en: `A Privacy Impact Assessment covers all these transfers, under Law 25 (Art. 17) and PIPEDA. It weighs how sensitive the data is, whether each transfer is necessary, the contractual, technical and organisational safeguards, and the legal framework of the destination. The full assessment is available on request at ${PRIVACY_MAIL}.`,
        fr: `Une évaluation des facteurs relatifs à la vie privée (ÉFVP) couvre tous ces transferts, en vertu de la Loi 25 (art. 17) et de la LPRPDE. Elle tient compte de la sensibilité des données, de la nécessité de chaque transfert, des mesures de protection contractuelles, techniques et organisationnelles, et du régime juridique du lieu de destination. L’évaluation complète est offerte sur demande à ${PRIVACY_MAIL}.`,
      },
    ],
  },
]
