// The account keeps whatever was sent last. When two devices send at the same moment, one overwrites the other, whose
// changes are then missing: it looks as if they had been undone. So each device remembers for a while what it has sent.
// That becomes part of the agreed state only after all other devices had time to read it: what has disappeared from the
// account by then is sent again. A minute after it had arrived, whatever differs there counts as another device's change.
import { isWithin } from '../../../lib/isWithin'
import { nameInSignature, parseSignatureBaseline, portfolioSignature, signatureOfRows } from '../signature'
import { readCloudHoldings } from '../storedHoldings'
import type { CloudPortfolioRow, Portfolio, SentChange, Unsettled } from '../types'

/** Enough to recognize this device's own changes, even when a person types and something is sent each second. */
const REMEMBERED_PUSHES = 10
/** A change that is undone this often isn't overwritten by chance: another person or device means it. */
const MAX_REPEATS = 3
/**
 * What is missing in the account this long after it had arrived there was changed on purpose. A device that is put away
 * right after a change would otherwise undo, days later, what another one has corrected since.
 */
const OVERWRITTEN_WITHIN_MS = 60_000

/** The values at each position. The portfolio's name is one more of them, so that the same rules hold for it. */
type Content = ReadonlyMap<string, readonly string[]>

/** The key of the name. No position has it. */
const NAME = ''

const readContent = (signature: string): Content =>
  new Map([[NAME, [nameInSignature(signature)]], ...(parseSignatureBaseline(signature) ?? [])])

function signatureOf(content: Content): string {
  const rows = new Map(content)
  rows.delete(NAME)
  return signatureOfRows(content.get(NAME)?.[0] ?? '', rows)
}

const valuesAt = (content: Content, key: string) => content.get(key) ?? []
const isSame = (a: readonly string[], b: readonly string[]) =>
  a.length === b.length && a.every((value, index) => value === b[index])
const keysOf = (...contents: Content[]) => new Set(contents.flatMap((content) => [...content.keys()]))

const hasSent = (changes: readonly SentChange[], key: string, values: readonly string[]) =>
  changes.some(({ rows }) => rows.some(([sentKey, sent]) => sentKey === key && isSame(sent, values)))

/** To be called before the request, because it may never be known whether it arrived. */
export function withSentContent(portfolio: Portfolio, signature: string): Portfolio {
  const { lastSyncedSignature = '', unsettled } = portfolio
  const [agreed, sent] = [readContent(lastSyncedSignature), readContent(signature)]
  const rows = [...keysOf(agreed, sent)]
    .filter((key) => !isSame(valuesAt(agreed, key), valuesAt(sent, key)))
    .map((key): SentChange['rows'][number] => [key, valuesAt(sent, key)])
  const earlier = unsettled?.changes.slice(1 - REMEMBERED_PUSHES) ?? []
  return {
    ...portfolio,
    unsettled: {
      repeats: unsettled?.repeats ?? [],
      changes: [...earlier, { rows, sentAt: Date.now() }],
    },
  }
}

/** The account has confirmed what was sent last. */
export function withArrival({ unsettled, ...portfolio }: Portfolio): Portfolio {
  if (!unsettled) return portfolio
  const changes = unsettled.changes.map((change, index, all) =>
    index === all.length - 1 ? { ...change, hasArrived: true } : change,
  )
  return { ...portfolio, unsettled: { ...unsettled, changes } }
}

/** Whether the last push had arrived so long ago that its content counts as agreed. */
function isPushAgreed({ changes }: Unsettled, readAtMs: number): boolean {
  const last = changes.at(-1)
  return last?.hasArrived === true && !isWithin(OVERWRITTEN_WITHIN_MS, last.sentAt ?? 0, readAtMs)
}

/**
 * The state from which the merge starts. It is the last agreed one, except for rows where it is known who wrote what
 * the account has now.
 */
