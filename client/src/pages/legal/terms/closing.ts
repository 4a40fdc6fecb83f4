import { SITE_NAME } from '../../../data/buildSettings'
import { LEGAL_MAIL, type LegalSection, SUPPORT_MAIL } from '../legalDocument'

/** Sections 13 to 17. */
export const CLOSING: readonly LegalSection[] = [
  {
    number: '13',
    title: { en: 'Changes to these terms', fr: 'Modifications de ces conditions' },
    blocks: [
      {
        en: 'We may change these terms at any time. We announce material changes by posting the updated terms on the website with a revised “Last updated” date. By continuing to use the Service after that, you accept the changed terms.',
        fr: 'Nous pouvons modifier ces conditions à tout moment. Nous annonçons les changements importants en publiant la nouvelle version sur le site, avec une nouvelle date de «\u00a0Dernière mise à jour\u00a0». En continuant d’utiliser le Service par la suite, vous acceptez les conditions modifiées.',
      },
    ],
  },
  {
    number: '14',
    title: { en: 'Governing law and jurisdiction', fr: 'Droit applicable et tribunaux compétents' },
    blocks: [
      {
        en: 'These terms are governed by and interpreted under the laws of Canada and of the Province of New Brunswick. Any dispute that arises from them or from your use of the Service falls under the exclusive jurisdiction of the courts of New Brunswick, Canada.',
        fr: 'Ces conditions sont régies et interprétées selon les lois du Canada et de la province du Nouveau-Brunswick. Tout litige qui en découle, ou qui découle de votre utilisation du Service, relève de la compétence exclusive des tribunaux du Nouveau-Brunswick, au Canada.',
      },
    ],
  },
  {
    number: '15',
    title: { en: 'Severability', fr: 'Divisibilité' },
    blocks: [
      {
        en: 'If a provision of these terms proves unenforceable or invalid, it is cut back only as far as needed, and the rest of the terms stay in force.',
        fr: 'Si une disposition de ces conditions se révèle inapplicable ou invalide, elle est réduite seulement dans la mesure nécessaire, et le reste des conditions demeure en vigueur.',
      },
    ],
  },
  {
    number: '16',
    title: { en: 'Entire agreement', fr: 'Intégralité de l’entente' },
    blocks: [
      {
        en: 'These terms and the privacy policy together are the whole agreement between you and Talvo Finance Inc. about the Service, and replace any earlier one.',
        fr: 'Ces conditions et la politique de confidentialité forment ensemble l’entente complète entre vous et Talvo Finance Inc. au sujet du Service, et remplacent toute entente antérieure.',
      },
    ],
  },
  {
    number: '17',
    title: { en: 'Contact', fr: 'Nous joindre' },
    blocks: [
      {
        en: 'For questions about these terms, contact Talvo Finance Inc.:',
        fr: 'Pour toute question sur ces conditions, joignez Talvo Finance Inc.\u00a0:',
      },
      [
        {
          en: `**Legal inquiries:** ${LEGAL_MAIL}`,
          fr: `**Questions juridiques\u00a0:** ${LEGAL_MAIL}`,
        },
        { en: `**General support:** ${SUPPORT_MAIL}`, fr: `**Soutien général\u00a0:** ${SUPPORT_MAIL}` },
        { en: `**Website:** ${SITE_NAME}`, fr: `**Site web\u00a0:** ${SITE_NAME}` },
      ],
    ],
  },
]
