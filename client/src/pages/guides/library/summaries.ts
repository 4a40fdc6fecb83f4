import { CPP_EARLIEST_START_AGE, CPP_LATEST_START_AGE } from '../../../data/taxYear/benefits'
import { TAX_YEAR } from '../../../data/taxYear/federal'
import { HBP_REPAYMENT_YEARS, RRSP_MATURITY_AGE } from '../../../data/taxYear/registeredAccounts'
import type { GuideSlug } from '../../../data/guides'
import type { Bilingual } from '../../../lib/bilingual'
import * as figures from '../../../texts/figures'

interface GuideSummary {
  /** The title in the browser and in search results, and on the guide's card. */
  title: Bilingual
  /** The guide's heading, and the text of links from other guides. */
  heading: Bilingual
  description: Bilingual
}

/** What other pages say of a guide, without its text. */
export const SUMMARIES: Readonly<Record<GuideSlug, GuideSummary>> = {
  'tfsa-contribution-room': {
    title: {
      en: `TFSA Contribution Room ${TAX_YEAR}: Limit and Rules`,
      fr: `Droits de cotisation au CELI en ${TAX_YEAR}\u00a0: plafond et règles`,
    },
    heading: {
      en: `How much can you put into a TFSA in ${TAX_YEAR}?`,
      fr: `Combien verser dans un CELI en ${TAX_YEAR}\u00a0?`,
    },
    description: {
      en: `The ${TAX_YEAR} TFSA limit is ${figures.tfsaLimit.en}, and up to ${figures.tfsaRoom.en} in all since 2009. How room builds up, carries forward and comes back after a withdrawal.`,
      fr: `Le plafond du CELI est de ${figures.tfsaLimit.fr} en ${TAX_YEAR}, et jusqu’à ${figures.tfsaRoom.fr} en tout depuis 2009. Comment les droits s’accumulent, se reportent et reviennent après un retrait.`,
    },
  },
  'rrsp-vs-tfsa-vs-fhsa': {
    title: {
      en: 'RRSP vs TFSA vs FHSA: Which One First?',
      fr: 'REER, CELI ou CELIAPP\u00a0: lequel en premier\u00a0?',
    },
    heading: {
      en: 'RRSP, TFSA or FHSA: which one should you use first?',
      fr: 'REER, CELI ou CELIAPP\u00a0: par lequel commencer\u00a0?',
    },
    description: {
      en: 'The TFSA grows tax-free, the RRSP cuts your tax now, and the FHSA does both for a first home. Which one should you fill first in Canada?',
      fr: 'Le CELI croît à l’abri de l’impôt, le REER réduit votre impôt dès maintenant, et le CELIAPP fait les deux pour une première propriété. Lequel remplir en premier au Canada\u00a0?',
    },
  },
  'fhsa-first-home-savings-account': {
    title: {
      en: 'The FHSA Explained: Canada’s First Home Savings Account',
      fr: 'Le CELIAPP expliqué\u00a0: épargner pour une première propriété',
    },
    heading: {
      en: 'The FHSA explained: two tax breaks for a first home',
      fr: 'Le CELIAPP expliqué\u00a0: deux avantages fiscaux pour une première propriété',
    },
    description: {
      en: `Deduct it like an RRSP, take it out tax-free like a TFSA: ${figures.fhsaAnnual.en}/year and ${figures.fhsaLifetime.en} lifetime, for your first home.`,
      fr: `Déductible comme un REER, libre d’impôt au retrait comme un CELI\u00a0: ${figures.fhsaAnnual.fr}/an et ${figures.fhsaLifetime.fr} à vie, pour une première propriété.`,
    },
  },
  'hbp-rrsp-home-buyers-plan-canada': {
    title: {
      en: `RRSP Home Buyers’ Plan (HBP): Rules for Taking Out ${figures.hbpMax.en}`,
      fr: `Régime d’accession à la propriété (RAP)\u00a0: ${figures.hbpMax.fr} du REER, les règles`,
    },
    heading: {
      en: 'The RRSP Home Buyers’ Plan: borrow from yourself for a first home',
      fr: 'Le RAP\u00a0: emprunter à son propre REER pour une première propriété',
    },
    description: {
      en: `First-time buyers can take up to ${figures.hbpMax.en} out of an RRSP tax-free for a home, and pay it back over ${HBP_REPAYMENT_YEARS} years. How it works, and how it combines with the FHSA.`,
      fr: `Pour une première propriété, vous pouvez retirer jusqu’à ${figures.hbpMax.fr} de votre REER sans impôt et les remettre en ${HBP_REPAYMENT_YEARS}\u00a0ans. Comment fonctionne le RAP, et comment le combiner au CELIAPP.`,
    },
  },
  'dividend-tax-credit-canada': {
    title: {
      en: 'The Dividend Tax Credit in Canada, Explained',
      fr: 'Le crédit d’impôt pour dividendes au Canada, expliqué',
    },
    heading: {
      en: 'The dividend tax credit: how Canadian dividends are taxed',
      fr: 'Le crédit d’impôt pour dividendes\u00a0: comment les dividendes canadiens sont imposés',
    },
    description: {
      en: `Why does a $100 dividend show up as ${figures.grossedUpHundred.en} on your tax return? How the gross-up and the credit work, and why eligible dividends are taxed so lightly.`,
      fr: `Pourquoi un dividende de 100\u00a0$ devient-il ${figures.grossedUpHundred.fr} dans votre déclaration\u00a0? La majoration, le crédit, et la raison pour laquelle les dividendes déterminés sont si peu imposés.`,
    },
  },
  'rrsp-meltdown-strategy-canada': {
    title: { en: 'The RRSP Meltdown in Canada, Explained', fr: 'La fonte du REER au Canada, expliquée' },
    heading: {
      en: 'The RRSP meltdown: drawing it down before you have to',
      fr: 'La fonte du REER\u00a0: retirer avant d’y être obligé',
    },
    description: {
      en: `Why do some people draw their RRSP down early? Forced RRIF withdrawals once you have turned ${RRSP_MATURITY_AGE}, the OAS clawback, and the low-income years before both.`,
      fr: `Le REER ne fait que reporter l’impôt. Retraits forcés du FERR passé ${RRSP_MATURITY_AGE}\u00a0ans, récupération de la SV, années à faible revenu\u00a0: pourquoi certains y puisent tôt pour étaler leur impôt.`,
    },
  },
  'resp-canada-education-savings': {
    title: {
      en: 'The RESP Explained: Grants, Limits and How It Works',
      fr: 'Le REEE expliqué\u00a0: subventions, plafonds et fonctionnement',
    },
    heading: {
      en: 'How an RESP works when you save for a child’s education',
      fr: 'Comment fonctionne le REEE, l’épargne-études de votre enfant',
    },
    description: {
      en: `Ottawa adds ${figures.cesgMatch.en} to what you save for a child’s education: up to ${figures.cesgAnnual.en} a year and ${figures.cesgLifetime.en} per child. The grant, the ${figures.respLifetime.en} limit and tax-sheltered growth.`,
      fr: `Ottawa ajoute ${figures.cesgMatch.fr} à votre épargne pour les études d’un enfant\u00a0: jusqu’à ${figures.cesgAnnual.fr} par an et ${figures.cesgLifetime.fr} par enfant. La subvention, le plafond de ${figures.respLifetime.fr} et la croissance à l’abri de l’impôt.`,
    },
  },
  'income-splitting-retirement-canada': {
    title: {
      en: 'Income Splitting in Retirement in Canada, Explained',
      fr: 'Le fractionnement du revenu à la retraite au Canada',
    },
    heading: {
      en: 'Two ways to split income in retirement',
      fr: 'Deux façons de fractionner le revenu à la retraite',
    },
    description: {
      en: 'A spousal RRSP and pension income splitting can lower a couple’s combined tax and keep more of their OAS from the clawback. The rules, and the pitfalls.',
      fr: 'Le REER de conjoint et le fractionnement du revenu de pension peuvent réduire l’impôt d’un couple et la récupération de la SV. Les règles, l’âge à atteindre et les pièges.',
    },
  },
  'lira-lif-locked-in-accounts-canada': {
    title: {
      en: 'LIRA and LIF: Locked-In Retirement Accounts in Canada',
      fr: 'CRI et FRV\u00a0: les comptes de retraite immobilisés au Canada',
    },
    heading: {
      en: 'LIRA and LIF: how locked-in accounts work',
      fr: 'CRI et FRV\u00a0: comment fonctionnent les comptes immobilisés',
    },
    description: {
      en: 'Pension money from a former employer goes into a LIRA, and later into a LIF. How they work, the least and the most you can withdraw, and when the money can be unlocked.',
      fr: 'L’argent du régime de retraite d’un ancien employeur va dans un CRI, puis dans un FRV. Leur fonctionnement, le minimum et le maximum des retraits, et les cas où l’argent se débloque.',
    },
  },
  'mortgage-affordability-canada': {
    title: {
      en: 'How Much Mortgage Can You Afford in Canada?',
      fr: 'Quelle hypothèque est à votre portée\u00a0?',
    },
    heading: {
      en: 'How much mortgage can you afford in Canada?',
      fr: 'Quelle hypothèque est à votre portée au Canada\u00a0?',
    },
    description: {
      en: `What lenders check: the stress test, debt ratios of ${figures.gdsCap.en}/${figures.tdsCap.en}, the minimum down payment, and CMHC insurance under ${figures.insuredPriceCap.en}. Affordability, explained.`,
      fr: `Ce que les prêteurs vérifient\u00a0: la simulation de crise, les ratios d’endettement de ${figures.gdsCap.fr}/${figures.tdsCap.fr}, la mise de fonds minimale et l’assurance de la SCHL sous ${figures.insuredPriceCap.fr}.`,
    },
  },
  'quebec-income-tax': {
    title: {
      en: `Quebec Income Tax in ${TAX_YEAR}: Brackets and How It Works`,
      fr: `Impôt du Québec en ${TAX_YEAR}\u00a0: les paliers`,
    },
    heading: {
      en: `Quebec income tax in ${TAX_YEAR}: brackets, abatement and your pay`,
      fr: `L’impôt du Québec en ${TAX_YEAR}\u00a0: paliers, abattement et paie`,
    },
    description: {
      en: `Quebec’s ${TAX_YEAR} brackets (${figures.quebecLowest.en}–${figures.quebecHighest.en}) come on top of a federal tax that is cut by ${figures.quebecAbatement.en}. The two returns, the abatement, the QPP and the QPIP, explained.`,
      fr: `Les paliers du Québec vont de ${figures.quebecLowest.fr} à ${figures.quebecHighest.fr} en ${TAX_YEAR}, en plus d’un impôt fédéral réduit de ${figures.quebecAbatement.fr}. Les deux déclarations, le RRQ et le RQAP, expliqués.`,
    },
  },
  'rent-vs-buy-canada': {
    title: {
      en: 'Rent vs Buy in Canada: The Real Math',
      fr: 'Louer ou acheter au Canada\u00a0: le vrai calcul',
    },
    heading: {
      en: 'Rent or buy in Canada: the math that decides it',
      fr: 'Louer ou acheter au Canada\u00a0: le calcul qui tranche',
    },
    description: {
      en: `Rent isn’t money thrown away. Weigh what owning really costs (${figures.defaultClosingCosts.en} and land transfer tax to buy, ${figures.defaultSellingCosts.en} to sell, ${figures.defaultPropertyTax.en} a year in property tax, upkeep) against renting and investing the difference.`,
      fr: `Un loyer n’est pas de l’argent jeté par les fenêtres. Comparez le vrai coût d’une propriété (${figures.defaultClosingCosts.fr} et la taxe de bienvenue à l’achat, ${figures.defaultSellingCosts.fr} à la vente, ${figures.defaultPropertyTax.fr} par an de taxe foncière, l’entretien) à une location où vous investissez la différence.`,
    },
  },
  'debt-avalanche-vs-snowball': {
    title: {
      en: 'Debt Avalanche vs Snowball: Which Is Better?',
      fr: 'Avalanche ou boule de neige\u00a0: rembourser ses dettes',
    },
    heading: {
      en: 'Avalanche or snowball: which way of paying off debt wins?',
      fr: 'Avalanche ou boule de neige\u00a0: deux façons de rembourser ses dettes',
    },
    description: {
      en: 'The avalanche saves the most interest, the snowball keeps you going. How they differ, why the gap is often small, and how to choose, with Canadian rates.',
      fr: 'L’avalanche économise le plus d’intérêts, la boule de neige entretient la motivation. Ce qui les distingue, pourquoi l’écart est souvent mince, et comment choisir.',
    },
  },
  'capital-gains-investment-property-canada': {
    title: {
      en: 'Capital Gains Tax on Investment Property in Canada',
      fr: 'L’impôt sur le gain en capital d’un immeuble locatif au Canada',
    },
    heading: {
      en: 'Capital gains tax on an investment property in Canada',
      fr: 'L’impôt sur les gains en capital immobiliers au Canada',
    },
    description: {
      en: `Sell a rental or a second property, and ${figures.gainsInclusion.en} of the gain is taxed at your marginal rate. How the inclusion rate works, what counts as your cost, and why the two-tier rate is gone.`,
      fr: `À la vente d’un immeuble locatif ou d’une résidence secondaire, ${figures.gainsInclusion.fr} du gain est imposable. Comment fonctionne le taux d’inclusion, et pourquoi le taux à deux paliers ne s’applique plus.`,
    },
  },
  'cpp-oas-when-to-start-canada': {
    title: { en: 'When to Take CPP and OAS in Canada', fr: 'Quand demander le RPC et la SV au Canada' },
    heading: {
      en: 'When should you start CPP and OAS in Canada?',
      fr: 'Quand commencer à toucher le RPC et la SV au Canada\u00a0?',
    },
    description: {
      en: `Take CPP at ${CPP_EARLIEST_START_AGE} and you lose ${figures.cppEarlyReduction.en}; wait until ${CPP_LATEST_START_AGE} and you gain ${figures.cppLateIncrease.en}. How CPP, OAS (up to ${figures.oasLateIncrease.en} more), the clawback and Quebec’s QPP shape your start date.`,
      fr: `À ${CPP_EARLIEST_START_AGE}\u00a0ans, le RPC perd ${figures.cppEarlyReduction.fr}; à ${CPP_LATEST_START_AGE}\u00a0ans, il gagne ${figures.cppLateIncrease.fr}. Comment le RPC, la SV (jusqu’à ${figures.oasLateIncrease.fr} de plus), sa récupération et le RRQ du Québec orientent votre choix.`,
    },
  },
  'retirement-withdrawal-strategies-canada': {
    title: {
      en: 'Retirement Withdrawal Strategies in Canada',
      fr: 'Les stratégies de décaissement à la retraite au Canada',
    },
    heading: {
      en: 'Retirement withdrawal strategies in Canada: which account first?',
      fr: 'Décaissement à la retraite au Canada\u00a0: par quel compte commencer\u00a0?',
    },
    description: {
      en: 'TFSA-last, RRSP-meltdown or OAS-Buffer: how the order in which you draw on your TFSA, RRSP/RRIF and non-registered account changes your lifetime tax and the OAS clawback.',
      fr: 'CELI en dernier, REER d’abord ou Tampon SV\u00a0: comment l’ordre des retraits du CELI, du REER/FERR et du compte non enregistré change l’impôt de toute une vie et la récupération de la SV.',
    },
  },
}
