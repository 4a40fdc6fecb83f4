import { CAPITAL_GAINS_INCLUSION_RATE_LOW } from '../../../data/taxYear/federal'
import { capitalGainsTaxOnGain } from '../../../engines/propertyGain'
import { gainsInclusion, gainsThreshold, money, oasThreshold, share } from '../../../texts/figures'
import type { Guide } from './guide'

// The gain of the examples, and the tax on it on top of a salary.
const GAIN = 100_000
const gain = money(GAIN)
const included = money(GAIN * CAPITAL_GAINS_INCLUSION_RATE_LOW)
const taxBeside = (salary: number, province: 'ON' | 'QC') =>
  money(Math.round(capitalGainsTaxOnGain(GAIN, salary, province) / 100) * 100)
const SALARY = 80_000
const HIGH_SALARY = 150_000
const salary = money(SALARY)
const highSalary = money(HIGH_SALARY)
const inOntario = taxBeside(SALARY, 'ON')
const inQuebec = taxBeside(SALARY, 'QC')

/** The tax as a share of the whole gain, in the highest bracket of Ontario or Quebec. */
const HIGHEST_TAX = Math.max(
  ...['ON', 'QC'].map((province) => capitalGainsTaxOnGain(GAIN, 1_000_000, province)),
)
const highestTax = share(Math.round((HIGHEST_TAX / GAIN) * 100) / 100)

// The figures of a sale with that gain.
const SELLING_COSTS = 30_000
const COST = 470_000
const salePrice = money(COST + SELLING_COSTS + GAIN)
const sellingCosts = money(SELLING_COSTS)
const cost = money(COST)

/** Deducted over the years. */
const depreciation = money(30_000)

/** The rate that was proposed for gains above the threshold. It never became law. */
const cancelledInclusion = share(2 / 3)
const small = money(50_000)
const large = money(300_000)

