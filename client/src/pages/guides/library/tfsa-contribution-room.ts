import { TAX_YEAR } from '../../../data/taxYear/federal'
import { TFSA_ANNUAL_LIMITS, TFSA_FIRST_YEAR } from '../../../data/taxYear/registeredAccounts'
import { money, tfsaLimit, tfsaRoom } from '../../../texts/figures'
import type { Guide } from './guide'
import { TFSA_PAGE } from './sources'
import { tfsaLimitRows } from './tfsaLimits'

/** The withdrawal in the example. */
const withdrawal = money(10_000)

export const GUIDE: Guide = {
  updated: '2026-05-20',
  sources: [TFSA_PAGE],
  relatedGuides: ['rrsp-vs-tfsa-vs-fhsa', 'fhsa-first-home-savings-account', 'dividend-tax-credit-canada'],
  relatedTool: 'tfsa',
  intro: {
    en: `You can put ${tfsaLimit.en} into a TFSA in ${TAX_YEAR}, plus any room left over from earlier years: up to ${tfsaRoom.en} in all. Canada doesn’t tax what you earn inside, and what you take out isn’t income. So there is one thing to get right, your contribution room, because every dollar above it is penalized month after month. Here is how it works in ${TAX_YEAR}.`,
    fr: `Vous pouvez verser ${tfsaLimit.fr} dans un CELI en ${TAX_YEAR}, en plus des droits inutilisés des années passées\u00a0: jusqu’à ${tfsaRoom.fr} en tout. Le Canada n’impose pas ce que vous y gagnez, et ce que vous en retirez n’est pas un revenu. Une seule chose est donc à surveiller, vos droits de cotisation, car chaque dollar en trop est pénalisé mois après mois. Voici comment ils fonctionnent en ${TAX_YEAR}.`,
  },
  tldr: [
    {
      en: `Room adds up. Every year since ${TFSA_FIRST_YEAR} in which you lived in Canada and were 18 or older counts, and what you don’t use carries forward.`,
      fr: `Les droits s’additionnent. Depuis ${TFSA_FIRST_YEAR}, chaque année où vous viviez au Canada et aviez au moins 18\u00a0ans compte, et ce que vous n’utilisez pas se reporte.`,
    },
    {
      en: 'Money that you take out becomes room again, but only on January 1 of the next year.',
      fr: 'Un retrait vous redonne des droits, mais seulement le 1er\u00a0janvier suivant.',
    },
    {
      en: 'Going over costs 1% of the excess every month until you fix it. Your exact room is in the CRA’s My Account.',
      fr: 'Un dépassement coûte 1\u00a0% de l’excédent chaque mois, tant qu’il n’est pas corrigé. Vos droits exacts se trouvent dans Mon dossier, sur le site de l’ARC.',
    },
  ],
  sections: [
    {
      heading: {
        en: `The ${TAX_YEAR} limit, and your own total`,
        fr: `Le plafond de ${TAX_YEAR}, et vos droits accumulés`,
      },
      body: [
        {
          en: `Every January 1, everyone in Canada who is 18 or older, or turns 18 that year, gets new TFSA room: ${tfsaLimit.en} for ${TAX_YEAR}. Ottawa sets the amount. It follows inflation, rounded to the nearest $500, which is why it can stay the same for years and then jump.`,
          fr: `Chaque 1er\u00a0janvier, toute personne au Canada qui a au moins 18\u00a0ans, ou les aura dans l’année, reçoit de nouveaux droits\u00a0: ${tfsaLimit.fr} pour ${TAX_YEAR}. C’est Ottawa qui fixe le montant. Il suit l’inflation, arrondi aux 500\u00a0$ près\u00a0: voilà pourquoi il peut rester le même pendant des années, puis bondir.`,
        },
        {
          en: `Room never expires. If you were at least 18 when the TFSA began in ${TFSA_FIRST_YEAR}, have lived in Canada ever since and never put in a dollar, you can contribute up to ${tfsaRoom.en} in ${TAX_YEAR}.`,
          fr: `Les droits n’expirent jamais. Si vous aviez au moins 18\u00a0ans à la naissance du CELI, en ${TFSA_FIRST_YEAR}, que vous vivez au Canada depuis et que vous n’avez jamais cotisé, vous pouvez verser jusqu’à ${tfsaRoom.fr} en ${TAX_YEAR}.`,
        },
        {
          en: `If you turned 18 after ${TFSA_FIRST_YEAR}, start counting in that year. Years spent entirely as a non-resident add nothing. In provinces where you come of age at 19, such as British Columbia, you open the account a year later, but that first year’s room is waiting for you.`,
          fr: `Si vous avez eu 18\u00a0ans après ${TFSA_FIRST_YEAR}, comptez à partir de cette année-là. Les années passées entièrement comme non-résident n’ajoutent rien. Dans les provinces où l’on est majeur à 19\u00a0ans, comme le Nouveau-Brunswick, le compte s’ouvre un an plus tard, mais les droits de la première année vous y attendent.`,
        },
        {
          en: 'New to Canada? Your age alone would promise you too much. Our TFSA calculator therefore asks when you became a resident as well as when you were born, counts only the years that you lived here as an adult, and adds back what you withdrew in earlier years.',
          fr: 'Vous êtes arrivé au Canada à l’âge adulte\u00a0? Votre âge seul vous promettrait trop. Notre calculateur CELI demande donc l’année où vous êtes devenu résident en plus de votre année de naissance, ne compte que vos années d’adulte au pays, et ajoute vos retraits des années passées.',
        },
        {
          kind: 'table',
          caption: {
            en: `TFSA annual limits since ${TFSA_FIRST_YEAR}, for residents of Canada aged 18 and over`,
            fr: `Plafonds annuels du CELI depuis ${TFSA_FIRST_YEAR}, pour les résidents du Canada de 18\u00a0ans et plus`,
          },
          headers: [
            { en: 'Years', fr: 'Années' },
            { en: 'Annual limit', fr: 'Plafond annuel' },
          ],
          rows: tfsaLimitRows(TFSA_ANNUAL_LIMITS, TAX_YEAR),
          footnote: {
            en: `Your room counts from the year you turned 18 or from ${TFSA_FIRST_YEAR}, whichever is later. A withdrawal becomes room again on January 1 of the next year, not on the day you make it.`,
            fr: `Vos droits comptent à partir de l’année de vos 18\u00a0ans, ou de ${TFSA_FIRST_YEAR} si vous les aviez déjà. Un retrait vous redonne des droits le 1er\u00a0janvier suivant, et non le jour même.`,
          },
        },
      ],
    },
    {
      heading: {
        en: 'What happens when you take money out',
        fr: 'Ce qui se passe quand vous retirez de l’argent',
      },
      body: [
        {
          en: 'You pay no tax, and you don’t lose the room. But you have to wait for it: it comes back on January 1 of the following year.',
          fr: 'Vous ne payez pas d’impôt, et vous ne perdez pas vos droits. Mais il faut les attendre\u00a0: ils vous reviennent le 1er\u00a0janvier de l’année suivante.',
        },
        {
          en: `Say that your TFSA is full and you take out ${withdrawal.en} in March. From next January on, you can put it back. Do it in September instead, and you are ${withdrawal.en} over your limit. No TFSA mistake is more common.`,
          fr: `Supposons que votre CELI est plein et que vous en retirez ${withdrawal.fr} en mars. Dès janvier, vous pourrez les y remettre. Si vous le faites en septembre, vous avez ${withdrawal.fr} en trop. C’est l’erreur la plus courante avec un CELI.`,
        },
      ],
    },
    {
      heading: { en: 'What going over costs', fr: 'Ce que coûte un dépassement' },
      body: [
        {
          en: 'The CRA charges 1% of the excess for every month that it stays in the account. That makes about 12% a year, more than the money is likely to earn.',
          fr: 'L’ARC prélève 1\u00a0% de l’excédent pour chaque mois où il reste dans le compte. Cela fait environ 12\u00a0% par an, plus que ce que cet argent a des chances de rapporter.',
        },
        {
          en: 'So take the excess out as soon as you notice it, without waiting for a letter. The month in which it leaves is the last one that you pay for.',
          fr: 'Retirez donc l’excédent dès que vous le remarquez, sans attendre une lettre. Le mois où il sort est le dernier que vous payez.',
        },
      ],
    },
    {
      heading: { en: 'Where to find your exact room', fr: 'Où trouver vos droits exacts' },
      body: [
        {
          en: 'The official figure is in My Account, on the CRA’s website. What you work out yourself is an estimate, and the CRA’s own figure can lag too: your bank reports a year’s deposits and withdrawals only after the year has ended. Before a large deposit that takes you near the limit, check it, and subtract what you have put in since.',
          fr: 'Le chiffre officiel est dans Mon dossier, sur le site de l’ARC. Ce que vous calculez vous-même est une estimation, et le chiffre de l’ARC peut lui aussi avoir du retard\u00a0: votre banque ne déclare les dépôts et les retraits d’une année qu’une fois celle-ci terminée. Avant un gros dépôt qui vous rapproche du plafond, vérifiez-le, et soustrayez ce que vous avez versé depuis.',
        },
      ],
    },
  ],
  faq: [
    {
      question: {
        en: `What is the TFSA limit for ${TAX_YEAR}?`,
        fr: `Quel est le plafond du CELI pour ${TAX_YEAR}\u00a0?`,
      },
      answer: {
        en: `${tfsaLimit.en} of new room. If you have been eligible since ${TFSA_FIRST_YEAR} and never contributed, you can put in up to ${tfsaRoom.en} in all.`,
        fr: `${tfsaLimit.fr} de nouveaux droits. Si vous êtes admissible depuis ${TFSA_FIRST_YEAR} et n’avez jamais cotisé, vous pouvez verser jusqu’à ${tfsaRoom.fr} en tout.`,
      },
    },
    {
      question: {
        en: 'Does TFSA room that I don’t use expire?',
        fr: 'Les droits que je n’utilise pas expirent-ils\u00a0?',
      },
      answer: {
        en: 'No. It carries forward for as long as you like, even if you have never opened a TFSA.',
        fr: 'Non. Ils se reportent sans limite de temps, même si vous n’avez jamais ouvert de CELI.',
      },
    },
    {
      question: {
        en: 'Can I put back money that I took out this year?',
        fr: 'Puis-je remettre l’argent que j’ai retiré cette année\u00a0?',
      },
      answer: {
        en: 'Only if you have other room left. The room from the withdrawal itself comes back on January 1 of next year.',
        fr: 'Seulement s’il vous reste d’autres droits. Ceux du retrait lui-même reviennent le 1er\u00a0janvier prochain.',
      },
    },
    {
      question: {
        en: 'Is the growth really tax-free?',
        fr: 'La croissance est-elle vraiment libre d’impôt\u00a0?',
      },
      answer: {
        en: 'Yes. Canada doesn’t tax the interest, dividends and gains in a TFSA, and a withdrawal isn’t income: it doesn’t reduce your Canada Child Benefit, your Old Age Security or your Guaranteed Income Supplement. But if you’re a U.S. citizen or have a green card, the United States does tax the growth: see a cross-border tax professional before you open a TFSA.',
        fr: 'Oui. Le Canada n’impose ni les intérêts, ni les dividendes, ni les gains dans un CELI, et un retrait n’est pas un revenu\u00a0: il ne réduit ni votre Allocation canadienne pour enfants, ni votre Sécurité de la vieillesse, ni votre Supplément de revenu garanti. Mais si vous avez la citoyenneté américaine ou une carte verte, les États-Unis, eux, imposent la croissance\u00a0: voyez un fiscaliste qui connaît les deux pays avant d’ouvrir un CELI.',
      },
    },
  ],
  callToAction: {
    title: {
      en: 'See your own room, and what it can grow into',
      fr: 'Voyez vos propres droits, et ce qu’ils peuvent devenir',
    },
    body: {
      en: 'Enter your birth year to estimate your room, and watch your savings grow untaxed. The Talvo Registered Accounts tool uses the current Canadian limits.',
      fr: 'Entrez votre année de naissance pour estimer vos droits, et regardez votre épargne croître à l’abri de l’impôt. L’outil Comptes enregistrés de Talvo applique les plafonds canadiens en vigueur.',
    },
    button: { en: 'Open the Registered Accounts tool', fr: 'Ouvrir l’outil Comptes enregistrés' },
  },
}
