import type { LegalSection } from '../legalDocument'

/** What people may do with the Service, until they or we end it: sections 9 to 12. */
export const USING_IT: readonly LegalSection[] = [
  {
    number: '9',
    title: { en: 'User conduct', fr: 'Conduite des utilisateurs' },
    blocks: [
      { en: 'You agree not to:', fr: 'Vous vous engagez à ne pas\u00a0:' },
      [
        {
          en: 'use the Service for an unlawful purpose;',
          fr: 'utiliser le Service à des fins illégales;',
        },
        {
          en: 'try to access any part of it without authorisation;',
          fr: 'tenter d’accéder sans autorisation à une partie du Service;',
        },
        {
          en: 'interfere with or disrupt the Service or its infrastructure;',
          fr: 'nuire au Service ou à son infrastructure, ni les perturber;',
        },
        {
          en: 'access it with automated tools, such as bots or scrapers, without our written consent, except for what the Service itself offers them, such as its tools for AI agents;',
          fr: 'y accéder avec des outils automatisés, comme des robots ou des extracteurs de données, sans notre consentement écrit, sauf pour ce que le Service leur offre lui-même, comme ses outils pour agents IA;',
        },
        {
          en: 'upload malicious content or try to exploit vulnerabilities;',
          fr: 'y téléverser du contenu malveillant ni tenter d’exploiter des failles;',
        },
        {
          en: 'impersonate another person or entity;',
          fr: 'vous faire passer pour une autre personne ou une autre entité;',
        },
        {
          en: 'use the Service to redistribute financial data in breach of the data providers’ terms.',
          fr: 'utiliser le Service pour redistribuer des données financières en violation des conditions de leurs fournisseurs.',
        },
      ],
    ],
  },
  {
    number: '10',
    title: { en: 'Intellectual property', fr: 'Propriété intellectuelle' },
    blocks: [
      [
        {
          en: 'The Service, including its design, code, content and branding, is the property of Talvo Finance Inc. and is protected by Canadian and international intellectual-property laws.',
          fr: 'Le Service, y compris sa conception, son code, son contenu et son image de marque, appartient à Talvo Finance Inc. et est protégé par les lois canadiennes et internationales sur la propriété intellectuelle.',
        },
        {
          en: 'You receive a limited, non-exclusive, non-transferable licence to use the Service for personal, non-commercial purposes.',
          fr: 'Vous recevez une licence limitée, non exclusive et non transférable pour utiliser le Service à des fins personnelles et non commerciales.',
        },
        {
          en: 'You may not copy, modify, distribute or sell the Service, or create derivative works from it, without our written permission.',
          fr: 'Vous ne pouvez pas copier, modifier, distribuer ou vendre le Service, ni en tirer des œuvres dérivées, sans notre permission écrite.',
        },
      ],
    ],
  },
  {
    number: '11',
    title: { en: 'Outside services', fr: 'Services externes' },
    blocks: [
      {
        en: 'The Service works with outside data providers and services. We are not responsible for their availability, accuracy or content. Their own terms and privacy policies apply to their use.',
        fr: 'Le Service fonctionne avec des fournisseurs de données et des services externes. Nous ne sommes pas responsables de leur disponibilité, de leur exactitude ni de leur contenu. Leur utilisation est soumise à leurs propres conditions et politiques de confidentialité.',
      },
    ],
  },
  {
    number: '12',
    title: { en: 'Termination', fr: 'Résiliation' },
    blocks: [
      [
        {
          en: 'You may end your account at any time with the account-deletion feature of the Service.',
          fr: 'Vous pouvez mettre fin à votre compte à tout moment avec la fonction de suppression de compte du Service.',
        },
        {
          en: 'We may suspend or terminate your access at any time, with or without cause, and with or without notice.',
          fr: 'Nous pouvons suspendre votre accès ou y mettre fin à tout moment, avec ou sans motif, et avec ou sans préavis.',
        },
        {
          en: 'On termination, your right to use the Service ends at once. The deletion of an account is permanent and irreversible.',
          fr: 'À la résiliation, votre droit d’utiliser le Service prend fin immédiatement. La suppression d’un compte est définitive et irréversible.',
        },
      ],
    ],
  },
]
