import { expect, test } from 'vitest'
import { initialValues, readValues, storedRecord } from '../kit/form/fields'
import { DEALER_ADD_ONS } from './addOns'
import { CAR_FORM, migrateCarForm } from './form'

const restored = (record: Record<string, unknown>) =>
  readValues(CAR_FORM, migrateCarForm(record), initialValues(CAR_FORM))

test('forms of earlier releases mean the same today', () => {
  const cases: [Record<string, unknown>, Partial<ReturnType<typeof restored>>][] = [
    [{ loanDownPayment: '5000' }, { loanDownPayment: '5000', loanDownMode: 'amt' }],
    [
      { gasPrice: '1.65', gasMode: 'amount' },
      { gasPrice: '', gasCalcOpen: false },
    ],
    [
      { gasPrice: '1.65', gasMode: 'calc' },
      { gasPrice: '1.65', gasCalcOpen: true },
    ],
    [{ gasPrice: '1.65', gasCalcOpen: false, gasMode: 'calc' }, { gasPrice: '' }],
    [
      { maintPct: '1.5', maintCalcOpen: true, mode: 'loan', loanVehiclePrice: '36000' },
      { maintValue: '45', maintValueMode: 'amt' },
    ],
    [
      { maintAmount: '60', maintMode: 'amount' },
      { maintValue: '60', maintValueMode: 'amt' },
    ],
    [{ maintAmount: '' }, { maintValue: '1', maintValueMode: 'pct' }],
    [
      { maintValue: '2', maintValueMode: 'pct', maintAmount: '60', maintMode: 'pct', maintPct: '1' },
      { maintValue: '2', maintValueMode: 'pct' },
    ],
  ]
  for (const [record, values] of cases) expect(restored(record)).toMatchObject(values)
})

test('a damaged list of add-ons keeps the rows that can be read', () => {
  const read = (addOns: unknown) => restored({ addOns }).addOns
  for (const stored of ['null', '{', '{}', undefined, 5]) expect(read(stored)).toEqual(DEALER_ADD_ONS)
  const rows = read(
    JSON.stringify([
      null,
      7,
      { key: 'other', amount: 250, taxable: false, financed: false },
      { key: 'gap', amount: 'x', taxable: true },
    ]),
  )
  expect(rows.find(({ key }) => key === 'other')).toMatchObject({
    amount: 250,
    taxable: false,
    financed: false,
  })
  // By law this add-on isn't taxed, whatever was stored.
  expect(rows.find(({ key }) => key === 'gap')).toMatchObject({ amount: 0, taxable: false })
  expect(rows).toHaveLength(DEALER_ADD_ONS.length)
  expect(read(storedRecord(CAR_FORM, { ...initialValues(CAR_FORM), addOns: rows }).addOns)).toEqual(rows)
})
