import type { AccountAlias } from '../../data/toolKeys'

/** Warnings of a calculator about the figures that were entered, shown under the disclaimer. */
export interface ToolFooterInfo {
  warnings: readonly string[]
  assumptions: string
}

/** The properties that the hub passes to every calculator. Each uses what it needs. */
export interface ToolScreenProps {
  /** Opens the registered-accounts calculator, from which Back leads here again. */
  onOpenRegistered?: (account: AccountAlias) => void
  /** The account that the registered-accounts calculator shows first. */
  initialAccount?: AccountAlias
  onFooterInfoChange?: (info: ToolFooterInfo) => void
}
