import { bilingual } from '../../../lib/bilingual'

export const PROBABILITY_TEXTS = bilingual({
  nothing: { en: 'No scenario to simulate', fr: 'Aucun scénario à simuler' },
  nothingText: {
    en: 'Increase account balances or extend the horizon to enable the simulation. Probability appears once there’s a plan to project — a reading of your inputs, not a recommendation.',
    fr: 'Augmentez les soldes de comptes ou élargissez l’horizon pour activer la simulation. La probabilité apparaît lorsqu’il y a un plan à projeter — une lecture de vos données, pas un conseil.',
  },
  byStrategy: { en: 'Probability by strategy', fr: 'Probabilité par stratégie' },
  byStrategyNote: {
    en: 'Strategies trade off differently across paths — no universal winner. The percentage is a reading of your inputs, not a recommendation.',
    fr: 'Les stratégies font des compromis différents selon les scénarios — il n’y a pas de gagnant universel. Le pourcentage est une lecture de vos données, pas une recommandation.',
  },
  chosen: {
    en: 'Sustainability probability — selected strategy',
    fr: 'Probabilité de durabilité — stratégie choisie',
  },
  sentence: {
    en: (percent: string, paths: string, age: number) =>
      `In ${percent} of ${paths} simulated market scenarios, your plan reaches age ${age} with money left.`,
    fr: (percent: string, paths: string, age: number) =>
      `Dans ${percent} des ${paths} scénarios de marché simulés, votre plan atteint l’âge de ${age} ans avec un solde positif.`,
  },
  reference: {
    en: 'For reference, planners often consider 80%+ a comfortable probability. That’s a convention, not a rule.',
    fr: 'À titre indicatif, les planificateurs considèrent souvent 80\u00a0% ou plus comme une probabilité confortable. C’est une convention, pas une règle.',
  },
  medianAt: {
    en: (age: number) => `Median balance at ${age}`,
    fr: (age: number) => `Solde médian à ${age} ans`,
  },
  medianTip: {
    en: 'What the median path leaves at the horizon: half of the simulated paths end with more, half with less.',
    fr: 'Ce que la trajectoire médiane laisse à l’horizon\u00a0: la moitié des trajectoires simulées finissent avec plus, l’autre moitié avec moins.',
  },
  pessimisticCase: { en: 'Pessimistic case (10th pct)', fr: 'Cas pessimiste (10e centile)' },
  pessimisticTip: {
    en: 'What is left after an unfavourable sequence of returns: one path in ten ends with less. Bad years early in retirement weigh most.',
    fr: 'Ce qui reste après une suite de rendements défavorable\u00a0: une trajectoire sur dix finit avec moins. Les mauvaises années en début de retraite pèsent le plus.',
  },
  depletion: { en: 'Median depletion age', fr: 'Épuisement médian' },
  depletionTip: {
    en: 'Among the paths that run out of money, half do so by this age. “None” means that no path runs out before the horizon.',
    fr: 'Parmi les trajectoires où l’argent s’épuise, la moitié l’ont épuisé à cet âge. «\u00a0Aucun\u00a0» signifie qu’aucune ne l’épuise avant l’horizon.',
  },
  none: { en: 'None', fr: 'Aucun' },
  fanName: {
    en: 'Monte Carlo projection: the range of possible balances by age across simulated returns, with the median and the bands from the 10th to the 90th and from the 25th to the 75th percentile',
    fr: 'Projection Monte Carlo\u00a0: l’éventail des soldes possibles par âge selon les rendements simulés, avec la médiane et les bandes du 10e au 90e et du 25e au 75e centile',
  },
  optimistic: { en: 'Optimistic (90th)', fr: 'Optimiste (90e)' },
  pessimistic: { en: 'Pessimistic (10th)', fr: 'Pessimiste (10e)' },
  rrif: { en: 'RRIF', fr: 'FERR' },
  closing: {
    en: 'Educational simulation. Each scenario draws random returns (mean ± volatility). Simulated results don’t guarantee the future. Talvo does not recommend any one strategy.',
    fr: 'Simulation éducative. Chaque scénario tire des rendements aléatoires (moyenne ± volatilité). Les résultats simulés ne garantissent pas l’avenir. Talvo ne recommande aucune stratégie.',
  },
})

export const SAVED_PLANS_TEXTS = bilingual({
  lasts: { en: 'Lasts horizon', fr: 'Tient le coup' },
  strategy: { en: 'Strategy', fr: 'Stratégie' },
  exhaustionAge: { en: 'Exhaustion age', fr: 'Âge d’épuisement' },
  lifetimeTax: { en: 'Lifetime tax', fr: 'Impôt cumulé (vie)' },
  endingBalance: {
    en: (age: number) => `Ending balance at ${age}`,
    fr: (age: number) => `Solde final à ${age} ans`,
  },
  netSpending: { en: 'Lifetime net spending', fr: 'Dépenses nettes cumulées' },
  note: {
    en: 'Two sets of assumptions, two sets of outcomes. Different strategies lead on different metrics — there is no universal winner. For information only — not advice.',
    fr: 'Deux ensembles d’hypothèses, deux jeux de résultats. Des stratégies différentes mènent selon des mesures différentes — il n’y a pas de gagnant universel. À titre informatif — ce n’est pas un conseil.',
  },
})
