import type { Health } from './health'
import { ALL } from './healthState'

/** Reads whether the weekly job is on. If that can't be read, it counts as on. */
export async function readCronSetting(health: Health) {
  const signal = health.visit()
  const answer = await health.call('GET /admin/settings/cron_enabled', {}, { signal, silent: true })
  if (signal.aborted) return
  health.change({ isCronOn: !answer.ok || answer.data.value === true || answer.data.value === 'true' })
}

export async function toggleWeeklyCron(health: Health) {
  const { isCronOn } = health.state.get()
  if (isCronOn === null) return
  await health.run(`cron ${ALL}`, async () => {
    const value = !isCronOn
    const answer = await health.call('PUT /admin/settings/cron_enabled', { body: { value } })
    if (answer.ok) health.change({ isCronOn: value })
    else health.fail(answer.error.devMessage)
  })
}
