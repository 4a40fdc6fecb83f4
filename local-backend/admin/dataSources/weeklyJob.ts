import type { SnapshotDiffWire } from '../../../client/src/data/wire/admin/dataSources'
import type { Backend } from '../../app'
import { composeMessage } from '../../messages'
import type { Account } from '../../signIn/accounts'
import type { Activity } from './activity'
import { CATALOGUE, isWeekly, type SourceDefinition } from './catalogue'
import { compareFigures, isUnchanged, summarize } from './compare'
import { CRON } from './prepared'
import { approvedOf, isEntryWaiting, pendingOf, type Snapshots } from './snapshots'

const WEEK_MS = 7 * 24 * 3_600_000
/** A Saturday, at night in Canada. */
const FIRST_RUN_MS = Date.UTC(2026, 0, 3, 8)

/** Checks every week whether the sources that don't block servers have changed. */
export function manageWeeklyJob({ store, now, signIn }: Backend, snapshots: Snapshots, activity: Activity) {
  const setting = () =>
    store.get<{ value: boolean; since: number }>('settings', 'cron_enabled') ?? { value: true, since: 0 }

  function tellOperators({ label, labelFr }: SourceDefinition, diff: SnapshotDiffWire) {
    for (const { email, language, isOperator } of store.list<Account>('accounts')) {
      if (!isOperator) continue
      const name = language === 'fr' ? labelFr : label
      const news = summarize(diff, language)
      signIn.outbox.send(composeMessage('figures-found', language, email, '', { name, news }))
    }
  }

  function check(source: SourceDefinition, at: string) {
    const { key, shape, own } = source
    const { record } = snapshots.find(key)
    const isKnown = [pendingOf(record), approvedOf(record)].some(
      (copy) => copy && isUnchanged(compareFigures(shape, copy.figures, own)),
    )
    // While an operator's entry waits, a change isn't stored. The next run finds it again.
    if (isKnown || isEntryWaiting(source, record)) {
      snapshots.confirm(key, CRON, at)
      return activity.remember({ lastCronValidation: { at } })
    }
    const diff = snapshots.add(key, own, CRON, at)
    activity.remember({ lastCronChange: { at, sourceKey: key } })
    tellOperators(source, diff)
  }

  return {
    isOn: () => setting().value,
    switchTo: (value: boolean) => store.put('settings', 'cron_enabled', { value, since: now() }),
    /** Nothing runs while the backend is off. A missed run is done later, with the date at which it was due. */
    catchUp() {
      const { value, since } = setting()
      const { lastCronValidation, lastCronChange } = activity.read()
      const dueMs = now() - ((now() - FIRST_RUN_MS) % WEEK_MS)
      const at = new Date(dueMs).toISOString()
      const hasRun = [lastCronValidation, lastCronChange].some((run) => run && run.at >= at)
      if (!value || hasRun || dueMs < since) return
      for (const source of CATALOGUE.filter(isWeekly)) check(source, at)
    },
  }
}
