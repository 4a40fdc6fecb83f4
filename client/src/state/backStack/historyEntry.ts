import { APP_PATH } from '../../data/paths'
import { type AnyToolKey, resolveToolKey } from '../../data/toolKeys'
import type { MainView } from '../../data/windowEvents'
import { isRecord } from '../../lib/record'

// An open calculator has entries of its own in the browser's history: one, and another for each tab that is chosen.
// From then on the address names both, so that a copied link leads to what its sender saw.

export const TOOL_PARAMETER = 'tool'

/** What a row of tabs can be called in the address. */
const TAB_PARAMETERS = ['tab', 'subtab', 'costtab'] as const
export type TabParameter = (typeof TAB_PARAMETERS)[number]

/** Which calculator a history entry belongs to. The router keeps what it is given under a name of its own. */
export function toolOfEntry(state: unknown): string | undefined {
  if (!isRecord(state)) return undefined
  const tool = state.tool ?? (isRecord(state.usr) ? state.usr.tool : undefined)
  return typeof tool === 'string' ? tool : undefined
}

/** The way to a calculator from a page of the site. The entry is the calculator's own: Back leads to that page. */
export const linkToTool = (tool: AnyToolKey) => ({
  to: `${APP_PATH}?${TOOL_PARAMETER}=${tool}`,
  state: { tool: resolveToolKey(tool).tool },
})

export function hasTabInAddress(): boolean {
  const parameters = new URLSearchParams(window.location.search)
  return TAB_PARAMETERS.some((name) => parameters.has(name))
}

/** The tab that the address names for this calculator; those of another one don't count. */
export function tabInAddress(tool: string, name: TabParameter): string | null {
  const parameters = new URLSearchParams(window.location.search)
  return resolveToolKey(parameters.get(TOOL_PARAMETER) ?? '').tool === tool ? parameters.get(name) : null
}

/** The page's address as it is without an open calculator. */
export function addressWithoutTool(): string {
  const { pathname, search } = window.location
  const parameters = new URLSearchParams(search)
  for (const name of [TOOL_PARAMETER, ...TAB_PARAMETERS]) parameters.delete(name)
  const rest = parameters.toString()
  return rest ? `${pathname}?${rest}` : pathname
}

/** The router's own marks stay in each entry. */
const entryState = (change: { tool?: string; isSpare?: boolean; view?: MainView }) => ({
  ...window.history.state,
  usr: null,
  tool: undefined,
  isSpare: undefined,
  twin: undefined,
  ...change,
})

/** How the router counts the entries of the history. */
export const placeOfEntry = (state: unknown) =>
  isRecord(state) && typeof state.idx === 'number' ? state.idx : 0

/**
 * For a popup that has opened: the entry is doubled, so that Back from the upper one stays on the page and can close
 * the popup. Without it, Back from the first page would leave Talvo. It serves all popups to come.
 */
export function doubleEntry() {
  const { state } = window.history
  if (isRecord(state) && state.twin === 'upper') return
  window.history.replaceState({ ...state, twin: 'lower' }, '')
  window.history.pushState({ ...state, twin: 'upper', idx: placeOfEntry(state) + 1 }, '')
}

/** Nobody should stop there: the entry above it shows the same page. */
export const isLowerTwin = (state: unknown) => isRecord(state) && state.twin === 'lower'

/** For anyone who stops on the lower one after all. */
export function makeEntrySingle() {
  const { state } = window.history
  if (isLowerTwin(state)) window.history.replaceState({ ...state, twin: undefined }, '')
}

/** For a calculator that has opened: Back leads to where it was opened from. */
export function enterTool(tool: string) {
  const { state } = window.history
  // After a reload, or a step back to it.
  if (toolOfEntry(state) === tool) return
  const plain = addressWithoutTool()
  if (isRecord(state) && state.isSpare) {
    window.history.replaceState(entryState({ tool }), '', plain)
    return
  }
  const isLinked = TAB_PARAMETERS.some((name) => tabInAddress(tool, name) !== null)
  const address = isLinked ? window.location.href : plain
  // The link's own entry becomes the one to go back to, where no calculator is open.
  if (isLinked || toolOfEntry(state) === undefined) window.history.replaceState(state, '', plain)
  window.history.pushState(entryState({ tool }), '', address)
}

/**
 * For a calculator that was closed on the screen: its entry stays behind, and the next one takes it over. With a second
 * one, Back would lead to the same place.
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
