import { SITE_NAME } from '../../../data/buildSettings'
import type { FaqEntry } from '../entry'

export const ABOUT_TALVO: readonly FaqEntry[] = [
  {
    id: 'french-support',
    en: {
      question: 'Is Talvo available in French?',
      answer:
        'Yes. Every page, calculator and explanation exists in French, and you can switch at any time. The French side uses the official terms of the Canada Revenue Agency and other public bodies: CELI, REER, CELIAPP, RRQ, SV, SCHL.',
    },
    fr: {
      question: 'Talvo est-il offert en français\u00a0?',
      answer:
        'Oui. Chaque page, chaque calculateur et chaque explication existe en français, et vous pouvez changer de langue à tout moment. Talvo emploie les termes officiels de l’Agence du revenu du Canada et des autres organismes publics\u00a0: CELI, REER, CELIAPP, RRQ, SV, SCHL.',
    },
  },
  {
    id: 'data-safety',
    en: {
      question: 'Is my financial data safe?',
      answer:
        'Every calculator runs in your browser, and your scenarios are only uploaded with feedback that you send us about a calculator. Without an account, your numbers stay on your device. An account keeps the income, province, birth year, expenses, cash and debts that calculators share, and app settings such as theme, font and language. They follow you to your other devices, unless you switch that off. Your portfolio and its columns are synced only if you turn that on. Synced data is stored encrypted, and row-level security keeps each account to its owner. There is no advertising, we don’t sell data, and usage analytics run only if you accept them. Talvo complies with PIPEDA and Quebec’s Law 25, and you can export or delete your data at any time.',
    },
    fr: {
      question: 'Mes données financières sont-elles en sécurité\u00a0?',
      answer:
        'Tous les calculateurs fonctionnent dans votre navigateur, et vos scénarios ne sont téléversés qu’avec un commentaire que vous nous envoyez sur un calculateur. Sans compte, vos chiffres restent sur votre appareil. Un compte garde le revenu, la province, l’année de naissance, les dépenses, les liquidités et les dettes que les calculateurs partagent, ainsi que les réglages comme le thème, la police et la langue. Ils vous suivent sur vos autres appareils, sauf si vous désactivez cette option. Votre portefeuille et ses colonnes ne sont synchronisés que si vous l’activez. Les données synchronisées sont chiffrées, et une sécurité au niveau des lignes réserve chaque compte à son propriétaire. Il n’y a pas de publicité, nous ne vendons pas de données, et les statistiques d’utilisation ne sont recueillies que si vous les acceptez. Talvo respecte la LPRPDE et la Loi\u00a025 du Québec, et vous pouvez exporter ou supprimer vos données à tout moment.',
    },
  },
  {
    id: 'mobile-app',
    en: {
      question: 'Is there a mobile or desktop app?',
      answer: `Talvo runs in your browser at ${SITE_NAME}, on phones and tablets too. There is also an Android app, which you download directly from our site, and a desktop app for Windows. All of them have the same features, in English and French.`,
    },
    fr: {
      question: 'Y a-t-il une application mobile ou de bureau\u00a0?',
      answer: `Talvo fonctionne dans votre navigateur à l’adresse ${SITE_NAME}, aussi sur téléphone et tablette. Il existe également une application Android, à télécharger directement de notre site, et une application de bureau pour Windows. Toutes offrent les mêmes fonctions, en français et en anglais.`,
    },
  },
]
