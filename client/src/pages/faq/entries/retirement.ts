import {
  CPP_EARLIEST_START_AGE,
  CPP_LATEST_START_AGE,
  CPP_STANDARD_START_AGE,
  OAS_HIGHER_AGE,
  OAS_LATEST_START_AGE,
  OAS_START_AGE,
  QPP_LATEST_START_AGE,
} from '../../../data/taxYear/benefits'
import type { FaqEntry } from '../entry'
import { EN, FR } from '../figures'

const OPEN_RETIREMENT = { en: 'Open Retirement Calculator', fr: 'Ouvrir le calculateur de retraite' }

const OAS_LAST_LOWER_AGE = OAS_HIGHER_AGE - 1

export const RETIREMENT: readonly FaqEntry[] = [
  {
    id: 'retire-in-canada',
    en: {
      question: 'How much money do I need to retire in Canada?',
      answer: `A common rule is to withdraw ${EN.defaultSwr} of your savings in the first year, and then the same amount adjusted for inflation. Your target is then what you spend in a year divided by ${EN.withdrawalRatio}: to spend ${EN.exampleSpending} a year you need about ${EN.exampleTarget}. Public pensions cover part of that spending, so you may need less: OAS alone pays up to ${EN.oasYearly} a year from age ${OAS_START_AGE} to ${OAS_LAST_LOWER_AGE}, at the rate of ${EN.oasQuarter}, and CPP or QPP comes on top. The retirement calculator puts it all together for you.`,
    },
    fr: {
      question: 'Combien d’argent faut-il pour prendre sa retraite au Canada\u00a0?',
      answer: `Selon une règle courante, on retire ${FR.defaultSwr} de son épargne la première année, puis le même montant ajusté à l’inflation. Votre cible est alors ce que vous dépensez en un an divisé par ${FR.withdrawalRatio}\u00a0: pour dépenser ${FR.exampleSpending} par an, il vous faut environ ${FR.exampleTarget}. Les pensions publiques couvrent une partie de ces dépenses, et il vous en faut donc peut-être moins\u00a0: la SV verse à elle seule jusqu’à ${FR.oasYearly} par an de ${OAS_START_AGE} à ${OAS_LAST_LOWER_AGE}\u00a0ans, selon les montants de ${FR.oasQuarter}, et le RPC ou le RRQ s’y ajoute. Le calculateur de retraite réunit tout cela pour vous.`,
    },
    toolName: OPEN_RETIREMENT,
  },
  {
    id: 'fire-movement-canada',
    en: {
      question: 'What is FIRE, and does it work in Canada?',
      answer: `FIRE stands for “financial independence, retire early”: you save and invest until your portfolio can pay for your life. The usual target is ${EN.swrMultiple} times your yearly expenses, which follows from withdrawing ${EN.defaultSwr} a year. In Canada, plan for four things: the order in which you draw on your TFSA and your RRSP, the age at which you start CPP or QPP (${CPP_EARLIEST_START_AGE}, ${CPP_STANDARD_START_AGE}, ${CPP_LATEST_START_AGE} or in between), the income of ${EN.oasClawbackThreshold} above which OAS is clawed back, and the tax of your province.`,
    },
    fr: {
      question: 'Qu’est-ce que le mouvement FIRE, et fonctionne-t-il au Canada\u00a0?',
      answer: `FIRE signifie «\u00a0financial independence, retire early\u00a0»\u00a0: l’indépendance financière et une retraite hâtive. Vous épargnez et investissez jusqu’à ce que votre portefeuille puisse payer votre vie. La cible habituelle est de ${FR.swrMultiple}\u00a0fois vos dépenses annuelles, ce qui découle d’un retrait de ${FR.defaultSwr} par an. Au Canada, prévoyez quatre choses\u00a0: l’ordre des retraits du CELI et du REER, l’âge où vous commencez le RPC ou le RRQ (${CPP_EARLIEST_START_AGE}, ${CPP_STANDARD_START_AGE}, ${CPP_LATEST_START_AGE}\u00a0ans ou entre les deux), le revenu de ${FR.oasClawbackThreshold} au-delà duquel la SV est récupérée, et l’impôt de votre province.`,
    },
    toolName: OPEN_RETIREMENT,
  },
  {
    id: 'cpp-qpp-start-age',
    en: {
      question: 'When should I start my CPP or QPP pension?',
      answer: `You can start as early as ${CPP_EARLIEST_START_AGE}; the standard age is ${CPP_STANDARD_START_AGE}. Each month before it lowers a CPP pension by ${EN.cppEarlyPerMonth}, or ${EN.cppMaxEarlyReduction} at ${CPP_EARLIEST_START_AGE}. Each month after it adds ${EN.cppLatePerMonth}, up to ${EN.cppMaxDeferralBonus} at ${CPP_LATEST_START_AGE}. The QPP differs in two ways: it keeps rising until ${QPP_LATEST_START_AGE}, by up to ${EN.qppMaxDeferralBonus}, and starting at ${CPP_EARLIEST_START_AGE} costs between ${EN.qppEarlyReductionLow} and ${EN.qppEarlyReductionHigh}, depending on the size of your pension. Waiting pays off if you live long; starting early makes sense if you need the money, are in poor health, or expect the Guaranteed Income Supplement at ${OAS_START_AGE} and get no other benefits before. If you can no longer work, ask about the plan’s disability pension first.`,
    },
    fr: {
      question: 'À quel âge commencer ma rente du RPC ou du RRQ\u00a0?',
      answer: `Vous pouvez commencer dès ${CPP_EARLIEST_START_AGE}\u00a0ans; l’âge normal est de ${CPP_STANDARD_START_AGE}\u00a0ans. Chaque mois d’avance réduit la rente du RPC de ${FR.cppEarlyPerMonth}, soit ${FR.cppMaxEarlyReduction} à ${CPP_EARLIEST_START_AGE}\u00a0ans. Chaque mois d’attente l’augmente de ${FR.cppLatePerMonth}, jusqu’à ${FR.cppMaxDeferralBonus} à ${CPP_LATEST_START_AGE}\u00a0ans. Le RRQ a deux différences\u00a0: la rente augmente jusqu’à ${QPP_LATEST_START_AGE}\u00a0ans, de ${FR.qppMaxDeferralBonus} au plus, et commencer à ${CPP_EARLIEST_START_AGE}\u00a0ans coûte entre ${FR.qppEarlyReductionLow} et ${FR.qppEarlyReductionHigh}, selon le montant de votre rente. Attendre est payant si vous vivez longtemps; commencer tôt a du sens si vous avez besoin de l’argent, si votre santé est fragile, ou si vous comptez recevoir le Supplément de revenu garanti à ${OAS_START_AGE}\u00a0ans et aucune autre prestation d’ici là. Si vous ne pouvez plus travailler, renseignez-vous d’abord sur la rente d’invalidité du même régime.`,
    },
    toolName: OPEN_RETIREMENT,
  },
  {
    id: 'oas-amount',
    en: {
      question: 'How much does Old Age Security pay?',
      answer: `At most ${EN.oasMonthly} a month (${EN.oasQuarter}), or ${EN.oasYearly} a year, from age ${OAS_START_AGE} to ${OAS_LAST_LOWER_AGE}, and more from ${OAS_HIGHER_AGE} on; the amounts follow inflation every three months. The full pension takes 40 years of living in Canada after age 18. If your net income is above ${EN.oasClawbackThreshold}, ${EN.oasClawbackRate} of what lies above is recovered. You can wait until ${OAS_LATEST_START_AGE}: each month adds ${EN.oasDeferralPerMonth}, up to ${EN.oasMaxDeferralBonus}. OAS is taxable.`,
    },
    fr: {
      question: 'Combien verse la Sécurité de la vieillesse\u00a0?',
      answer: `Au plus ${FR.oasMonthly} par mois (${FR.oasQuarter}), soit ${FR.oasYearly} par an, de ${OAS_START_AGE} à ${OAS_LAST_LOWER_AGE}\u00a0ans, et davantage à partir de ${OAS_HIGHER_AGE}\u00a0ans; les montants suivent l’inflation tous les trois mois. Pour la pleine pension, il faut avoir vécu 40\u00a0ans au Canada après l’âge de 18\u00a0ans. Si votre revenu net dépasse ${FR.oasClawbackThreshold}, ${FR.oasClawbackRate} de l’excédent est récupéré. Vous pouvez attendre jusqu’à ${OAS_LATEST_START_AGE}\u00a0ans\u00a0: chaque mois ajoute ${FR.oasDeferralPerMonth}, jusqu’à ${FR.oasMaxDeferralBonus}. La SV est imposable.`,
    },
    toolName: OPEN_RETIREMENT,
  },
]
