// @vitest-environment jsdom
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { tickerService } from '../../services/market/tickerService'
import { sendWindowEvent } from '../../services/windowEvents'
import { isAnyModalOpen } from '../../state/openModals/openModals'
import { cancelImport, csvImport, forgetImport } from './importStore'
import { chooseCsvFile, type ImportTarget, runCsvImport } from './runCsvImport'

const importHoldings = vi.fn<ReturnType<ImportTarget['beginImport']>>()
const target: ImportTarget = {
  portfolioId: 'mine',
  accounts: new Set(),
  beginImport: () => importHoldings,
  rates: { CAD: 1 },
  viewer: { signedIn: true },
}
const fileOf = (...lines: string[]) => new File([lines.join('\n')], 'a.csv')
const TWO_ROWS = fileOf('Symbol,Quantity,Book Cost', 'FIRST,1,1', 'SLOW,1,1')

beforeEach(() => {
  forgetImport()
  importHoldings.mockReset()
  vi.spyOn(tickerService, 'getQuote').mockImplementation((ticker) =>
    ticker === 'SLOW' ? new Promise(() => {}) : Promise.resolve({ ticker, price: 5 }),
  )
})

afterEach(() => void vi.useRealTimers())

const outcome = () => csvImport.get().result?.log.map(({ note }) => note('en'))

test.each<[string, File, string]>([
  ['too large', fileOf('x'.repeat(5 * 1024 * 1024 + 1)), 'File too large (max 5MB).'],
  ['empty', fileOf(' ', ''), 'File appears to be empty'],
  ['without positions', fileOf('Statement,Header,Field,Value'), 'This file lists no holdings.'],
  [
    'a list of transactions',
    fileOf('Action,Settlement Date,Symbol,Quantity', 'Buy,2026-12-01,XIC,100', 'Sell,2026-12-02,XIC,100'),
    'not your transactions.',
  ],
])('a file that is %s changes nothing and says so, without a question', async (_, file, note) => {
  await chooseCsvFile(file, { ...target, accounts: new Set(['RRSP']) })
  expect(outcome()).toEqual([expect.stringContaining(note)])
  expect(importHoldings).not.toHaveBeenCalled()
})

test('anyone with holdings is asked first, and an unknown layout is offered to the waitlist', async () => {
  await chooseCsvFile(TWO_ROWS, { ...target, accounts: new Set(['RRSP']) })
  expect(csvImport.get().question?.parsed.rows).toHaveLength(2)
  await chooseCsvFile(fileOf('Date;Montant', '1;2'), target)
  expect(csvImport.get()).toMatchObject({
    question: null,
    result: null,
    unknownFile: { parsed: { linesFound: 2 } },
  })
})

const signOut = () => sendWindowEvent('talvo-portfolios-left')

test.each<[string, boolean, () => void, number]>([
  ['cancelled while adding keeps what is done', false, cancelImport, 1],
  ['cancelled while replacing changes nothing', true, cancelImport, 0],
  ['left by its person changes nothing', false, signOut, 0],
])('an import %s', async (_, replace, stop, writes) => {
  await chooseCsvFile(TWO_ROWS, { ...target, accounts: new Set(['RRSP']) })
  const { question } = csvImport.get()
  if (!question) throw new Error('Nothing was asked.')
  const running = runCsvImport(question, replace, target)
  await vi.waitFor(() => expect(tickerService.getQuote).toHaveBeenCalledWith('SLOW'))
  stop()
  // The next import begins at once, and the former one stays stopped.
  const next = chooseCsvFile(fileOf('Symbol,Quantity,Book Cost'), target)
  await running
  expect(importHoldings).toHaveBeenCalledTimes(writes)
  if (writes > 0) expect(importHoldings.mock.calls[0]?.[0].purchases).toHaveLength(1)
  await next
  expect(outcome()).toHaveLength(1)
})

test('a cost is converted with the exchange rates that arrive during the import', async () => {
  const rates = { CAD: 1, USD: 2 }
  vi.mocked(tickerService.getQuote).mockImplementation(async (ticker) => {
    const snapshot = { rate: 2, rates, fetchedAt: new Date().toISOString() }
    localStorage.setItem('talvo_market_snapshot', JSON.stringify(snapshot))
    return { ticker, price: 5, currency: 'USD' }
  })
  await chooseCsvFile(fileOf('Symbol,Quantity,Book Cost,Currency', 'FIRST,1,8,CAD'), target)
  localStorage.clear()
  expect(importHoldings.mock.calls[0]?.[0].purchases).toMatchObject([{ bookValue: 4 }])
})

test('a new version doesn’t reload the page during an import, nor before its outcome can be read', async () => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })
  const running = chooseCsvFile(TWO_ROWS, target)
  await vi.advanceTimersByTimeAsync(600_000)
  expect(isAnyModalOpen()).toBe(true)
  cancelImport()
  expect(isAnyModalOpen()).toBe(false)
  await running

  await chooseCsvFile(fileOf(''), target)
  expect(isAnyModalOpen()).toBe(true)
  vi.advanceTimersByTime(60_000)
  expect(isAnyModalOpen()).toBe(false)
})

test('a debt is said to be subtracted only where its account has a holding', async () => {
  const file = fileOf(
    'Symbol,Quantity,Book Cost,Market Value,Account,Currency',
    'FIRST,1,1,5,TFSA,CAD',
    ...['TFSA', 'RRSP', 'Margin'].map((account) => `CAD,0,0,-10,${account},CAD`),
  )
  await chooseCsvFile(file, { ...target, accounts: new Set(['RRSP']) })
  const { question } = csvImport.get()
  if (!question) throw new Error('Nothing was asked.')
  const debts = async (replace: boolean) => {
    await runCsvImport(question, replace, { ...target, accounts: new Set(['RRSP']) })
    return outcome()
      ?.slice(1)
      .map((note) => note.includes('subtracted'))
  }
  expect(await debts(false)).toEqual([true, true, false])
  expect(await debts(true)).toEqual([true, false, false])
})

test('an import adds to the account that is meant, whatever the language of its name', async () => {
  const file = fileOf(
    'Symbol,Quantity,Book Cost,Market Value,Account,Currency',
    ...['CELI', 'REER'].flatMap((account) => [`FIRST,1,1,5,${account},CAD`, `CAD,0,0,-10,${account},CAD`]),
  )
  const accounts = new Set(['CELI', 'REER', 'RRSP'])
  await chooseCsvFile(file, { ...target, accounts })
  const { question } = csvImport.get()
  if (!question) throw new Error('Nothing was asked.')
  await runCsvImport(question, false, { ...target, accounts })
  const [written] = importHoldings.mock.calls[0] ?? []
  const names = ['CELI', 'RRSP']
  expect(written?.purchases.map(({ accountName }) => accountName)).toEqual(names)
  expect(written?.liabilities?.map(({ accountName }) => accountName)).toEqual(names)
  // Beside an account "REER", the other one isn't called by that name.
  expect(csvImport.get().result?.log.map(({ label }) => label('fr'))).toEqual([
    'FIRST',
    'CELI',
    'FIRST',
    'RRSP',
  ])
})
