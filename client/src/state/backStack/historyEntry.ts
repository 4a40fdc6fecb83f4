import { APP_PATH } from '../../data/paths'
import { type AccountAlias, type AnyToolKey, resolveToolKey } from '../../data/toolKeys'
import type { MainView } from '../../data/windowEvents'
import { isRecord } from '../../lib/record'

// An open calculator has its own entries in the browser's history: one, and another for each tab that the person
// chooses. After the first choice, the address names calculator and tab, so that a copied link shows the same.

export const TOOL_PARAMETER = 'tool'

/** The names that a row of tabs can have in the address. */
const TAB_PARAMETERS = ['tab', 'subtab', 'costtab'] as const
export type TabParameter = (typeof TAB_PARAMETERS)[number]

/** Names the account that the registered-accounts calculator shows. */
export const ACCOUNT_PARAMETER = 'subtab' satisfies TabParameter

/**
 * The calculator to which a history entry belongs. The router stores our state one level deeper, under its own name.
 */
export function toolOfEntry(state: unknown): string | undefined {
  if (!isRecord(state)) return undefined
  const tool = state.tool ?? (isRecord(state.usr) ? state.usr.tool : undefined)
  return typeof tool === 'string' ? tool : undefined
}

/**
 * A link from a page of the site to a calculator. The history entry counts as the calculator's own, so Back returns to
 * that page.
 */
export const linkToTool = (tool: AnyToolKey) => ({
  to: `${APP_PATH}?${TOOL_PARAMETER}=${tool}`,
  state: { tool: resolveToolKey(tool).tool },
})

export function hasTabInAddress(): boolean {
  const parameters = new URLSearchParams(window.location.search)
  return TAB_PARAMETERS.some((name) => parameters.has(name))
}

/** The tab that the address names for this calculator. A tab of another calculator doesn't count. */
export function tabInAddress(tool: string, name: TabParameter): string | null {
  const parameters = new URLSearchParams(window.location.search)
  return resolveToolKey(parameters.get(TOOL_PARAMETER) ?? '').tool === tool ? parameters.get(name) : null
}

/** The page's address without the parameters of an open calculator. */
export function addressWithoutTool(): string {
  const { pathname, search } = window.location
  const parameters = new URLSearchParams(search)
  for (const name of [TOOL_PARAMETER, ...TAB_PARAMETERS]) parameters.delete(name)
  const rest = parameters.toString()
  return rest ? `${pathname}?${rest}` : pathname
}

/** The router's own state must stay in each entry. */
const entryState = (change: { tool?: string; isSpare?: boolean; view?: MainView }) => ({
  ...window.history.state,
  usr: null,
  tool: undefined,
  isSpare: undefined,
  twin: undefined,
  ...change,
})

/** The number that the router gave to an entry of the history. */
export const placeOfEntry = (state: unknown) =>
  isRecord(state) && typeof state.idx === 'number' ? state.idx : 0

/**
 * For a popup that has opened: adds a copy of the current history entry. Back then goes from the upper copy to the
 * lower one, which stays on the page and can close the popup. Otherwise, Back from the first page would leave Talvo.
 * Later popups use the same copy.
 */
export function doubleEntry() {
  const { state } = window.history
  if (isRecord(state) && state.twin === 'upper') return
  window.history.replaceState({ ...state, twin: 'lower' }, '')
  window.history.pushState({ ...state, twin: 'upper', idx: placeOfEntry(state) + 1 }, '')
}

/** The lower copy looks just like the upper one, so nobody should have to stop there. */
export const isLowerTwin = (state: unknown) => isRecord(state) && state.twin === 'lower'

/** For when the person stays on the lower copy after all. */
export function makeEntrySingle() {
  const { state } = window.history
  if (isLowerTwin(state)) window.history.replaceState({ ...state, twin: undefined }, '')
}

/** The account on which the calculator was opened stands in the address as its tab does: a reload then shows it again. */
function addressWithAccount(tool: string, account: AccountAlias) {
  const plain = addressWithoutTool()
  return `${plain}${plain.includes('?') ? '&' : '?'}${TOOL_PARAMETER}=${tool}&${ACCOUNT_PARAMETER}=${account}`
}

/** For a calculator that was opened: Back returns to where it was opened from. */
export function enterTool(tool: string, account: AccountAlias | null = null) {
  const { state } = window.history
  const isLinked = TAB_PARAMETERS.some((name) => tabInAddress(tool, name) !== null)
  const plain = addressWithoutTool()
  const own = account ? addressWithAccount(tool, account) : plain
  // The page was reloaded, the person went back to this entry, or a link of the site has made it.
  if (toolOfEntry(state) === tool) {
    if (account && !isLinked) window.history.replaceState(state, '', own)
    return
  }
  if (isRecord(state) && state.isSpare) {
    window.history.replaceState(entryState({ tool }), '', own)
    return
  }
  const address = isLinked ? window.location.href : own
  // The entry with the link becomes the one without a calculator, to which Back returns.
  if (isLinked || toolOfEntry(state) === undefined) window.history.replaceState(state, '', plain)
  window.history.pushState(entryState({ tool }), '', address)
}

/**
 * For a calculator that was closed on the screen. Its history entry stays, and the next calculator uses it again: with
 * a second entry, Back would lead to the same place twice.
 */
export function leaveTool() {
  const isSpare = toolOfEntry(window.history.state) !== undefined
  if (isSpare || hasTabInAddress()) {
    window.history.replaceState(entryState(isSpare ? { isSpare } : {}), '', addressWithoutTool())
  }
}

export function enterView(view: MainView) {
  window.history.pushState(entryState({ view }), '')
}
