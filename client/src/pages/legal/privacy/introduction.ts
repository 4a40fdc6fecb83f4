/*
 * States who runs the Service, who answers for personal information and what that information is
 * used for, in English and French. The two sections are separate exports because policy.ts places
 * COLLECTED between them. Their texts are built once, when the module loads, from the site name,
 * the officer's name and the privacy address, so a page that shows them has nothing left to fill
 * in.
 */
import { PRIVACY_OFFICER_NAME, SITE_NAME } from '../../../data/buildSettings'
import { type LegalSection, PRIVACY_MAIL } from '../legalDocument'

/** If no officer is named, only the office is. */
const OFFICER = PRIVACY_OFFICER_NAME && `${PRIVACY_OFFICER_NAME}, `

/**
 * OFFICER carries its own comma and space, so the second block reads well with or without a name.
 * With the name “A. B.” the sentence runs “is A. B., chief executive officer”. With an empty name
 * OFFICER is falsy, and `||` puts in “the ”, or “la ou le ” in French, which gives “is the chief
 * executive officer”. Both fallbacks need their trailing space, or the article would run into the
 * title.
 */
export const INTRODUCTION: LegalSection = {
  number: '1',
  title: { en: 'Introduction', fr: 'Introduction' },
  blocks: [
    {
      en: `Talvo Finance Inc. is a federally incorporated Canadian company. It operates ${SITE_NAME} and the phone and desktop applications that belong to it (together, the “Service”). This policy explains how we collect, use, disclose and protect personal information, in compliance with the *Personal Information Protection and Electronic Documents Act* (PIPEDA) and Quebec’s *Act respecting the protection of personal information in the private sector* (Law 25).`,
      fr: `Talvo Finance Inc. est une société canadienne constituée sous le régime fédéral. Elle exploite ${SITE_NAME} ainsi que les applications mobile et de bureau qui s’y rattachent (ensemble, le «\u00a0Service\u00a0»). Cette politique explique comment nous recueillons, utilisons, communiquons et protégeons les renseignements personnels, conformément à la *Loi sur la protection des renseignements personnels et les documents électroniques* (LPRPDE) et à la *Loi sur la protection des renseignements personnels dans le secteur privé* du Québec (Loi 25).`,
    },
    {
      en: `The person responsible for the protection of personal information is ${OFFICER || 'the '}chief executive officer of Talvo Finance Inc. You can reach them at ${PRIVACY_MAIL}.`,
      fr: `La personne responsable de la protection des renseignements personnels est ${OFFICER || 'la ou le '}chef de la direction de Talvo Finance Inc. Vous pouvez la joindre à ${PRIVACY_MAIL}.`,
    },
  ],
}

/**
 * Each lead-in and the array after it form one sentence, so an item must fit the grammar of its
 * lead-in in both languages: verbs after “to:”, nouns after “for:”, infinitives in French for
 * both. Items end in a semicolon and the last in a full stop, so one added at the end changes the
 * punctuation of the item before it. The second lead-in says “it” and “les”, which point back to
 * the first.
 */
export const USE: LegalSection = {
  number: '3',
  title: { en: 'How we use your information', fr: 'Utilisation de vos renseignements' },
  blocks: [
    { en: 'We use your information to:', fr: 'Vos renseignements nous servent à\u00a0:' },
    [
      {
        en: 'provide, maintain and improve the Service;',
        fr: 'fournir, entretenir et améliorer le Service;',
      },
      {
        en: 'recognise you when you sign in, and keep your account secure;',
        fr: 'vous reconnaître à la connexion et protéger votre compte;',
      },
      {
        en: 'make calculations and projections fit your situation;',
        fr: 'adapter les calculs et les projections à votre situation;',
      },
      {
        en: 'keep your data the same on all your devices, while cloud sync is on;',
        fr: 'garder vos données identiques sur tous vos appareils, tant que la synchronisation est activée;',
      },
      {
        en: 'find and fix technical errors;',
        fr: 'trouver et corriger les erreurs techniques;',
      },
      {
        en: 'send you the e-mails that the Service needs, such as password resets, account notifications and answers that you asked for;',
        fr: 'vous envoyer les courriels nécessaires au Service, comme la réinitialisation du mot de passe, les avis sur votre compte et les réponses que vous avez demandées;',
      },
      {
        en: 'send you news of the Service, only if you subscribed to the newsletter.',
        fr: 'vous envoyer des nouvelles du Service, seulement si vous êtes abonné à l’infolettre.',
      },
    ],
    { en: 'We never use it for:', fr: 'Nous ne les utilisons jamais pour\u00a0:' },
    [
      {
        en: 'financial advice, or investment decisions on your behalf;',
        fr: 'donner des conseils financiers ou prendre des décisions de placement à votre place;',
      },
      { en: 'sale to others;', fr: 'en faire le commerce;' },
      { en: 'advertising profiles;', fr: 'établir des profils publicitaires;' },
      {
        en: 'marketing e-mails that you didn’t ask for.',
        fr: 'vous envoyer des courriels publicitaires que vous n’avez pas demandés.',
      },
    ],
  ],
}
