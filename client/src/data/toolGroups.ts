import type { ToolKey } from './toolKeys'

export interface ToolGroup {
  id: string
  labelEn: string
  labelFr: string
  /** The calculator whose icon stands for the group. */
  icon: ToolKey
  accent: string
  /** The calculators of the group. People choose their order themselves. */
  keys: readonly ToolKey[]
}

export const TOOL_GROUPS: readonly ToolGroup[] = [
  {
    id: 'realestate',
    labelEn: 'Real Estate',
    labelFr: 'Immobilier',
    icon: 'mortgage',
    accent: 'var(--accent-blue)',
    keys: ['mortgage', 'rentbuy', 'capgains'],
  },
  {
    id: 'debt',
    labelEn: 'Debt & Purchases',
    labelFr: 'Dettes et achats',
    icon: 'car',
    accent: 'var(--accent-pink)',
    keys: ['car', 'debt', 'debtinvest'],
  },
  {
    id: 'savings',
    labelEn: 'Savings & Retirement',
    labelFr: 'Épargne et retraite',
    icon: 'savings',
    accent: 'var(--accent-green)',
    keys: ['savings', 'registered', 'goal', 'fire', 'inflation', 'drawdown'],
  },
  {
    id: 'budget',
    labelEn: 'Budget',
    labelFr: 'Budget',
    icon: 'budget',
    accent: 'var(--accent-purple)',
    keys: ['budget', 'networth', 'payroll'],
  },
]
