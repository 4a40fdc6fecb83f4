import { getConnInfo } from '@hono/node-server/conninfo'
import type { Context } from 'hono'
import { DESKTOP_AGENT_MARKER } from '../client/src/services/hosts/desktopBridge'
import type { Sender } from './signIn/sessions'

/** The first match counts, since most browsers also name those that are further down. */
const BROWSERS = [
  [/\bEdg(e|A|iOS)?\//, 'Edge'],
  [/\bOPR\//, 'Opera'],
  [/\b(Firefox|FxiOS)\//, 'Firefox'],
  [/(Chrome|CriOS)\//, 'Chrome'],
  [/\bSafari\//, 'Safari'],
] as const

const SYSTEMS = [
  [/Android/, 'Android'],
  [/iPhone|iPad|iPod/, 'iOS'],
  [/Windows/, 'Windows'],
  [/Macintosh/, 'macOS'],
  [/CrOS/, 'ChromeOS'],
  [/Linux/, 'Linux'],
] as const

const nameIn = (names: readonly (readonly [RegExp, string])[], agent: string) =>
  names.find(([sign]) => sign.test(agent))?.[1]

/**
 * Describes a device from what its browser says: "Firefox · Windows". It has only names, since it is read in both
 * languages.
 */
export function describeDevice(agent: string): string {
  const isDesktopShell = agent.toLowerCase().includes(DESKTOP_AGENT_MARKER)
  const program = isDesktopShell ? 'Talvo Desktop' : nameIn(BROWSERS, agent)
  return [program, nameIn(SYSTEMS, agent)].filter(Boolean).join(' · ')
}

/** Only a test's request comes without a connection. */
const addressOf = (c: Context) =>
  c.env && 'incoming' in c.env ? (getConnInfo(c).remote.address ?? '').replace(/^::ffff:/, '') : ''

export const senderOf = (c: Context): Sender => ({
  device: describeDevice(c.req.header('User-Agent') ?? ''),
  ip: addressOf(c),
})
