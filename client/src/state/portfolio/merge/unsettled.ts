// The cloud keeps whatever was sent last. Two devices that send at the same moment overwrite each other, and the one
// that came first then finds its changes gone: they look as if the other had undone them. So what a device has sent
// stays its own for a while. It is agreed on once the cloud still has it after every device has had time to see it.
import { nameInSignature, parseSignatureBaseline, portfolioSignature, signatureOfRows } from '../signature'
import { readCloudHoldings } from '../storedHoldings'
import type { CloudPortfolioRow, Portfolio, SentChange, Unsettled } from '../types'

/** Enough to know our own work again, also while somebody types and something is sent each second. */
const REMEMBERED_PUSHES = 10
/** A change that is undone this often isn't overwritten by chance: somebody means it. */
const MAX_REPEATS = 3

interface Content {
  name: string
  rows: ReadonlyMap<string, readonly string[]>
}

const readContent = (signature: string): Content => ({
  name: nameInSignature(signature),
  rows: parseSignatureBaseline(signature) ?? new Map(),
})

const valuesAt = ({ rows }: Content, key: string) => rows.get(key) ?? []
const isSame = (a: readonly string[], b: readonly string[]) =>
  a.length === b.length && a.every((value, index) => value === b[index])
const keysOf = (...contents: Content[]) => new Set(contents.flatMap(({ rows }) => [...rows.keys()]))

const hasSent = (changes: readonly SentChange[], key: string, values: readonly string[]) =>
  changes.some(({ rows }) => rows.some(([sentKey, sent]) => sentKey === key && isSame(sent, values)))

/** To be noted before the request: whether it arrives is known later, or never. */
export function withSentContent(portfolio: Portfolio, signature: string): Portfolio {
  const { lastSyncedSignature = '', unsettled } = portfolio
  const [agreed, sent] = [readContent(lastSyncedSignature), readContent(signature)]
  const rows = [...keysOf(agreed, sent)]
    .filter((key) => !isSame(valuesAt(agreed, key), valuesAt(sent, key)))
    .map((key): SentChange['rows'][number] => [key, valuesAt(sent, key)])
  const earlier = unsettled?.changes.slice(1 - REMEMBERED_PUSHES) ?? []
  return {
    ...portfolio,
    unsettled: { repeats: unsettled?.repeats ?? [], changes: [...earlier, { name: sent.name, rows }] },
  }
}

/** The cloud has answered that it has what was sent last. */
export function withArrival({ unsettled, ...portfolio }: Portfolio): Portfolio {
  if (!unsettled) return portfolio
  const changes = unsettled.changes.map((change, index, all) =>
    index === all.length - 1 ? { ...change, hasArrived: true } : change,
  )
  return { ...portfolio, unsettled: { ...unsettled, changes } }
}

/** What the merge starts from: the last agreement, but for rows of which we know who wrote what the cloud has. */
function startingPoint(
  { changes, repeats }: Unsettled,
  agreed: Content,
  here: Content,
  cloud: Content,
  isSettled: boolean,
) {
  const arrived = changes.filter(({ hasArrived }) => hasArrived)
  const times = new Map(repeats)
  const rows = new Map<string, readonly string[]>()
  for (const key of keysOf(agreed, here, cloud)) {
    const [atAgreement, mine, theirs] = [valuesAt(agreed, key), valuesAt(here, key), valuesAt(cloud, key)]
    const isChangedThere = !isSame(theirs, atAgreement)
    const isOursKnown = !isSame(mine, atAgreement) && hasSent(arrived, key, mine)
    let start = atAgreement
    // An earlier state of our own: no change of anybody else's.
    if (isChangedThere && hasSent(changes, key, theirs)) start = theirs
    // Somebody changed it after ours was there.
    else if (isChangedThere && isOursKnown) start = mine
    // Ours was there, and is as if it had never been.
    else if (isSettled && isOursKnown) {
      const before = times.get(key) ?? 0
      times.set(key, before + 1)
      if (before >= MAX_REPEATS) start = mine
    }
    rows.set(key, start)
  }
  const isOwnName = cloud.name !== agreed.name && changes.some(({ name }) => name === cloud.name)
  const signature = signatureOfRows(isOwnName ? cloud.name : agreed.name, rows)
  return { signature, repeats: [...times] }
}

/** While ours may still be overwritten, the others' changes are agreed on, and ours are not. */
function partialAgreement(agreed: Content, here: Content, cloud: Content): string {
  const rows = [...keysOf(agreed, cloud)].map((key) => {
    const isOurs = !isSame(valuesAt(here, key), valuesAt(agreed, key))
    return [key, valuesAt(isOurs ? agreed : cloud, key)] as const
  })
  return signatureOfRows(here.name === agreed.name ? cloud.name : agreed.name, new Map(rows))
}

/**
 * For a portfolio with something of ours at risk: the signature that a merge with the cloud's copy starts from, and
 * what the portfolio keeps after the merge. `isSettled`: whatever was on its way when we last sent has arrived.
 */
export function agreementsWith(portfolio: Portfolio, row: CloudPortfolioRow, isSettled: boolean) {
  const { name, lastSyncedSignature, unsettled } = portfolio
  const { holdings, isDamaged } = readCloudHoldings(row.holdings)
  if (!unsettled || isDamaged || lastSyncedSignature === undefined) return null
  const hereSignature = portfolioSignature(name, portfolio.holdings)
  const cloudSignature = portfolioSignature(row.name, holdings)
  const agreed = readContent(lastSyncedSignature)
  const [here, cloud] = [readContent(hereSignature), readContent(cloudSignature)]
  const { signature, repeats } = startingPoint(unsettled, agreed, here, cloud, isSettled)
  const after: Pick<Portfolio, 'lastSyncedSignature' | 'unsettled'> = !isSettled
    ? { lastSyncedSignature: partialAgreement(agreed, here, cloud), unsettled }
    : {
        lastSyncedSignature: cloudSignature,
        unsettled: hereSignature === cloudSignature ? undefined : { changes: [], repeats },
      }
  return { start: signature, after }
}
