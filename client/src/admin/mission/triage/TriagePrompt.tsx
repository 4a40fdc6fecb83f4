import { useLanguage } from '../../../state/language/LanguageProvider'
import { buildAssistantPrompt, buildBatchPrompt } from '../prompt/buildPrompt'
import { PromptDialog } from '../prompt/PromptDialog'
import type { TriageKind, TriageRecord } from './triageKind'
import type { Triage } from './useTriage'

interface TriagePromptProps<T extends TriageRecord> {
  kind: TriageKind<T>
  /** One record, or all that were ticked. */
  sent: T | readonly T[]
  triage: Triage<T>
  onClose: () => void
}

const isBatch = <T extends TriageRecord>(sent: T | readonly T[]): sent is readonly T[] => Array.isArray(sent)

/** Hands records to the coding assistant. */
export function TriagePrompt<T extends TriageRecord>({ kind, sent, triage, onClose }: TriagePromptProps<T>) {
  const { language } = useLanguage()
  const itemOf = (record: T) => kind.promptItem(record, language)
  return (
    <PromptDialog
      kind={kind.name}
      count={isBatch(sent) ? sent.length : 1}
      prompt={
        isBatch(sent)
          ? buildBatchPrompt(kind.name, sent.map(itemOf), language)
          : buildAssistantPrompt(itemOf(sent), language)
      }
      onMarkActed={() => void (isBatch(sent) ? triage.markBatchActed(sent) : triage.decideOne(sent, 'acted'))}
      onClose={onClose}
    />
  )
}
