/*
 * Runs a small debt payoff simulation when the module loads and writes its results into a guide in
 * English and French. The two example debts and the monthly budget go through payOff, once for
 * each payoff order and once more for a Quebec card, plus two runs on a single debt that time the
 * first success. The raw totals stay numbers until the last step, where they are rounded and
 * formatted into en/fr pairs for the template strings of GUIDE. Changing an input therefore
 * changes the figures in the prose, but not the sentences around them, which assume how the
 * results compare.
 */
import {
  DEFAULT_CARD_RATE_PCT,
  DEFAULT_LOAN_RATE_PCT,
  QC_CARD_MIN_PAYMENT_PCT,
} from '../../../data/calculatorDefaults'
import { type DebtEntry, minimumPaymentDue } from '../../../engines/debts/minimumPayments'
import {
  DEBT_SIMULATION_MAX_MONTHS,
  type PayoffStrategy,
  simulatePayoffStrategy,
} from '../../../engines/debts/simulation'
import { defaultCardRate, defaultLoanRate, money, share } from '../../../texts/figures'
import type { Guide } from './guide'
import { MANAGING_DEBT_PAGE } from './sources'

// The example: a card and a car loan, and what is paid on both each month.
const BUDGET = 700
/**
 * The monthly rate is a fraction, so a yearly 18 percent would become 18 / 100 / 12 = 0.015. The
 * fixed minimum is 0 because payOff asks minimumPaymentDue for the amount instead of reading this
 * field. No province is set here; the Quebec run adds it to a copy.
 */
const CARD: DebtEntry = {
  id: 'card',
  name: '',
  balance: 8_000,
  monthlyRate: DEFAULT_CARD_RATE_PCT / 100 / 12,
  minPayment: 0,
  type: 'credit_card',
}
/**
 * This debt has to keep the smaller balance and the lower rate of the two. Otherwise both orders
 * would start with the same debt, and the guide's contrast between them would disappear. The
 * minimum of 200 is also read directly further down, both as the amount held back from the card
 * and as a figure in the text.
 */
const CAR_LOAN: DebtEntry = {
  id: 'car',
  name: '',
  balance: 5_000,
  monthlyRate: DEFAULT_LOAN_RATE_PCT / 100 / 12,
  minPayment: 200,
}

/**
 * Takes the total paid per month, not the amount on top of the minimums, so that runs with
 * different debts or orders can be compared at equal cost. A call with a single debt must first
 * deduct what the other debt takes, as the two month counts below do.
 */
const payOff = (debts: readonly DebtEntry[], budget: number, order: PayoffStrategy) => {
  // Starts from the budget and subtracts each minimum in turn: 700 with minimums of 200 and, say,
  // 150 leaves 350 extra. This happens once, on the opening balances, before the simulation
  // begins. The budget has to cover the sum of the minimums for the result to stay at zero or
  // above.
  const extra = debts.reduce((left, debt) => left - minimumPaymentDue(debt), budget)
  // Apart from the debts, the extra and the order, the arguments are the same for every run, so a
  // difference between two results comes from those three. The resulting debtFreeMonth goes into
  // the text without a check, which means the example must be one that is paid off within the
  // month limit.
  return simulatePayoffStrategy(debts, extra, DEBT_SIMULATION_MAX_MONTHS, 0, order, 0)
}
/**
 * Serves as the baseline for both gaps below. Its debtFreeMonth is also quoted as the finishing
 * time of both methods, so after a change to the example, check that the snowball still ends in
 * about the same month.
 */
const avalanche = payOff([CARD, CAR_LOAN], BUDGET, 'avalanche')
/**
 * Same debts and same budget as the avalanche run. The order is the one thing that differs, so the
 * extra interest can be put down to it alone.
 */
const snowball = payOff([CARD, CAR_LOAN], BUDGET, 'snowball')
/**
 * The spread makes a copy with a province, leaving CARD as it is for the other runs. The avalanche
 * isn't run again for Quebec: there the card already gets 700 - 200 = 500 a month, so a higher
 * legal minimum makes no difference as long as it stays below 500. In the snowball it does,
 * because it takes money away from the car loan.
 */
