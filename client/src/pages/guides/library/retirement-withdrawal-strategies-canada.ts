import {
  CPP_LATEST_START_AGE,
  CPP_STANDARD_START_AGE,
  OAS_CLAWBACK_RATE,
  OAS_CLAWBACK_THRESHOLD,
  OAS_MONTHLY_65_TO_74,
  QPP_LATEST_START_AGE,
} from '../../../data/taxYear/benefits'
import {
  CAPITAL_GAINS_INCLUSION_RATE_LOW,
  PENSION_SPLITTING_AGE,
  TAX_YEAR,
} from '../../../data/taxYear/federal'
import { RRIF_MIN_WITHDRAWAL_FACTORS, RRSP_MATURITY_AGE } from '../../../data/taxYear/registeredAccounts'
import { computeFedTax } from '../../../engines/incomeTaxRules'
import {
  cppLateIncrease,
  cppLatePerMonth,
  gainsInclusion,
  grossedUpHundred,
  money,
  oasLateIncrease,
  oasThreshold,
  rrifMinimumAt71,
  rrifMinimumAt80,
  rrifMinimumAt95,
  share,
} from '../../../texts/figures'
import type { Guide } from './guide'
import { RRIF_MINIMUMS } from './rrifMinimums'

const about = (dollars: number, step = 100) => money(Math.round(dollars / step) * step)

const recoveredCents = Math.round(OAS_CLAWBACK_RATE * 100)
const recoveredShare = share(OAS_CLAWBACK_RATE)
const oasGone = about(OAS_CLAWBACK_THRESHOLD + (12 * OAS_MONTHLY_65_TO_74) / OAS_CLAWBACK_RATE, 1_000)

// The same withdrawal from each account. Half of the investments' sale price is gain.
const INCOME = 90_000
const WITHDRAWAL = 20_000
const income = money(INCOME)
const withdrawal = money(WITHDRAWAL)
const incomeWithRrif = money(INCOME + WITHDRAWAL)
const lostOas = about((INCOME + WITHDRAWAL - OAS_CLAWBACK_THRESHOLD) * OAS_CLAWBACK_RATE)
const taxedGain = money((WITHDRAWAL / 2) * CAPITAL_GAINS_INCLUSION_RATE_LOW)

// A year before the public pensions.
const EARLY = 30_000
const early = money(EARLY)
const earlyTax = money(Math.ceil(computeFedTax(EARLY) / 100) * 100)

const RRIF = 500_000
const RRIF_AFTER_GOOD_YEAR = 550_000
const minimumAt80 = (balance: number) => money(balance * (RRIF_MIN_WITHDRAWAL_FACTORS[80] ?? 0))
const rrif = money(RRIF)
const forced = minimumAt80(RRIF)
const rrifAfterGoodYear = money(RRIF_AFTER_GOOD_YEAR)
const forcedAfterGoodYear = minimumAt80(RRIF_AFTER_GOOD_YEAR)

// The incomes of a couple that splits its pension.
const higher = money(110_000)
const lower = money(50_000)
const fromRrif = money(60_000)
const moved = money(20_000)

const orders = {
  en: 'The three withdrawal orders, side by side',
  fr: 'Les trois ordres de retrait, côte à côte',
}

