import type { QuoteSourcesWire } from '../../../data/wire/admin/infrastructure'
import type { Bilingual } from '../../../lib/bilingual'

const paragraphs = (...lines: string[]) => lines.join('\n\n')

/** Explains the figures of each card. All but the last two are only in English. */
export const HELP = {
  render: paragraphs(
    'Render hosts the Talvo backend. The current plan has 512 MB of memory.',
    'Memory (RSS) is all that the process takes of it. Heap is what is used of what it has set aside: close to the RSS, the server may slow down.',
    'Uptime counts from the last deploy or restart.',
    'Builds have 500 free minutes a month. A deploy takes about 3; pushes to the development and the main branch are two builds. Extra minutes are charged.',
    'Deploys are those of the backend this month, without the static builds of the front end.',
  ),
  supabase: paragraphs(
    'Supabase signs people in and holds the PostgreSQL database.',
    'DB Size is estimated from the number of rows and their average size, against the free limit of 500 MB.',
    'Users are registered accounts (the table of profiles). Below them are the largest tables.',
  ),
  finnhub: paragraphs(
    'Finnhub answers searches for stocks, and tells their sector and industry.',
    'The free plan allows 60 calls a minute and rejects any more. Quotes are cached for 5 minutes: the higher the cache hit rate, the fewer calls.',
    'Consecutive failures count up while Finnhub is down or limits us: 2 are a warning, 5 are critical.',
  ),
  twelveData: paragraphs(
    'Twelve Data gives the prices of stocks. When it fails or limits us, Yahoo Finance takes over by itself.',
    'The free plan has 800 credits a day and 8 a minute; a quote costs one. The paid plan would add real-time prices from Toronto and lift the daily limit.',
  ),
  resend: paragraphs(
    'Resend delivers the emails that the backend sends: alerts to operators and notifications.',
    'The free plan allows 100 a day and 3,000 a month. The counts begin anew when the server restarts.',
  ),
  nvidia: paragraphs(
    'NVIDIA NIM runs the model behind the portfolio assistant.',
    'Configured tells whether its key is set in the server’s environment. Last call is when somebody last used the assistant.',
    'Last failure is the latest error that came back: the server’s logs say more.',
  ),
  prices: paragraphs(
    'Outside services that live prices and exchange rates are read from.',
    'Yahoo Finance comes first for prices and dividends. Its charts need no key, but can be limited.',
    'TMX Money steps in for the dividend yield of Toronto stocks (.TO) when Yahoo’s looks wrong.',
    'USD/CAD follows the European Central Bank’s rates. It is cached for an hour, and is 1.35 when both sources fail.',
  ),
  posthog: {
    en: paragraphs(
      'PostHog does product analytics, recordings of visits, error tracking and feature flags.',
      'Events are those of the last 30 days, against a free million a month. Persons are users that it can tell apart.',
    ),
    fr: paragraphs(
      'PostHog sert aux statistiques d’utilisation, aux enregistrements de visites, au suivi des erreurs et aux drapeaux de fonctionnalités.',
      'Les événements sont ceux des 30 derniers jours, sur un million gratuit par mois. Les utilisateurs sont ceux que le service reconnaît.',
    ),
  },
  turnstile: {
    en: paragraphs(
      'Cloudflare Turnstile keeps bots and abuse away from the sign-in and sign-up forms.',
      'Success rate is the share of tokens that were valid. Below 80% something is wrong: an expired key, or a domain that isn’t listed.',
      'Errors are tokens that the widget couldn’t make (domain not allowed, invalid key, network). Expired ones were made, but the form was sent too late: a few are normal.',
    ),
    fr: paragraphs(
      'Cloudflare Turnstile protège les formulaires de connexion et d’inscription contre les robots et les abus.',
      'Le taux de réussite est la part des jetons valides. Sous 80\u00a0%, quelque chose cloche\u00a0: clé expirée ou domaine absent de la liste.',
      'Les erreurs sont des jetons que le widget n’a pas pu créer (domaine refusé, clé invalide, réseau). Les jetons expirés ont été créés, mais le formulaire est parti trop tard\u00a0: quelques-uns, c’est normal.',
    ),
  },
} satisfies Record<string, string | Bilingual>

const HOUR_MS = 3_600_000

export const quoteHelp = ({ windowMs, minSample, thresholds }: QuoteSourcesWire) =>
  paragraphs(
    'Which source has actually answered each question for a price, not which ones were up.',
    'Yahoo Chart API → Twelve Data → Yahoo ticker variants',
    'When the primary source dies, a fallback rescues the request: the success rate stays at 100% while the primary fails. So the primary share is the number that moves first.',
    `The figures cover the last ${Math.round(windowMs / HOUR_MS)}h. An average since the start would hardly move after a day without the primary source.`,
    `Warning below ${thresholds.primaryWarnPct}% primary; critical below ${thresholds.primaryCritPct}% primary or ${thresholds.successCritPct}% success. With fewer than ${minSample} quotes it says “no data” rather than a figure that jumps about. Answers from the cache aren’t counted.`,
  )
