// @vitest-environment jsdom
import { act, renderHook } from '@testing-library/react'
import { expect, test } from 'vitest'
import { LanguageProvider } from '../../state/language/LanguageProvider'
import { useSavedChoice } from './useSavedChoice'

test('once a choice is saved, one from another device counts, also when it is the earlier one', async () => {
  let known = true
  const save = async (on: boolean) => void (known = on)
  const { result, rerender } = renderHook(() => useSavedChoice(known, save), { wrapper: LanguageProvider })
  const shown = [result.current.value]
  const choose = (on: boolean) => {
    act(() => result.current.choose(on))
    shown.push(result.current.value)
  }
  choose(false)
  await act(async () => {})
  known = true
  rerender()
  shown.push(result.current.value)
  // Pressed twice at once, the last press counts.
  choose(false)
  choose(true)
  await act(async () => {})
  shown.push(result.current.value)
  expect(shown).toEqual([true, false, true, false, true, true])
})
