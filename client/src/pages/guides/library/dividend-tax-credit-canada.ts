/*
 * Follows 100 dollars of eligible dividends and 100 dollars of interest through the same federal
 * bracket and the same Old Age Security recovery, then puts the amounts into a guide in English
 * and French. The dividend is first raised to its reported amount, and the tax, the credit and the
 * lost pension are all worked out on that larger figure, while interest is counted at face value.
 * Calculations use plain numbers, and formatting comes last. Ready-made figures from the shared
 * texts module appear in the same sentences as the amounts computed here, so both have to rest on
 * the same tax year's rates.
 */
import { OAS_CLAWBACK_RATE } from '../../../data/taxYear/benefits'
import {
  ELIGIBLE_DIVIDEND_CREDIT_RATE,
  ELIGIBLE_DIVIDEND_GROSS_UP,
  FEDERAL_BRACKETS,
  TAX_YEAR,
} from '../../../data/taxYear/federal'
import {
  eligibleCredit,
  eligibleGrossUp,
  grossedUpHundred,
  money,
  nonEligibleCredit,
  nonEligibleGrossUp,
  oasThreshold,
  share,
} from '../../../texts/figures'
import { formatCurrency } from '../../../lib/format'
import type { Guide } from './guide'
import { DIVIDEND_CREDIT_PAGE } from './sources'

/** Amounts with cents: rounded to dollars, the example wouldn't add up. */
const cents = (dollars: number) => ({
  en: formatCurrency(dollars, 'en', { decimals: 2 }),
  fr: formatCurrency(dollars, 'fr', { decimals: 2 }),
})

// The figures of the example: $100 of eligible dividends, or of interest, in the second federal bracket.
const REPORTED = 100 * (1 + ELIGIBLE_DIVIDEND_GROSS_UP)
/**
 * The credit rate applies to the grossed-up amount, not to the 100 dollars received. With a
 * gross-up of 0.38 and a credit rate of 0.150198, that is 138 * 0.150198 = 20.73; taking it on 100
 * would give 15.02 and make the dividend look more heavily taxed than it is. This is the federal
 * credit for eligible dividends; the provincial one is mentioned in words but not computed.
 */
const CREDIT = REPORTED * ELIGIBLE_DIVIDEND_CREDIT_RATE
/**
 * Index 1 is the second bracket because arrays count from zero, which relies on the list running
 * from the lowest bracket up. The guide names the bracket in its prose, so the index and that
 * wording must change together. The fallback of 0 gives RATE a number even if the list had fewer
 * than two entries, but the example needs a real rate: with 0, the tax after credit would come out
 * as minus the whole credit.
 */
const RATE = FEDERAL_BRACKETS[1]?.rate ?? 0
/**
 * Names in capitals hold numbers for calculating, and their lower-case counterparts hold text for
 * display. Mixing them up matters: the text versions can't be multiplied, and the raw ones would
 * print a bare fraction such as 0.205 in a sentence.
 */
const rate = share(RATE)
/**
 * A pair of strings, so a template has to pick .en or .fr; inserting the pair itself would print
 * "[object Object]", and TypeScript doesn't object to that. The guide shows this amount right
 * after the grossed-up hundred, as the result of applying the credit rate to it.
 */
const credit = cents(CREDIT)
/**
 * Tax on the reported amount, as if there were no credit: 138 * 0.205 = 28.29. Part of it falls on
 * money that the shareholder didn't receive, which is what the credit then has to outweigh.
 */
const taxBeforeCredit = cents(REPORTED * RATE)
/**
 * Subtracts the raw numbers and rounds once: 28.29 - 20.727 = 7.563, shown as 7.56. As the three
 * printed amounts are rounded separately, they can be a cent apart for other rates, so check the
 * sum after a rate change. The formula suits a bracket where the tax is at least as large as the
 * credit. At 14 percent it would give 19.32 - 20.73 = -1.41, though the credit isn't paid out; the
 * guide covers the lowest bracket in words instead.
 */
const taxAfterCredit = cents(REPORTED * RATE - CREDIT)
/**
 * Interest has neither gross-up nor credit, so the rate applies to the plain 100 dollars: 20.50 at
 * 20.5 percent. That is less than the dividend's tax before the credit and more than its tax after
 * it, and the guide's comparison depends on the second of these.
 */
const taxOnInterest = cents(100 * RATE)

