import { isRecord } from '../../lib/record'

// Addresses with which the phone opens the application from outside. Anyone can create such an address, so it must be
// checked.

export const WIDGET_DEEP_LINK_PREFIX = 'ca.talvo.app://widget'
const WIDGET_LINK_SOURCES = ['widget', 'widget_movers']
const WIDGET_LINK_SIZES = ['compact', 'full', 'large', 'standard']
const WIDGET_TYPES = ['portfolio', 'movers'] as const

export const isWidgetDeepLink = (address: unknown) =>
  typeof address === 'string' && address.startsWith(WIDGET_DEEP_LINK_PREFIX)

const queryOf = (address: string) => {
  const start = address.indexOf('?')
  return new URLSearchParams(start < 0 ? '' : address.slice(start + 1))
}

/** Which widget was tapped, for the statistics. */
export function parseWidgetDeepLink(address: string) {
  const query = queryOf(address)
  const known = (values: string[], name: string) =>
    values.find((value) => value === query.get(name)) ?? 'unknown'
  return { source: known(WIDGET_LINK_SOURCES, 'source'), size: known(WIDGET_LINK_SIZES, 'size') }
}

/** Types of widgets that were added to the home screen since the last call. */
export const enabledWidgetTypes = (events: unknown) =>
  WIDGET_TYPES.filter((type) => isRecord(events) && events[`${type}Enabled`] === true)

export type OAuthCallback =
  { kind: 'code'; code: string } | { kind: 'refused'; error: string } | { kind: 'malformed' }

/** The result with which a sign-in page sent the person back. */
export function parseOAuthCallback(address: string): OAuthCallback {
  const [beforeFragment = ''] = address.split('#')
  const query = new URLSearchParams(beforeFragment.split('?')[1] ?? '')
  const error = query.get('error')
  const code = query.get('code')
  if (error !== null) return { kind: 'refused', error }
  return code === null ? { kind: 'malformed' } : { kind: 'code', code }
}
