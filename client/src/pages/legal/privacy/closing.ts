import { SITE_NAME } from '../../../data/buildSettings'
import { type LegalSection, PRIVACY_MAIL, SUPPORT_MAIL } from '../legalDocument'

export const SECURITY: LegalSection = {
  number: '8',
  title: { en: 'Data security', fr: 'Sécurité des données' },
  blocks: [
    { en: 'We protect your data with:', fr: 'Nous protégeons vos données au moyen\u00a0:' },
    [
      {
        en: '**encrypted transmission** (HTTPS and TLS);',
        fr: '**de transmissions chiffrées** (HTTPS et TLS);',
      },
      {
        en: '**hashed passwords**, never stored in plain text;',
        fr: '**de mots de passe hachés**, jamais conservés en clair;',
      },
      {
        en: '**row-level security policies**, so that each user reaches only their own data;',
        fr: '**de règles de sécurité par ligne**, pour que chacun n’accède qu’à ses propres données;',
      },
      {
        en: '**rate limits** on sign-in and on the API;',
        fr: '**de limites de fréquence** à la connexion et sur l’API;',
      },
      {
        en: '**Content Security Policy** headers;',
        fr: '**d’en-têtes Content Security Policy**;',
      },
      {
        en: '**restrictive cross-origin (CORS) policies**.',
        fr: '**de règles restrictives entre origines (CORS)**.',
      },
    ],
    {
      en: 'No transmission over the Internet is fully secure, and we can’t guarantee absolute security.',
      fr: 'Aucune transmission par Internet n’est entièrement sûre, et nous ne pouvons pas garantir une sécurité absolue.',
    },
    {
      en: `**Breach notification.** If a confidentiality incident creates a real risk of significant harm, we report it to the Commission d’accès à l’information (CAI) and to the Office of the Privacy Commissioner of Canada (OPC), and notify the people affected as soon as possible, under Law 25 (Art. 3.5) and PIPEDA. Our internal breach-response process is documented and reviewed every year. If you suspect an incident, write to ${PRIVACY_MAIL}.`,
      fr: `**Avis en cas d’incident.** Si un incident de confidentialité présente un risque réel de préjudice grave, nous le déclarons à la Commission d’accès à l’information (CAI) et au Commissariat à la protection de la vie privée du Canada (CPVP), et nous avisons les personnes touchées dès que possible, en vertu de la Loi 25 (art. 3.5) et de la LPRPDE. Notre procédure interne en cas d’incident est documentée et révisée chaque année. Si vous soupçonnez un incident, écrivez à ${PRIVACY_MAIL}.`,
    },
  ],
}

export const CHILDREN: LegalSection = {
  number: '9',
  title: { en: 'Children', fr: 'Enfants' },
  blocks: [
    {
      en: 'Our tools are educational and suitable for a general audience. The Service is not directed at children under 14, and we don’t knowingly collect their personal information without verified parental consent. If we discover that we have, we delete it promptly.',
      fr: 'Nos outils sont éducatifs et conviennent à un public général. Le Service ne s’adresse pas aux enfants de moins de 14 ans, et nous ne recueillons pas sciemment leurs renseignements personnels sans le consentement vérifié d’un parent. Si nous découvrons que c’est arrivé, nous les supprimons rapidement.',
    },
  ],
}

export const CHANGES: LegalSection = {
  number: '10',
  title: { en: 'Changes to this policy', fr: 'Modifications de cette politique' },
  blocks: [
    {
      en: 'We may update this policy from time to time. We announce material changes by posting the updated policy on the website with a revised “Last updated” date. By continuing to use the Service after that, you accept the updated policy.',
      fr: 'Nous pouvons mettre cette politique à jour de temps à autre. Nous annonçons les changements importants en publiant la nouvelle version sur le site, avec une nouvelle date de «\u00a0Dernière mise à jour\u00a0». En continuant d’utiliser le Service par la suite, vous acceptez la politique mise à jour.',
    },
  ],
}

export const CONTACT_SECTION: LegalSection = {
  number: '11',
  title: { en: 'Contact', fr: 'Nous joindre' },
  blocks: [
    {
      en: 'For questions and requests about this policy, contact Talvo Finance Inc.:',
      fr: 'Pour toute question ou demande sur cette politique, joignez Talvo Finance Inc.\u00a0:',
    },
    [
      {
        en: `**Privacy:** ${PRIVACY_MAIL}`,
        fr: `**Protection des renseignements personnels\u00a0:** ${PRIVACY_MAIL}`,
      },
      { en: `**General support:** ${SUPPORT_MAIL}`, fr: `**Soutien général\u00a0:** ${SUPPORT_MAIL}` },
      { en: `**Website:** ${SITE_NAME}`, fr: `**Site web\u00a0:** ${SITE_NAME}` },
    ],
  ],
}
