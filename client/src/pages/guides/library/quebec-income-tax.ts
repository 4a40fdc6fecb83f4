import { TAX_YEAR } from '../../../data/taxYear/federal'
import * as payroll from '../../../data/taxYear/payroll'
import { PROVINCIAL_BPA, PROVINCIAL_BRACKETS, QC_LOWEST_RATE } from '../../../data/taxYear/provinces'
import { calculatePayroll } from '../../../engines/payroll'
import { rounded } from '../../../lib/format'
import {
  federalHighest,
  federalLowest,
  federalTopThreshold,
  money,
  quebecAbatement,
  quebecBasicAmount,
  quebecCeilings,
  quebecHighest,
  quebecLowest,
  quebecRates,
  quebecTopCombined,
  share,
} from '../../../texts/figures'
import type { Guide } from './guide'
import { federalBracketRows, QUEBEC_AND_ELSEWHERE, quebecBracketRows } from './quebecTables'
import { QUEBEC_RATES_PAGE } from './sources'

const [, secondRate, thirdRate] = quebecRates
const [firstCeiling, secondCeiling, thirdCeiling] = quebecCeilings
const basicCredit = money(PROVINCIAL_BPA.QC * QC_LOWEST_RATE)
const ontarioLowest = share(PROVINCIAL_BRACKETS.ON[0]?.rate ?? 0)

const about = (dollars: number) => money(Math.round(dollars / 100) * 100)
const oneDecimal = (percentage: number) => share(rounded(percentage, 1) / 100)

// The example is what the payroll calculator shows for the same salary.
const SALARY = 70_000
const inQuebec = calculatePayroll(SALARY, 'QC', 'annual')
const inOntario = calculatePayroll(SALARY, 'ON', 'annual')
const incomeTax = inQuebec.fedTax + inQuebec.provTax
const salary = money(SALARY)
const toQuebec = about(inQuebec.provTax)
const toOttawa = about(inQuebec.fedTax)
const abatement = about(inQuebec.qcAbatement)
const moreThanOntario = about(incomeTax - inOntario.fedTax - inOntario.provTax - inOntario.provHealthPremium)
const marginalRate = oneDecimal(inQuebec.marginalRate)
const effectiveRate = oneDecimal((incomeTax / SALARY) * 100)

const exemption = money(payroll.QPP_BASIC_EXEMPTION)
const secondTier = share(payroll.QPP2_RATE)
const secondTierStart = money(payroll.QPP_MAX_PENSIONABLE_EARNINGS)
const secondTierEnd = money(payroll.QPP2_MAX_PENSIONABLE_EARNINGS)
const bothPremiums = share(payroll.EI_RATE_QC + payroll.QPIP_RATE)
const eiElsewhere = share(payroll.EI_RATE)

