import { isRecord } from '../../lib/record'

// Everything that is sent to the usage statistics is cleaned here.

const EMAIL = /[\w.%+-]{1,64}@[a-z\d.-]+\.[a-z]{2,}/gi
const UUID = /[\da-f]{8}-[\da-f]{4}-[\da-f]{4}-[\da-f]{4}-[\da-f]{12}/gi
const ACCOUNT_NAME = /"accountName"\s*:\s*"[^"]*"/g

/** Removes personal data from an error report. */
export const scrubPii = <T extends string | null | undefined>(text: T) =>
  text
    ? text
        .replace(EMAIL, '[EMAIL]')
        .replace(UUID, '[UUID]')
        .replace(ACCOUNT_NAME, '"accountName":"[REDACTED]"')
    : text

/** Query strings and fragments can hold the secret tokens of e-mailed links. */
export const withoutQuery = (address: string) => address.replace(/[?#].*$/s, '')

const ADDRESS_NAME = /url|referrer|path|href/i
/** An address inside a text or a piece of HTML: a word with a "/" or "=", from its "?" or "#" on. */
const QUERY_IN_TEXT = /(^|[\s"'])(?=[^\s"']*[/=])([^\s"'?#]*)[?#][^\s"']+/g

function mapTexts(value: unknown, change: (text: string, name: string) => string, name = ''): unknown {
  if (typeof value === 'string') return change(value, name)
  if (Array.isArray(value)) return value.map((item) => mapTexts(item, change, name))
  if (!isRecord(value)) return value
  return Object.fromEntries(Object.entries(value).map(([key, item]) => [key, mapTexts(item, change, key)]))
}

const cleanText = (text: string, name: string) =>
  ADDRESS_NAME.test(name) ? withoutQuery(text) : text.replace(QUERY_IN_TEXT, '$1$2')

/** The readable texts of an element, in the client's one-line description of it. */
const SPOKEN_TEXT = /(?:text|title|aria-(?:label|value\w+))="(?:[^"\\]|\\.)*"/g

/** Figures on a button can be the person's own amounts. */
const withoutFigures = (text: string) => text.replace(/\d/g, '0')

/** What a recording keeps of an element's attributes. Its text is masked separately. */
export function cleanAttribute(name: string, value: string) {
  // The browser gives even a link within the page as a full address.
  if (name === 'href' || name === 'action') return withoutQuery(value)
  return /^(title|aria-label|aria-value.*)$/.test(name) ? withoutFigures(value) : value
}

function cleanProperty(name: string, value: unknown): unknown {
  // Recordings are cleaned while they are made. Here they are already compressed.
  if (name === '$snapshot_data') return value
  const clean = mapTexts(value, cleanText, name)
  if (name === '$exception_stack_trace_raw') {
    return scrubPii(typeof clean === 'string' ? clean : JSON.stringify(clean))
  }
  if (name.startsWith('$exception')) return mapTexts(clean, scrubPii)
  if (name === '$el_text') return mapTexts(clean, withoutFigures)
  if (name === '$elements_chain' && typeof clean === 'string') {
    return clean.replace(SPOKEN_TEXT, withoutFigures)
  }
  return clean
}

/** Cleans every event just before it is sent. */
export function cleanEvent<E extends object>(event: E): E {
  const { properties, $set, $set_once, ...others } = event as Record<string, unknown>
  const cleanAll = (values: unknown) =>
    isRecord(values)
      ? Object.fromEntries(Object.entries(values).map(([name, value]) => [name, cleanProperty(name, value)]))
      : values
  return {
    ...others,
    properties: cleanAll(properties),
    ...($set !== undefined && { $set: cleanAll($set) }),
    ...($set_once !== undefined && { $set_once: cleanAll($set_once) }),
  } as E
}