/**
 * The part of the reported amount that was not received: 38 dollars with a gross-up of 0.38.
 * Together with the 100 dollars paid, it has to add up to the grossed-up hundred printed two
 * sentences earlier.
 */
const added = money(100 * ELIGIBLE_DIVIDEND_GROSS_UP)
/**
 * The whole reported amount as a percentage of the payment, so it is above 100 percent: 1 + 0.38
 * shows as 138 percent. The 1 stands for the dividend itself. Without it, the answer in the FAQ
 * would give the gross-up alone and no longer match the amount that follows it.
 */
const reportedShare = share(1 + ELIGIBLE_DIVIDEND_GROSS_UP)
/**
 * Share of the income above the threshold that is taken back, not a share of the pension or of the
 * total income. The prose therefore has to keep the threshold next to it, together with the words
 * "of the excess".
 */
const oasRate = share(OAS_CLAWBACK_RATE)
/**
 * Uses the reported amount because net income includes the gross-up: 138 * 0.15 = 20.70. The
 * credit isn't subtracted, since it lowers the tax and leaves net income as it was. The amount
 * assumes that the whole dividend lies above the threshold and that there is still pension left to
 * take back; for someone just below the threshold, the loss would be smaller.
 */
const oasLostToDividend = cents(REPORTED * OAS_CLAWBACK_RATE)
/**
 * The same 100 dollars in hand, but counted once: 100 * 0.15 = 15.00. The difference from the
 * dividend, 5.70 in this example, is the recovery rate applied to the gross-up of 38 dollars. Both
 * lines must keep the same starting amount, or the comparison in the guide would no longer isolate
 * the effect of the gross-up.
 */
const oasLostToInterest = cents(100 * OAS_CLAWBACK_RATE)

/**
 * Computed amounts cover eligible dividends; for non-eligible ones, the guide gives rates without
 * a worked example. Table cells take a figure such as eligibleGrossUp as a whole pair, while
 * template strings pick one language from it. Statements about the lowest bracket, the provinces
 * and benefits are fixed text that doesn't follow the constants, so reread them when the tax
 * year's rates change, even though the caption picks up TAX_YEAR by itself. Unlike the debt guide,
 * this one sets no reviewCadenceMonths. The closing text says that the payroll calculator leaves
 * dividends out, which must stay true of the linked tool.
 */
