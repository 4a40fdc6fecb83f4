// @vitest-environment jsdom
import { fireEvent, render, screen, within } from '@testing-library/react'
import { beforeEach, expect, test, vi } from 'vitest'
import { AuthContext, GUEST } from '../../../state/auth/authContext'
import { LanguageProvider } from '../../../state/language/LanguageProvider'
import { entry } from '../form/fields'
import { SavedPlans } from './SavedPlans'

const KIND = {
  key: 'tool_plans',
  inputs: { age: entry('30') },
  readSummary: ({ total }: Readonly<Record<string, unknown>>) =>
    typeof total === 'number' ? { total } : undefined,
} as const

function open({ hasFeature = true, summary = { total: 5 } as { total: number } | null } = {}) {
  const onLoad = vi.fn()
  render(
    <AuthContext value={{ ...GUEST, hasFeature: () => hasFeature }}>
      <LanguageProvider>
        <SavedPlans
          kind={KIND}
          inputs={{ age: '40' }}
          summary={summary}
          noSummaryNote="Nothing to save"
          onLoad={onLoad}
          factsOf={({ total }) => total}
          figuresOf={(first) => [{ label: `From ${first.total}`, valueOf: ({ total }) => total }]}
          comparisonNote="Not advice"
        />
      </LanguageProvider>
    </AuthContext>,
  )
  return onLoad
}
const store = (count: number) =>
  localStorage.setItem(
    KIND.key,
    JSON.stringify([
      null,
      { id: 'damaged' },
      ...Array.from({ length: count }, (_, n) => ({
        id: `${n}`,
        name: `Plan ${n}`,
        savedAt: 0,
        inputs: { age: `${50 + n}` },
        summary: { total: n },
      })),
    ]),
  )
const saveButton = () => screen.getByRole<HTMLButtonElement>('button', { name: 'Save' })

beforeEach(() => localStorage.clear())

test('of three ticked plans the last two are compared, in that order', () => {
  store(3)
  const onLoad = open()
  for (const n of [2, 0, 1]) fireEvent.click(screen.getByRole('checkbox', { name: `Compare Plan ${n}` }))
  const table = within(screen.getByRole('table'))
  expect(table.getAllByRole('columnheader').map((cell) => cell.textContent)).toEqual([
    'Comparison',
    'Plan 0',
    'Plan 1',
  ])
  table.getByRole('rowheader', { name: 'From 0' })

  fireEvent.click(screen.getByRole('button', { name: 'Load Plan 1' }))
  expect(onLoad).toHaveBeenCalledWith({ age: '51' })
  fireEvent.click(screen.getByRole('button', { name: 'Delete Plan 0' }))
  screen.getByText('Tick a second scenario to compare.')
  expect(document.activeElement).toBe(screen.getByRole('button', { name: 'Delete Plan 1' }))
})

test('a full list takes no more until one is deleted', () => {
  store(12)
  open()
  expect(saveButton().disabled).toBe(true)
  screen.getByText(/12-scenario limit/)
  fireEvent.click(screen.getByRole('button', { name: 'Delete Plan 3' }))
  fireEvent.click(saveButton())
  screen.getByRole('checkbox', { name: 'Compare Scenario 12' })
})

test('without a result there is nothing to save, and without the feature no list', () => {
  open({ summary: null })
  expect(saveButton().disabled).toBe(true)
  screen.getByText('Nothing to save')
  document.body.replaceChildren()
  open({ hasFeature: false })
  expect(screen.queryByRole('button')).toBeNull()
})

test('a double click saves one plan, and deletes one', () => {
  open()
  const doubleClick = (name: string) => {
    for (const detail of [1, 2]) {
      const [button] = screen.queryAllByRole('button', { name: new RegExp(`^${name}`) })
      if (button) fireEvent.click(button, { detail })
    }
  }
  const count = () => screen.queryAllByRole('listitem').length
  doubleClick('Save')
  expect(count()).toBe(1)
  fireEvent.click(saveButton())
  doubleClick('Delete')
  expect(count()).toBe(1)
})

test('a plan keeps its name as typed', () => {
  open()
  const name = screen.getByRole('textbox', { name: 'Scenario name' })
  fireEvent.change(name, { target: { value: 'early' } })
  fireEvent.blur(name)
  fireEvent.click(saveButton())
  screen.getByRole('checkbox', { name: 'Compare early' })
})
