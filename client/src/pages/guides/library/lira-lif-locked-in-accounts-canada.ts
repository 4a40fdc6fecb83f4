import { TAX_YEAR } from '../../../data/taxYear/federal'
import { CPP_MAX_PENSIONABLE_EARNINGS } from '../../../data/taxYear/payroll'
import { RRIF_MIN_WITHDRAWAL_FACTORS, RRSP_MATURITY_AGE } from '../../../data/taxYear/registeredAccounts'
import { money, rrifMinimumAt71 } from '../../../texts/figures'
import type { Guide } from './guide'
import { RRIF_MINIMUMS } from './rrifMinimums'

const about = (dollars: number) => money(Math.round(dollars / 100) * 100)

/** Ontario's maximum would pay out the balance evenly, each January until the year of the 90th birthday, at 6%. */
const ontarioMaximum = (age: number) => 0.06 / 1.06 / (1 - 1.06 ** (age - 90))

// Somebody in the first year of the minimums.
const BALANCE = 200_000
const balance = money(BALANCE)
const least = money(BALANCE * (RRIF_MIN_WITHDRAWAL_FACTORS[71] ?? 0))
const most = about(BALANCE * ontarioMaximum(71))

/** Ontario unlocks what is below 40% of the earnings that count for the CPP. */
const smallInOntario = money(0.4 * CPP_MAX_PENSIONABLE_EARNINGS)

const pension = money(80_000)
const car = money(10_000)
const roof = money(40_000)

const none = { en: 'None', fr: 'Aucun' }

