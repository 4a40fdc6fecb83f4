import type { DataSourceWire } from '../../../data/wire/admin/dataSources'
import { documentLanguage } from '../../../state/language/documentLanguage'
import { confirm, type ConfirmRequest } from '../../../state/questions/questions'
import { sourceLabel } from '../records/healthGroup'
import type { Health } from './health'
import { ALL, divergedChecks, isUnchangedPending } from './healthState'
import { TEXTS } from './texts'

const askOperator = (question: Omit<ConfirmRequest, 'locale'>) =>
  confirm({ ...question, locale: documentLanguage() })

/** Sends a decision, and loads the tab again once it counts. */
async function send(health: Health, key: string, request: () => ReturnType<typeof health.call>) {
  health.change({ error: null })
  const answer = await request()
  if (health.visit().aborted) return false
  if (answer.ok) {
    health.change({ reviewed: { ...health.state.get().reviewed, [key]: null } })
    await health.load()
  } else {
    health.fail(answer.error.devMessage, answer.error.stage)
    // Another operator was faster: their decision is shown.
    if (answer.error.status === 409) await health.load({ isSilent: true })
  }
  return answer.ok
}

export const reviewDiff = (health: Health, source: DataSourceWire) =>
  health.change({
    reviewing: source,
    reviewed: { ...health.state.get().reviewed, [source.key]: source.state?.latest_snapshot_id ?? null },
  })

/**
 * True if a newer copy has replaced the one whose changes the operator saw: they must see the new changes before a
 * decision.
 */
async function isReplaced(health: Health, key: string, snapshotId: string) {
  const seen = health.state.get().reviewed[key]
  if (!seen || seen === snapshotId) return false
  const text = TEXTS[documentLanguage()]
  const wantsReview = await askOperator({
    title: text.newerTitle,
    message: text.newerMessage,
    confirmLabel: text.review,
  })
  const source = health.state.get().sources.find((one) => one.key === key)
  if (wantsReview && source) reviewDiff(health, source)
  return true
}

/** The copy that the operator saw, whatever has arrived since. */
export async function approveSnapshot(health: Health, key: string, snapshotId: string) {
  if (await isReplaced(health, key, snapshotId)) return
  const text = TEXTS[documentLanguage()]
  const isSure = await askOperator({
    title: text.approveTitle,
    message: text.approveMessage,
    confirmLabel: text.approve,
  })
  if (!isSure) return
  await health.run(`approve ${key}`, async () => {
    await send(health, key, () =>
      health.call('POST /admin/data-sources/:key/approve', { key, body: { snapshotId } }),
    )
  })
}

export async function rejectSnapshot(health: Health, key: string, snapshotId: string) {
  if (await isReplaced(health, key, snapshotId)) return
  const text = TEXTS[documentLanguage()]
  const isSure = await askOperator({
    title: text.rejectTitle,
    message: text.rejectMessage,
    confirmLabel: text.reject,
    tone: 'warning',
  })
  if (!isSure) return
  await health.run(`reject ${key}`, async () => {
    const isRejected = await send(health, key, () =>
      health.call('POST /admin/data-sources/:key/reject', { key, body: { snapshotId } }),
    )
    if (isRejected) health.change({ reviewing: null })
  })
}

export async function revertSource(health: Health, key: string) {
  const text = TEXTS[documentLanguage()]
  const isSure = await askOperator({
    title: text.revertTitle,
    message: text.revertMessage,
    confirmLabel: text.revert,
    tone: 'warning',
  })
  if (!isSure) return
  await health.run(`revert ${key}`, async () => {
    await send(health, key, () => health.call('POST /admin/data-sources/:key/revert', { key, body: {} }))
  })
}

/**
 * True if all unchanged copies may be approved at once. That isn't allowed while two sources disagree, or while that is
 * unknown.
 */
export const mayApproveAll = (state: Parameters<typeof divergedChecks>[0]) =>
  state.checks !== null && !state.areChecksOld && divergedChecks(state).length === 0

export async function approveAllUnchanged(health: Health) {
  const language = documentLanguage()
  const text = TEXTS[language]
  const sources = health.state.get().sources.filter(isUnchangedPending)
  if (sources.length === 0) return
  const names = sources.map((source) => sourceLabel(source, language)).join(', ')
  const isSure = await askOperator({
    title: text.approveAllTitle(sources.length),
    message: `${names}\n\n${text.approveAllMessage}`,
    confirmLabel: text.approveAll,
  })
  if (!isSure) return
  await health.run(`approve ${ALL}`, async () => {
    const signal = health.visit()
    const failures: string[] = []
    let approved = 0
    health.change({ error: null })
    for (const source of sources) {
      const snapshotId = source.state?.latest_snapshot_id
      if (!snapshotId) continue
      const { key } = source
      const answer = await health.call('POST /admin/data-sources/:key/approve', { key, body: { snapshotId } })
      if (answer.ok) approved++
      else failures.push(`${sourceLabel(source, language)} (${answer.error.devMessage})`)
      if (signal.aborted) return
      await health.load({ isSilent: true })
    }
    if (failures.length > 0) {
      health.fail(text.approvedSome(approved, sources.length, failures.join('; ')))
    }
  })
}

export const markSourceReviewed = (health: Health, key: string) =>
  health.run(`mark-reviewed ${key}`, async () => {
    health.change({ error: null })
    const answer = await health.call('POST /admin/data-sources/:key/mark-reviewed', { key })
    if (answer.ok) await health.load()
    else health.fail(answer.error.devMessage)
  })
