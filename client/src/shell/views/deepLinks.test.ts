import { expect, test } from 'vitest'
import { enabledWidgetTypes, isWidgetDeepLink, parseOAuthCallback, parseWidgetDeepLink } from './deepLinks'
import { decideInitialView } from './startView'

test('a tap on a widget', () => {
  const address = 'ca.talvo.app://widget?source=widget_movers&size=huge'
  expect(isWidgetDeepLink(address)).toBe(true)
  expect(parseWidgetDeepLink(address)).toEqual({ source: 'widget_movers', size: 'unknown' })
  expect(parseWidgetDeepLink('ca.talvo.app://widget')).toEqual({ source: 'unknown', size: 'unknown' })
  expect(enabledWidgetTypes({ portfolioEnabled: 'yes', moversEnabled: true })).toEqual(['movers'])
  expect(enabledWidgetTypes(null)).toEqual([])
})

test.each([
  ['?code=a%2Bb#x?code=c', { kind: 'code', code: 'a+b' }],
  ['?code=a&error=access_denied', { kind: 'refused', error: 'access_denied' }],
  ['?state=1', { kind: 'malformed' }],
  ['#code=a', { kind: 'malformed' }],
])('the return from a sign-in page: %s', (query, answer) => {
  expect(parseOAuthCallback(`ca.talvo.app://auth/callback${query}`)).toEqual(answer)
})

const arrival = { isLoading: false, isGuest: false, hasProfile: true, hasOpenTool: false }
test.each([
  ['a guest', { isGuest: true, hasProfile: false }, 'tools'],
  ['a person who prefers the calculators', { profileDefaultView: 'tools' as const }, 'tools'],
  ['a person without a preference', {}, 'portfolio'],
  ['a person whose profile is on its way', { hasProfile: false }, null],
  ['a person in the middle of a calculator', { hasOpenTool: true }, null],
  ['somebody who may turn out to be either', { isLoading: true }, null],
])('%s starts in the right view', (_, change, view) => {
  expect(decideInitialView({ ...arrival, ...change })).toBe(view)
})