function startingPoint(
  { changes, repeats }: Unsettled,
  agreed: Content,
  here: Content,
  cloud: Content,
  isSettled: boolean,
  isLastAgreed: boolean,
) {
  const lastSent = new Map(changes.at(-1)?.rows)
  const arrived = changes.filter(({ hasArrived }) => hasArrived)
  const times = new Map(repeats)
  const rows = new Map<string, readonly string[]>()
  for (const key of keysOf(agreed, here, cloud)) {
    const [atAgreement, mine, theirs] = [valuesAt(agreed, key), valuesAt(here, key), valuesAt(cloud, key)]
    const isChangedThere = !isSame(theirs, atAgreement)
    const isOursKnown = !isSame(mine, atAgreement) && hasSent(arrived, key, mine)
    const isAsSent = isSame(mine, lastSent.get(key) ?? atAgreement)
    let start = atAgreement
    // This device still has what it sent long ago, so any difference was made by others.
    if (isLastAgreed && isAsSent) start = mine
    // The account has an earlier version of this device's own row, so nobody else has changed it.
    else if (isChangedThere && hasSent(changes, key, theirs)) start = theirs
    // Another device has changed the row. This device had read the account before it sent its version, so the other
    // change is newer, even if it isn't known whether this device's has arrived.
    else if (isChangedThere && isAsSent) start = mine
    // This device's version had arrived, but has disappeared: it was overwritten, so it is sent again.
    else if (isSettled && isOursKnown) {
      const before = times.get(key) ?? 0
      times.set(key, before + 1)
      if (before >= MAX_REPEATS) start = mine
    }
    rows.set(key, start)
  }
  return { signature: signatureOf(rows), repeats: [...times] }
}

/**
 * While this device's changes can still be overwritten, only those of the others become part of the agreed state, even
 * where the merge prefers this device's version. What was sent from here before such a change is forgotten: if the
 * account has it again, somebody means it.
 */
function partialAgreement(
  { changes, repeats }: Unsettled,
  agreed: Content,
  cloud: Content,
): Pick<Portfolio, 'lastSyncedSignature' | 'unsettled'> {
  const isByOthers = (key: string) =>
    !isSame(valuesAt(cloud, key), valuesAt(agreed, key)) && !hasSent(changes, key, valuesAt(cloud, key))
  const rows = [...keysOf(agreed, cloud)].map(
    (key) => [key, valuesAt(isByOthers(key) ? cloud : agreed, key)] as const,
  )
  return {
    lastSyncedSignature: signatureOf(new Map(rows)),
    unsettled: {
      repeats,
      changes: changes.map((change) => ({
        ...change,
        rows: change.rows.filter(([key]) => !isByOthers(key)),
      })),
    },
  }
}

/**
 * For a portfolio with changes that could still be overwritten: the signature from which a merge with the account's
 * copy starts, and what the portfolio stores after the merge. `isSettled` means that everything that was on its way
 * when this device last sent something has arrived. The account was asked for its copy at `readAtMs`.
 */
export function agreementsWith(
  portfolio: Portfolio,
  row: CloudPortfolioRow,
  isSettled: boolean,
  readAtMs: number,
) {
  const { name, lastSyncedSignature, unsettled } = portfolio
  const { holdings, isDamaged } = readCloudHoldings(row.holdings)
  if (!unsettled || isDamaged || lastSyncedSignature === undefined) return null
  const hereSignature = portfolioSignature(name, portfolio.holdings)
  const cloudSignature = portfolioSignature(row.name, holdings)
  const agreed = readContent(lastSyncedSignature)
  const [here, cloud] = [readContent(hereSignature), readContent(cloudSignature)]
  const isLastAgreed = isPushAgreed(unsettled, readAtMs)
  const isCertain = isSettled || isLastAgreed
  const { signature, repeats } = startingPoint(unsettled, agreed, here, cloud, isCertain, isLastAgreed)
  const after: Pick<Portfolio, 'lastSyncedSignature' | 'unsettled'> = !isCertain
    ? partialAgreement(unsettled, agreed, cloud)
    : {
        lastSyncedSignature: cloudSignature,
        unsettled: hereSignature === cloudSignature ? undefined : { changes: [], repeats },
      }
  return { start: signature, after }
}
