import { DEFAULT_AMORTIZATION_YEARS } from '../../../data/calculatorDefaults'
import { STRESS_TEST_BUFFER_PCT } from '../../../data/taxYear/homeBuying'
import type { FaqEntry } from '../entry'
import { EN, FR } from '../figures'

const OPEN_MORTGAGE = { en: 'Open Mortgage Calculator', fr: 'Ouvrir le calculateur hypothécaire' }

export const REAL_ESTATE: readonly FaqEntry[] = [
  {
    id: 'rent-or-buy',
    en: {
      question: 'Is it better to rent or to buy in Canada?',
      answer: `Neither is always better. It depends on your city, on how long you will stay, on your down payment and on how the rent compares with the price. An owner pays more than the mortgage: property tax, maintenance, home insurance, closing costs, and mortgage insurance with less than ${EN.cmhcMinDownPct} down. A renter can invest the difference. The rent-versus-buy calculator counts all of this with Canadian rules: interest compounded twice a year, the tiers of mortgage insurance, land transfer taxes, and capital gains tax on investments and on any part of the home that you rent out.`,
    },
    fr: {
      question: 'Vaut-il mieux louer ou acheter au Canada\u00a0?',
      answer: `Aucun des deux n’est toujours préférable. Tout dépend de votre ville, du temps que vous y resterez, de votre mise de fonds et du rapport entre le loyer et le prix. Un propriétaire paie plus que l’hypothèque\u00a0: taxes foncières, entretien, assurance habitation, frais de clôture, et assurance prêt hypothécaire si la mise de fonds est inférieure à ${FR.cmhcMinDownPct}. Un locataire peut investir la différence. Le calculateur Acheter ou louer compte tout cela selon les règles canadiennes\u00a0: intérêts composés deux fois par an, paliers de l’assurance prêt, droits de mutation, et impôt sur les gains en capital des placements et de la partie du logement que vous louez à d’autres.`,
    },
    toolName: { en: 'Open Rent vs Buy', fr: 'Ouvrir Acheter ou louer' },
  },
  {
    id: 'mortgage-affordability',
    en: {
      question: 'How much mortgage can I afford?',
      answer: `Lenders look at two ratios of your gross income. Housing costs (mortgage payment, property tax, heating and half of any condo fees) may take up to ${EN.gdsLimit}: that is the GDS ratio. Together with your other debt payments they may take up to ${EN.tdsLimit}: the TDS ratio. The mortgage payment is counted at the rate of the stress test, which is your contract rate plus ${STRESS_TEST_BUFFER_PCT} points, or ${EN.stressTestFloor} if that is higher. The mortgage calculator shows what a given price costs you a month.`,
    },
    fr: {
      question: 'Quelle hypothèque puis-je me permettre\u00a0?',
      answer: `Les prêteurs regardent deux ratios de votre revenu brut. Les frais de logement (paiement hypothécaire, taxes foncières, chauffage et la moitié des frais de copropriété) peuvent en prendre jusqu’à ${FR.gdsLimit}\u00a0: c’est le ratio ABD. Avec les paiements de vos autres dettes, ils peuvent en prendre jusqu’à ${FR.tdsLimit}\u00a0: c’est le ratio ATD. Le paiement hypothécaire est compté au taux de la simulation de crise, soit votre taux contractuel plus ${STRESS_TEST_BUFFER_PCT}\u00a0points, ou ${FR.stressTestFloor} si ce taux est plus élevé. Le calculateur hypothécaire montre ce qu’un prix donné vous coûte par mois.`,
    },
    toolName: OPEN_MORTGAGE,
  },
  {
    id: 'mortgage-stress-test',
    en: {
      question: 'What is the mortgage stress test?',
      answer: `Since 2018, federally regulated lenders must check that you could still pay at a higher rate: your contract rate plus ${STRESS_TEST_BUFFER_PCT} points, or ${EN.stressTestFloor} if that is higher. With an offer of ${EN.mortgageRate} you must qualify at ${EN.stressTestRate}. The test covers new mortgages and refinances, not a straight switch to another lender at renewal. You still pay the rate of your contract, but the highest price that you qualify for is about 20% lower.`,
    },
    fr: {
      question: 'Qu’est-ce que la simulation de crise hypothécaire\u00a0?',
      answer: `Depuis 2018, les prêteurs sous réglementation fédérale doivent vérifier que vous pourriez encore payer à un taux plus élevé\u00a0: votre taux contractuel plus ${STRESS_TEST_BUFFER_PCT}\u00a0points, ou ${FR.stressTestFloor} si ce taux est plus élevé. Avec une offre à ${FR.mortgageRate}, votre revenu doit suffire pour un taux de ${FR.stressTestRate}. Le test vise les nouvelles hypothèques et les refinancements, pas un simple transfert à un autre prêteur au renouvellement. Vous payez toujours le taux de votre contrat, mais le prix maximal auquel vous êtes admissible baisse d’environ 20\u00a0%.`,
    },
    toolName: OPEN_MORTGAGE,
  },
  {
    id: 'down-payment-canada',
    en: {
      question: 'What is the minimum down payment in Canada?',
      answer: `It is ${EN.minDownTier1} of the price up to ${EN.minDownThreshold}, and ${EN.minDownTier2} of the part above that. From ${EN.cmhcMaxPrice} on, a mortgage can’t be insured, and the minimum is ${EN.cmhcMinDownPct} of the whole price. Under ${EN.cmhcMinDownPct} down you need mortgage insurance, which adds ${EN.cmhcLowestPremium} to ${EN.cmhcHighestPremium} to the loan. An insured mortgage runs for at most ${DEFAULT_AMORTIZATION_YEARS} years, or 30 for first-time buyers and new builds, at a slightly higher premium.`,
    },
    fr: {
      question: 'Quelle est la mise de fonds minimale au Canada\u00a0?',
      answer: `Elle est de ${FR.minDownTier1} du prix jusqu’à ${FR.minDownThreshold}, et de ${FR.minDownTier2} de la partie qui dépasse. À partir de ${FR.cmhcMaxPrice}, une hypothèque ne peut pas être assurée, et le minimum est de ${FR.cmhcMinDownPct} du prix entier. Avec une mise de fonds inférieure à ${FR.cmhcMinDownPct}, il vous faut une assurance prêt hypothécaire, qui ajoute de ${FR.cmhcLowestPremium} à ${FR.cmhcHighestPremium} au prêt. Une hypothèque assurée dure au plus ${DEFAULT_AMORTIZATION_YEARS}\u00a0ans, ou 30\u00a0ans pour les premiers acheteurs et les constructions neuves, avec une prime un peu plus élevée.`,
    },
    toolName: OPEN_MORTGAGE,
  },
  {
    id: 'cmhc-insurance',
    en: {
      question: 'What is CMHC insurance, and do I need it?',
      answer: `CMHC insurance is mortgage insurance. You need it when your down payment is under ${EN.cmhcMinDownPct} of the price. It protects the lender, not you, if you can’t pay. The premium is ${EN.cmhcLowestPremium} to ${EN.cmhcHighestPremium} of the loan, the smaller the down payment the higher, and is usually added to the balance. It is only offered for homes under ${EN.cmhcMaxPrice}; from that price on, you must put at least ${EN.cmhcMinDownPct} down.`,
    },
    fr: {
      question: 'Qu’est-ce que l’assurance de la SCHL, et en ai-je besoin\u00a0?',
      answer: `C’est une assurance prêt hypothécaire. Il vous la faut quand votre mise de fonds est inférieure à ${FR.cmhcMinDownPct} du prix. Elle protège le prêteur, et non vous, si vous ne pouvez plus payer. La prime va de ${FR.cmhcLowestPremium} à ${FR.cmhcHighestPremium} du prêt; plus la mise de fonds est petite, plus elle est élevée. Elle s’ajoute d’habitude au solde. L’assurance n’est offerte que pour les propriétés de moins de ${FR.cmhcMaxPrice}; à partir de ce prix, la mise de fonds doit être d’au moins ${FR.cmhcMinDownPct}.`,
    },
    toolName: OPEN_MORTGAGE,
  },
]
