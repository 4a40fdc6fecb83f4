// @vitest-environment jsdom
import { act, cleanup, renderHook, waitFor } from '@testing-library/react'
import { useState } from 'react'
import { BrowserRouter } from 'react-router'
import { afterEach, beforeEach, expect, test } from 'vitest'
import type { AccountAlias } from '../../data/toolKeys'
import { handleBack } from '../../state/backStack/backStack'
import { linkToTool } from '../../state/backStack/historyEntry'
import { useUrlParamState } from '../kit/form/useUrlParamState'
import type { OpenToolKey } from './screens'
import { useToolHistory } from './useToolHistory'

const passOn = (event: PopStateEvent) => void handleBack(event.state)
beforeEach(() => window.addEventListener('popstate', passOn))
afterEach(() => {
  cleanup()
  window.removeEventListener('popstate', passOn)
})

function openHub(first: OpenToolKey | null, account: AccountAlias | null = null) {
  const { result } = renderHook(() => {
    const [tool, setTool] = useState(first)
    useToolHistory(tool, () => setTool(null), account)
    return { tool, setTool }
  })
  return {
    shown: () => result.current.tool,
    open: (tool: OpenToolKey | null) => act(() => result.current.setTool(tool)),
  }
}

function openTabs(tool: 'fire' | 'drawdown') {
  const options = { tool, paramName: 'tab', valid: ['simple', 'odds'], defaultValue: 'simple' } as const
  const { result } = renderHook(() => useUrlParamState(options), { wrapper: BrowserRouter })
  return {
    shown: () => result.current[0],
    choose: (tab: 'simple' | 'odds') => act(() => result.current[1](tab)),
  }
}

test('a tab leaves the address with its calculator, and never opens in another one', async () => {
  window.history.replaceState(null, '', '/app?x=1')
  const hub = openHub(null)
  hub.open('fire')
  openTabs('fire').choose('odds')
  expect(window.location.search).toBe('?x=1&tool=fire&tab=odds')
  expect(openTabs('drawdown').shown()).toBe('simple')

  hub.open(null)
  expect(window.location.search).toBe('?x=1')
  const { length } = window.history
  hub.open('drawdown')
  // The calculator reuses the history entry that was left behind.
  expect(window.history.length).toBe(length)
  expect(openTabs('drawdown').shown()).toBe('simple')
})

test.each([
  ['on its tab', '/app?tool=fire&tab=odds', 'odds'],
  ['on the first tab', '/app?tool=fire', 'simple'],
])('a copied link opens the calculator %s, and Back leads to the hub', async (_, link, tab) => {
  window.history.replaceState(null, '', link)
  const hub = openHub('fire')
  expect(openTabs('fire').shown()).toBe(tab)
  act(() => window.history.back())
  await waitFor(() => expect(hub.shown()).toBeNull())
  expect(window.location.search).toBe('')
})

test('Back leads from a calculator to the page that opened it', () => {
  const { to, state } = linkToTool('tfsa')
  window.history.pushState({ usr: state }, '', to)
  const { length } = window.history
  openHub('registered')
  expect(window.history.length).toBe(length)
})

test.each([
  ['a link from elsewhere', null],
  ['a link from the site', { usr: linkToTool('rrsp').state }],
])('a calculator that was opened on an account still shows it after a reload: %s', (_, state) => {
  window.history.replaceState(state, '', '/app?x=1')
  openHub('registered', 'rrsp')
  expect(window.location.search).toBe('?x=1&tool=registered&subtab=rrsp')
})
