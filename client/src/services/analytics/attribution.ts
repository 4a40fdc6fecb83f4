import { readAddress } from '../../lib/readAddress'
import { isAnalyticsActive, setPersonPropertiesOnce } from './track'

// How a person first came to Talvo. It is kept in memory until they consent, and never stored.

export type AcquisitionChannel = 'paid' | 'campaign' | 'organic' | 'referral' | 'direct'

interface AcquisitionRecord {
  channel: AcquisitionChannel
  source?: string
  medium?: string
  campaign?: string
  content?: string
  term?: string
}

/** The parameters that advertisers add to a link, the most informative first. */
const CLICK_ID_SOURCES: { parameter: string; source: string; medium?: string }[] = [
  { parameter: 'gclid', source: 'google', medium: 'cpc' },
  { parameter: 'gbraid', source: 'google', medium: 'cpc' },
  { parameter: 'wbraid', source: 'google', medium: 'cpc' },
  { parameter: 'msclkid', source: 'bing', medium: 'cpc' },
  { parameter: 'ttclid', source: 'tiktok', medium: 'paid_social' },
  { parameter: 'li_fat_id', source: 'linkedin', medium: 'paid_social' },
  { parameter: 'twclid', source: 'twitter', medium: 'paid_social' },
  // These are added to every shared link, paid for or not, so they name no medium.
  { parameter: 'fbclid', source: 'facebook' },
  { parameter: 'igshid', source: 'instagram' },
]

const PAID_MEDIUMS = [
  'cpc',
  'ppc',
  'paid',
  'cpm',
  'display',
  'banner',
  'retargeting',
  'paidsocial',
  'paid-social',
  'paid_social',
]

/** Searched for anywhere in the host's name. */
const SEARCH_ENGINE_HOSTS = [
  'google.',
  'bing.',
  'duckduckgo.',
  'yahoo.',
  'ecosia.',
  'qwant.',
  'brave.',
  'startpage.',
  'baidu.',
  'yandex.',
]

const ATTRIBUTION_VALUE_MAX_LENGTH = 200

let pending: AcquisitionRecord | null = null
let registered = false

/** A link can contain anything, so the text is cleaned first. */
const sanitize = (value: string | null) =>
  (value ?? '')
    .replace(/[^\w.~%+\- ]/g, '')
    .replace(/ +/g, ' ')
    .trim()
    .slice(0, ATTRIBUTION_VALUE_MAX_LENGTH) || undefined

function classifyReferrer(referrer: string, ownHost: string): AcquisitionChannel {
  const host = readAddress(referrer)?.hostname
  if (!host || host === ownHost.toLowerCase()) return 'direct'
  return SEARCH_ENGINE_HOSTS.some((engine) => host.includes(engine)) ? 'organic' : 'referral'
}

export function readAttribution(address: URL | Location, referrer: string): AcquisitionRecord {
  const parameters = new URLSearchParams(address.search)
  const utm = (name: string) => sanitize(parameters.get(`utm_${name}`))
  const [source, medium, campaign, content, term] = ['source', 'medium', 'campaign', 'content', 'term'].map(
    utm,
  )
  const click = CLICK_ID_SOURCES.find(({ parameter }) => parameters.get(parameter))

  let channel: AcquisitionChannel
  if (click?.medium || PAID_MEDIUMS.includes(medium?.toLowerCase() ?? '')) channel = 'paid'
  else if (source || medium || campaign || content || term) channel = 'campaign'
  else {
    channel = classifyReferrer(referrer, address.hostname)
    if (channel === 'direct' && click) channel = 'referral'
  }
  return {
    channel,
    source: source ?? click?.source,
    medium: medium ?? click?.medium,
    campaign,
    content,
    term,
  }
}

/** Must be called before the application changes the page's address. */
export function captureAttribution() {
  if (pending || registered || typeof window === 'undefined') return
  pending = readAttribution(window.location, document.referrer)
}

/** Sends it once there is consent. If the person already has such values, these stay. */
export function registerAttribution() {
  if (!pending || registered || !isAnalyticsActive()) return
  const present = Object.entries(pending).filter(([, value]) => value !== undefined)
  const properties = Object.fromEntries(present.map(([name, value]) => [`acquisition_${name}`, value]))
  setPersonPropertiesOnce(properties, () => {
    registered = true
    pending = null
  })
}

/** For when consent is withdrawn: if the person agrees again later, nothing from before is sent. */
export function clearAttributionCache() {
  pending = null
}