export const GUIDE: Guide = {
  updated: '2026-05-22',
  sources: [QUEBEC_RATES_PAGE],
  relatedGuides: [
    'dividend-tax-credit-canada',
    'capital-gains-investment-property-canada',
    'rrsp-vs-tfsa-vs-fhsa',
  ],
  relatedTool: 'payroll',
  intro: {
    en: `On a ${salary.en} salary in ${TAX_YEAR}, about ${toQuebec.en} of income tax goes to Quebec and ${toOttawa.en} to Ottawa. That’s two tax bills, but not double the tax: because Quebec runs some programs itself, Ottawa charges you ${quebecAbatement.en} less than it would in any other province.`,
    fr: `Sur un salaire de ${salary.fr} en ${TAX_YEAR}, environ ${toQuebec.fr} d’impôt vont à Québec et ${toOttawa.fr} à Ottawa. Vous payez donc deux impôts, mais pas le double\u00a0: comme le Québec gère lui-même certains programmes, Ottawa vous demande ${quebecAbatement.fr} de moins que dans toute autre province.`,
  },
  tldr: [
    {
      en: 'You file two returns, because Quebec is the only province that collects its own personal income tax.',
      fr: 'Vous produisez deux déclarations, car le Québec est la seule province à percevoir elle-même l’impôt des particuliers.',
    },
    {
      en: `The Quebec abatement takes ${quebecAbatement.en} off your basic federal tax, so you aren’t taxed twice for the same programs.`,
      fr: `L’abattement du Québec retranche ${quebecAbatement.fr} de votre impôt fédéral de base\u00a0: vous ne payez pas deux fois pour les mêmes programmes.`,
    },
    {
      en: 'The top rate that people quote is a marginal one: it applies only to the dollars above the last threshold.',
      fr: 'Le taux maximal dont on parle tant est un taux marginal\u00a0: il ne touche que les dollars au-dessus du dernier seuil.',
    },
  ],
  sections: [
    {
      heading: { en: 'Two returns every spring', fr: 'Deux déclarations chaque printemps' },
      body: [
        {
          en: 'You send a T1 to the Canada Revenue Agency (CRA) and a TP-1 to Revenu Québec, usually by April 30. Anywhere else in Canada, one return to the CRA covers both taxes. What counts is where you live on December 31: move from Ottawa to Gatineau in November, and Quebec taxes your whole year.',
          fr: 'Vous envoyez la T1 à l’Agence du revenu du Canada (ARC) et la TP-1 à Revenu Québec, en général au plus tard le 30\u00a0avril. Partout ailleurs au pays, une seule déclaration à l’ARC suffit pour les deux impôts. C’est votre adresse au 31\u00a0décembre qui compte\u00a0: si vous quittez Ottawa pour Gatineau en novembre, le Québec impose toute votre année.',
        },
        {
          en: 'Each return has its own brackets, deductions and credits, so you can get a refund from one and owe money on the other. What you pay to Quebec also funds a public drug plan, subsidized daycare and some of the lowest tuition fees in the country.',
          fr: 'Chaque déclaration a ses paliers, ses déductions et ses crédits\u00a0: l’une peut vous valoir un remboursement, et l’autre, un solde à payer. Ce que vous versez à Québec finance aussi un régime public d’assurance médicaments, des garderies subventionnées et des droits de scolarité parmi les plus bas au pays.',
        },
      ],
    },
    {
      heading: {
        en: `Quebec’s tax brackets in ${TAX_YEAR}`,
        fr: `Les paliers d’impôt du Québec en ${TAX_YEAR}`,
      },
      body: [
        {
          en: `Quebec has four brackets, and each rate applies only to the income inside its own. You pay ${quebecLowest.en} up to ${firstCeiling?.en}, ${secondRate?.en} on the next slice, up to ${secondCeiling?.en}, then ${thirdRate?.en} up to ${thirdCeiling?.en} and ${quebecHighest.en} on the rest.`,
          fr: `Le Québec a quatre paliers, et chaque taux ne vise que la part du revenu qui s’y trouve. Vous payez ${quebecLowest.fr} jusqu’à ${firstCeiling?.fr}, ${secondRate?.fr} sur la tranche suivante, jusqu’à ${secondCeiling?.fr}, puis ${thirdRate?.fr} jusqu’à ${thirdCeiling?.fr} et ${quebecHighest.fr} sur le reste.`,
        },
        {
          kind: 'table',
          caption: {
            en: `Quebec provincial tax brackets, ${TAX_YEAR}`,
            fr: `Paliers d’impôt provincial du Québec, ${TAX_YEAR}`,
          },
          headers: [
            { en: 'Bracket', fr: 'Palier' },
            { en: 'Rate', fr: 'Taux' },
            { en: 'Income range', fr: 'Tranche de revenu' },
          ],
          rows: quebecBracketRows(),
          footnote: {
            en: `These are ranges of taxable income. The basic personal amount, ${quebecBasicAmount.en}, doesn’t shift them: it’s a credit against your tax, not a deduction from your income. Quebec indexes it every January, and the thresholds with it.`,
            fr: `Il s’agit du revenu imposable. Le montant personnel de base, ${quebecBasicAmount.fr}, ne déplace pas ces seuils\u00a0: c’est un crédit sur l’impôt, et non une déduction du revenu. Le Québec l’indexe chaque mois de janvier, tout comme les seuils.`,
          },
        },
        {
          en: `Here is how that credit works. Quebec taxes you from the first dollar, then takes off ${quebecLowest.en} of the basic amount, which is ${basicCredit.en}. As ${quebecLowest.en} is also the rate of the first bracket, it’s as if your first ${quebecBasicAmount.en} weren’t taxed. But the ${secondRate?.en} rate still starts at ${firstCeiling?.en}.`,
          fr: `Voici comment agit ce crédit. Le Québec vous impose dès le premier dollar, puis retranche ${quebecLowest.fr} du montant de base, soit ${basicCredit.fr}. Comme ${quebecLowest.fr} est aussi le taux du premier palier, c’est comme si vos premiers ${quebecBasicAmount.fr} n’étaient pas imposés. Mais le taux de ${secondRate?.fr} commence toujours à ${firstCeiling?.fr}.`,
        },
        {
          en: `No other province starts as high: Ontario’s first rate is ${ontarioLowest.en}. On that ${salary.en} salary, you pay about ${moreThanOntario.en} more income tax a year in Montreal than in Toronto, even after the federal abatement. Some of it comes back to you as public services, the more so if you have children in daycare.`,
          fr: `Aucune autre province ne commence aussi haut\u00a0: le premier taux de l’Ontario est de ${ontarioLowest.fr}. Avec ce salaire de ${salary.fr}, vous payez environ ${moreThanOntario.fr} d’impôt de plus par an à Montréal qu’à Toronto, même après l’abattement fédéral. Une partie vous revient en services publics, surtout si vous avez des enfants à la garderie.`,
        },
      ],
    },
    {
      heading: {
        en: 'Federal tax, less the Quebec abatement',
        fr: 'L’impôt fédéral, moins l’abattement du Québec',
      },
      body: [
        {
          en: `Ottawa’s brackets are the same across Canada, from ${federalLowest.en} to ${federalHighest.en} above ${federalTopThreshold.en}. What you really pay in Quebec is in the third column.`,
          fr: `Les paliers d’Ottawa sont les mêmes dans tout le Canada\u00a0: de ${federalLowest.fr} à ${federalHighest.fr}, au-delà de ${federalTopThreshold.fr}. Ce que vous payez vraiment au Québec figure dans la troisième colonne.`,
        },
        {
          kind: 'table',
          caption: {
            en: `Federal tax brackets and the Quebec abatement, ${TAX_YEAR}`,
            fr: `Paliers d’impôt fédéral et abattement du Québec, ${TAX_YEAR}`,
          },
          headers: [
            { en: 'Bracket', fr: 'Palier' },
            { en: 'Posted federal rate', fr: 'Taux fédéral affiché' },
            {
              en: `Effective rate after the ${quebecAbatement.en} abatement`,
              fr: `Taux effectif après l’abattement de ${quebecAbatement.fr}`,
            },
            { en: 'Income range', fr: 'Tranche de revenu' },
          ],
          rows: federalBracketRows(),
          footnote: {
            en: 'The abatement comes off your basic federal tax as a whole, not off each rate. The third column applies the same cut to every bracket.',
            fr: 'L’abattement réduit l’ensemble de votre impôt fédéral de base, et non chaque taux. La troisième colonne applique la même réduction à chaque palier.',
          },
        },
        {
          en: `The abatement dates from the 1960s, when Quebec took over programs that Ottawa helps to pay for elsewhere. Instead of sending Quebec more money, Ottawa takes ${quebecAbatement.en} off your basic federal tax, which leaves room for Quebec’s own. On the ${salary.en} salary, that’s about ${abatement.en} less federal tax a year.`,
          fr: `L’abattement date des années\u00a01960, quand le Québec a pris en charge des programmes qu’Ottawa aide à financer ailleurs. Plutôt que de lui verser plus d’argent, Ottawa retranche ${quebecAbatement.fr} de votre impôt fédéral de base, ce qui laisse de la place à celui du Québec. Sur le salaire de ${salary.fr}, cela fait environ ${abatement.fr} d’impôt fédéral de moins par an.`,
        },
      ],
    },
    {
      heading: {
        en: 'Your top rate isn’t what you pay on everything',
        fr: 'Votre taux le plus élevé ne vise pas tout votre revenu',
      },
      body: [
        {
          en: `Add the top federal rate, after the abatement, to Quebec’s, and you get the famous ${quebecTopCombined.en}. It’s a marginal rate, and only the dollars above ${federalTopThreshold.en} bear it.`,
          fr: `Additionnez le taux fédéral maximal, après l’abattement, et celui du Québec\u00a0: voilà le fameux ${quebecTopCombined.fr}. C’est un taux marginal, et seuls les dollars au-delà de ${federalTopThreshold.fr} y sont soumis.`,
        },
        {
          en: `Your effective rate, all your income tax divided by all your income, is always lower. At ${salary.en}, the next dollar is taxed at ${marginalRate.en}, but the whole salary at ${effectiveRate.en}. Mix up the two, and you expect far too large a bill. A raise that takes you into the next bracket doesn’t change the tax on what you earned before it.`,
          fr: `Votre taux effectif, soit tout votre impôt divisé par tout votre revenu, est toujours plus bas. À ${salary.fr}, le prochain dollar est imposé à ${marginalRate.fr}, mais l’ensemble du salaire à ${effectiveRate.fr}. Si vous confondez les deux, vous vous attendez à une facture bien trop lourde. Et une augmentation qui vous fait changer de palier ne change rien à l’impôt sur ce que vous gagniez déjà.`,
        },
      ],
    },
    {
      heading: {
        en: 'What else comes off your pay: QPP, QPIP and EI',
        fr: 'Les autres retenues sur votre paie\u00a0: RRQ, RQAP et AE',
      },
      body: [
        {
          en: 'In Quebec, you pay into the Quebec Pension Plan (QPP) where other Canadians pay into the Canada Pension Plan (CPP). The pension is much the same; the contribution is a little higher.',
          fr: 'Au Québec, vous cotisez au Régime de rentes du Québec (RRQ), alors que les autres Canadiens cotisent au Régime de pensions du Canada (RPC). La rente est à peu près la même; la cotisation est un peu plus élevée.',
        },
        {
          en: `The Quebec Parental Insurance Plan (QPIP) pays for maternity, paternity and parental leave. That leaves less for federal Employment Insurance (EI) to cover, so its rate is reduced here. Together, the two take ${bothPremiums.en} of your salary, against ${eiElsewhere.en} for EI elsewhere. Like the QPP, they come off before your pay reaches your account.`,
          fr: `Le Régime québécois d’assurance parentale (RQAP) paie les congés de maternité, de paternité et parentaux. L’assurance-emploi (AE) fédérale a donc moins à couvrir ici, et son taux est réduit. Ensemble, les deux prennent ${bothPremiums.fr} de votre salaire, contre ${eiElsewhere.fr} pour l’AE ailleurs. Comme le RRQ, ils sont retenus avant que la paie n’arrive dans votre compte.`,
        },
        {
          kind: 'table',
          caption: {
            en: 'Payroll deductions in Quebec and in the rest of Canada',
            fr: 'Retenues sur la paie au Québec et dans le reste du Canada',
          },
          headers: [
            { en: 'Deduction', fr: 'Retenue' },
            { en: 'Quebec', fr: 'Québec' },
            { en: 'Rest of Canada', fr: 'Reste du Canada' },
          ],
          rows: QUEBEC_AND_ELSEWHERE,
          footnote: {
            en: `The ceilings are earnings for the year: once yours get there, that deduction stops until January. Only the QPP and the CPP go on, at ${secondTier.en} between ${secondTierStart.en} and ${secondTierEnd.en}. Both spare your first ${exemption.en}.`,
            fr: `Les plafonds sont des gains annuels\u00a0: une fois que les vôtres y arrivent, la retenue cesse jusqu’en janvier. Seuls le RRQ et le RPC continuent, à ${secondTier.fr} entre ${secondTierStart.fr} et ${secondTierEnd.fr}. Les deux épargnent vos premiers ${exemption.fr}.`,
          },
        },
      ],
    },
    {
      heading: {
        en: 'What your pay stub can’t tell you',
        fr: 'Ce que votre talon de paie ne dit pas',
      },
      body: [
        {
          en: 'A calculator gives a good estimate of your tax and your take-home pay. The exact figure comes in spring, from Revenu Québec and the CRA. Your RRSP contributions lower both taxes. The solidarity tax credit and the work premium can bring you money, but only if you file your Quebec return. And if no group insurance, yours or your spouse’s, covers your prescriptions, that return usually adds the premium of the public drug plan.',
          fr: 'Un calculateur donne une bonne idée de votre impôt et de votre paie nette. Le chiffre exact arrive au printemps, de Revenu Québec et de l’ARC. Vos cotisations au REER réduisent les deux impôts. Le crédit d’impôt pour solidarité et la prime au travail peuvent vous rapporter de l’argent, mais seulement si vous produisez votre déclaration au Québec. Et si aucune assurance collective, la vôtre ou celle de votre conjoint, ne couvre vos médicaments, cette déclaration ajoute en général la prime du régime public.',
        },
      ],
    },
  ],
  faq: [
    {
      question: {
        en: 'Why does Quebec have its own tax return?',
        fr: 'Pourquoi le Québec a-t-il sa propre déclaration de revenus\u00a0?',
      },
      answer: {
        en: 'Because it has collected its own personal income tax since 1954. The other provinces set their rates too, but let the CRA do the collecting. Most tax software fills in both returns from the same answers.',
        fr: 'Parce qu’il perçoit lui-même l’impôt des particuliers depuis 1954. Les autres provinces fixent aussi leurs taux, mais laissent l’ARC percevoir l’impôt pour elles. La plupart des logiciels d’impôt remplissent les deux déclarations à partir des mêmes réponses.',
      },
    },
    {
      question: {
        en: `What are Quebec’s tax brackets for ${TAX_YEAR}?`,
        fr: `Quels sont les paliers d’impôt du Québec en ${TAX_YEAR}\u00a0?`,
      },
      answer: {
        en: `${quebecLowest.en} up to ${firstCeiling?.en}, ${secondRate?.en} up to ${secondCeiling?.en}, ${thirdRate?.en} up to ${thirdCeiling?.en} and ${quebecHighest.en} above. A credit of ${quebecLowest.en} on the basic personal amount of ${quebecBasicAmount.en} then lowers the tax, without moving any threshold.`,
        fr: `${quebecLowest.fr} jusqu’à ${firstCeiling?.fr}, ${secondRate?.fr} jusqu’à ${secondCeiling?.fr}, ${thirdRate?.fr} jusqu’à ${thirdCeiling?.fr} et ${quebecHighest.fr} au-delà. Un crédit de ${quebecLowest.fr} sur le montant personnel de base de ${quebecBasicAmount.fr} réduit ensuite l’impôt, sans déplacer aucun seuil.`,
      },
    },
    {
      question: {
        en: 'Do I have to claim the Quebec abatement?',
        fr: 'Dois-je demander l’abattement du Québec\u00a0?',
      },
      answer: {
        en: `If you work in Quebec, your employer already counts it in every pay. On your T1, it’s line 44000: ${quebecAbatement.en} of your basic federal tax, because Quebec pays for programs that Ottawa funds elsewhere. Tax software fills it in.`,
        fr: `Si vous travaillez au Québec, votre employeur en tient déjà compte à chaque paie. Dans votre T1, c’est la ligne\u00a044000\u00a0: ${quebecAbatement.fr} de votre impôt fédéral de base, parce que le Québec paie des programmes qu’Ottawa finance ailleurs. Les logiciels d’impôt la remplissent pour vous.`,
      },
    },
    {
      question: {
        en: 'Do I pay into the CPP or the QPP?',
        fr: 'Est-ce que je cotise au RRQ ou au RPC\u00a0?',
      },
      answer: {
        en: 'As an employee, it depends on where you work, not on where you live. With a job in Montreal, it’s the QPP; if you live in Gatineau and work in Ottawa, it’s the CPP. If you have paid into both, you get one pension that counts all your years.',
        fr: 'Si vous êtes salarié, tout dépend de l’endroit où vous travaillez, et non de celui où vous habitez. Avec un emploi à Montréal, c’est le RRQ; si vous habitez Gatineau et travaillez à Ottawa, c’est le RPC. Si vous avez cotisé aux deux, vous recevez une seule rente, qui tient compte de toutes vos années.',
      },
    },
    {
      question: { en: 'What is the QPIP?', fr: 'Qu’est-ce que le RQAP\u00a0?' },
      answer: {
        en: 'The plan that replaces part of your income when you have or adopt a child in Quebec. It’s more generous than federal EI, keeps some weeks for the father or the other parent, and covers the self-employed too, who have to pay into it.',
        fr: 'Le régime qui remplace une partie de votre revenu quand vous avez ou adoptez un enfant au Québec. Il est plus généreux que l’AE fédérale, réserve des semaines au père ou à l’autre parent, et couvre aussi les travailleurs autonomes, qui doivent y cotiser.',
      },
    },
  ],
  callToAction: {
    title: {
      en: 'See what you take home in Quebec',
      fr: 'Voyez ce qu’il vous reste de votre paie au Québec',
    },
    body: {
      en: 'Enter your salary and choose Quebec. The Talvo Payroll Calculator shows your federal tax, your Quebec tax, the abatement, the QPP, the QPIP and EI at today’s rates.',
      fr: 'Entrez votre salaire et choisissez le Québec. L’estimateur de paie de Talvo montre l’impôt fédéral, celui du Québec, l’abattement, le RRQ, le RQAP et l’AE aux taux en vigueur.',
    },
    button: { en: 'Open the Payroll Calculator', fr: 'Ouvrir l’estimateur de paie' },
  },
}
