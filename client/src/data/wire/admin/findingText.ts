/** The parts of a finding's text, as far as they could be recognized. */
export interface ParsedFinding {
  /** Whether the text has the form below, which separates what happened from why it matters. */
  recognized: boolean
  raw: string
  category?: string
  /** For example "4/5". */
  verdict?: string
  /** For example "2026-03-01". */
  date?: string
  account?: string
  platform?: string
  what?: string
  why?: string
}

type Head = Pick<ParsedFinding, 'category' | 'verdict' | 'date'>

/** The parts between the brackets can come in any order. */
function readHead(head: string): Head {
  const found: Head = {}
  for (const piece of head.split(/\s*—\s*/)) {
    const verdict = /verdict\s+(\d+\/\d+)/i.exec(piece)?.[1]
    const date = /\d{4}-\d{2}-\d{2}/.exec(piece)?.[0]
    if (verdict) found.verdict = verdict
    else if (date) found.date = date
    else if (!/social\s+watch/i.test(piece)) found.category ??= piece.trim()
  }
  return found
}

/**
 * "[Social watch — verdict 4/5 — 2026-03-01] @account (Platform): what happened. Transposition Talvo: why it matters."
 * Anything else is free text.
 */
export function parseFindingText(raw: string): ParsedFinding {
  const head = /^\[([^\]]+)\]/.exec(raw)?.[1]
  if (head === undefined) return { recognized: false, raw }
  const [, account, platform] = /@(\S+?)\s*\(([^)]+)\)\s*:/.exec(raw) ?? []
  const found = { raw, ...readHead(head), ...(account && platform && { account, platform }) }

  const marker = /Transposition\s+Talvo\s*:/i.exec(raw)
  if (!marker) return { ...found, recognized: false }
  const why = raw.slice(marker.index + marker[0].length).trim()
  const lead = /\)\s*:\s*/.exec(raw)
  const start = lead ? lead.index + lead[0].length : Number.POSITIVE_INFINITY
  const what = raw.slice(start, marker.index).trim().replace(/\.$/, '').trim()
  return { ...found, ...(what && { what }), ...(why && { why }), recognized: Boolean(what || why) }
}