export const GUIDE: Guide = {
  updated: '2026-05-24',
  sources: [DIVIDEND_CREDIT_PAGE],
  relatedGuides: ['capital-gains-investment-property-canada', 'quebec-income-tax', 'tfsa-contribution-room'],
  relatedTool: 'payroll',
  intro: {
    en: `A $100 dividend from a large Canadian company costs you less tax than $100 of interest or salary, even though your tax return turns it into ${grossedUpHundred.en}. A credit follows, and it takes off more tax than this gross-up adds. On a low income, there may be no tax left at all. But the gross-up has a hidden cost, and it’s mostly retirees who pay it.`,
    fr: `Un dividende de 100\u00a0$ d’une grande société canadienne vous coûte moins d’impôt que 100\u00a0$ d’intérêts ou de salaire, même si votre déclaration en fait ${grossedUpHundred.fr}. Un crédit vient ensuite effacer plus d’impôt que cette majoration n’en ajoute. Si votre revenu est faible, il peut même ne rien rester à payer. Mais la majoration a un coût caché, et ce sont surtout les retraités qui le paient.`,
  },
  tldr: [
    {
      en: 'Your return first inflates the dividend, then a credit cuts your tax, because the company has already paid its own.',
      fr: 'Votre déclaration gonfle d’abord le dividende, puis un crédit réduit votre impôt, parce que la société a déjà payé le sien.',
    },
    {
      en: 'Eligible dividends, mostly from large companies, are taxed the least. Those of a small business bring a smaller credit.',
      fr: 'Les dividendes déterminés, versés surtout par de grandes sociétés, sont les moins imposés. Ceux d’une petite entreprise donnent droit à un crédit plus modeste.',
    },
    {
      en: 'It’s the inflated amount that counts as net income, so dividends can shrink your Old Age Security and other benefits.',
      fr: 'C’est le montant gonflé qui compte dans votre revenu net. Vos dividendes peuvent donc réduire votre Sécurité de la vieillesse et d’autres prestations.',
    },
  ],
  sections: [
    {
      heading: {
        en: 'Why dividends have rules of their own',
        fr: 'Pourquoi les dividendes ont leurs propres règles',
      },
      body: [
        {
          en: 'A company pays tax on its profit, then pays your dividend out of what remains. Taxed like a salary, the same dollar would be taxed twice. So Ottawa and your province credit you with roughly what the company paid, and you end up about where you would be if you had earned the profit yourself. Tax people call this integration.',
          fr: 'Une société paie l’impôt sur ses bénéfices, puis vous verse un dividende avec ce qui reste. Imposé comme un salaire, le même dollar le serait deux fois. Ottawa et votre province vous créditent donc à peu près ce que la société a payé, et vous voilà presque au même point que si vous aviez gagné ces bénéfices vous-même. Les fiscalistes appellent cela l’intégration.',
        },
        {
          en: 'The company has to be Canadian. Dividends from a U.S. share are taxed like interest, usually after the United States has kept its part, and holding that share through a fund listed in Toronto changes nothing. Nor does any of this concern your TFSA or RRSP: dividends paid inside them never appear on your return.',
          fr: 'Encore faut-il que la société soit canadienne. Les dividendes d’une action américaine sont imposés comme des intérêts, en général après que les États-Unis ont gardé leur part, et passer par un fonds coté à Toronto n’y change rien. Votre CELI et votre REER ne sont pas concernés non plus\u00a0: les dividendes qui y sont versés ne figurent jamais dans votre déclaration.',
        },
      ],
    },
    {
      heading: {
        en: 'Step one: the gross-up inflates your dividend',
        fr: 'Première étape\u00a0: la majoration gonfle votre dividende',
      },
      body: [
        {
          en: `You report more than you received: ${eligibleGrossUp.en} more for an eligible dividend, ${nonEligibleGrossUp.en} more for a non-eligible one.`,
          fr: `Vous déclarez plus que ce que vous avez reçu\u00a0: ${eligibleGrossUp.fr} de plus pour un dividende déterminé, ${nonEligibleGrossUp.fr} de plus pour un dividende non déterminé.`,
        },
        {
          en: `Say that your bank’s shares paid you $100. Your return says ${grossedUpHundred.en}, which is about what the bank had to earn, before its own tax, to pay you that $100. The extra ${added.en} never reached your account.`,
          fr: `Supposons que les actions de votre banque vous ont rapporté 100\u00a0$. Votre déclaration indique ${grossedUpHundred.fr}, soit à peu près ce que la banque a dû gagner, avant son propre impôt, pour vous verser ces 100\u00a0$. Les ${added.fr} de plus ne sont jamais passés par votre compte.`,
        },
      ],
    },
    {
      heading: {
        en: 'Step two: the credit takes off more than that',
        fr: 'Deuxième étape\u00a0: le crédit fait plus que compenser',
      },
      body: [
        {
          en: `Ottawa then cuts your tax by ${eligibleCredit.en} of the inflated amount (${nonEligibleCredit.en} if the dividend is non-eligible). On ${grossedUpHundred.en}, that’s ${credit.en}. Your province adds a credit of its own.`,
          fr: `Ottawa réduit ensuite votre impôt de ${eligibleCredit.fr} du montant gonflé (${nonEligibleCredit.fr} si le dividende est non déterminé). Sur ${grossedUpHundred.fr}, cela fait ${credit.fr}. Votre province ajoute son propre crédit.`,
        },
        {
          en: `In the second federal bracket, ${rate.en} of ${grossedUpHundred.en} is ${taxBeforeCredit.en}. Subtract the credit, and your dividend costs ${taxAfterCredit.en} of federal tax, where $100 of interest costs ${taxOnInterest.en}. (In Quebec, the abatement lowers both.) In the lowest bracket, the credit is larger than the tax: the rest reduces the tax on your other income, but is never paid out. Most provinces are as generous at that level; Quebec still takes a little.`,
          fr: `Au deuxième palier fédéral, ${rate.fr} de ${grossedUpHundred.fr} font ${taxBeforeCredit.fr}. Soustrayez le crédit\u00a0: votre dividende vous coûte ${taxAfterCredit.fr} d’impôt fédéral, alors que 100\u00a0$ d’intérêts en coûtent ${taxOnInterest.fr}. (Au Québec, l’abattement réduit les deux.) Au premier palier, le crédit dépasse l’impôt\u00a0: le surplus allège celui de vos autres revenus, mais ne vous est jamais versé. La plupart des provinces sont aussi généreuses à ce niveau; au Québec, il reste un peu d’impôt à payer.`,
        },
      ],
    },
    {
      heading: {
        en: 'Eligible or not: it depends on the company’s tax rate',
        fr: 'Déterminé ou non\u00a0: tout dépend du taux d’impôt de la société',
      },
      body: [
        {
          en: `Banks, railways and phone companies pay the general corporate rate, so their dividends are eligible and get the larger gross-up, ${eligibleGrossUp.en}. A small business pays a reduced rate, which leaves less to make up for: its dividends are non-eligible and get ${nonEligibleGrossUp.en}. Those that you pay yourself from your own company are usually of this kind.`,
          fr: `Les banques, les chemins de fer et les compagnies de téléphone paient le taux général\u00a0: leurs dividendes sont déterminés et majorés davantage, de ${eligibleGrossUp.fr}. Une petite entreprise profite d’un taux réduit, et il y a donc moins à compenser\u00a0: ses dividendes sont non déterminés et majorés de ${nonEligibleGrossUp.fr}. Ceux que vous vous versez de votre propre société sont en général de ce type.`,
        },
        {
          en: 'You don’t have to sort them. The T5 slip from your broker, or the T3 from a fund, has separate boxes for each kind (in Quebec, so do the RL-3 and the RL-16), and tax software applies the right rates.',
          fr: 'Vous n’avez pas à faire le tri. Le feuillet T5 de votre courtier, ou le T3 d’un fonds, a des cases distinctes pour chaque type (au Québec, le relevé 3 et le relevé 16 aussi), et le logiciel d’impôt applique les bons taux.',
        },
        {
          kind: 'table',
          caption: {
            en: `The dividend tax credit, eligible and non-eligible dividends, ${TAX_YEAR}`,
            fr: `Le crédit d’impôt pour dividendes, déterminés et non déterminés, ${TAX_YEAR}`,
          },
          headers: [
            'Type',
            { en: 'Gross-up', fr: 'Majoration' },
            { en: 'Federal credit', fr: 'Crédit fédéral' },
            'Source',
          ],
          rows: [
            [
              { en: 'Eligible', fr: 'Déterminés' },
              eligibleGrossUp,
              eligibleCredit,
              {
                en: 'Large Canadian public corporations (general corporate rate)',
                fr: 'Grandes sociétés canadiennes cotées en Bourse (taux général)',
              },
            ],
            [
              { en: 'Non-eligible', fr: 'Non déterminés' },
              nonEligibleGrossUp,
              nonEligibleCredit,
              {
                en: 'Small-business income (small-business corporate rate)',
                fr: 'Revenu de petite entreprise (taux réduit pour PME)',
              },
            ],
          ],
          footnote: {
            en: 'The credit is a share of the grossed-up amount; your T5 and T3 slips give it in dollars for each kind. Every province, Quebec included, has its own credit rates. Dividends from the United States and other countries get neither the gross-up nor the credit.',
            fr: 'Le crédit est un pourcentage du montant majoré; vos feuillets T5 et T3 l’indiquent en dollars pour chaque type. Chaque province, le Québec compris, a ses propres taux de crédit. Les dividendes des États-Unis et d’autres pays n’ont droit ni à la majoration ni au crédit.',
          },
        },
      ],
    },
    {
      heading: {
        en: 'The hidden cost: benefits that shrink sooner',
        fr: 'Le coût caché\u00a0: des prestations réduites plus tôt',
      },
      body: [
        {
          en: `The credit lowers your tax, not your net income, where the $100 that you received still counts as ${grossedUpHundred.en}.`,
          fr: `Le crédit réduit votre impôt, pas votre revenu net, où les 100\u00a0$ que vous avez reçus comptent toujours pour ${grossedUpHundred.fr}.`,
        },
        {
          en: `And net income decides what you keep of your benefits. Above ${oasThreshold.en}, Ottawa claws back ${oasRate.en} of the excess from your Old Age Security (OAS): ${oasLostToDividend.en} for $100 of eligible dividends, against ${oasLostToInterest.en} for $100 of interest. The Guaranteed Income Supplement and the age amount, a tax credit for seniors, start to shrink at much lower incomes. Retirees who live on dividends get there sooner than their bank account suggests.`,
          fr: `Or, c’est le revenu net qui décide de ce que vous gardez de vos prestations. Au-delà de ${oasThreshold.fr}, Ottawa récupère ${oasRate.fr} de l’excédent sur votre Sécurité de la vieillesse (SV)\u00a0: ${oasLostToDividend.fr} pour 100\u00a0$ de dividendes déterminés, contre ${oasLostToInterest.fr} pour 100\u00a0$ d’intérêts. Le Supplément de revenu garanti et le montant en raison de l’âge, un crédit d’impôt pour les aînés, commencent à fondre à des revenus bien plus bas. Les retraités qui vivent de dividendes y arrivent plus vite que leur compte en banque ne le laisse croire.`,
        },
      ],
    },
  ],
  faq: [
    {
      question: {
        en: 'What’s the difference between eligible and non-eligible dividends?',
        fr: 'Quelle est la différence entre dividendes déterminés et non déterminés\u00a0?',
      },
      answer: {
        en: `The tax that the company paid before you. Eligible dividends are grossed up by ${eligibleGrossUp.en} and bring a federal credit of ${eligibleCredit.en}; for non-eligible ones, it’s ${nonEligibleGrossUp.en} and ${nonEligibleCredit.en}. Your T5 or T3 slip says which you received.`,
        fr: `L’impôt que la société a payé avant vous. Les dividendes déterminés sont majorés de ${eligibleGrossUp.fr} et donnent un crédit fédéral de ${eligibleCredit.fr}; pour les non déterminés, c’est ${nonEligibleGrossUp.fr} et ${nonEligibleCredit.fr}. Votre feuillet T5 ou T3 précise lesquels vous avez reçus.`,
      },
    },
    {
      question: {
        en: 'Why does my return show more dividends than I received?',
        fr: 'Pourquoi ma déclaration indique-t-elle plus de dividendes que je n’en ai reçu\u00a0?',
      },
      answer: {
        en: `It isn’t a mistake. An eligible dividend is reported at ${reportedShare.en} of what you were paid, so $100 becomes ${grossedUpHundred.en}. The credit on line 40425 more than makes up for the tax on the difference.`,
        fr: `Ce n’est pas une erreur. Un dividende déterminé se déclare à ${reportedShare.fr} de ce qu’on vous a versé\u00a0: 100\u00a0$ deviennent ${grossedUpHundred.fr}. Le crédit de la ligne 40425 fait plus que compenser l’impôt sur la différence.`,
      },
    },
    {
      question: {
        en: 'Are dividends always taxed less than interest?',
        fr: 'Les dividendes sont-ils toujours moins imposés que les intérêts\u00a0?',
      },
      answer: {
        en: 'Those from Canadian companies are, in every tax bracket, and the gap is widest in the lowest ones. But if you receive the Guaranteed Income Supplement, interest can leave you with more: you have little tax to save, and the gross-up costs you part of the supplement.',
        fr: 'Ceux des sociétés canadiennes, oui, dans tous les paliers d’impôt, et l’écart est le plus grand dans les plus bas. Mais si vous recevez le Supplément de revenu garanti, des intérêts peuvent vous laisser plus d’argent\u00a0: vous avez peu d’impôt à économiser, et la majoration vous enlève une partie du supplément.',
      },
    },
    {
      question: {
        en: 'Do I pay tax twice on foreign dividends?',
        fr: 'Les dividendes étrangers sont-ils imposés deux fois\u00a0?',
      },
      answer: {
        en: 'Usually not. You report the whole dividend in Canadian dollars, including what the other country withheld, and you can generally claim that tax as a foreign tax credit. The dividend tax credit is only for Canadian companies.',
        fr: 'En général, non. Vous déclarez le dividende entier en dollars canadiens, y compris ce que l’autre pays a retenu, et vous pouvez le plus souvent récupérer cette retenue grâce au crédit pour impôt étranger. Le crédit d’impôt pour dividendes, lui, est réservé aux sociétés canadiennes.',
      },
    },
  ],
  callToAction: {
    title: {
      en: 'Find out which tax bracket your dividends land in',
      fr: 'Voyez dans quel palier d’impôt tombent vos dividendes',
    },
    body: {
      en: 'The credit reduces the tax that you owe; your bracket decides how much is left. The Talvo Payroll Calculator applies the federal and provincial brackets to your pay and shows the rate on your next dollar. It doesn’t include the dividends themselves.',
      fr: 'Le crédit réduit l’impôt que vous devez; votre palier décide de ce qu’il en reste. L’estimateur de paie de Talvo applique les paliers fédéraux et provinciaux à votre salaire et montre le taux sur votre prochain dollar. Les dividendes eux-mêmes n’y entrent pas.',
    },
    button: { en: 'Open the Payroll Calculator', fr: 'Ouvrir l’estimateur de paie' },
  },
}
