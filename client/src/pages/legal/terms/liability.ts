import type { LegalSection } from '../legalDocument'

/** Who is responsible for what: sections 6 to 8. */
export const LIABILITY: readonly LegalSection[] = [
  {
    number: '6',
    title: { en: 'Limitation of liability', fr: 'Limitation de responsabilité' },
    blocks: [
      {
        en: '**TO THE EXTENT THAT THE APPLICABLE LAW PERMITS:**',
        fr: '**DANS LA MESURE PERMISE PAR LA LOI APPLICABLE\u00a0:**',
      },
      [
        {
          en: 'Talvo Finance Inc., its directors, officers, employees and agents are not liable for damages of any kind (direct, indirect, incidental, special, consequential or punitive) that arise from using the Service or being unable to use it.',
          fr: 'Talvo Finance Inc., ses administrateurs, ses dirigeants, ses employés et ses mandataires ne sont responsables d’aucun dommage, quel qu’il soit (direct, indirect, accessoire, particulier, consécutif ou punitif), découlant de l’utilisation du Service ou de l’impossibilité de l’utiliser.',
        },
        {
          en: 'This includes damages that result from relying on the Service’s information, from errors or omissions in its data or calculations, from unauthorised access to your account, and from interruptions.',
          fr: 'Cela comprend les dommages causés par la confiance accordée aux renseignements du Service, par des erreurs ou des omissions dans ses données ou ses calculs, par un accès non autorisé à votre compte et par des interruptions.',
        },
        {
          en: 'Our total liability to you for all claims is limited to CAD\u00a0$100.',
          fr: 'Notre responsabilité totale envers vous, pour l’ensemble des réclamations, est limitée à 100\u00a0$\u00a0CA.',
        },
      ],
    ],
  },
  {
    number: '7',
    title: { en: 'No warranty', fr: 'Absence de garantie' },
    blocks: [
      {
        en: 'The Service is provided “as is” and “as available”, without warranty of any kind, express or implied, including warranties of merchantability, fitness for a particular purpose and non-infringement. We don’t warrant that:',
        fr: 'Le Service est fourni «\u00a0tel quel\u00a0» et «\u00a0selon sa disponibilité\u00a0», sans aucune garantie, expresse ou implicite, y compris de qualité marchande, d’adaptation à un usage particulier et d’absence de contrefaçon. Nous ne garantissons pas que\u00a0:',
      },
      [
        {
          en: 'the Service will work without interruption, without errors and securely;',
          fr: 'le Service fonctionnera sans interruption, sans erreur et en toute sécurité;',
        },
        { en: 'defects will be corrected;', fr: 'les défauts seront corrigés;' },
        {
          en: 'financial data will be accurate and current;',
          fr: 'les données financières seront exactes et à jour;',
        },
        { en: 'the Service will meet your requirements.', fr: 'le Service répondra à vos besoins.' },
      ],
    ],
  },
  {
    number: '8',
    title: { en: 'Indemnification', fr: 'Indemnisation' },
    blocks: [
      {
        en: 'You agree to indemnify Talvo Finance Inc., its directors, officers, employees and agents against claims and costs, including reasonable legal fees, that arise from:',
        fr: 'Vous acceptez d’indemniser Talvo Finance Inc., ses administrateurs, ses dirigeants, ses employés et ses mandataires des réclamations et des frais, y compris les honoraires juridiques raisonnables, qui découlent\u00a0:',
      },
      [
        { en: 'your use of the Service;', fr: 'de votre utilisation du Service;' },
        { en: 'your breach of these terms;', fr: 'de votre manquement à ces conditions;' },
        {
          en: 'financial decisions that you base on information from the Service;',
          fr: 'de vos décisions financières fondées sur des renseignements du Service;',
        },
        {
          en: 'your breach of somebody else’s rights.',
          fr: 'de votre atteinte aux droits d’autrui.',
        },
      ],
    ],
  },
]
