import { bilingual } from '../../../lib/bilingual'

export const LOCK_TEXTS = bilingual({
  thisDevice: { en: 'This device', fr: 'Cet appareil' },
  lock: { en: 'Lock the app', fr: 'Verrouiller l’application' },
  lockDetail: {
    en: 'Talvo asks for your fingerprint, face, or device PIN before it shows anything.',
    fr: 'Empreinte, visage ou NIP de l’appareil. Rien ne s’affiche avant.',
  },
  noScreenLock: {
    en: 'Set a screen lock on your phone first. Android has nothing to ask for until you do.',
    fr: 'Configurez d’abord un verrouillage d’écran sur votre téléphone. Sans ça, Android n’a rien à demander.',
  },
  unchanged: {
    en: 'That did not go through, so nothing changed.',
    fr: 'Ça n’a pas fonctionné. Rien n’a changé.',
  },
  turnOn: { en: 'Turn on the app lock', fr: 'Activer le verrouillage' },
  turnOff: { en: 'Turn off the app lock', fr: 'Désactiver le verrouillage' },
})

export const WIDGET_TEXTS = bilingual({
  widget: { en: 'Home-screen widget', fr: 'Widget d’accueil' },
  hide: { en: 'Hide the amounts', fr: 'Masquer les montants' },
  hideDetail: {
    en: 'Your total disappears from the home screen and only the day’s percent change stays. Until you set this, it follows your app lock.',
    fr: 'Vos montants quittent l’écran d’accueil, il ne reste que la variation du jour en pourcentage. Sans réglage ici, c’est le verrouillage de l’application qui décide.',
  },
})

export const TOUCH_TEXTS = bilingual({
  touch: { en: 'Touch feedback', fr: 'Retour tactile' },
  touchDetail: {
    en: 'A small tick when something changes under your finger — a switch, a swipe, a delete.',
    fr: 'Une petite vibration quand quelque chose change sous votre doigt\u00a0: un bouton, un glissement, une suppression.',
  },
})

export const REMINDER_TEXTS = bilingual({
  reminders: { en: 'Reminders', fr: 'Rappels' },
  monthly: { en: 'Monthly reminder', fr: 'Rappel mensuel' },
  monthlyDetail: {
    en: 'One notification if you go 30 days without opening Talvo. Every visit pushes it back.',
    fr: 'Une notification si vous n’ouvrez pas Talvo pendant 30\u00a0jours. Chaque visite repousse le compteur.',
  },
  fromPhone: {
    en: 'Scheduled by your phone, not sent by us. It won’t tell you anything new — it is only a nudge.',
    fr: 'Programmé par votre téléphone, pas envoyé par nous. Il ne vous apprendra rien de neuf — c’est juste un rappel.',
  },
  blocked: {
    en: 'Android is blocking notifications for Talvo. You can turn them back on in your phone’s settings.',
    fr: 'Android bloque les notifications de Talvo. Vous pouvez les réactiver dans les paramètres de votre téléphone.',
  },
  denied: {
    en: 'Permission denied, so nothing changed.',
    fr: 'Permission refusée. Rien n’a changé.',
  },
})