const snowballInQuebec = payOff([{ ...CARD, province: 'QC' }, CAR_LOAN], BUDGET, 'snowball')

/** The debt that is paid off first gets the whole budget, less the minimum of the other one. */
const cardMonths = payOff([CARD], BUDGET - CAR_LOAN.minPayment, 'avalanche').debtFreeMonth
/**
 * The mirror image of the line above: the card's minimum is held back at its opening amount. If
 * that were 240, the loan would get 460 a month, its own 200 included. CARD has no province here,
 * so the words "a few months later in Quebec" in the guide are written by hand and need checking
 * when the example changes. With one debt in the list, the order has nothing to choose between.
 */
const carLoanMonths = payOff([CAR_LOAN], BUDGET - minimumPaymentDue(CARD), 'snowball').debtFreeMonth

/**
 * Rounds to the nearest 50 dollars, since the example is an illustration and exact cents would
 * suggest too much precision. 1,234 / 50 is 24.68, which rounds to 25 and gives 1,250. Anything
 * from 0 to just under 25 turns into 0. The result is formatted text for both languages, so any
 * arithmetic has to come before this call.
 */
const roughly = (amount: number) => money(Math.round(amount / 50) * 50)
/**
 * Interest over the whole payoff, both debts together, not the yearly cost that cardYear gives.
 */
const avalancheInterest = roughly(avalanche.totalInterestPaid)
/**
 * Rounded separately from the avalanche figure, although the guide prints the two in the same
 * sentence.
 */
const snowballInterest = roughly(snowball.totalInterestPaid)
/**
 * The guide says that the snowball costs "only" this much in Quebec, which holds while the figure
 * stays below the one for the rest of the country.
 */
const quebecInterest = roughly(snowballInQuebec.totalInterestPaid)
/**
 * Subtracts the raw totals and rounds once, which is closer than subtracting two rounded amounts.
 * Totals of 2,026 and 2,374 differ by 348, shown as 350, while their rounded forms, 2,050 and
 * 2,350, are 300 apart. The printed gap may therefore differ a little from what a reader gets by
 * subtracting the printed totals.
 */
const gap = roughly(snowball.totalInterestPaid - avalanche.totalInterestPaid)
/**
 * Measured against the same avalanche run as the general gap. The French introduction gives this
 * figure first and the general one second, the English one the other way round, so take care not
 * to swap them when editing.
 */
const quebecGap = roughly(snowballInQuebec.totalInterestPaid - avalanche.totalInterestPaid)

/**
 * The formatted twin of BUDGET, used in text alone. The parameter of the same name inside payOff
 * is a number and hides this one there.
 */
const budget = money(BUDGET)
/**
 * Inputs of the example are shown as they are, without rounding to 50, so that readers can enter
 * the same numbers themselves.
 */
const cardBalance = money(CARD.balance)
/**
 * Read from the simulated debt rather than typed again, which keeps the prose in step with the
 * runs.
 */
const carBalance = money(CAR_LOAN.balance)
/**
 * Appears in two roles: what the loan gets while the avalanche works on the card, and what is
 * freed for the card once the snowball has cleared the loan.
 */
const carPayment = money(CAR_LOAN.minPayment)
/**
 * The constant is a percentage while share expects a fraction, hence the division: 5 would be
 * passed as 0.05.
 */
const quebecMinimum = share(QC_CARD_MIN_PAYMENT_PCT / 100)
/**
 * The base amount for the two savings below. Both have 1,000 built into their factor of 10, so the
 * three must change together.
 */
const thousand = money(1_000)
/**
 * A year of simple interest on 1,000 dollars: 1,000 * rate / 100 shortens to 10 * rate. At 20
 * percent that is 200.
 */
