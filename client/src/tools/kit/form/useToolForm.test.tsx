// @vitest-environment jsdom
import { act, render, renderHook } from '@testing-library/react'
import { type ReactNode, useEffectEvent, useLayoutEffect } from 'react'
import { beforeEach, expect, test, vi } from 'vitest'
import { ACCEPT_ALL_CONSENT, writeConsentRecord } from '../../../state/consent/consentRecord'
import { setStorageIdentity } from '../../../state/identity/storageIdentity'
import { changeToolOwner } from '../../../state/identity/toolStorageKeys'
import { LanguageProvider } from '../../../state/language/LanguageProvider'
import { settleConfirm, useConfirmQueue } from '../../../state/questions/questions'
import { writeToolConfig } from '../../../state/toolStorage/toolStorage'
import { entry, type FormField } from './fields'
import { readSavedForm } from './openForm'
import { type ToolForm, useToolForm } from './useToolForm'

const FORM = { retiresAt: entry('65'), lastsTo: entry('90') }

const openPage = () =>
  renderHook(
    () => ({
      form: useToolForm('drawdown', FORM, {
        // The horizon follows the retirement, not the other way round.
        rules: ({ retiresAt, lastsTo }, before) =>
          retiresAt !== before?.retiresAt && Number(lastsTo) <= Number(retiresAt)
            ? { lastsTo: String(Number(retiresAt) + 1) }
            : undefined,
      }),
      questions: useConfirmQueue(),
    }),
    { wrapper: LanguageProvider },
  )
const open = () => openPage().result

beforeEach(() => {
  localStorage.clear()
  sessionStorage.clear()
  setStorageIdentity({ kind: 'guest' })
  writeConsentRecord(ACCEPT_ALL_CONSENT, 'banner')
})

test('a rule between fields holds for what was saved, for a change, and for the field that it names only', () => {
  writeToolConfig('drawdown', { retiresAt: '92', lastsTo: '90' })
  const tool = open()
  expect(tool.current.form.values.lastsTo).toBe('93')
  act(() => tool.current.form.set('retiresAt', '95'))
  expect(tool.current.form.values.lastsTo).toBe('96')
  act(() => tool.current.form.set('lastsTo', '9'))
  expect(tool.current.form.values.lastsTo).toBe('9')
  expect(readSavedForm('drawdown', FORM)).toEqual({ retiresAt: '92', lastsTo: '90' })
  expect(readSavedForm('goal', FORM)).toBeNull()
})

test.each([
  ['Escape leaves everything as it is', null, '70', true],
  ['"Form only" keeps what was saved', false, '65', true],
  ['"Clear all" forgets it too', true, '65', false],
])('the question before a reset: %s', async (_, answer, retiresAt, isKept) => {
  writeToolConfig('drawdown', { retiresAt: '70', lastsTo: '90' })
  const tool = open()
  act(() => tool.current.form.autoSave.handleReset())
  const [question] = tool.current.questions
  await act(async () => settleConfirm(question?.id ?? 0, answer))
  expect(tool.current.form.values.retiresAt).toBe(retiresAt)
  expect(tool.current.form.autoSave.restoredBanner).toBe(answer === null)
  // After "Clear all", nothing is saved until the calculator is opened again.
  expect(tool.current.form.autoSave.isAutoSaveOn).toBe(answer !== true)
  expect(readSavedForm('drawdown', FORM) !== null).toBe(isKept)
})

test('a guest who signs in takes a form along, and leaves none of it to the next guest', () => {
  changeToolOwner({ kind: 'user', id: 'ada' })
  writeToolConfig('drawdown', { retiresAt: '60', lastsTo: '90' })
  changeToolOwner({ kind: 'guest' })
  const page = openPage()
  act(() => page.result.current.form.set('retiresAt', '70'))
  act(() => changeToolOwner({ kind: 'user', id: 'ada' }))
  expect(open().current.form.values.retiresAt).toBe('70')
  expect(readSavedForm('drawdown', FORM)?.retiresAt).toBe('60')
  act(() => changeToolOwner({ kind: 'guest' }))
  page.unmount()
  expect(open().current.form.values.retiresAt).toBe('65')
})

test('a form in which a guest has typed nothing to be kept makes way for the one that the account has', () => {
  changeToolOwner({ kind: 'user', id: 'ada' })
  writeToolConfig('drawdown', { retiresAt: '60', lastsTo: '90' })
  changeToolOwner({ kind: 'guest' })
  const passing = { initial: '30', read: () => undefined, write: () => undefined }
  const fields = { ...FORM, age: passing as FormField<string> }
  const tool = renderHook(() => useToolForm('drawdown', fields), { wrapper: LanguageProvider }).result
  act(() => tool.current.set('age', '45'))
  act(() => changeToolOwner({ kind: 'user', id: 'ada' }))
  expect(tool.current.values).toEqual({ retiresAt: '60', lastsTo: '90', age: '45' })
  expect(tool.current.autoSave.restoredBanner).toBe(true)
})

test('typing replaces a figure that comes from another tab right after the press into its field', () => {
  const Calculator = () => (
    <input value={useToolForm('drawdown', FORM).values.retiresAt} onChange={() => {}} />
  )
  const field = render(<Calculator />, { wrapper: LanguageProvider }).container.querySelector('input')
  field?.focus()
  field?.select()
  writeToolConfig('drawdown', { retiresAt: '100', lastsTo: '101' })
  act(() => void window.dispatchEvent(new Event('storage')))
  expect([field?.value, field?.selectionStart, field?.selectionEnd]).toEqual(['100', 0, 3])
})

test('a calculator that changes its form as if it were the person is noticed while it is drawn, not later', () => {
  function Part({ form }: { form: ToolForm<typeof FORM> }) {
    const type = useEffectEvent(() => form.set('retiresAt', '61'))
    useLayoutEffect(() => type(), [])
    return form.values.retiresAt
  }
  function Calculator({ isHasty = false }) {
    const form = useToolForm('drawdown', FORM)
    if (isHasty) form.set('lastsTo', '95')
    return <Part form={form} />
  }
  const draw = (calculator: ReactNode) =>
    render(calculator, { wrapper: LanguageProvider, reactStrictMode: true })
  expect(draw(<Calculator />).container.textContent).toBe('61')
  vi.spyOn(console, 'error').mockImplementation(() => {})
  expect(() => draw(<Calculator isHasty />)).toThrow('prepare')
  vi.restoreAllMocks()
})
