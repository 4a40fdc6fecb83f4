// @vitest-environment jsdom
import { act, renderHook, waitFor } from '@testing-library/react'
import { BrowserRouter } from 'react-router'
import { expect, test } from 'vitest'
import { toolOfEntry } from '../../../state/backStack/historyEntry'
import { useUrlParamState } from './useUrlParamState'

test('Back leads from tab to tab, down to the one that the calculator opened on', async () => {
  window.history.replaceState({ tool: 'fire' }, '', '/app?x=1')
  const { result } = renderHook(
    () =>
      useUrlParamState({
        tool: 'fire',
        paramName: 'tab',
        valid: ['simple', 'detailed', 'odds'],
        defaultValue: 'simple',
      }),
    { wrapper: BrowserRouter },
  )
  act(() => result.current[1]('detailed'))
  act(() => result.current[1]('odds'))
  expect([window.location.search, toolOfEntry(window.history.state)]).toEqual([
    '?x=1&tool=fire&tab=odds',
    'fire',
  ])
  for (const tab of ['detailed', 'simple']) {
    act(() => window.history.back())
    await waitFor(() => expect(result.current[0]).toBe(tab))
  }
})
