import {
  Banknote,
  Calculator,
  CarFront,
  ChartLine,
  CreditCard,
  Flame,
  HeartPulse,
  House,
  KeyRound,
  Landmark,
  type LucideIcon,
  PiggyBank,
  ReceiptText,
  Scale,
  Shield,
  Sunset,
  Target,
  TrendingUp,
} from 'lucide-react'
import type { AnyToolKey } from '../../data/toolKeys'

/** For lists of calculators. A calculator itself should import only its own icon. */
const TOOL_ICONS: Record<AnyToolKey, LucideIcon> = {
  mortgage: House,
  car: CarFront,
  debt: CreditCard,
  savings: PiggyBank,
  budget: Calculator,
  fire: Flame,
  goal: Target,
  rentbuy: KeyRound,
  debtinvest: Scale,
  capgains: ReceiptText,
  networth: ChartLine,
  inflation: TrendingUp,
  payroll: Banknote,
  registered: Landmark,
  drawdown: Sunset,
  tfsa: Landmark,
  rrsp: Shield,
  fhsa: House,
  health: HeartPulse,
}

/** Without a title, screen readers skip the icon: the text beside it names the calculator. */
export function ToolIcon({ tool, size, title }: { tool: AnyToolKey; size: number; title?: string }) {
  if (!Object.hasOwn(TOOL_ICONS, tool)) return null
  const Icon = TOOL_ICONS[tool]
  return <Icon size={size} {...(title ? { role: 'img', 'aria-label': title } : { 'aria-hidden': true })} />
}
