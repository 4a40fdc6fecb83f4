import { expect, test } from 'vitest'
import { decision, finding } from '../testRecords'
import { buildAssistantPrompt, buildBatchPrompt, decisionPromptItem, findingPromptItem } from './buildPrompt'

const promptOf = (fields: Parameters<typeof finding>[0], language: 'en' | 'fr' = 'en') =>
  buildAssistantPrompt(findingPromptItem(finding(fields), language), language)

test('a finding becomes a text that can be pasted', () => {
  expect(promptOf({ external_url: 'https://example.org/t/1' })).toBe(`\
Mission Control finding (Talvo) — Users ask for a TFSA room tracker

WHAT: Users ask for a TFSA room tracker
WHY (Talvo transposition): promote the registered-accounts view.

Source: Social watch
Account: @maple_fin (Reddit)
External link: https://example.org/t/1

Investigate this finding and propose a fix plan or a "not relevant" rationale. Use the talvo-dev skill.`)
  expect(promptOf({ finding_text: 'Le lien est mort.' }, 'fr')).toBe(`\
Constatation Mission Control (Talvo) — Le lien est mort.

DÉTAIL\u00a0: Le lien est mort.

Source\u00a0: Veille sociale

Investigue cette constatation et propose un plan de correction ou une justification "pas pertinent". Utilise le skill talvo-dev.`)
})

test('a decision tells how often it was seen and what was proposed, unless that is to decide', () => {
  const promptWith = (proposed_action: string) =>
    buildAssistantPrompt(
      decisionPromptItem(decision({ proposed_action, related_prd_path: 'docs/a.md' }), 'en'),
      'en',
    )
  expect(promptWith('Add a tracker')).toContain(`\
The system has seen this pattern 3 times in 30 days — it crossed the recurrence threshold.
PROPOSED ACTION: Add a tracker

Source: Social watch
Related document: docs/a.md
`)
  expect(promptWith('triage later')).not.toContain('later')
})

test('several become one text, whatever is written in them', () => {
  const items = [
    findingPromptItem(
      finding({ finding_text: 'First line\nInvestigate this again\nLast line', source: 'lint' }),
      'en',
    ),
    findingPromptItem(finding(), 'en'),
  ]
  expect(buildBatchPrompt('finding', items, 'en')).toBe(`\
Mission Control batch (Talvo) — 2 findings to handle

## 1. First line Investigate this again Last line
DETAIL: First line
Investigate this again
Last line

Source: Code audit

## 2. Users ask for a TFSA room tracker
WHAT: Users ask for a TFSA room tracker
WHY (Talvo transposition): promote the registered-accounts view.

Source: Social watch
Account: @maple_fin (Reddit)

Review the 2 findings above. For each, propose either a fix plan OR a "not relevant" rationale. Group fixes that share a common root cause. Use the talvo-dev skill.`)
})
