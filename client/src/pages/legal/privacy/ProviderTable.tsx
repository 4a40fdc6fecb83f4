import type { Bilingual } from '../../../lib/bilingual'
import { useLanguage } from '../../../state/language/LanguageProvider'
import './providerTable.css'

export const PROVIDERS_HEADING_ID = 'privacy-third-parties'

interface Provider {
  name: string
  role?: Bilingual
  data: Bilingual
  purpose: Bilingual
}

/** All whom the application, its backend or their hosts pass something on to. */
const PROVIDERS: readonly Provider[] = [
  {
    name: 'Supabase',
    role: { en: 'Backend & Auth', fr: 'infrastructure et authentification' },
    data: {
      en: 'Account data, portfolio data, preferences, financial profile',
      fr: 'Données du compte, données de portefeuille, préférences, profil financier',
    },
    purpose: {
      en: 'Database storage and user authentication',
      fr: 'Stockage en base de données et authentification',
    },
  },
  {
    name: 'Finnhub',
    data: {
      en: 'The ticker symbols that you search for or hold',
      fr: 'Les symboles boursiers que vous cherchez ou détenez',
    },
    purpose: {
      en: 'Stock prices and financial data',
      fr: 'Cours boursiers et données financières',
    },
  },
  {
    name: 'Resend',
    data: { en: 'Your e-mail address', fr: 'Votre adresse courriel' },
    purpose: {
      en: 'Sending transactional e-mails (password resets, notifications) and the newsletter, if you subscribed',
      fr: 'Envoi des courriels transactionnels et de l’infolettre, si vous y êtes abonné',
    },
  },
  {
    name: 'Frankfurter API',
    data: { en: 'None: no personal data', fr: 'Aucune donnée personnelle' },
    purpose: {
      en: 'Currency exchange rates (such as USD/CAD)',
      fr: 'Taux de change (comme USD/CAD)',
    },
  },
  {
    name: 'Google OAuth',
    role: { en: 'optional', fr: 'facultatif' },
    data: {
      en: 'E-mail address and name, through Google’s sign-in flow',
      fr: 'Adresse courriel et nom, par la connexion de Google',
    },
    purpose: { en: 'An optional way to sign in', fr: 'Une façon facultative de se connecter' },
  },
  {
    name: 'PostHog',
    role: {
      en: 'Analytics & Session Replays',
      fr: 'Statistiques et enregistrements de session',
    },
    data: {
      en: 'Aggregated analytics data, with financial values masked in session recordings; for a visit through a tagged link, its source',
      fr: 'Données statistiques agrégées, avec les valeurs financières masquées dans les enregistrements de session',
    },
    purpose: {
      en: 'Understanding how the Service is used as a whole, and diagnosing technical issues',
      fr: 'Comprendre l’utilisation générale du Service et diagnostiquer les problèmes techniques',
    },
  },
  {
    name: 'Cloudflare',
    role: { en: 'CDN + Turnstile', fr: 'CDN + Turnstile' },
    data: {
      en: 'HTTPS request metadata and behavioural signals (anti-bot)',
      fr: 'Métadonnées des requêtes HTTPS et signaux de comportement (antirobot)',
    },
    purpose: {
      en: 'Edge caching, protection against denial-of-service attacks, and spam prevention on sign-up, sign-in and newsletter forms',
      fr: 'Mise en cache, protection contre les attaques par déni de service et prévention des pourriels dans les formulaires d’inscription, de connexion et d’infolettre',
    },
  },
  {
    name: 'Render',
    role: { en: 'App Hosting', fr: 'hébergement applicatif' },
    data: {
      en: 'Sanitised server logs: our coding standards keep personal information out of them',
      fr: 'Journaux de serveur épurés\u00a0: nos normes de programmation en excluent les renseignements personnels',
    },
    purpose: {
      en: 'Hosting the web application and terminating TLS',
      fr: 'Hébergement de l’application web et terminaison TLS',
    },
  },
  {
    name: 'NVIDIA',
    role: { en: 'AI Assistant', fr: 'assistant IA' },
    data: {
      en: 'Your questions to the assistant and your portfolio holdings, only after you consented in the app',
      fr: 'Vos questions à l’assistant et les titres de votre portefeuille, seulement après votre consentement dans l’application',
    },
    purpose: {
      en: 'Answering your questions in the AI assistant, which is limited to internal testing for now',
      fr: 'Répondre à vos questions dans l’assistant IA, réservé pour l’instant à des essais internes',
    },
  },
]

const COLUMNS = {
  en: ['Service', 'Data shared', 'Purpose'],
  fr: ['Service', 'Données communiquées', 'Utilité'],
}

export function ProviderTable() {
  const { language } = useLanguage()
  return (
    // Can take the focus, so that the arrow keys scroll it where it is wider than the page.
    <section className="provider-table" aria-labelledby={PROVIDERS_HEADING_ID} tabIndex={0}>
      <table>
        <thead>
          <tr>
            {COLUMNS[language].map((column) => (
              <th key={column} scope="col">
                {column}
              </th>
            ))}
          </tr>
        </thead>
        <tbody>
          {PROVIDERS.map(({ name, role, data, purpose }) => (
            <tr key={name}>
              <th scope="row">
                <strong>{name}</strong>
                {role && ` (${role[language]})`}
              </th>
              <td>{data[language]}</td>
              <td>{purpose[language]}</td>
            </tr>
          ))}
        </tbody>
      </table>
    </section>
  )
}