export const GUIDE: Guide = {
  updated: '2026-05-31',
  verifiedGroups: ['oas-gis'],
  relatedGuides: [
    'rrsp-meltdown-strategy-canada',
    'cpp-oas-when-to-start-canada',
    'income-splitting-retirement-canada',
  ],
  relatedTool: 'drawdown',
  intro: {
    en: `The TFSA usually comes last: the three common withdrawal orders agree on that. They differ on when to start on the RRSP. Start early, and you pay tax sooner, but often at a low rate. Wait, and the withdrawals that Ottawa forces on you from the year you turn ${RRSP_MATURITY_AGE + 1} land on top of CPP or QPP and Old Age Security (OAS), and above ${oasThreshold.en} of income in ${TAX_YEAR}, you start to lose OAS.`,
    fr: `Le CELI passe d’habitude en dernier\u00a0: les trois ordres de retrait les plus courants s’accordent là-dessus. Ils diffèrent sur le moment d’entamer le REER. Si vous commencez tôt, vous payez l’impôt d’avance, mais souvent à un taux bas. Si vous attendez, les retraits qu’Ottawa vous impose dès l’année de vos ${RRSP_MATURITY_AGE + 1}\u00a0ans s’ajoutent au RRQ ou au RPC et à la Sécurité de la vieillesse (SV), et au-delà de ${oasThreshold.fr} de revenu en ${TAX_YEAR}, vous commencez à perdre de la SV.`,
  },
  tldr: [
    {
      en: 'Money from a TFSA isn’t taxed, money from an RRSP or RRIF is taxed in full, and in an ordinary, non-registered account only what it earned is. So the order changes your tax bill.',
      fr: 'L’argent du CELI n’est pas imposé, celui du REER ou du FERR l’est en entier, et dans un compte ordinaire, non enregistré, seul ce qu’il a rapporté l’est. L’ordre des retraits change donc votre facture d’impôt.',
    },
    {
      en: 'Once your RRSP has become a RRIF, you have to withdraw every year, on top of your public pensions.',
      fr: 'Une fois le REER converti en FERR, vous devez retirer chaque année, en plus de vos rentes publiques.',
    },
    {
      en: 'A high income costs you part of your OAS, like one more tax bracket. Which order avoids it best depends on how much sits in each account.',
      fr: 'Un revenu élevé vous coûte une partie de la SV, comme une tranche d’imposition de plus. L’ordre qui l’évite le mieux dépend de la taille de chacun de vos comptes.',
    },
  ],
  sections: [
    {
      heading: {
        en: `The same ${withdrawal.en}, three tax bills`,
        fr: `Les mêmes ${withdrawal.fr}, trois factures d’impôt`,
      },
      body: [
        {
          en: `Say that you are 73, your income this year is already ${income.en}, and the roof leaks. Take ${withdrawal.en} out of your TFSA, and your income stays at ${income.en}: no tax, and not a dollar less of OAS.`,
          fr: `Supposons que vous avez 73\u00a0ans, que votre revenu atteint déjà ${income.fr} cette année, et que le toit coule. Sortez ${withdrawal.fr} de votre CELI, et votre revenu reste à ${income.fr}\u00a0: aucun impôt, et pas un dollar de SV en moins.`,
        },
        {
          en: `From your RRIF, all of it is income, taxed at your highest rate. And because it lifts you to ${incomeWithRrif.en}, you also lose about ${lostOas.en} of OAS. An RRSP withdrawal counts the same way.`,
          fr: `Si l’argent vient de votre FERR, il s’ajoute en entier à votre revenu, imposé à votre taux le plus élevé. Et comme vous voilà à ${incomeWithRrif.fr}, vous perdez aussi environ ${lostOas.fr} de SV. Un retrait du REER compte de la même façon.`,
        },
        {
          en: `From a non-registered account, it depends on what you sell. The money that you once put in comes back untaxed, and ${gainsInclusion.en} of the gain counts as income: if half of the ${withdrawal.en} is gain, that is ${taxedGain.en}. But this account is also taxed while you leave it alone. Interest counts in full. Eligible dividends from Canadian companies come with a tax credit, yet when OAS is worked out, $100 of them counts as ${grossedUpHundred.en}.`,
          fr: `Dans un compte non enregistré, tout dépend de ce que vous vendez. L’argent que vous y aviez mis vous revient sans impôt, et ${gainsInclusion.fr} du gain compte comme un revenu\u00a0: si la moitié des ${withdrawal.fr} est un gain, cela fait ${taxedGain.fr}. Mais ce compte est aussi imposé quand vous n’y touchez pas. Les intérêts comptent en entier. Les dividendes déterminés de sociétés canadiennes donnent droit à un crédit d’impôt, mais dans le calcul de la SV, 100\u00a0$ de dividendes comptent pour ${grossedUpHundred.fr}.`,
        },
      ],
    },
    {
      heading: {
        en: 'Your public pensions come whether you need them or not',
        fr: 'Vos rentes publiques arrivent, que vous en ayez besoin ou non',
      },
      body: [
        {
          en: `CPP or QPP and OAS are taxed, and they fill your low tax brackets first. All you choose is when they start. Every month that you wait past ${CPP_STANDARD_START_AGE} adds ${cppLatePerMonth.en} to CPP, up to ${cppLateIncrease.en} at ${CPP_LATEST_START_AGE}; QPP keeps growing until ${QPP_LATEST_START_AGE}. OAS pays up to ${oasLateIncrease.en} more if it starts at ${CPP_LATEST_START_AGE}.`,
          fr: `Le RRQ ou le RPC et la SV sont imposables, et occupent d’abord vos tranches d’imposition les plus basses. Vous ne choisissez que la date de leur début. Chaque mois d’attente après ${CPP_STANDARD_START_AGE}\u00a0ans ajoute ${cppLatePerMonth.fr} au RRQ ou au RPC, soit ${cppLateIncrease.fr} à ${CPP_LATEST_START_AGE}\u00a0ans; le RRQ continue de monter jusqu’à ${QPP_LATEST_START_AGE}\u00a0ans. La SV verse jusqu’à ${oasLateIncrease.fr} de plus si elle commence à ${CPP_LATEST_START_AGE}\u00a0ans.`,
        },
        {
          en: `Until they start, those low brackets are empty. Stop working at 62, begin both at ${CPP_LATEST_START_AGE}, and you have eight such years. In ${TAX_YEAR}, ${early.en} from your RRSP and no other income means at most ${earlyTax.en} of federal tax, plus provincial tax. You may never again take money out of an RRSP so cheaply.`,
          fr: `Tant que ces rentes n’ont pas commencé, les tranches basses sont vides. Arrêtez de travailler à 62\u00a0ans, demandez-les à ${CPP_LATEST_START_AGE}\u00a0ans, et vous avez huit années de ce genre. En ${TAX_YEAR}, ${early.fr} du REER sans autre revenu coûtent au plus ${earlyTax.fr} d’impôt fédéral, plus l’impôt provincial. Vous ne retirerez peut-être plus jamais d’argent d’un REER à si bon compte.`,
        },
      ],
    },
    {
      heading: orders,
      body: [
        {
          en: 'TFSA-last spends the non-registered account first, then the RRSP or RRIF. It tends to leave your heirs the most tax-free money. But the RRSP keeps growing through your sixties, so the large withdrawals come in your seventies, when you also receive OAS and have some to lose.',
          fr: 'Avec «\u00a0CELI en dernier\u00a0», vous videz d’abord le compte non enregistré, puis le REER ou le FERR. C’est l’ordre qui tend à laisser le plus d’argent libre d’impôt à vos héritiers. Mais le REER continue de grossir pendant la soixantaine\u00a0: les gros retraits arrivent après 70\u00a0ans, quand vous recevez aussi la SV et pouvez en perdre.',
        },
        {
          en: 'RRSP-meltdown starts with the RRSP, in your sixties, before OAS and the forced withdrawals. The non-registered account, then the TFSA, fill in when a year costs more. Your taxable income is spread over more years, which tends to lower both the tax of your whole retirement and the clawback. In return you pay sooner, and whatever you take from the TFSA along the way is missing at the end.',
          fr: 'Avec «\u00a0REER d’abord\u00a0», aussi appelé fonte du REER, vous puisez dans le REER dès la soixantaine, avant la SV et les retraits forcés. Le compte non enregistré, puis le CELI, prennent le relais quand une année coûte plus cher. Votre revenu imposable s’étale sur plus d’années, ce qui tend à réduire l’impôt de toute votre retraite et la récupération de la SV. En échange, vous payez plus tôt, et ce que vous prenez au CELI en chemin manquera à la fin.',
        },
        {
          en: `OAS-Buffer takes from the RRIF only until your taxable income, pensions included, reaches ${oasThreshold.en}. The non-registered account pays for the rest, and the TFSA waits for your last years. By then the forced withdrawals, up to ${rrifMinimumAt95.en} of the RRIF at 95, may fill that limit by themselves, and only TFSA money adds nothing to your income.`,
          fr: `Avec «\u00a0Tampon SV\u00a0», vous ne puisez dans le FERR que jusqu’à ce que votre revenu imposable, rentes comprises, atteigne ${oasThreshold.fr}. Le compte non enregistré paie le reste, et le CELI attend le grand âge. Les retraits forcés, qui montent jusqu’à ${rrifMinimumAt95.fr} du FERR à 95\u00a0ans, peuvent alors suffire à atteindre cette limite, et seul l’argent du CELI n’ajoute rien à votre revenu.`,
        },
        {
          kind: 'table',
          caption: orders,
          headers: [
            { en: 'Strategy', fr: 'Stratégie' },
            { en: 'What it does', fr: 'Ce qu’elle fait' },
            { en: 'Tends to maximize', fr: 'Tend à maximiser' },
          ],
          rows: [
            [
              { en: 'TFSA-last', fr: 'CELI en dernier' },
              {
                en: 'Non-registered account first, then RRSP/RRIF; TFSA at the end',
                fr: 'Compte non enregistré, puis REER/FERR; CELI à la fin',
              },
              { en: 'Tax-free estate', fr: 'Patrimoine libre d’impôt' },
            ],
            [
              { en: 'RRSP-meltdown', fr: 'REER d’abord («\u00a0meltdown\u00a0»)' },
              {
                en: 'RRSP early, to spread taxable income over more years',
                fr: 'REER tôt, pour étaler le revenu imposable sur plus d’années',
              },
              { en: 'Lower lifetime tax', fr: 'Impôt à vie réduit' },
            ],
            [
              { en: 'OAS-Buffer', fr: 'Tampon SV' },
              {
                en: `RRIF only up to the clawback threshold (${oasThreshold.en}); then non-registered account; TFSA late in life`,
                fr: `FERR jusqu’au seuil de la SV (${oasThreshold.fr}); puis compte non enregistré; CELI au grand âge`,
              },
              { en: 'Net retirement income (OAS preserved)', fr: 'Revenu net de retraite (SV préservée)' },
            ],
          ],
          footnote: {
            en: 'Each order pays for one thing with another: legacy, lower tax or OAS. Which one fits depends on your tax bracket, how long you live and what you want to leave.',
            fr: 'Chaque ordre perd d’un côté ce qu’il gagne de l’autre\u00a0: héritage, impôt ou SV. Celui qui vous convient dépend de votre tranche d’imposition, de votre longévité et de ce que vous voulez laisser.',
          },
        },
      ],
    },
    {
      heading: {
        en: 'The withdrawals that you can’t put off',
        fr: 'Les retraits que vous ne pouvez pas reporter',
      },
      body: [
        {
          en: `By December 31 of the year you turn ${RRSP_MATURITY_AGE}, your RRSP has to become a RRIF or an annuity, whichever order you follow. From the next year on, the RRIF pays you at least a minimum.`,
          fr: `Au plus tard le 31\u00a0décembre de l’année de vos ${RRSP_MATURITY_AGE}\u00a0ans, votre REER doit devenir un FERR ou une rente, quel que soit l’ordre choisi. Dès l’année suivante, le FERR vous verse au moins un minimum.`,
        },
        {
          en: `The CRA’s table sets it as a share of the balance on January 1: ${rrifMinimumAt71.en} if you are 71 that day, ${rrifMinimumAt80.en} at 80, and ${rrifMinimumAt95.en} from 95 on. A good year on the markets therefore raises your next tax bill. At 80, ${rrif.en} forces out ${forced.en}, and ${rrifAfterGoodYear.en} forces out ${forcedAfterGoodYear.en}.`,
          fr: `Le tableau de l’ARC le fixe en pourcentage du solde au 1er\u00a0janvier\u00a0: ${rrifMinimumAt71.fr} si vous avez 71\u00a0ans ce jour-là, ${rrifMinimumAt80.fr} à 80\u00a0ans et ${rrifMinimumAt95.fr} à partir de 95\u00a0ans. Une bonne année en Bourse alourdit donc votre prochaine facture d’impôt. À 80\u00a0ans, un solde de ${rrif.fr} vous oblige à retirer ${forced.fr}; un solde de ${rrifAfterGoodYear.fr}, ${forcedAfterGoodYear.fr}.`,
        },
        {
          en: 'You pay tax on the minimum even if you don’t need the money. That is the whole case for the meltdown: a dollar that left your RRSP at 64, at a low rate, can’t be forced out of your RRIF at 84, at a higher one.',
          fr: 'Vous payez l’impôt sur ce minimum même si vous n’avez pas besoin de l’argent. C’est tout l’intérêt de commencer par le REER\u00a0: un dollar qui en est sorti à 64\u00a0ans, à un taux bas, ne sera pas forcé de sortir du FERR à 84\u00a0ans, à un taux plus élevé.',
        },
        RRIF_MINIMUMS,
      ],
    },
    {
      heading: {
        en: `The OAS clawback, a hidden ${recoveredShare.en} bracket`,
        fr: `La récupération de la SV, une tranche cachée de ${recoveredShare.fr}`,
      },
      body: [
        {
          en: `For every dollar of net income above ${oasThreshold.en}, Ottawa takes back ${recoveredCents} cents of your OAS. You won’t find it among the tax brackets, but it comes on top of them, and only people who receive OAS pay it. At about ${oasGone.en}, nothing is left of a full pension for ages 65 to 74.`,
          fr: `Pour chaque dollar de revenu net au-delà de ${oasThreshold.fr}, Ottawa reprend ${recoveredCents}\u00a0cents de votre SV. Cette tranche ne figure pas dans les tables d’impôt, mais elle s’y ajoute, et seuls ceux qui reçoivent la SV la paient. À environ ${oasGone.fr}, il ne reste rien d’une pleine pension de 65 à 74\u00a0ans.`,
        },
        {
          en: 'What comes out of your RRIF counts, and so do CPP or QPP and OAS itself. TFSA money doesn’t. That gives you two ways to stay under the line: take part of the RRSP out before OAS starts, and save the TFSA for the years when a new car or a roof would carry you over.',
          fr: 'Ce qui sort du FERR compte, tout comme le RRQ ou le RPC et la SV elle-même. L’argent du CELI ne compte pas. De là, deux façons de rester sous le seuil\u00a0: sortir une partie du REER avant le début de la SV, et garder le CELI pour les années où une voiture ou un toit vous le ferait dépasser.',
        },
        {
          en: `Couples have a third. Each of you has a threshold of your own, and from ${PENSION_SPLITTING_AGE} on, up to half of your income from a RRIF, an annuity or a workplace pension can go on your spouse’s or partner’s tax return. If you have ${higher.en}, of which ${fromRrif.en} comes from your RRIF, and they have ${lower.en}, moving ${moved.en} brings you back under the line.`,
          fr: `Les couples en ont une troisième. Chacun a son propre seuil, et dès ${PENSION_SPLITTING_AGE}\u00a0ans, jusqu’à la moitié de ce que vous versent un FERR, une rente ou un régime de retraite d’employeur peut passer dans la déclaration de votre conjoint. Si vous avez ${higher.fr}, dont ${fromRrif.fr} du FERR, et votre conjoint ${lower.fr}, il suffit de déplacer ${moved.fr} pour repasser sous le seuil.`,
        },
      ],
    },
    {
      heading: { en: 'No order wins for everyone', fr: 'Aucun ordre ne gagne à tout coup' },
      body: [
        {
          en: `Talvo’s Retirement Drawdown Planner runs all three on your own numbers and puts the tax of your whole retirement, what your heirs keep and how long the money lasts next to each other. If your income never comes near ${oasThreshold.en}, don’t be surprised to see OAS-Buffer and RRSP-meltdown agree: there is no OAS to protect.`,
          fr: `Le plan de retraits de Talvo applique les trois à vos propres chiffres et met côte à côte l’impôt de toute votre retraite, ce que gardent vos héritiers et la durée de votre épargne. Si votre revenu n’approche jamais ${oasThreshold.fr}, ne soyez pas surpris que «\u00a0Tampon SV\u00a0» et la fonte du REER donnent le même résultat\u00a0: il n’y a pas de SV à protéger.`,
        },
        {
          en: 'Ask yourself what matters most: little tax over your lifetime, a large estate or an even income. With a small income, the Guaranteed Income Supplement (GIS) weighs more: every dollar from a RRIF can cost you 50 cents or more of it, and a dollar from a TFSA costs none. No order protects you from a market crash in your first years, from a very long life or from new tax rules, so run the comparison again every few years.',
          fr: 'Demandez-vous ce qui compte le plus\u00a0: peu d’impôt sur toute une vie, un gros héritage à laisser ou un revenu régulier. Avec un petit revenu, c’est le Supplément de revenu garanti (SRG) qui pèse le plus\u00a0: chaque dollar du FERR peut vous en coûter 50\u00a0cents ou plus, et un dollar du CELI ne vous en coûte aucun. Aucun ordre ne vous protège d’un krach dans vos premières années de retraite, d’une très longue vie ou de nouvelles règles fiscales. Refaites donc la comparaison tous les deux ou trois ans.',
        },
      ],
    },
  ],
  faq: [
    {
      question: {
        en: 'When does my RRSP have to become a RRIF?',
        fr: 'Quand mon REER doit-il devenir un FERR\u00a0?',
      },
      answer: {
        en: `By the end of the year you turn ${RRSP_MATURITY_AGE}. The first minimum is due in the next calendar year: ${rrifMinimumAt71.en} of the balance if you are still 71 on January 1. It rises to ${rrifMinimumAt80.en} at 80 and stays at ${rrifMinimumAt95.en} from 95 on.`,
        fr: `Avant la fin de l’année de vos ${RRSP_MATURITY_AGE}\u00a0ans. Le premier retrait minimum vient l’année civile suivante\u00a0: ${rrifMinimumAt71.fr} du solde si vous avez encore 71\u00a0ans le 1er\u00a0janvier. Il monte à ${rrifMinimumAt80.fr} à 80\u00a0ans et reste à ${rrifMinimumAt95.fr} à partir de 95\u00a0ans.`,
      },
    },
    {
      question: {
        en: 'Which withdrawal strategy is best?',
        fr: 'Quelle est la meilleure stratégie de décaissement\u00a0?',
      },
      answer: {
        en: 'None is best for everyone. TFSA-last tends to leave the most tax-free money, RRSP-meltdown to cost the least tax, and OAS-Buffer to keep the most OAS. Your tax bracket matters, what you want to leave, and how well you would sleep if markets fell just after you retired.',
        fr: 'Aucune ne l’est pour tout le monde. «\u00a0CELI en dernier\u00a0» tend à laisser le plus d’argent libre d’impôt, «\u00a0REER d’abord\u00a0» à coûter le moins d’impôt, et «\u00a0Tampon SV\u00a0» à préserver le plus de SV. Tout dépend de votre tranche d’imposition, de ce que vous voulez laisser, et de la façon dont vous dormiriez si les marchés chutaient juste après votre départ à la retraite.',
      },
    },
    {
      question: {
        en: `At what income do I lose OAS in ${TAX_YEAR}?`,
        fr: `À partir de quel revenu perd-on de la SV en ${TAX_YEAR}\u00a0?`,
      },
      answer: {
        en: `From ${oasThreshold.en} of net income on, you lose ${recoveredCents} cents for each dollar above. RRIF withdrawals, CPP or QPP and OAS count; TFSA withdrawals don’t. You feel it later: your ${TAX_YEAR} tax return reduces the payments from July ${TAX_YEAR + 1} on.`,
        fr: `Au-delà de ${oasThreshold.fr} de revenu net, vous perdez ${recoveredCents}\u00a0cents par dollar. Les retraits du FERR, le RRQ ou le RPC et la SV comptent; les retraits du CELI, non. L’effet vient plus tard\u00a0: votre déclaration de ${TAX_YEAR} réduit les versements à partir de juillet ${TAX_YEAR + 1}.`,
      },
    },
    {
      question: {
        en: 'Can I split RRIF income with my spouse?',
        fr: 'Puis-je fractionner les revenus de mon FERR avec mon conjoint\u00a0?',
      },
      answer: {
        en: `Yes, if you are ${PENSION_SPLITTING_AGE}+; your spouse’s age doesn’t matter. Up to 50% of what a RRIF, an annuity or a workplace pension pays you can be split. What you withdraw from an RRSP before it becomes a RRIF can’t, and CPP and QPP are shared in another way, on request.`,
        fr: `Oui, à partir de ${PENSION_SPLITTING_AGE}\u00a0ans; l’âge de votre conjoint ne compte pas. Jusqu’à 50\u00a0% de ce que vous versent un FERR, une rente ou un régime de retraite d’employeur peut être fractionné. Ce que vous retirez d’un REER avant sa conversion ne peut pas l’être, et le RRQ et le RPC se partagent autrement, sur demande.`,
      },
    },
  ],
  callToAction: {
    title: {
      en: 'What would each order leave after tax?',
      fr: 'Que laisserait chaque ordre après impôt\u00a0?',
    },
    body: {
      en: 'The Talvo Retirement Drawdown Planner shows what you take each year from your TFSA, RRIF and non-registered account, next to CPP or QPP and what is left of OAS after the clawback. Compare TFSA-last, RRSP-meltdown and OAS-Buffer, then open the Probability tab: a Monte Carlo simulation shows how often the money lasts when markets don’t behave.',
      fr: 'Le plan de retraits de Talvo montre ce que vous retirez chaque année du CELI, du FERR et du compte non enregistré, à côté du RRQ ou du RPC et de ce qui reste de la SV après la récupération. Comparez «\u00a0CELI en dernier\u00a0», la fonte du REER et «\u00a0Tampon SV\u00a0», puis ouvrez l’onglet Probabilité\u00a0: une simulation Monte Carlo montre combien de fois l’argent suffit quand les marchés font des leurs.',
    },
    button: { en: 'Open the Retirement Drawdown Planner', fr: 'Ouvrir le plan de retraits' },
  },
}
