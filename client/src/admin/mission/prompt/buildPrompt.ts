import { parseFindingText } from '../../../data/wire/admin/findingText'
import type { MissionDecision, MissionFinding } from '../../../data/wire/admin/mission'
import type { Language } from '../../../lib/language'
import { decisionRowTitle, subjectOf } from '../records/decisionTitle'
import { cutText, findingSummary } from '../records/findingText'
import { missionSourceLabel } from '../records/labels'
import { PROMPT_WORDS, type PromptKind } from './promptWords'

/** What the coding assistant is told about one record. */
export interface PromptItem {
  kind: PromptKind
  title: string
  /** The name of the source. */
  source: string
  findingText?: string
  externalUrl?: string | null
  /** How often it was seen. */
  count?: number | null
  proposedAction?: string | null
  relatedDocument?: string | null
}

const MOST_OF_TITLE = 80

/** A heading must be a single line, but a post may begin with several. */
const inOneLine = (text: string) => text.replace(/\s*\n\s*/g, ' ')

export const findingPromptItem = (finding: MissionFinding, language: Language): PromptItem => ({
  kind: 'finding',
  title: cutText(inOneLine(findingSummary(finding.finding_text)), MOST_OF_TITLE),
  source: missionSourceLabel(finding.source, language),
  findingText: finding.finding_text,
  externalUrl: finding.external_url,
})

export function decisionPromptItem(decision: MissionDecision, language: Language): PromptItem {
  const { source, count } = subjectOf(decision)
  return {
    kind: 'decision',
    title: decisionRowTitle(decision, language),
    source: missionSourceLabel(source, language),
    count,
    proposedAction: decision.proposed_action,
    relatedDocument: decision.related_prd_path,
  }
}

/** Everything that is known about a record, without what to do. */
function describe(item: PromptItem, language: Language): string {
  const words = PROMPT_WORDS[language]
  const { findingText, count, proposedAction, relatedDocument, externalUrl } = item
  const parsed = findingText ? parseFindingText(findingText) : null
  const { what, why, account, platform } = parsed ?? {}
  const isOwnProposal = proposedAction && !/^triage/i.test(proposedAction)
  const about = [
    count && words.seen(count),
    what && words.what(what),
    why && words.why(why),
    parsed && !parsed.recognized && words.detail(parsed.raw),
    isOwnProposal && words.proposal(proposedAction),
  ]
  const origin = [
    words.source(item.source),
    account && platform && words.account(account, platform),
    relatedDocument && words.document(relatedDocument),
    externalUrl && words.link(externalUrl),
  ]
  return [...about.filter(Boolean), '', ...origin.filter(Boolean)].join('\n')
}

/** A text that can be pasted into the coding assistant. */
export function buildAssistantPrompt(item: PromptItem, language: Language): string {
  const words = PROMPT_WORDS[language]
  return [words.head[item.kind](item.title), '', describe(item, language), '', words.task[item.kind]].join(
    '\n',
  )
}

/** The same for several records together, since they may have the same cause. */
export function buildBatchPrompt(kind: PromptKind, items: readonly PromptItem[], language: Language): string {
  const words = PROMPT_WORDS[language]
  const sections = items.map(
    (item, place) => `## ${place + 1}. ${item.title}\n${describe(item, language).trim()}`,
  )
  const { head, task } = words.batch[kind]
  return [head(items.length), '', sections.join('\n\n'), '', task(items.length)].join('\n')
}
