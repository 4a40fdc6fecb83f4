import type { AlertEventSetting } from '../../../data/wire/admin/alertMails'

/** The categories of a custom alert. */
export const ALERT_TYPES = {
  error: 'Error-based',
  security: 'Security',
  custom: 'Custom / Webhook',
} as const

export const isAddress = (text: string) => text.includes('@')

/** Makes a name from what was typed: "  Disk  Full! " becomes disk_full. */
export const toEventName = (typed: string) =>
  typed
    .trim()
    .toLowerCase()
    .replace(/\s+/g, '_')
    .replace(/[^a-z0-9_]/g, '')

/** An address of another alert, which a new row can copy. */
export const copyAddress = (events: readonly AlertEventSetting[]) =>
  events.find(({ row }) => row?.email_to)?.row?.email_to ?? null

/** Counts alerts that reach nobody, and rows whose event doesn't exist, and explains what that means. */
export function gapsIn(events: readonly AlertEventSetting[]): { count: string; meaning: string }[] {
  const countOf = (status: string) => events.filter((event) => event.status === status).length
  const [silent, idle] = [countOf('no_row'), countOf('orphan_row')]
  return [
    silent > 0 && {
      count: `${silent} alert${silent > 1 ? 's' : ''} cannot fire`,
      meaning: ` — the code raises ${silent > 1 ? 'them' : 'it'} and there is no row, so nothing is sent. `,
    },
    idle > 0 && {
      count: `${idle} row${idle > 1 ? 's' : ''} control${idle > 1 ? '' : 's'} nothing`,
      meaning: ' — configured for an event no code emits.',
    },
  ].filter((gap) => gap !== false)
}
