// @vitest-environment jsdom
import { act, renderHook } from '@testing-library/react'
import type { ReactNode } from 'react'
import { beforeEach, expect, test } from 'vitest'
import { signedIn } from '../../../test/signedIn'
import type { MainView } from '../../data/windowEvents'
import { AuthContext, type AuthContextValue, GUEST } from '../../state/auth/authContext'
import { setPendingTool } from '../../state/pendingTool/pendingTool'
import { useMainView } from './useMainView'

const person = signedIn('ada', { default_view: 'dashboard' })

/** Renders the hook; the account's state can then be changed. */
function open(first: AuthContextValue) {
  let auth = first
  const wrapper = ({ children }: { children: ReactNode }) => (
    <AuthContext value={auth}>{children}</AuthContext>
  )
  const { result, rerender, unmount } = renderHook(useMainView, { wrapper })
  return {
    get shown() {
      return [result.current.view, result.current.requestedTool]
    },
    change(next: AuthContextValue) {
      auth = next
      rerender()
    },
    choose: (view: MainView) => act(() => result.current.setView(view)),
    take: () => act(() => result.current.takeRequestedTool()),
    reportTool: (isOpen: boolean) => act(() => result.current.setHasOpenTool(isOpen)),
    unmount,
  }
}

beforeEach(() => window.history.replaceState(null, '', '/app'))

test('a calculator from the address stays open when the profile is loaded later', () => {
  window.history.replaceState(null, '', '/app?tool=mortgage&from=mail')
  const main = open({ ...GUEST, isLoading: true })
  main.change({ ...person, profile: null })
  expect(main.shown).toEqual(['tools', 'mortgage'])
  expect(window.location.search).toBe('?from=mail')
  main.change(person)
  expect(main.shown).toEqual(['tools', 'mortgage'])
})

test('a calculator that waited for the sign-in opens only once on a page', () => {
  setPendingTool('health')
  const first = open(person)
  expect(first.shown).toEqual(['tools', 'health'])
  first.take()
  first.unmount()
  expect(open(person).shown).toEqual(['portfolio', null])
})

test('a view that the person has chosen stays when the profile is loaded later', () => {
  const main = open({ ...person, profile: null })
  main.choose('tools')
  main.change(person)
  expect(main.shown).toEqual(['tools', null])
})

test('whoever closes a calculator before the profile is loaded stays with the others', () => {
  const main = open({ ...person, profile: null })
  main.choose('tools')
  main.reportTool(true)
  // The session turns out to have ended, and they sign in again.
  main.change(GUEST)
  main.reportTool(false)
  main.change(person)
  expect(main.shown).toEqual(['portfolio', null])

  window.history.replaceState(null, '', '/app?tool=mortgage')
  const linked = open({ ...person, profile: null })
  linked.reportTool(true)
  linked.take()
  linked.reportTool(false)
  linked.change(person)
  expect(linked.shown).toEqual(['tools', null])
})
