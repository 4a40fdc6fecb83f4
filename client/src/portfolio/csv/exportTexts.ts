import { bilingual } from '../../lib/bilingual'

export const TEXTS = bilingual({
  exportCsv: { en: 'Export CSV', fr: 'Exporter en CSV' },
  unavailable: { en: 'Unavailable in Overview', fr: 'Indisponible en vue d’ensemble' },
  title: { en: 'Export to CSV', fr: 'Exporter en CSV' },
  choose: {
    en: 'Choose which fields to include in your file.',
    fr: 'Choisissez les champs à inclure dans votre fichier.',
  },
  visible: { en: 'My active columns only', fr: 'Mes colonnes actives uniquement' },
  visibleNote: {
    en: 'Exports exactly what you see in the table, in your custom order.',
    fr: 'Exporte exactement ce que vous voyez dans le tableau, dans votre ordre personnalisé.',
  },
  all: { en: 'All available fields', fr: 'Tous les champs disponibles' },
  allNote: {
    en: 'Includes every possible field regardless of your column settings.',
    fr: 'Inclut tous les champs possibles, peu importe votre configuration.',
  },
  cancel: { en: 'Cancel', fr: 'Annuler' },
  notSaved: { en: 'The file couldn’t be saved.', fr: 'Le fichier n’a pas pu être enregistré.' },
})
