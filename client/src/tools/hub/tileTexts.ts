import type { ToolKey } from '../../data/toolKeys'
import { type Bilingual, bilingual } from '../../lib/bilingual'

/** Name and description of each calculator, as its tile shows them. */
export const TILE_TEXTS = bilingual({
  mortgage: {
    en: ['Mortgage Calculator', 'Monthly payment, amortization & total interest'],
    fr: ['Calculateur hypothécaire', 'Paiement mensuel, amortissement et intérêts totaux'],
  },
  car: {
    en: ['Car Calculator', 'Loan vs lease comparison, amortization & affordability'],
    fr: ['Calculateur automobile', 'Comparaison prêt vs location, amortissement et abordabilité'],
  },
  debt: {
    en: ['Debt Payoff Planner', 'Avalanche vs snowball — see your debt-free date'],
    fr: ['Remboursement de dettes', 'Avalanche vs boule de neige — voyez votre date sans dettes'],
  },
  savings: {
    en: ['Compound Savings', 'RRSP/TFSA growth with regular contributions'],
    fr: ['Épargne composée', 'Croissance REER/CELI avec contributions régulières'],
  },
  budget: {
    en: ['Budget Planner', 'Monthly income vs expenses, surplus/deficit'],
    fr: ['Planificateur budgétaire', 'Revenus vs dépenses mensuels, surplus/déficit'],
  },
  fire: {
    en: ['Retirement Calculator', 'When can you retire? Lean, Standard, Fat FIRE modes'],
    fr: [
      'Calculateur de retraite',
      'Quand pouvez-vous prendre votre retraite\u00a0? Modes FIRE — maigre, standard, gras',
    ],
  },
  goal: {
    en: ['Goal Planner', 'How much to save per month to reach your target'],
    fr: ['Planificateur d’objectifs', 'Combien épargner par mois pour atteindre votre cible'],
  },
  rentbuy: {
    en: ['Buy vs Rent', 'Break-even year, net worth comparison over 25 years'],
    fr: ['Acheter ou louer', 'Année seuil de rentabilité, comparaison de valeur nette sur 25 ans'],
  },
  debtinvest: {
    en: ['Debt vs Invest', 'Pay off debt aggressively or invest the difference?'],
    fr: ['Rembourser ou investir', 'Rembourser vos dettes au plus vite ou investir la différence\u00a0?'],
  },
  capgains: {
    en: ['Real Estate Capital Gains', 'Tax on residential or investment property sale'],
    fr: ['Gain en capital immobilier', 'Impôt sur la vente d’une propriété résidentielle ou locative'],
  },
  networth: {
    en: ['Net Worth', 'Assets minus liabilities — your financial snapshot'],
    fr: ['Valeur nette', 'Actifs moins dettes — votre bilan financier'],
  },
  inflation: {
    en: [
      'Inflation',
      "How much was $1 worth in the past — or what will today's dollar buy tomorrow (StatCan CPI, 1914–present)",
    ],
    fr: [
      'Inflation',
      'Que valait 1\u00a0$ autrefois — et que vaudra le dollar d’aujourd’hui demain (IPC de Statistique Canada, depuis 1914)',
    ],
  },
  payroll: {
    en: [
      'Payroll Estimator',
      'See your paycheck breakdown — taxes, CPP/QPP, EI, and take-home pay for any Canadian province',
    ],
    fr: [
      'Estimateur de paie',
      'Voyez le détail de votre paie — impôts, RPC/RRQ, AE et salaire net pour toute province canadienne',
    ],
  },
  registered: {
    en: ['TFSA · RRSP · FHSA', "Registered accounts — how much you can contribute, and what it'll grow to"],
    fr: ['CELI · REER · CELIAPP', 'Comptes enregistrés — combien cotiser, et combien ça vaudra'],
  },
  drawdown: {
    en: [
      'Retirement Drawdown Planner',
      'Year-by-year withdrawals from your RRSP, TFSA and non-registered accounts, alongside CPP/QPP, OAS and GIS. Common withdrawal orders stand side by side; none is picked for you.',
    ],
    fr: [
      'Plan de retraits',
      'Vos retraits année par année du REER, du CELI et du compte non enregistré, avec le RPC/RRQ, la SV et le SRG. Des ordres de retrait courants figurent côte à côte; aucun n’est choisi pour vous.',
    ],
  },
} satisfies Record<ToolKey, Bilingual<readonly [name: string, description: string]>>)
