import {
  CPP_EARLIEST_START_AGE,
  OAS_CLAWBACK_RATE,
  OAS_CLAWBACK_THRESHOLD,
  OAS_START_AGE,
} from '../../../data/taxYear/benefits'
import {
  FEDERAL_LOWEST_RATE,
  PENSION_INCOME_AMOUNT,
  PENSION_SPLITTING_AGE,
} from '../../../data/taxYear/federal'
import { RRSP_MATURITY_AGE } from '../../../data/taxYear/registeredAccounts'
import { afterQuebecAbatement } from '../../../engines/incomeTax'
import { computeFedTax } from '../../../engines/incomeTaxRules'
import { money, oasThreshold } from '../../../texts/figures'
import type { Guide } from './guide'
import { PENSION_SPLITTING_PAGE } from './sources'

const about = (dollars: number) => money(Math.round(dollars / 100) * 100)

// Compares the tax on an income that one person has with the tax if two people share it.
const ONE_INCOME = 100_000
const EXTRA_TAX =
  computeFedTax(ONE_INCOME, { incomeTestedCredit: 'spousal' }) - 2 * computeFedTax(ONE_INCOME / 2)
const oneIncome = money(ONE_INCOME)
const halfIncome = money(ONE_INCOME / 2)
const extraTax = about(EXTRA_TAX)
const extraTaxInQuebec = about(afterQuebecAbatement(EXTRA_TAX, 'QC'))
const lostOas = about((ONE_INCOME - OAS_CLAWBACK_THRESHOLD) * OAS_CLAWBACK_RATE)

const pensionAmount = money(PENSION_INCOME_AMOUNT)
const pensionCredit = money(PENSION_INCOME_AMOUNT * FEDERAL_LOWEST_RATE)

const yes = { en: 'Yes', fr: 'Oui' }
const no = { en: 'No', fr: 'Non' }
const fromSplittingAge = { en: `${PENSION_SPLITTING_AGE}+`, fr: `${PENSION_SPLITTING_AGE}\u00a0ans et plus` }

