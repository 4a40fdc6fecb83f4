import type { AccountAlias } from '../../data/toolKeys'

/** What a calculator has to say about these very entries, under the disclaimer. */
export interface ToolFooterInfo {
  warnings: readonly string[]
  assumptions: string
}

/** What the hub hands to a calculator; each takes what it needs. */
export interface ToolScreenProps {
  /** Goes on in the registered-accounts calculator, and comes back from there. */
  onOpenRegistered?: (account: AccountAlias) => void
  /** Which account the registered-accounts calculator opens on. */
  initialAccount?: AccountAlias
  onFooterInfoChange?: (info: ToolFooterInfo) => void
}
