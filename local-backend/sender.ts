import { getConnInfo } from '@hono/node-server/conninfo'
import type { Context } from 'hono'
import { DESKTOP_AGENT_MARKER } from '../client/src/services/hosts/desktopBridge'
import type { Sender } from './signIn/sessions'

/** The first that fits: most browsers also give themselves the names of those below. */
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

/** "Firefox · Windows", by what a browser says of itself. Names alone: it is read in both languages. */
export function describeDevice(agent: string): string {
  const isDesktopShell = agent.toLowerCase().includes(DESKTOP_AGENT_MARKER)
  const program = isDesktopShell ? 'Talvo Desktop' : nameIn(BROWSERS, agent)
  return [program, nameIn(SYSTEMS, agent)].filter(Boolean).join(' · ')
}

/** A request that came over no connection is a test's. */
const addressOf = (c: Context) =>
  c.env && 'incoming' in c.env ? (getConnInfo(c).remote.address ?? '').replace(/^::ffff:/, '') : ''

export const senderOf = (c: Context): Sender => ({
  device: describeDevice(c.req.header('User-Agent') ?? ''),
  ip: addressOf(c),
})