export const GUIDE: Guide = {
  updated: '2026-07-02',
  relatedGuides: [
    'income-splitting-retirement-canada',
    'cpp-oas-when-to-start-canada',
    'rrsp-meltdown-strategy-canada',
  ],
  relatedTool: 'fire',
  intro: {
    en: 'Pension money that you take with you from an employer usually goes into a locked-in retirement account (LIRA), and you can’t simply withdraw it. To live on it, you move it to a LIF, which pays you an income every year. Most pension laws cap that income. Quebec’s no longer does once you are 55: from then on, you can take out as much as you like.',
    fr: 'Quand vous quittez un employeur et emportez votre part de son régime de retraite, cet argent va d’ordinaire dans un compte de retraite immobilisé (CRI). Vous ne pouvez pas le retirer à votre guise. Pour en vivre, vous le transférez dans un FRV, qui vous verse un revenu chaque année. La plupart des lois sur les régimes de retraite plafonnent ce revenu. Celle du Québec ne le fait plus à partir de 55\u00a0ans\u00a0: vous retirez alors ce que vous voulez.',
  },
  tldr: [
    {
      en: 'A LIRA grows untaxed, like an RRSP. But it only takes money from a pension plan, and it pays nothing out.',
      fr: 'L’argent d’un CRI fructifie à l’abri de l’impôt, comme dans un REER. Mais ce compte ne reçoit que l’argent d’un régime de retraite, et rien n’en sort.',
    },
    {
      en: 'A LIF has the same yearly minimum as a RRIF and, in most provinces, a maximum as well.',
      fr: 'Un FRV a le même retrait minimum qu’un FERR et, dans la plupart des provinces, un maximum aussi.',
    },
    {
      en: 'A small balance, a shortened life expectancy or a move abroad can unlock the money early. Each pension law sets its own conditions.',
      fr: 'Un petit solde, une espérance de vie réduite ou un départ du Canada peuvent débloquer l’argent plus tôt. Chaque loi fixe ses propres conditions.',
    },
  ],
  sections: [
    {
      heading: {
        en: 'A LIRA keeps your pension money until you retire',
        fr: 'Le CRI garde l’argent de votre régime jusqu’à la retraite',
      },
      body: [
        {
          en: `Say you change jobs at 40, and your share of the old employer’s pension plan is worth ${pension.en}. As a rule, you can leave it there and get a pension later, or move it to a LIRA at your own bank, without paying tax. You then choose the investments yourself. What you can’t do is take out ${car.en} for a car, as you could from an RRSP.`,
          fr: `Disons que vous changez d’emploi à 40\u00a0ans et que votre part du régime de retraite vaut ${pension.fr}. En règle générale, vous pouvez l’y laisser et toucher une rente plus tard, ou la transférer sans impôt dans un CRI, à votre banque. Vous choisissez alors vous-même vos placements. Mais impossible d’en sortir ${car.fr} pour une voiture, comme vous le feriez d’un REER.`,
        },
        {
          en: 'Your old job decides which rules apply, not your address. Banks, airlines and phone companies fall under federal pension law, most other employers under the law of the province where you worked. If you move from Toronto to Montreal, your Ontario LIRA stays an Ontario LIRA. Your contract with the bank names the law.',
          fr: 'C’est votre ancien emploi qui détermine les règles, et non votre adresse. Les banques, les compagnies aériennes et les sociétés de téléphone relèvent de la loi fédérale, la plupart des autres employeurs de la loi de la province où vous travailliez. Si vous quittez Toronto pour Montréal, votre CRI ontarien reste ontarien. Votre contrat avec la banque précise de quelle loi il s’agit.',
        },
        {
          kind: 'table',
          caption: { en: 'LIRA and LIF at a glance', fr: 'Le CRI et le FRV en un coup d’œil' },
          headers: ['', { en: 'LIRA', fr: 'CRI' }, { en: 'LIF', fr: 'FRV' }],
          rows: [
            [
              { en: 'Stage', fr: 'Étape' },
              { en: 'Holds locked-in money', fr: 'Détient l’argent immobilisé' },
              { en: 'Pays it out in retirement', fr: 'Le verse à la retraite' },
            ],
            [
              { en: 'Yearly minimum', fr: 'Minimum annuel' },
              none,
              {
                en: `RRIF schedule (${rrifMinimumAt71.en} at ${RRSP_MATURITY_AGE}, rising)`,
                fr: `Barème FERR (${rrifMinimumAt71.fr} à ${RRSP_MATURITY_AGE}\u00a0ans, croissant)`,
              },
            ],
            [
              { en: 'Yearly maximum', fr: 'Maximum annuel' },
              none,
              { en: 'Depends on your pension jurisdiction', fr: 'Selon la loi qui régit votre compte' },
            ],
            [
              { en: 'Withdrawals', fr: 'Retraits' },
              { en: 'Not allowed', fr: 'Non permis' },
              {
                en: 'Required, within the min/max band',
                fr: 'Obligatoires, dans la fourchette min/max',
              },
            ],
          ],
          footnote: {
            en: 'Pension laws change: Quebec removed its LIF maximum for people aged 55 and older in 2025. To confirm today’s maximum, ask Retraite Québec about a Quebec LIF, OSFI about a federal one, and otherwise your province’s pension regulator.',
            fr: 'Ces lois changent\u00a0: le Québec a supprimé en 2025 le plafond du FRV pour les personnes de 55\u00a0ans et plus. Pour confirmer le maximum actuel, adressez-vous à Retraite Québec pour un FRV québécois, au BSIF pour un FRV fédéral, et sinon à l’organisme qui surveille les régimes de retraite de votre province.',
          },
        },
      ],
    },
    {
      heading: {
        en: `By the end of the year you turn ${RRSP_MATURITY_AGE}, the LIRA becomes a LIF`,
        fr: `L’année de vos ${RRSP_MATURITY_AGE}\u00a0ans, le CRI devient un FRV`,
      },
      body: [
        {
          en: 'The deadline, December 31, is the same as for an RRSP. You can usually keep your investments: the LIF (Life Income Fund) simply pays you from them. Nor do you have to wait that long. Most pension laws let you start at 55, some even earlier.',
          fr: 'La date limite, le 31\u00a0décembre, est la même que pour un REER. Vous pouvez d’ordinaire garder vos placements\u00a0: le FRV (fonds de revenu viager) vous verse simplement un revenu à partir de ceux-ci. Rien ne vous oblige à attendre aussi longtemps. La plupart des lois vous laissent commencer à 55\u00a0ans, certaines même plus tôt.',
        },
        {
          en: `From the next calendar year on, you have to take out at least what a RRIF would require: ${rrifMinimumAt71.en} of what the LIF holds on January 1 if you are ${RRSP_MATURITY_AGE} that day, and a larger share every year. A RRIF sets no other limit. A LIF usually has a maximum too, because the money is meant to last as long as you do.`,
          fr: `Dès l’année civile suivante, vous devez retirer au moins ce qu’exigerait un FERR\u00a0: ${rrifMinimumAt71.fr} de ce que le FRV contient le 1er\u00a0janvier si vous avez ${RRSP_MATURITY_AGE}\u00a0ans ce jour-là, puis une part plus grande chaque année. Un FERR n’impose aucune autre limite. Un FRV a le plus souvent aussi un maximum, car cet argent doit durer aussi longtemps que vous.`,
        },
        RRIF_MINIMUMS,
      ],
    },
    {
      heading: {
        en: 'Between minimum and maximum: a steady income, but not a new roof',
        fr: 'Entre minimum et maximum\u00a0: un revenu stable, mais pas un toit neuf',
      },
      body: [
        {
          en: `If you are 71 on January 1 and your Ontario LIF holds ${balance.en}, you must take out ${least.en} that year and may take out about ${most.en}, or what the LIF earned last year if that is more. A new roof for ${roof.en} has to be paid from other savings. The allowed share grows with age, and each pension law has its own formula. Saskatchewan has no LIF: there, the money goes into a special RRIF without a maximum.`,
          fr: `Si vous avez 71\u00a0ans le 1er\u00a0janvier et que votre FRV ontarien contient ${balance.fr}, vous devez en retirer ${least.fr} dans l’année et pouvez en retirer environ ${most.fr}, ou ce que le FRV a rapporté l’année précédente si c’est plus. Une toiture neuve à ${roof.fr} devra être payée avec d’autres économies. La part permise augmente avec l’âge, et chaque loi a sa propre formule. La Saskatchewan n’a pas de FRV\u00a0: l’argent y va dans un FERR particulier, sans maximum.`,
        },
        {
          en: `As with a RRIF, all that you take out is income of that year. Where no maximum holds you back, this can be expensive: empty a Quebec LIF of ${balance.en} in December, and you are taxed on ${balance.en} for that one year. Your bank withholds tax only from what exceeds the minimum, so keep some of the rest for April.`,
          fr: `Comme pour un FERR, tout ce que vous retirez est un revenu de l’année. Là où aucun maximum ne vous retient, cela peut coûter cher\u00a0: videz en décembre un FRV québécois de ${balance.fr}, et vous êtes imposé sur ${balance.fr} pour cette seule année. Votre banque ne retient de l’impôt que sur ce qui dépasse le minimum\u00a0: gardez donc une partie du reste pour avril.`,
        },
      ],
    },
    {
      heading: {
        en: 'What can unlock the money early',
        fr: 'Ce qui peut débloquer l’argent plus tôt',
      },
      body: [
        {
          en: 'The widest door opens when the money moves from the LIRA to a LIF, and several pension laws open it only once. In Ontario, you then have 60 days to ask for up to 50% of it, in cash or as an untaxed transfer to your RRSP or RRIF. Federal law gives you 60 days too, but only with a “restricted” LIF, and that half goes to your RRSP or RRIF.',
          fr: 'La plus grande porte s’ouvre quand l’argent passe du CRI au FRV, et plusieurs lois ne l’ouvrent qu’une fois. En Ontario, vous avez alors 60\u00a0jours pour en demander jusqu’à 50\u00a0%, en argent ou par un transfert sans impôt dans votre REER ou votre FERR. La loi fédérale vous donne aussi 60\u00a0jours, mais seulement avec un FRV «\u00a0restreint\u00a0», et cette moitié va dans votre REER ou votre FERR.',
        },
        {
          en: 'Elsewhere, anyone who moves the money first may lose that right. Alberta frees half on the way out of the LIRA, from 50 on. Nova Scotia has done so since April 2025, from 55 on, and only as the money moves into the LIF. Manitoba has terms of its own and frees all of it from 65 on, and New Brunswick lets a part move to a RRIF. So before you move anything, ask your bank or your pension regulator what you can free, and when.',
          fr: 'Ailleurs, si vous transférez l’argent d’abord, vous risquez de perdre ce droit. L’Alberta en libère la moitié à la sortie du CRI, dès 50\u00a0ans. La Nouvelle-Écosse le fait depuis avril 2025, dès 55\u00a0ans, et seulement au moment où l’argent entre dans le FRV. Le Manitoba a ses propres conditions et libère tout dès 65\u00a0ans, et le Nouveau-Brunswick permet d’en faire passer une partie dans un FERR. Avant de transférer quoi que ce soit, demandez donc à votre banque ou à l’organisme qui surveille votre régime ce que vous pouvez libérer, et à quel moment.',
        },
        {
          en: `Otherwise you need a reason. Your balance is small: in Ontario, less than ${smallInOntario.en} in all your locked-in accounts in ${TAX_YEAR}, if you are 55 or older. A doctor confirms that your life will be much shorter. You left Canada at least two years ago. Or, in many provinces, you are in financial hardship.`,
          fr: `Sinon, il vous faut une raison. Votre solde est petit\u00a0: en Ontario, moins de ${smallInOntario.fr} dans l’ensemble de vos comptes immobilisés en ${TAX_YEAR}, si vous avez 55\u00a0ans ou plus. Un médecin confirme que votre vie sera beaucoup plus courte. Vous avez quitté le Canada depuis au moins deux ans. Ou encore, dans bien des provinces, vous êtes en difficulté financière.`,
        },
        {
          en: 'You have to apply, with the form of the pension law that governs your account, and your spouse often has to agree in writing. If none of these cases is yours, the money stays locked. Ads that promise to free it anyway are a well-known fraud: your savings disappear, and the CRA can still tax you on them.',
          fr: 'Il faut en faire la demande, avec le formulaire prévu par la loi qui régit votre compte, et souvent avec l’accord écrit de votre conjoint. Si aucun de ces cas n’est le vôtre, l’argent reste immobilisé. Les annonces qui promettent de le libérer quand même sont une fraude bien connue\u00a0: vos économies disparaissent, et l’ARC peut tout de même vous imposer.',
        },
      ],
    },
  ],
  faq: [
    {
      question: {
        en: 'What is the difference between a LIRA and an RRSP?',
        fr: 'Quelle est la différence entre un CRI et un REER\u00a0?',
      },
      answer: {
        en: 'You fill an RRSP with your own savings and can empty it whenever you accept the tax. A LIRA is filled from a pension plan, uses none of your RRSP room, and stays shut. Under federal law it is called a locked-in RRSP; don’t let the name mislead you.',
        fr: 'Vous remplissez un REER de vos propres économies et pouvez le vider quand vous voulez, si vous acceptez l’impôt. Un CRI se remplit à partir d’un régime de retraite, n’utilise pas vos droits REER et reste fermé. La loi fédérale l’appelle «\u00a0REER immobilisé\u00a0»\u00a0: ne vous fiez pas au nom.',
      },
    },
    {
      question: {
        en: 'When do I have to convert my LIRA?',
        fr: 'Quand dois-je convertir mon CRI\u00a0?',
      },
      answer: {
        en: `By December 31 of the year you turn ${RRSP_MATURITY_AGE}. You choose between a LIF and a locked-in annuity, with which an insurance company pays you for life. The conversion itself isn’t taxed.`,
        fr: `Au plus tard le 31\u00a0décembre de l’année de vos ${RRSP_MATURITY_AGE}\u00a0ans. Vous avez le choix entre un FRV et une rente immobilisée, qu’un assureur vous verse à vie. La conversion elle-même n’est pas imposée.`,
      },
    },
    {
      question: {
        en: 'What is the difference between a LIF and a RRIF?',
        fr: 'Quelle est la différence entre un FRV et un FERR\u00a0?',
      },
      answer: {
        en: 'A RRIF never has a maximum; a LIF usually does. They also differ when you die: a RRIF goes to whomever you named, while what is left of your pension in a LIF normally goes to your spouse first, whatever your will says.',
        fr: 'Un FERR n’a jamais de maximum; un FRV en a d’ordinaire un. Ils diffèrent aussi à votre décès\u00a0: vous décidez à qui va un FERR, alors que ce qui reste de votre régime dans un FRV revient normalement d’abord à votre conjoint, quoi que dise votre testament.',
      },
    },
    {
      question: {
        en: 'Can I unlock my LIRA or LIF?',
        fr: 'Puis-je débloquer mon CRI ou mon FRV\u00a0?',
      },
      answer: {
        en: 'Under Quebec law, yes, from 55 on: move the LIRA to a LIF and take out what you want. Several other pension laws, Ontario’s and the federal one among them, let you free up to 50% when the money moves to a LIF. Ask before you move it: afterwards it can be too late. Apart from that, it usually takes a small balance, hardship, a shortened life expectancy or a move abroad.',
        fr: 'Selon la loi du Québec, oui, dès 55\u00a0ans\u00a0: transférez le CRI dans un FRV et retirez ce que vous voulez. Plusieurs autres lois, dont celle de l’Ontario et la loi fédérale, permettent d’en libérer jusqu’à 50\u00a0% quand l’argent passe dans un FRV. Renseignez-vous avant de le transférer\u00a0: après, il peut être trop tard. À part cela, il faut en général un petit solde, des difficultés financières, une espérance de vie réduite ou un départ du Canada.',
      },
    },
  ],
  callToAction: {
    title: {
      en: 'See what your locked-in money adds to your retirement',
      fr: 'Voyez ce que l’argent immobilisé ajoute à votre retraite',
    },
    body: {
      en: 'Count your LIRA or LIF in your current portfolio. The Talvo Retirement Calculator projects your income year by year, with CPP or QPP and OAS. It doesn’t apply a LIF’s maximum, so check that your other accounts can cover the rest.',
      fr: 'Comptez votre CRI ou votre FRV dans votre portefeuille actuel. Le calculateur de retraite de Talvo projette vos revenus année par année, avec le RRQ ou le RPC et la SV. Il n’applique pas le maximum du FRV\u00a0: vérifiez que vos autres comptes peuvent couvrir le reste.',
    },
    button: { en: 'Open the Retirement Calculator', fr: 'Ouvrir le calculateur de retraite' },
  },
}
