import { isRecord } from '../../lib/record'

// What leaves the device for the usage statistics passes through here.

const EMAIL = /[\w.%+-]{1,64}@[a-z\d.-]+\.[a-z]{2,}/gi
const UUID = /[\da-f]{8}-[\da-f]{4}-[\da-f]{4}-[\da-f]{4}-[\da-f]{12}/gi
const ACCOUNT_NAME = /"accountName"\s*:\s*"[^"]*"/g

/** Takes out what an error report could say about a person. */
export const scrubPii = <T extends string | null | undefined>(text: T) =>
  text
    ? text
        .replace(EMAIL, '[EMAIL]')
        .replace(UUID, '[UUID]')
        .replace(ACCOUNT_NAME, '"accountName":"[REDACTED]"')
    : text

/** Query strings and fragments hold the tokens of e-mailed links. */
export const withoutQuery = (address: string) => address.replace(/[?#].*$/s, '')

const ADDRESS_NAME = /url|referrer|path|href/i
/** An address in the midst of a text or of a piece of HTML: a word that holds a "/" or "=", from its "?" or "#" on. */
const QUERY_IN_TEXT = /(^|[\s"'])(?=[^\s"']*[/=])([^\s"'?#]*)[?#][^\s"']+/g

function mapTexts(value: unknown, change: (text: string, name: string) => string, name = ''): unknown {
  if (typeof value === 'string') return change(value, name)
  if (Array.isArray(value)) return value.map((item) => mapTexts(item, change, name))
  if (!isRecord(value)) return value
  return Object.fromEntries(Object.entries(value).map(([key, item]) => [key, mapTexts(item, change, key)]))
}

const cleanText = (text: string, name: string) =>
  ADDRESS_NAME.test(name) ? withoutQuery(text) : text.replace(QUERY_IN_TEXT, '$1$2')

/** What an element says, in the client's one-line form of it. */
const SPOKEN_TEXT = /(?:text|title|aria-(?:label|value\w+))="(?:[^"\\]|\\.)*"/g

/** The figures on a button are the person's own money. */
const withoutFigures = (text: string) => text.replace(/\d/g, '0')

/** What a recording keeps of an element beside its text, which is masked by itself. */
export function cleanAttribute(name: string, value: string) {
  // A link within the page comes with the page's whole address.
  if (name === 'href' || name === 'action') return withoutQuery(value)
  return /^(title|aria-label|aria-value.*)$/.test(name) ? withoutFigures(value) : value
}

function cleanProperty(name: string, value: unknown): unknown {
  // Recordings are cleaned where they are made; these are large, and packed already.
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

/** The last word on every event before it is sent. */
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
