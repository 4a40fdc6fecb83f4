import type { DataSourceWire, ManualEntryContextWire, MatrixWire } from '../../../data/wire/admin/dataSources'
import { useLanguage } from '../../../state/language/LanguageProvider'
import { Dialog } from '../../../ui/dialog/Dialog'
import { useAdminGet } from '../../api/useAdminGet'
import { ExternalLink } from '../../kit/ExternalLink'
import { Skeleton } from '../../kit/Skeletons'
import { ErrorState } from '../../kit/states'
import { sourceLabel } from '../records/healthGroup'
import { ManualEntryForm } from './ManualEntryForm'
import './manualEntry.css'
import { MatrixEntryForm } from './MatrixEntryForm'
import { TEXTS } from './texts'
import { useManualSave } from './useManualSave'

export interface ManualEntryModalProps {
  source: DataSourceWire
  /** Every source was saved: the tab loads again behind the dialog, which stays. */
  onSaved: () => void
  onClose: () => void
}

/** For figures that no computer can fetch: an operator types them, and they wait for approval like all others. */
export function ManualEntryModal({ source, onSaved, onClose }: ManualEntryModalProps) {
  const { language } = useLanguage()
  const text = TEXTS[language]
  const { key } = source
  const { data: context, error } = useAdminGet(
    'GET /admin/data-sources/:key/manual-entry-context',
    { key },
    { errorContext: 'data_health' },
  )
  const save = useManualSave(context?.fields.length ?? 0, onSaved)
  const group = context?.group
  const label = sourceLabel(source, language)
  return (
    <Dialog
      open
      size="wide"
      title={(language === 'fr' ? group?.titleFr : group?.title) || text.title}
      label={text.title}
      closesOnEscape={!save.isSaving}
      onClose={onClose}
    >
      {(close) => (
        <div className="health-entry">
          <p>{group ? text.groupOf(label) : label}</p>
          {context && <Introduction context={context} />}
          {error && <ErrorState message={text.loadFailed + error.devMessage} />}
          {!context && !error && <Placeholders />}
          {context?.shape === 'matrix' && (
            <MatrixEntryForm
              sourceKey={key}
              matrix={(context.values[key] ?? {}) as MatrixWire}
              save={save}
              onCancel={close}
            />
          )}
          {context && context.shape !== 'matrix' && (
            <ManualEntryForm context={context} save={save} onCancel={close} />
          )}
        </div>
      )}
    </Dialog>
  )
}

function Introduction({ context: { group, fields } }: { context: ManualEntryContextWire }) {
  const { language } = useLanguage()
  const text = TEXTS[language]
  const [before, emphasized, after] = text.prefilled
  return (
    <>
      {group?.sourceUrl && (
        <p>
          <ExternalLink href={group.sourceUrl}>{text.openPage}</ExternalLink>
        </p>
      )}
      {group && fields.length > 1 && <p>{text.groupNote(fields.length)}</p>}
      <p className="health-entry__note">
        {before}
        <strong>{emphasized}</strong>
        {after}
      </p>
    </>
  )
}

function Placeholders() {
  const { language } = useLanguage()
  return (
    <div className="health-entry__fields" role="status" aria-busy="true">
      <span className="sr-only">{TEXTS[language].loading}</span>
      {[1, 2, 3, 4].map((line) => (
        <Skeleton key={line} height={36} />
      ))}
    </div>
  )
}