const savedOnCard = money(10 * DEFAULT_CARD_RATE_PCT)
/**
 * Same shortcut with the loan's rate, so 7 percent would give 70. The text calls this saving the
 * smaller one, which needs a loan rate below the card rate.
 */
const savedOnLoan = money(10 * DEFAULT_LOAN_RATE_PCT)
/**
 * One year of interest on a balance that stays put, without compounding: 8,000 at 20 percent would
 * be 1,600. The guide uses it as the price of giving up, so no payment is taken into account.
 */
const cardYear = roughly((CARD.balance * DEFAULT_CARD_RATE_PCT) / 100)

export const GUIDE: Guide = {
  updated: '2026-07-02',
  reviewCadenceMonths: 24,
  sources: [MANAGING_DEBT_PAGE],
  relatedGuides: ['rent-vs-buy-canada', 'mortgage-affordability-canada', 'rrsp-vs-tfsa-vs-fhsa'],
  relatedTool: 'debt',
  intro: {
    en: `The avalanche costs you the least: you pay off the debt with the highest interest rate first. The snowball starts with the smallest balance. It costs a little more, but your first debt is gone sooner. Take ${cardBalance.en} on a credit card at ${defaultCardRate.en} and a ${carBalance.en} car loan at ${defaultLoanRate.en}, with ${budget.en} a month for both: the snowball costs about ${gap.en} more, or ${quebecGap.en} in Quebec.`,
    fr: `L’avalanche coûte le moins cher\u00a0: vous remboursez d’abord la dette au taux le plus élevé. La boule de neige commence par le plus petit solde. Elle coûte un peu plus, mais une première dette disparaît plus vite. Prenons ${cardBalance.fr} sur une carte de crédit à ${defaultCardRate.fr}, un prêt auto de ${carBalance.fr} à ${defaultLoanRate.fr} et ${budget.fr} par mois pour les deux\u00a0: la boule de neige coûte environ ${quebecGap.fr} de plus au Québec, et ${gap.fr} ailleurs au pays.`,
  },
  tldr: [
    {
      en: 'Every debt gets its minimum payment. What is left goes to the highest rate (avalanche) or to the smallest balance (snowball).',
      fr: 'Chaque dette reçoit son paiement minimum. Le reste va au taux le plus élevé (avalanche) ou au plus petit solde (boule de neige).',
    },
    {
      en: 'The avalanche saves the most interest. The snowball is easier to keep up, because whole debts disappear sooner.',
      fr: 'L’avalanche économise le plus d’intérêts. Avec la boule de neige, il est plus facile de tenir bon, car des dettes entières disparaissent plus tôt.',
    },
    {
      en: 'Either way, the payment of a debt that is gone moves to the next one. Which order is right depends on you.',
      fr: 'Dans les deux cas, le paiement d’une dette éteinte passe à la suivante. Le bon ordre dépend de vous.',
    },
  ],
  sections: [
    {
      heading: { en: 'One budget, two targets', fr: 'Un même point de départ' },
      body: [
        {
          en: 'With both methods, you decide what you can pay each month in all, and keep to it. Once the minimums are paid, everything else goes to a single debt until it is gone. Only the choice of that debt differs.',
          fr: 'Avec les deux méthodes, vous décidez de ce que vous pouvez payer chaque mois en tout, et vous vous y tenez. Une fois les minimums payés, tout le reste va à une seule dette, jusqu’à ce qu’elle soit éteinte. Seul le choix de cette dette change.',
        },
        {
          en: 'Credit cards, lines of credit, car loans and tax that you owe the CRA all belong on your list: you can pay extra on them without a penalty. Leave out a closed mortgage, because your lender limits what you can pay ahead.',
          fr: 'Cartes et marges de crédit, prêt auto, impôt dû à l’ARC ou à Revenu Québec\u00a0: tout cela va sur votre liste, car vous pouvez y verser plus que prévu sans pénalité. Laissez de côté une hypothèque fermée\u00a0: votre prêteur limite les paiements anticipés.',
        },
        {
          kind: 'table',
          caption: { en: 'The two methods at a glance', fr: 'Les deux méthodes en un coup d’œil' },
          headers: [
            { en: 'Method', fr: 'Méthode' },
            { en: 'Targets first', fr: 'Vise en premier' },
            { en: 'Math-optimal?', fr: 'Optimale au calcul' },
            { en: 'Behavioural edge', fr: 'Atout comportemental' },
          ],
          rows: [
            [
              'Avalanche',
              { en: 'Highest interest rate', fr: 'Le taux le plus élevé' },
              { en: 'Yes — least interest paid', fr: 'Oui — le moins d’intérêts' },
              { en: 'Slower first win', fr: 'Première victoire plus lente' },
            ],
            [
              { en: 'Snowball', fr: 'Boule de neige' },
              { en: 'Smallest balance', fr: 'Le plus petit solde' },
              { en: 'No — usually costs a bit more', fr: 'Non — coûte souvent un peu plus' },
              { en: 'Quick early wins', fr: 'Victoires rapides' },
            ],
          ],
          footnote: {
            en: 'Both pay every minimum first. The difference in dollars is often small, and a plan that you finish beats one that is only better on paper.',
            fr: 'Les deux paient d’abord tous les minimums. L’écart en dollars est souvent mince, et un plan mené à terme vaut mieux qu’un plan meilleur sur papier.',
          },
        },
      ],
    },
    {
      heading: {
        en: 'Avalanche: the highest rate first',
        fr: 'L’avalanche, ou la logique des chiffres',
      },
      body: [
        {
          en: `Sort your debts by interest rate and ignore the balances. The card at ${defaultCardRate.en} gets every spare dollar, while the car loan at ${defaultLoanRate.en} waits. A federal student loan comes last: Ottawa stopped charging interest on it in 2023, though your province may still charge some on its own part.`,
          fr: `Classez vos dettes par taux d’intérêt, sans regarder les soldes. La carte à ${defaultCardRate.fr} reçoit chaque dollar disponible, et le prêt auto à ${defaultLoanRate.fr} attend. Un prêt étudiant fédéral passe en dernier, car il ne porte plus intérêt depuis 2023. Celui du Québec en porte après les études\u00a0: classez-le selon son taux.`,
        },
        {
          en: `Every ${thousand.en} that you pay off saves you ${savedOnCard.en} of interest a year on the card, and only ${savedOnLoan.en} on the car loan. That is why no other order costs less or frees you sooner. But it takes patience: in our example, ${cardMonths} months go by before the first debt is gone.`,
          fr: `Chaque tranche de ${thousand.fr} remboursée vous épargne ${savedOnCard.fr} d’intérêts par an sur la carte, et seulement ${savedOnLoan.fr} sur le prêt auto. Voilà pourquoi aucun autre ordre ne coûte moins cher ni ne vous libère plus tôt. Mais il faut de la patience\u00a0: dans notre exemple, la première dette ne disparaît qu’après ${cardMonths}\u00a0mois.`,
        },
      ],
    },
    {
      heading: {
        en: 'Snowball: the smallest balance first',
        fr: 'La boule de neige, ou la logique de l’élan',
      },
      body: [
        {
          en: `Now sort by balance and ignore the rates. The car loan comes first. It is gone after ${carLoanMonths} months, a few months later in Quebec, and the ${carPayment.en} a month that it took goes to the card.`,
          fr: `Cette fois, classez vos dettes par solde, sans regarder les taux. Le prêt auto passe en premier. Il disparaît après ${carLoanMonths}\u00a0mois, quelques mois plus tard au Québec, et les ${carPayment.fr} par mois qu’il prenait vont à la carte.`,
        },
        {
          en: `That early success is the whole point. Researchers who followed people with several debts found that those who had closed whole accounts, however small, were more likely to pay off the rest. Giving up costs far more than the wrong order: ${cardBalance.en} left on the card costs you about ${cardYear.en} a year.`,
          fr: `Tout l’intérêt est dans ce premier succès. Des chercheurs ont suivi des personnes qui avaient plusieurs dettes\u00a0: celles qui en avaient éteint quelques-unes, même petites, venaient plus souvent à bout des autres. Or, abandonner coûte bien plus cher que choisir le mauvais ordre\u00a0: ${cardBalance.fr} qui restent sur la carte vous coûtent environ ${cardYear.fr} par an.`,
        },
      ],
    },
    {
      heading: { en: 'What the difference comes to', fr: 'D’où vient l’écart' },
      body: [
        {
          en: `In our example, you are free of debt after about ${avalanche.debtFreeMonth} months either way. The avalanche costs you ${avalancheInterest.en} in interest, the snowball ${snowballInterest.en}. In Quebec, the snowball costs only ${quebecInterest.en}: the law there sets a card’s minimum payment at ${quebecMinimum.en} of the balance, so the card gets a good part of your money from the start.`,
          fr: `Dans notre exemple, vos dettes sont remboursées après environ ${avalanche.debtFreeMonth}\u00a0mois dans les deux cas. L’avalanche vous coûte ${avalancheInterest.fr} d’intérêts. La boule de neige en coûte ${snowballInterest.fr}, mais seulement ${quebecInterest.fr} au Québec\u00a0: la loi y fixe le paiement minimum d’une carte à ${quebecMinimum.fr} du solde, si bien que la carte reçoit dès le début une bonne part de votre argent.`,
        },
        {
          en: 'The gap is usually hundreds of dollars, not thousands. The further apart your rates are, the more the avalanche saves. If they are close, the order hardly matters. And if your smallest debt also has the highest rate, as a payday loan or a store card often does, both methods start with it.',
          fr: 'D’habitude, l’écart se compte en centaines de dollars, et non en milliers. Plus vos taux sont éloignés, plus l’avalanche est avantageuse. S’ils sont proches, l’ordre ne change presque rien. Et si votre plus petite dette a aussi le taux le plus élevé, comme c’est souvent le cas d’une carte de magasin, les deux méthodes commencent par elle.',
        },
      ],
    },
    {
      heading: { en: 'The cascade does most of the work', fr: 'La cascade, le vrai moteur' },
      body: [
        {
          en: `When a debt is gone, its payment moves to the next one, on top of what that one already gets. With the avalanche, the car loan gets ${carPayment.en} a month at first, and ${budget.en} once the card is paid off. So every debt that goes makes the next one fall faster.`,
          fr: `Quand une dette est éteinte, son paiement s’ajoute à celui de la suivante. Avec l’avalanche, le prêt auto reçoit d’abord ${carPayment.fr} par mois, puis ${budget.fr} une fois la carte remboursée. Ainsi, chaque dette éteinte accélère la suivante.`,
        },
        {
          en: 'Your bank won’t ask you for this. A card’s minimum payment shrinks along with its balance, and if you pay no more than that, the debt drags on for years. How many? The law makes your bank print it on your card statement.',
          fr: 'Votre banque ne vous le demandera pas. Le paiement minimum d’une carte diminue avec le solde, et si vous vous en contentez, la dette traîne pendant des années. Combien\u00a0? La loi oblige votre banque à l’indiquer sur votre relevé de carte.',
        },
      ],
    },
    {
      heading: { en: 'Which one suits you', fr: 'Comment décider' },
      body: [
        {
          en: 'The avalanche pays if your rates are far apart and you can go a long time without crossing off a debt. If you have dropped a plan before, the snowball may be worth its price, and with rates that are close together it costs next to nothing.',
          fr: 'L’avalanche est payante si vos taux sont très différents et que vous pouvez attendre longtemps avant de rayer une dette de la liste. Si vous avez déjà abandonné un plan en cours de route, la boule de neige vaut peut-être son prix, et quand les taux sont proches, elle ne coûte presque rien.',
        },
        {
          en: 'Work out both with your own debts. Then you know what an early success costs you in dollars, and whether it is worth that to you.',
          fr: 'Faites le calcul des deux façons avec vos propres dettes. Vous saurez alors ce que vous coûte, en dollars, un premier succès rapide, et s’il en vaut la peine.',
        },
      ],
    },
  ],
  faq: [
    {
      question: {
        en: 'What is the difference between the avalanche and the snowball?',
        fr: 'Quelle est la différence entre l’avalanche et la boule de neige\u00a0?',
      },
      answer: {
        en: 'Only the order. The avalanche pays off the highest interest rate first, the snowball the smallest balance. You pay the same amount each month.',
        fr: 'Seulement l’ordre. L’avalanche s’attaque d’abord au taux le plus élevé, la boule de neige au plus petit solde. Vous payez le même montant chaque mois.',
      },
    },
    {
      question: {
        en: 'Which method saves the most money?',
        fr: 'Quelle méthode fait économiser le plus\u00a0?',
      },
      answer: {
        en: 'The avalanche, unless both lead to the same order. It usually saves hundreds of dollars rather than thousands, and more if you owe a lot at very different rates.',
        fr: 'L’avalanche, sauf si les deux mènent au même ordre. Elle épargne en général des centaines de dollars plutôt que des milliers, et davantage si vous devez beaucoup à des taux très différents.',
      },
    },
    {
      question: {
        en: 'Is the snowball ever the better choice?',
        fr: 'La boule de neige est-elle parfois le meilleur choix\u00a0?',
      },
      answer: {
        en: 'Yes, if you would give up on the avalanche along the way. A few hundred dollars more in interest then buys you a plan that you see through.',
        fr: 'Oui, si vous risquez d’abandonner l’avalanche en chemin. Pour quelques centaines de dollars d’intérêts de plus, vous avez alors un plan que vous menez à terme.',
      },
    },
    {
      question: {
        en: 'What do I do with the payment of a debt that is paid off?',
        fr: 'Que faire du paiement d’une dette remboursée\u00a0?',
      },
      answer: {
        en: 'Add it to the payment on the next debt, from the very next month. Your total stays the same until you owe nothing.',
        fr: 'Ajoutez-le au paiement de la dette suivante, dès le mois d’après. Votre total reste le même jusqu’à ce que vous ne deviez plus rien.',
      },
    },
    {
      question: {
        en: 'Do I still have to pay the minimum on my other debts?',
        fr: 'Dois-je continuer à payer le minimum sur mes autres dettes\u00a0?',
      },
      answer: {
        en: 'Yes, every month. A missed payment can bring a fee and a higher rate, and it stays on your credit report for years. If you can’t cover all the minimums, neither method will help: talk to a non-profit credit counsellor or a Licensed Insolvency Trustee.',
        fr: 'Oui, chaque mois. Un paiement manqué peut entraîner des frais et une hausse de taux, et il reste des années à votre dossier de crédit. Si vous n’arrivez pas à payer tous les minimums, aucune des deux méthodes ne suffira\u00a0: parlez-en à un conseiller en crédit sans but lucratif, à une ACEF au Québec, ou à un syndic autorisé en insolvabilité.',
      },
    },
  ],
  callToAction: {
    title: { en: 'Plan your way out of debt', fr: 'Planifiez la fin de vos dettes' },
    body: {
      en: 'Enter your balances, rates and payments, then switch between the two methods. Talvo’s debt payoff calculator shows how many months each one takes, what it costs in interest, and when each debt is gone.',
      fr: 'Entrez vos soldes, vos taux et vos paiements, puis passez d’une méthode à l’autre. Le calculateur de Talvo montre combien de mois chacune demande, ce qu’elle coûte en intérêts et quand chaque dette disparaît.',
    },
    button: {
      en: 'Open the Debt Payoff Calculator',
      fr: 'Ouvrir le calculateur de remboursement de dettes',
    },
  },
}