export const GUIDE: Guide = {
  updated: '2026-07-03',
  sources: [PENSION_SPLITTING_PAGE],
  relatedGuides: [
    'cpp-oas-when-to-start-canada',
    'rrsp-meltdown-strategy-canada',
    'lira-lif-locked-in-accounts-canada',
  ],
  relatedTool: 'fire',
  intro: {
    en: `From ${PENSION_SPLITTING_AGE} on, you can have up to half of your RRIF income taxed as your spouse’s or common-law partner’s, without handing over a dollar. The other way starts years earlier: you save in an RRSP that belongs to them. Both help when one of you will have much more to live on than the other. Neither touches your public pensions.`,
    fr: `Dès ${PENSION_SPLITTING_AGE}\u00a0ans, vous pouvez faire imposer jusqu’à la moitié de vos revenus de FERR au nom de votre conjoint, marié ou de fait, sans lui verser un dollar. L’autre façon se prépare des années d’avance\u00a0: vous épargnez dans un REER qui lui appartient. Les deux sont utiles quand l’un de vous aura des revenus bien plus élevés que l’autre. Aucune ne touche à vos rentes publiques.`,
  },
  tldr: [
    {
      en: 'Canada taxes each of you alone, so two middling incomes are taxed less than a large one and a small one.',
      fr: 'Au Canada, chacun est imposé séparément\u00a0: deux revenus moyens sont moins imposés qu’un gros et un petit.',
    },
    {
      en: 'You fill a spousal RRSP in your working years. Pension splitting is a choice that you make on each year’s tax returns.',
      fr: 'Un REER de conjoint se remplit pendant votre vie active. Le fractionnement du revenu de pension se décide chaque année, dans vos déclarations de revenus.',
    },
    {
      en: 'What can be split depends on your age and on where the money comes from: a RRIF yes, an RRSP no. CPP and QPP have a sharing rule of their own.',
      fr: 'Tout dépend de votre âge et de la provenance de l’argent\u00a0: un FERR se fractionne, un REER non. Le RRQ et le RPC ont leurs propres règles de partage.',
    },
  ],
  sections: [
    {
      heading: {
        en: 'What it costs to have one large income',
        fr: 'Ce que coûte un seul gros revenu',
      },
      body: [
        {
          en: `A couple under ${OAS_START_AGE} that lives on one income of ${oneIncome.en} pays about ${extraTax.en} more federal tax a year than a couple with ${halfIncome.en} each (${extraTaxInQuebec.en} in Quebec), even after the credit for a spouse without income. Provincial tax widens the gap. Once you receive Old Age Security (OAS), there is more to lose: Ottawa takes part of it back from anyone whose own net income is above ${oasThreshold.en}. At ${oneIncome.en}, that is about ${lostOas.en} a year; at ${halfIncome.en} each, nothing.`,
          fr: `Avant ${OAS_START_AGE}\u00a0ans, un couple qui vit d’un seul revenu de ${oneIncome.fr} paie chaque année environ ${extraTax.fr} de plus en impôt fédéral qu’un couple où chacun gagne ${halfIncome.fr} (${extraTaxInQuebec.fr} au Québec), même après le crédit pour conjoint sans revenu. L’impôt provincial creuse l’écart. Quand vient la Sécurité de la vieillesse (SV), il y a plus à perdre\u00a0: Ottawa en reprend une partie à toute personne dont le revenu net dépasse ${oasThreshold.fr}. À ${oneIncome.fr}, cela fait environ ${lostOas.fr} par an; à ${halfIncome.fr} chacun, rien.`,
        },
        {
          en: 'Your own timetable decides which way is open to you. As long as you earn a salary, you can choose whose RRSP gets the savings, and your spouse can live on that money from the day they retire, even at 55. Once you have both stopped working, what is left is mostly pension splitting, which needs no preparation.',
          fr: 'C’est votre calendrier qui décide. Tant que vous touchez un salaire, vous choisissez dans quel REER va l’épargne, et votre conjoint pourra en vivre dès sa retraite, même à 55\u00a0ans. Une fois que vous ne travaillez plus ni l’un ni l’autre, il reste surtout le fractionnement, qui ne demande aucune préparation.',
        },
      ],
    },
    {
      heading: {
        en: 'The spousal RRSP: you deduct, your spouse withdraws',
        fr: 'Le REER de conjoint\u00a0: vous déduisez, votre conjoint retire',
      },
      body: [
        {
          en: `The account and the money in it belong to your spouse. You pay in, up to your own RRSP room, and take the deduction at your own, higher rate. What comes out in retirement is your spouse’s income. If you have room left, you can even contribute after your own RRSP had to close at ${RRSP_MATURITY_AGE}, until the end of the year your spouse turns ${RRSP_MATURITY_AGE}.`,
          fr: `Le compte et l’argent qu’il contient appartiennent à votre conjoint. Vous y cotisez dans la limite de vos propres droits REER, et vous obtenez la déduction à votre taux, le plus élevé des deux. Ce qui en sort à la retraite est un revenu de votre conjoint. S’il vous reste des droits, vous pouvez même y cotiser après la fermeture de votre propre REER, à ${RRSP_MATURITY_AGE}\u00a0ans, jusqu’à la fin de l’année où votre conjoint atteint cet âge.`,
        },
        {
          en: 'The pitfall is called attribution. What your spouse withdraws in the year you contribute, or in the next two, is taxed as your income, up to the amount that you put in over those three years. Calendar years count: after a contribution in December the wait is just over two years, after one in January almost three. A second spousal RRSP at another bank doesn’t help, because the CRA looks at all of them together. Once the account is a RRIF, its yearly minimum escapes this rule.',
          fr: 'Le piège s’appelle l’attribution. Ce que votre conjoint retire l’année de votre cotisation, ou l’une des deux suivantes, est imposé comme votre revenu, jusqu’à concurrence de ce que vous avez versé pendant ces trois ans. Ce sont les années civiles qui comptent\u00a0: après une cotisation en décembre, l’attente est d’un peu plus de deux ans; après une cotisation en janvier, de presque trois. Ouvrir un deuxième REER de conjoint dans une autre banque n’y change rien, car l’ARC les considère tous ensemble. Une fois le compte converti en FERR, le retrait minimum de l’année échappe à la règle.',
        },
      ],
    },
    {
      heading: {
        en: `Pension splitting: a choice on paper, from ${PENSION_SPLITTING_AGE} on`,
        fr: `Le fractionnement\u00a0: un choix sur papier, dès ${PENSION_SPLITTING_AGE}\u00a0ans`,
      },
      body: [
        {
          en: `If you are ${PENSION_SPLITTING_AGE} or older on December 31, up to half of what your RRIF paid you that year can go on your spouse’s tax return, whatever their age. The same holds for an annuity bought with your RRSP. A lifetime pension from an employer’s plan doesn’t have to wait until you are ${PENSION_SPLITTING_AGE}. You both sign form T1032 when you do your returns, and next year you choose again.`,
          fr: `Si vous avez au moins ${PENSION_SPLITTING_AGE}\u00a0ans le 31\u00a0décembre, jusqu’à la moitié de ce que votre FERR vous a versé dans l’année peut passer dans la déclaration de votre conjoint, quel que soit son âge. Il en va de même d’une rente achetée avec votre REER. La rente viagère d’un régime d’employeur, elle, n’a pas à attendre vos ${PENSION_SPLITTING_AGE}\u00a0ans. Vous signez tous les deux le formulaire T1032 en faisant vos déclarations, et l’année suivante, vous choisissez de nouveau.`,
        },
        {
          en: `What you move is taxed at your spouse’s rate, and the tax already withheld from it moves along. It also comes off your net income, on which your OAS depends. If your spouse is ${PENSION_SPLITTING_AGE} too, there is a bonus: each of you can claim the pension income amount, worth up to ${pensionCredit.en} of federal tax. So if only one of you has a pension, moving ${pensionAmount.en} can pay off even between equal incomes.`,
          fr: `Ce que vous transférez est imposé au taux de votre conjoint, et l’impôt déjà retenu suit. Votre revenu net, dont dépend votre SV, baisse d’autant. Si votre conjoint a lui aussi ${PENSION_SPLITTING_AGE}\u00a0ans, il y a un avantage de plus\u00a0: chacun peut demander le montant pour revenu de pension, qui vaut jusqu’à ${pensionCredit.fr} d’impôt fédéral. Si un seul de vous deux a une pension, transférer ${pensionAmount.fr} peut donc être payant même à revenus égaux.`,
        },
        {
          kind: 'table',
          caption: {
            en: 'Which retirement income you can split with your spouse',
            fr: 'Les revenus de retraite que vous pouvez fractionner avec votre conjoint',
          },
          headers: [
            { en: 'Income type', fr: 'Type de revenu' },
            { en: 'Can you split it?', fr: 'Fractionnable\u00a0?' },
            { en: 'From what age', fr: 'À partir de quel âge' },
          ],
          rows: [
            [{ en: 'RRIF / LIF withdrawals', fr: 'Retraits FERR / FRV' }, yes, fromSplittingAge],
            [
              { en: 'Registered pension plan (RPP)', fr: 'Régime de pension agréé (RPA)' },
              yes,
              { en: 'Any age', fr: 'Tout âge' },
            ],
            [{ en: 'RRSP or DPSP annuity', fr: 'Rente d’un REER ou d’un RPDB' }, yes, fromSplittingAge],
            [
              { en: 'CPP / QPP', fr: 'RPC / RRQ' },
              {
                en: 'Separate “sharing,” not splitting',
                fr: '«\u00a0Partage\u00a0», pas fractionnement',
              },
              '—',
            ],
            [{ en: 'Old Age Security (OAS)', fr: 'Sécurité de la vieillesse (SV)' }, no, '—'],
            [{ en: 'RRSP withdrawals (before RRIF)', fr: 'Retraits REER (avant le FERR)' }, no, '—'],
          ],
          footnote: {
            en: `The age is that of the person whose income it is. Quebec is stricter on its own return: there, an RPP pension too can be split only from ${PENSION_SPLITTING_AGE}, and Schedule Q takes the place of form T1032.`,
            fr: `L’âge est celui de la personne qui reçoit le revenu. Le Québec est plus sévère dans sa propre déclaration\u00a0: même la rente d’un RPA ne s’y fractionne qu’à partir de ${PENSION_SPLITTING_AGE}\u00a0ans, et l’annexe Q y remplace le formulaire T1032.`,
          },
        },
      ],
    },
    {
      heading: {
        en: 'What you can’t split, and when it isn’t worth it',
        fr: 'Ce qui ne se fractionne pas, et quand cela ne vaut pas la peine',
      },
      body: [
        {
          en: `Your OAS is always your own income. CPP and QPP can be shared once you are both at least ${CPP_EARLIEST_START_AGE}, but there real money moves: what the two of you earned while living together is divided between you, and each pays tax on what they then receive. A withdrawal from an RRSP can’t be split at all. The same money can be once it sits in a RRIF, and you may open one with just a part of your RRSP.`,
          fr: `Votre SV reste toujours votre propre revenu. Les rentes du RRQ et du RPC peuvent se partager dès que vous avez tous les deux au moins ${CPP_EARLIEST_START_AGE}\u00a0ans, mais là, l’argent change vraiment de mains\u00a0: les droits acquis pendant votre vie commune sont répartis entre vous, et chacun paie l’impôt sur ce qu’il reçoit alors. Un retrait d’un REER ne se fractionne pas du tout. Le même argent se fractionne une fois dans un FERR, et vous pouvez en ouvrir un avec une partie seulement de votre REER.`,
        },
        {
          en: 'If you are both in the same tax bracket, there is little to gain beyond the pension credit. And every dollar that you move counts as your spouse’s income: the age credit that they get, or the credit that you claim for them, can shrink.',
          fr: 'Si vous êtes tous les deux dans la même tranche d’imposition, il n’y a guère à gagner au-delà du crédit pour pension. Et chaque dollar transféré compte comme un revenu de votre conjoint\u00a0: son crédit en raison de l’âge, ou celui que vous demandez pour lui, peut diminuer.',
        },
      ],
    },
  ],
  faq: [
    {
      question: {
        en: 'Now that pensions can be split, what is a spousal RRSP still good for?',
        fr: 'À quoi sert encore un REER de conjoint si les pensions se fractionnent\u00a0?',
      },
      answer: {
        en: `For the years before ${PENSION_SPLITTING_AGE}, and for going past half: all of it is your spouse’s income. Just stop contributing in time, because of the three-year attribution rule.`,
        fr: `Aux années d’avant ${PENSION_SPLITTING_AGE}\u00a0ans, et à dépasser la moitié\u00a0: tout ce qui en sort est un revenu de votre conjoint. Cessez simplement d’y cotiser à temps, à cause de la règle d’attribution de trois ans.`,
      },
    },
    {
      question: {
        en: 'At what age can we start to split pension income?',
        fr: 'À quel âge peut-on commencer à fractionner le revenu de pension\u00a0?',
      },
      answer: {
        en: `In the year you turn ${PENSION_SPLITTING_AGE}, and for all of that year: even if your birthday is in December, form T1032 lets you move up to 50% of what your RRIF has paid since January. Before ${PENSION_SPLITTING_AGE}, it is usually only a lifetime pension from an employer’s plan (RPP) that qualifies.`,
        fr: `L’année de vos ${PENSION_SPLITTING_AGE}\u00a0ans, et pour l’année entière\u00a0: même si votre anniversaire est en décembre, le formulaire T1032 vous permet de transférer jusqu’à 50\u00a0% de ce que votre FERR a versé depuis janvier. Plus tôt, seule la rente viagère d’un régime d’employeur (RPA) est habituellement admissible.`,
      },
    },
    {
      question: {
        en: 'Can we split our CPP or QPP?',
        fr: 'Peut-on fractionner le RRQ ou le RPC\u00a0?',
      },
      answer: {
        en: 'Not on your tax returns. You can ask to share the pensions themselves: Service Canada decides for the CPP, Retraite Québec for the QPP. OAS can be neither split nor shared.',
        fr: 'Pas dans vos déclarations de revenus. Vous pouvez demander le partage des rentes elles-mêmes\u00a0: à Retraite Québec pour le RRQ, à Service Canada pour le RPC. La SV, elle, ne se fractionne pas et ne se partage pas.',
      },
    },
    {
      question: {
        en: 'Does splitting always lower our tax?',
        fr: 'Le fractionnement réduit-il toujours l’impôt\u00a0?',
      },
      answer: {
        en: 'No, and moving too much can raise it, for instance when it costs your spouse part of their own OAS. You may choose any share up to half, or none. Most tax software finds the best one if you prepare both returns together.',
        fr: 'Non, et un transfert trop élevé peut même l’alourdir, par exemple s’il coûte à votre conjoint une partie de sa propre SV. Vous choisissez la part qui vous convient, de zéro à la moitié. La plupart des logiciels d’impôt trouvent la meilleure si vous préparez les deux déclarations ensemble.',
      },
    },
  ],
  callToAction: {
    title: {
      en: 'See how far apart your two incomes will be',
      fr: 'Voyez l’écart entre vos deux revenus de retraite',
    },
    body: {
      en: 'The Talvo Retirement Calculator projects one person’s retirement year by year, with CPP or QPP, OAS and withdrawals from savings. Run it once for each of you and compare.',
      fr: 'Le calculateur de retraite de Talvo projette la retraite d’une personne année par année, avec le RRQ ou le RPC, la SV et les retraits de l’épargne. Faites l’exercice une fois pour chacun de vous, et comparez.',
    },
    button: { en: 'Open the Retirement Calculator', fr: 'Ouvrir le calculateur de retraite' },
  },
}
