// @vitest-environment jsdom
import { cleanup, render } from '@testing-library/react'
import type { ReactNode } from 'react'
import { afterEach, expect, test } from 'vitest'
import { FieldCell } from './FieldCell'

afterEach(cleanup)

test('a label belongs to the control in its cell, unless that has a name already', () => {
  const cases: [string, ReactNode, boolean][] = [
    ['a control without an id', <input key="a" />, true],
    ['a control with its own', <input key="b" id="own" />, true],
    ['a named control', <input key="c" aria-label="Amount" />, false],
    ['a tick box alone', <input key="d" type="checkbox" />, false],
  ]
  for (const [name, control, isLinked] of cases) {
    const cell = <FieldCell label="Amount">{control}</FieldCell>
    const { container, rerender, unmount } = render(cell)
    const label = container.querySelector('label') as HTMLLabelElement
    const target = label.htmlFor
    rerender(cell)
    expect(label.htmlFor, name).toBe(target)
    expect(label.control !== null, name).toBe(isLinked)
    unmount()
  }
})

test('screen readers read the help beside the label together with the control', () => {
  const cell = (tip?: ReactNode) => (
    <FieldCell label="Rate" tip={tip}>
      <input />
    </FieldCell>
  )
  const help = (
    <>
      Default: <strong>3%</strong>
    </>
  )
  const { container, rerender } = render(cell(help))
  const description = () => container.querySelector('input')?.getAttribute('aria-description')
  expect(description()).toMatch(/^Default:\s+3%$/)
  rerender(cell())
  expect(description()).toBeNull()
})
