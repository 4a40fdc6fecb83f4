import { bilingual } from '../../../lib/bilingual'

export const CLOUD_DATA_TEXTS = bilingual({
  title: { en: 'Cloud data', fr: 'Données dans le nuage' },
  eraseAll: { en: 'Delete all my cloud data', fr: 'Supprimer toutes mes données du nuage' },
  question: { en: 'Delete cloud data?', fr: 'Supprimer les données du nuage\u00a0?' },
  explanation: {
    en: 'This deletes your portfolio and financial profile from our servers and turns sync off on this device. Your local data and preferences are kept. Your other devices keep their local copy of the portfolio and the profile, and stop syncing.',
    fr: 'Cela efface votre portefeuille et votre profil financier de nos serveurs et désactive la synchronisation sur cet appareil. Vos données locales et vos préférences restent. Vos autres appareils gardent leur copie locale du portefeuille et du profil financier, et cessent de se synchroniser.',
  },
  erase: { en: 'Delete', fr: 'Supprimer' },
  notSwitchedOff: {
    en: "Your portfolio was deleted, but sync hasn't finished turning off. Try again.",
    fr: 'Votre portefeuille est supprimé, mais la synchronisation n’a pas fini de se désactiver. Réessayez.',
  },
  notErased: {
    en: 'The cloud copy is still there. Try again in a moment.',
    fr: 'La copie infonuagique est toujours là. Réessayez dans un instant.',
  },
  profileNotErased: {
    en: "Portfolio deleted. Your profile info couldn't be cleared — try again if needed.",
    fr: 'Portefeuille supprimé. Vos informations de profil n’ont pas pu être effacées — réessayez au besoin.',
  },
  erased: { en: 'Data deleted.', fr: 'Données supprimées.' },
})