export const GUIDE: Guide = {
  updated: '2026-07-02',
  published: '2026-05-22',
  verifiedGroups: ['capgains'],
  relatedGuides: ['rent-vs-buy-canada', 'mortgage-affordability-canada', 'dividend-tax-credit-canada'],
  relatedTool: 'capgains',
  intro: {
    en: `When you sell a rental or a second property, ${gainsInclusion.en} of your gain is added to your income for the year. The rest is tax-free. On a salary of ${salary.en}, a gain of ${gain.en} therefore costs you about ${inOntario.en} in Ontario and ${inQuebec.en} in Quebec. On a home that you have lived in for years, it would cost you nothing.`,
    fr: `Quand vous vendez un immeuble locatif ou une résidence secondaire, ${gainsInclusion.fr} du gain s’ajoute à votre revenu de l’année. Le reste est libre d’impôt. Avec un salaire de ${salary.fr}, un gain de ${gain.fr} vous coûte donc environ ${inQuebec.fr} au Québec et ${inOntario.fr} en Ontario. Sur la maison que vous habitez depuis des années, il ne vous coûterait rien.`,
  },
  tldr: [
    {
      en: 'Your principal residence is exempt. A rental or a second property isn’t.',
      fr: 'Votre résidence principale est exonérée. Un immeuble locatif ou une résidence secondaire ne l’est pas.',
    },
    {
      en: `You pay tax on ${gainsInclusion.en} of the gain, in the year of the sale, at your marginal rate: the one on your last dollars of income.`,
      fr: `Vous payez de l’impôt sur ${gainsInclusion.fr} du gain, l’année de la vente, à votre taux marginal\u00a0: celui de vos derniers dollars de revenu.`,
    },
    {
      en: 'The higher rate announced for large gains was cancelled. What you can still influence is the gain itself: the sale price, minus what it cost you to buy, improve and sell.',
      fr: 'Le taux plus élevé annoncé pour les gros gains a été annulé. Ce qui dépend encore de vous, c’est le gain lui-même\u00a0: le prix de vente, moins ce que l’achat, les améliorations et la vente vous ont coûté.',
    },
  ],
  sections: [
    {
      heading: {
        en: 'There is no separate capital gains tax',
        fr: 'Il n’y a pas d’impôt distinct sur le gain en capital',
      },
      body: [
        {
          en: `A capital gain is your profit on the property. The part that counts as income (${gainsInclusion.en}, the inclusion rate) works like a raise that lasts one year: same tax return, same brackets.`,
          fr: `Le gain en capital, c’est votre profit sur la propriété. La part qui compte comme revenu (${gainsInclusion.fr}, c’est le taux d’inclusion) agit comme une augmentation de salaire qui ne durerait qu’un an\u00a0: même déclaration, mêmes paliers.`,
        },
        {
          en: `Say that you sell a duplex in June and gain ${gain.en}. Line 12700 of your return then shows ${included.en}. Nobody holds back the tax when the sale closes, so set it aside: it’s due the next April 30.`,
          fr: `Disons que vous vendez un duplex en juin, avec un gain de ${gain.fr}. La ligne 12700 de votre déclaration fédérale indiquera ${included.fr}, et la ligne 139 de celle du Québec aussi. Personne ne retient l’impôt au moment de la vente. Mettez-le donc de côté\u00a0: il est dû le 30\u00a0avril suivant.`,
        },
        {
          kind: 'table',
          caption: {
            en: `How much of a gain is taxable at the inclusion rate of ${gainsInclusion.en}`,
            fr: `La part imposable d’un gain, au taux d’inclusion de ${gainsInclusion.fr}`,
          },
          headers: [
            { en: 'Capital gain', fr: 'Gain en capital' },
            {
              en: `Taxable portion (${gainsInclusion.en} included)`,
              fr: `Part imposable (${gainsInclusion.fr} inclus)`,
            },
            { en: 'Tax-free portion', fr: 'Part libre d’impôt' },
          ],
          rows: [50_000, 100_000, 300_000].map((amount) => [
            money(amount),
            money(amount * CAPITAL_GAINS_INCLUSION_RATE_LOW),
            money(amount * (1 - CAPITAL_GAINS_INCLUSION_RATE_LOW)),
          ]),
          footnote: {
            en: `The taxable portion is added to your income and taxed at your marginal rate. The ${gainsInclusion.en} applies to gains of every size.`,
            fr: `La part imposable s’ajoute à votre revenu et est imposée à votre taux marginal. Le taux de ${gainsInclusion.fr} vaut pour tous les gains, petits ou gros.`,
          },
        },
      ],
    },
    {
      heading: {
        en: 'Your home is exempt, your rental isn’t',
        fr: 'Votre maison est exonérée, pas votre immeuble locatif',
      },
      body: [
        {
          en: 'If a home was your principal residence for as long as you owned it, its gain is exempt, however large. But a family (you, your spouse or partner, and your children under 18) can name only one home for each year. It can be the cottage where you spend your summers; then your house in the city isn’t exempt for those years.',
          fr: 'Si un logement a été votre résidence principale tout le temps où vous l’avez possédé, le gain est exonéré, si gros soit-il. Mais une famille (vous, votre conjoint et vos enfants de moins de 18\u00a0ans) ne peut désigner qu’un seul logement par année. Ce peut être le chalet où vous passez vos étés; votre maison en ville n’est alors pas exonérée pour ces années-là.',
        },
        {
          en: `For a rental, a cottage that you never use or any other second property, ${gainsInclusion.en} of the whole gain is taxable. There are cases in between. Live in one unit of a triplex, and that unit’s share of the gain is exempt.`,
          fr: `Pour un immeuble locatif, un chalet où vous n’allez jamais ou toute autre résidence secondaire, ${gainsInclusion.fr} du gain entier est imposable. Certains cas sont entre les deux. Si vous habitez un logement de votre triplex, sa part du gain est exonérée.`,
        },
        {
          en: 'Rent out your former home, and what it gained while you lived there usually stays exempt, so have it appraised when the tenants move in, and report the change on that year’s tax return. If your family owns no other home, and you may sell this one or move back within four years, file the “45(2) election” with that return instead: those years can then be exempt too, as long as you live in Canada and deduct no depreciation.',
          fr: 'Si vous louez votre ancienne maison, la valeur qu’elle a prise pendant que vous y viviez reste en général exonérée\u00a0: faites-la donc évaluer à l’arrivée des locataires, et signalez le changement dans votre déclaration de cette année-là. Si votre famille ne possède aucun autre logement, et que vous pensez vendre celui-ci ou y revenir d’ici quatre ans, joignez plutôt à cette déclaration le «\u00a0choix du paragraphe 45(2)\u00a0»\u00a0: ces années peuvent alors être exonérées aussi, si vous vivez au Canada et ne déduisez pas d’amortissement.',
        },
        {
          en: 'A quick flip costs the most. Sell within a year of buying, and the whole profit is taxed as business income, even on your own home, unless something like a separation or a new job far away made you sell. In British Columbia, a provincial tax on homes sold within two years has come on top since 2025.',
          fr: 'C’est la revente rapide qui coûte le plus cher. Si vous vendez moins d’un an après l’achat, tout le profit est imposé comme un revenu d’entreprise, même sur votre propre maison, sauf si un événement comme une séparation ou un nouvel emploi au loin vous a forcé à vendre. En Colombie-Britannique, une taxe provinciale sur les logements revendus en moins de deux ans s’y ajoute depuis 2025.',
        },
      ],
    },
    {
      heading: {
        en: `The ${gainsInclusion.en} comes on top of your other income`,
        fr: `Les ${gainsInclusion.fr} s’ajoutent à vos autres revenus`,
      },
      body: [
        {
          en: `The same gain costs one seller more than another: the more you earn, the higher the brackets it falls into. In Ontario, the tax on ${gain.en} is about ${taxBeside(HIGH_SALARY, 'ON').en} if you earn ${highSalary.en}, but ${taxBeside(0, 'ON').en}, plus the Ontario Health Premium, in a year without any other income, such as a sabbatical or the first year of an early retirement.`,
          fr: `Un même gain coûte plus cher à l’un qu’à l’autre\u00a0: plus vous gagnez, plus les paliers où il tombe sont élevés. Au Québec, l’impôt sur ${gain.fr} est d’environ ${taxBeside(HIGH_SALARY, 'QC').fr} si vous gagnez ${highSalary.fr}, mais de ${taxBeside(0, 'QC').fr} dans une année sans autre revenu, comme une année sabbatique ou la première d’une retraite anticipée.`,
        },
        {
          en: `Your benefits can shrink too: the Canada Child Benefit from the following July, and Old Age Security once your net income for the year passes ${oasThreshold.en}.`,
          fr: `Vos prestations peuvent baisser aussi\u00a0: l’Allocation canadienne pour enfants dès le mois de juillet suivant, et la Sécurité de la vieillesse si votre revenu net de l’année dépasse ${oasThreshold.fr}.`,
        },
      ],
    },
    {
      heading: {
        en: `The higher rate above ${gainsThreshold.en} never came`,
        fr: `Le taux plus élevé au-delà de ${gainsThreshold.fr} n’a jamais vu le jour`,
      },
      body: [
        {
          en: `In its 2024 budget, Ottawa proposed to count two thirds (${cancelledInclusion.en}) of your gains above ${gainsThreshold.en} a year. It postponed the change in January 2025 and cancelled it that March.`,
          fr: `Dans son budget de 2024, Ottawa proposait de compter les deux tiers (${cancelledInclusion.fr}) de vos gains au-delà de ${gainsThreshold.fr} par an. Il a reporté la mesure en janvier 2025, puis l’a annulée en mars.`,
        },
        {
          en: `Many articles still explain the two rates as if they were the law. They aren’t: a gain of ${large.en} is counted at ${gainsInclusion.en}, just like one of ${small.en}.`,
          fr: `Bien des articles expliquent encore ces deux taux comme s’ils étaient en vigueur. Ils ne le sont pas\u00a0: un gain de ${large.fr} compte à ${gainsInclusion.fr}, tout comme un gain de ${small.fr}.`,
        },
      ],
    },
    {
      heading: {
        en: 'Every cost that you can prove makes the gain smaller',
        fr: 'Chaque coût que vous pouvez prouver réduit le gain',
      },
      body: [
        {
          en: 'From the sale price, you first subtract what it cost to sell: the commission and the lawyer or notary. Then you subtract the adjusted cost base, which is the price you paid (if you inherited it, its value when the owner died; if from your spouse, usually what they had paid), the land transfer tax and legal fees of that purchase, and every improvement since, such as a new roof, an addition or a renovated kitchen. What you still owe on the mortgage makes no difference.',
          fr: 'Du prix de vente, vous soustrayez d’abord ce que la vente a coûté\u00a0: la commission du courtier et le notaire ou l’avocat. Puis vous soustrayez le prix de base rajusté, soit le prix que vous aviez payé (pour une propriété reçue en héritage, sa valeur au décès; si elle vient de votre conjoint, en général le prix qu’il avait payé), la taxe de bienvenue et les frais juridiques de l’achat, et toutes les améliorations faites depuis, comme un nouveau toit, un agrandissement ou une cuisine rénovée. Ce que vous devez encore sur l’hypothèque n’y change rien.',
        },
        {
          en: `So keep those receipts for as long as you own the property, and for six years after the year of the sale. Repairs don’t count; on a rental, you deduct them from the rent instead. And if you also deducted depreciation (capital cost allowance), a sale at a profit brings it back: ${depreciation.en} of it becomes ${depreciation.en} of income, taxed in full, on top of the gain.`,
          fr: `Gardez donc ces factures tant que la propriété est à vous, et six ans après l’année de la vente. Les réparations ne comptent pas; pour un immeuble locatif, vous les déduisez plutôt des loyers. Et si vous avez aussi déduit l’amortissement de l’immeuble (la DPA), une vente à profit le fait revenir\u00a0: ${depreciation.fr} d’amortissement deviennent ${depreciation.fr} de revenu, entièrement imposé, en plus du gain.`,
        },
      ],
    },
    {
      heading: {
        en: 'What lowers the bill, and what doesn’t',
        fr: 'Ce qui réduit la facture, et ce qui n’y change rien',
      },
      body: [
        {
          en: 'The gain belongs to the year in which the sale closes. Close in January instead of December, and the tax is due a year later; if you have stopped working by then, it’s lower too. Losses on investments that you sold outside your registered accounts, even in earlier years, reduce the gain. Neither a TFSA nor an RRSP can hold a rental, but what you put into your RRSP out of the sale is deducted from your income, up to your contribution room.',
          fr: 'Le gain compte pour l’année où vous signez l’acte de vente. Passez chez le notaire en janvier plutôt qu’en décembre, et l’impôt est dû un an plus tard; si vous avez cessé de travailler entre-temps, il est aussi moins élevé. Les pertes sur des placements vendus hors de vos comptes enregistrés, même dans les années passées, réduisent le gain. Ni un CELI ni un REER ne peut contenir un immeuble locatif, mais l’argent de la vente que vous versez dans votre REER se déduit de votre revenu, dans la limite de vos droits.',
        },
        {
          en: 'Giving half of the property to your spouse before the sale seldom helps: under the attribution rules, the gain on that half is still yours. Giving the property to your children counts as a sale at market value, so you owe the tax without having received a dollar. See a tax professional before you sign either.',
          fr: 'Donner la moitié de la propriété à votre conjoint avant la vente aide rarement\u00a0: selon les règles d’attribution, le gain sur cette moitié reste le vôtre. Donner l’immeuble à vos enfants équivaut à une vente à la valeur marchande\u00a0: vous devez l’impôt sans avoir reçu un dollar. Dans les deux cas, consultez un fiscaliste avant de signer.',
        },
      ],
    },
  ],
  faq: [
    {
      question: {
        en: 'How much tax will I pay when I sell my rental?',
        fr: 'Combien d’impôt vais-je payer en vendant mon immeuble locatif\u00a0?',
      },
      answer: {
        en: `Your marginal rate on ${gainsInclusion.en} of the gain. In Ontario and Quebec, that’s at most about ${highestTax.en} of the whole gain, and you only get there in the highest bracket. On a gain of several hundred thousand dollars, the alternative minimum tax can add to that.`,
        fr: `Votre taux marginal sur ${gainsInclusion.fr} du gain. Au Québec et en Ontario, cela fait au plus environ ${highestTax.fr} du gain total, et seulement au palier le plus élevé. Sur un gain de plusieurs centaines de milliers de dollars, l’impôt minimum de remplacement peut s’y ajouter.`,
      },
    },
    {
      question: {
        en: 'Do I pay tax when I sell my own home?',
        fr: 'Dois-je payer de l’impôt quand je vends ma propre maison\u00a0?',
      },
      answer: {
        en: 'Not if it was your family’s one principal residence in every year that you owned it, and you kept it for at least a year, or two in British Columbia. Report the sale all the same: forgetting to can cost you a penalty.',
        fr: 'Non, si elle a été la seule résidence principale de votre famille chaque année où vous l’avez possédée, et que vous l’avez gardée au moins un an, ou deux en Colombie-Britannique. Déclarez tout de même la vente\u00a0: un oubli peut vous valoir une pénalité.',
      },
    },
    {
      question: {
        en: 'What is the capital gains inclusion rate?',
        fr: 'Qu’est-ce que le taux d’inclusion des gains en capital\u00a0?',
      },
      answer: {
        en: `The share of a gain that counts as income: ${gainsInclusion.en}, whatever its size, for Ottawa and for every province.`,
        fr: `La part d’un gain qui compte comme revenu\u00a0: ${gainsInclusion.fr}, quel que soit son montant, pour Ottawa comme pour chaque province.`,
      },
    },
    {
      question: {
        en: `Wasn’t the rate going up to ${cancelledInclusion.en} above ${gainsThreshold.en}?`,
        fr: `Le taux ne devait-il pas passer à ${cancelledInclusion.fr} au-delà de ${gainsThreshold.fr}\u00a0?`,
      },
      answer: {
        en: `That was the plan in the 2024 budget. It was cancelled in 2025 before it became law, so the rate is still ${gainsInclusion.en}.`,
        fr: `C’était prévu dans le budget de 2024. La mesure a été annulée en 2025, avant d’avoir force de loi, et le taux est toujours de ${gainsInclusion.fr}.`,
      },
    },
    {
      question: {
        en: 'How do I work out my taxable gain?',
        fr: 'Comment calculer mon gain imposable\u00a0?',
      },
      answer: {
        en: `Say that you sell for ${salePrice.en}. Subtract selling costs of ${sellingCosts.en} and an adjusted cost base of ${cost.en}, and your gain is ${gain.en}. Of that, ${gainsInclusion.en} is taxable: ${included.en}.`,
        fr: `Disons que vous vendez à ${salePrice.fr}. Soustrayez des frais de vente de ${sellingCosts.fr} et un prix de base rajusté de ${cost.fr}\u00a0: votre gain est de ${gain.fr}. De ce montant, ${gainsInclusion.fr} est imposable, soit ${included.fr}.`,
      },
    },
  ],
  callToAction: {
    title: {
      en: 'What would your own sale leave you?',
      fr: 'Que vous resterait-il de votre propre vente\u00a0?',
    },
    body: {
      en: `Enter what you paid, what you hope to get, your income and your province. The Talvo Capital Gains Calculator counts ${gainsInclusion.en} of the gain and shows the tax that you would owe: none on a principal residence. It leaves out any depreciation that you deducted.`,
      fr: `Entrez ce que vous avez payé, ce que vous espérez obtenir, votre revenu et votre province. Le calculateur de gains en capital de Talvo compte ${gainsInclusion.fr} du gain et montre l’impôt que vous auriez à payer\u00a0: aucun pour une résidence principale. Il ne tient pas compte de l’amortissement que vous avez déduit.`,
    },
    button: {
      en: 'Open the Capital Gains Calculator',
      fr: 'Ouvrir le calculateur de gains en capital',
    },
  },
}
