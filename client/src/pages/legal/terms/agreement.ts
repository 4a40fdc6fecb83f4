import { SITE_NAME } from '../../../data/buildSettings'
import { LEGAL_MAIL, type LegalSection } from '../legalDocument'

/** Who may use the Service, and what it is not: sections 1 to 5. */
export const AGREEMENT: readonly LegalSection[] = [
  {
    number: '1',
    title: { en: 'Acceptance of the terms', fr: 'Acceptation des conditions' },
    blocks: [
      {
        en: `By accessing or using ${SITE_NAME}, the Talvo phone application or the Talvo desktop application (together, the “Service”), you agree to be bound by these terms. If you don’t agree, you must not use the Service.`,
        fr: `En accédant à ${SITE_NAME}, à l’application mobile ou à l’application de bureau de Talvo (ensemble, le «\u00a0Service\u00a0»), ou en les utilisant, vous acceptez d’être lié par ces conditions. Si vous ne les acceptez pas, vous ne devez pas utiliser le Service.`,
      },
      {
        en: 'Talvo Finance Inc. is a federally incorporated Canadian company that provides personal-finance tools to Canadian users.',
        fr: 'Talvo Finance Inc. est une société canadienne constituée sous le régime fédéral qui offre des outils de finances personnelles aux utilisateurs canadiens.',
      },
      {
        en: 'When you create an account, we ask you to confirm that you accept these terms and the privacy policy. We record which version of each you accepted, and when. After a material change to either document, you may be asked to review and accept the updated version before you go on using the Service.',
        fr: 'À la création d’un compte, nous vous demandons de confirmer que vous acceptez ces conditions et la politique de confidentialité. Nous consignons la version acceptée de chaque document et la date de votre acceptation. Après un changement important à l’un des deux, il se peut que nous vous demandions de lire et d’accepter la nouvelle version avant de continuer à utiliser le Service.',
      },
    ],
  },
  {
    number: '2',
    title: { en: 'Eligibility', fr: 'Admissibilité' },
    blocks: [
      {
        en: 'The Service is meant for users who are at least 18 years old. By using it, you represent and warrant that you are at least 18. If you are under 18, you may not create an account or use the Service.',
        fr: 'Le Service est destiné aux personnes d’au moins 18 ans. En l’utilisant, vous déclarez et garantissez avoir au moins 18 ans. Si vous avez moins de 18 ans, vous ne pouvez ni créer de compte ni utiliser le Service.',
      },
    ],
  },
  {
    number: '3',
    title: { en: 'Not financial advice', fr: 'Aucun conseil financier' },
    blocks: [
      {
        en: '**THE SERVICE IS A TOOL FOR INFORMATION AND EDUCATION ONLY. TALVO FINANCE INC. GIVES NO FINANCIAL, INVESTMENT, TAX OR LEGAL ADVICE.**',
        fr: '**LE SERVICE EST UN OUTIL D’INFORMATION ET D’ÉDUCATION SEULEMENT. TALVO FINANCE INC. NE DONNE AUCUN CONSEIL FINANCIER, DE PLACEMENT, FISCAL OU JURIDIQUE.**',
      },
      [
        {
          en: 'Every feature, from calculators and projections to portfolio tracking, is offered **for information and education only**.',
          fr: 'Toutes les fonctions, des calculateurs et des projections au suivi de portefeuille, sont offertes **à des fins d’information et d’éducation seulement**.',
        },
        {
          en: 'Nothing on the Service recommends that you buy, sell or hold any security, financial product or investment.',
          fr: 'Rien dans le Service ne vous recommande d’acheter, de vendre ou de conserver un titre, un produit financier ou un placement.',
        },
        {
          en: 'Tax figures are estimates built from public data, and may not fit your situation.',
          fr: 'Les montants d’impôt sont des estimations établies à partir de données publiques, et peuvent ne pas convenir à votre situation.',
        },
        {
          en: 'Projections are hypothetical and rest on your own assumptions. Real results will differ.',
          fr: 'Les projections sont hypothétiques et reposent sur vos propres hypothèses. Les résultats réels seront différents.',
        },
        {
          en: 'Consult a qualified financial, tax or legal professional before you decide.',
          fr: 'Consultez un professionnel qualifié en finances, en fiscalité ou en droit avant de décider.',
        },
        {
          en: 'Talvo Finance Inc. is **not** a registered investment advisor, broker-dealer, financial planner or tax preparer under any federal or provincial rule in Canada.',
          fr: 'Talvo Finance Inc. **n’est pas** inscrite comme conseiller en placement, courtier, planificateur financier ou préparateur de déclarations de revenus en vertu d’une règle fédérale ou provinciale au Canada.',
        },
      ],
    ],
  },
  {
    number: '3a',
    title: { en: 'AI-generated content', fr: 'Contenu généré par l’IA' },
    blocks: [
      {
        en: 'Some features may use artificial intelligence to generate content, suggestions or summaries. All such content is for information and education only, and is no financial, tax, investment or legal advice. It may contain errors or inaccuracies. Verify important information independently.',
        fr: 'Certaines fonctions peuvent utiliser l’intelligence artificielle pour générer du contenu, des suggestions ou des résumés. Tout ce contenu sert à l’information et à l’éducation seulement, et ne constitue pas un conseil financier, fiscal, de placement ou juridique. Il peut contenir des erreurs. Vérifiez les renseignements importants auprès d’une autre source.',
      },
    ],
  },
  {
    number: '4',
    title: { en: 'Your account', fr: 'Votre compte' },
    blocks: [
      [
        {
          en: 'You keep the credentials of your account confidential.',
          fr: 'Vous gardez confidentiels les identifiants de votre compte.',
        },
        {
          en: 'You are responsible for everything that happens under your account.',
          fr: 'Vous êtes responsable de toute activité dans votre compte.',
        },
        {
          en: 'You give accurate and complete information when you create it.',
          fr: 'Vous donnez des renseignements exacts et complets à sa création.',
        },
        {
          en: `If you suspect that somebody has used your account without permission, you tell us at once at ${LEGAL_MAIL}.`,
          fr: `Si vous soupçonnez un accès non autorisé à votre compte, vous nous en avisez immédiatement à ${LEGAL_MAIL}.`,
        },
        {
          en: 'We may suspend or terminate accounts that break these terms.',
          fr: 'Nous pouvons suspendre ou fermer les comptes qui ne respectent pas ces conditions.',
        },
      ],
    ],
  },
  {
    number: '5',
    title: { en: 'Accuracy of information', fr: 'Exactitude des renseignements' },
    blocks: [
      [
        {
          en: 'The financial data shown (stock prices, exchange rates, market data) comes from outside providers. It may be delayed, inaccurate or incomplete.',
          fr: 'Les données financières affichées (cours boursiers, taux de change, données de marché) viennent de fournisseurs externes. Elles peuvent être différées, inexactes ou incomplètes.',
        },
        {
          en: 'We don’t guarantee that any data is accurate, complete or current.',
          fr: 'Nous ne garantissons pas que les données sont exactes, complètes ou à jour.',
        },
        {
          en: 'Tax rates, contribution limits and other regulatory data are updated periodically, and may miss the latest changes.',
          fr: 'Les taux d’imposition, les plafonds de cotisation et les autres données réglementaires sont mis à jour périodiquement, et peuvent ne pas tenir compte des derniers changements.',
        },
        {
          en: 'You alone are responsible for verifying information before you rely on it for a financial decision.',
          fr: 'Vous seul êtes responsable de vérifier les renseignements avant de vous y fier pour une décision financière.',
        },
      ],
    ],
  },
]
