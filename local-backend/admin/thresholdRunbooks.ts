import type { RunbookRecord } from '../../client/src/data/wire/admin/thresholds'
import type { ServiceKey } from './thresholds'

/** What to do when a service reaches its limit. Costs are list prices, written so that both languages read them. */
export const RUNBOOKS: readonly (RunbookRecord & { service_key: ServiceKey })[] = [
  {
    service_key: 'finnhub_calls',
    trigger_en: 'More than 70% of the 60 calls a minute are used for several minutes in a row.',
    trigger_fr: 'Plus de 70\u00a0% des 60 appels par minute sont utilisés plusieurs minutes de suite.',
    action_steps_en: [
      'Look at the cache hit rate: below 80%, the cache was emptied or its lifetime is too short.',
      'Keep sector and search answers for a day: they hardly ever change.',
      'If the calls stay high, move to a paid plan and enter its limit in the backend.',
    ],
    action_steps_fr: [
      'Vérifiez le taux de cache\u00a0: sous 80\u00a0%, le cache a été vidé ou sa durée est trop courte.',
      'Gardez une journée les réponses de recherche et de secteur\u00a0: elles ne changent presque jamais.',
      'Si les appels restent nombreux, passez à un forfait payant et inscrivez sa limite dans le serveur.',
    ],
    estimated_time: '30 min',
    url: 'https://finnhub.io/dashboard',
  },
  {
    service_key: 'supabase_db',
    trigger_en: 'The database takes more than 70% of its 500 MB.',
    trigger_fr: 'La base de données occupe plus de 70\u00a0% de ses 500\u00a0Mo.',
    action_steps_en: [
      'Find the table that has grown most: the card above lists the five largest.',
      'Delete what nobody needs any more: sessions that have ended, links that have expired.',
      'Download a backup.',
      'Move the project to the Pro plan before the limit is reached: a full database refuses every change.',
    ],
    action_steps_fr: [
      'Trouvez la table qui a le plus grossi\u00a0: la carte ci-dessus montre les cinq plus grandes.',
      'Supprimez ce qui ne sert plus\u00a0: sessions terminées, liens expirés.',
      'Téléchargez une sauvegarde.',
      'Passez le projet au forfait Pro avant d’atteindre la limite\u00a0: une base pleine refuse toute modification.',
    ],
    cost_impact: '25 USD/mo',
    estimated_time: '20 min',
    url: 'https://supabase.com/dashboard',
  },
  {
    service_key: 'resend_daily',
    trigger_en: 'More than 70 emails went out today. After 100, nobody gets a sign-in link.',
    trigger_fr: 'Plus de 70 courriels sont partis aujourd’hui. Après 100, plus personne ne reçoit de lien.',
    action_steps_en: [
      'Look at what was sent: many messages to one address point to somebody who abuses a form.',
      'Switch off the alert emails below that can wait.',
      'Move to the Pro plan: it has no daily limit.',
    ],
    action_steps_fr: [
      'Regardez ce qui a été envoyé\u00a0: beaucoup de messages à une seule adresse trahissent un abus.',
      'Désactivez plus bas les courriels d’alerte qui peuvent attendre.',
      'Passez au forfait Pro\u00a0: il n’a pas de limite quotidienne.',
    ],
    cost_impact: '20 USD/mo',
    estimated_time: '10 min',
    url: 'https://resend.com/emails',
  },
  {
    service_key: 'render_pipeline',
    trigger_en: 'More than 70% of the month’s 500 build minutes are used.',
    trigger_fr: 'Plus de 70\u00a0% des 500 minutes de compilation du mois sont utilisées.',
    action_steps_en: [
      'Gather changes, and deploy them once a day.',
      'Switch off automatic builds of the development branch until the month ends.',
      'Set a spending limit, so that extra minutes can’t surprise anybody.',
    ],
    action_steps_fr: [
      'Regroupez les changements et déployez-les une fois par jour.',
      'Désactivez les compilations automatiques de la branche de développement jusqu’à la fin du mois.',
      'Fixez un plafond de dépenses, pour que des minutes en trop ne surprennent personne.',
    ],
    estimated_time: '10 min',
    url: 'https://dashboard.render.com',
  },
]
