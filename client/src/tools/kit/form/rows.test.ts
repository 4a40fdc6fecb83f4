import { expect, test } from 'vitest'
import { choice, entry, initialValues, readValues, rows, storedRecord, yesNo } from './fields'

const DEBT = { name: entry(), balance: entry(), type: choice(['loan', 'card'], 'loan') }
const FORM = { debts: rows(DEBT), isOwner: yesNo(false), hasCar: yesNo(true, 'value') }
const read = (record: Record<string, unknown>) => readValues(FORM, record, initialValues(FORM))

test('lists and answers lie in storage as texts, unless their record holds them as they are', () => {
  const debts = [{ id: 7, name: 'Visa', balance: '500', type: 'card' as const }]
  const stored = storedRecord(FORM, { debts, isOwner: true, hasCar: false })
  expect(stored).toEqual({ debts: JSON.stringify(debts), isOwner: 'true', hasCar: false })
  expect(read(stored)).toEqual({ debts, isOwner: true, hasCar: false })
})

test('a damaged list gives the rows it can, each with an id of its own', () => {
  const { debts } = read({
    debts: [{ id: 7, balance: 500, type: 'gift' }, null, 'x', { id: 7 }, { name: 'Visa' }],
    isOwner: 'perhaps',
  })
  expect(debts[0]).toEqual({ id: 7, name: '', balance: '500', type: 'loan' })
  expect(debts.map(({ name }) => name)).toEqual(['', '', 'Visa'])
  expect(new Set(debts.map(({ id }) => id)).size).toBe(3)
  expect(read({ debts: '[{', isOwner: 'perhaps' })).toEqual(initialValues(FORM))
  expect(read({ debts: '[]' }).debts).toEqual([])
})
