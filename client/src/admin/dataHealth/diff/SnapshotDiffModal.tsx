import { useState } from 'react'
import type {
  ChangedRowWire,
  DataSourceWire,
  SnapshotDiffWire,
  SourceShape,
  ValueRowWire,
} from '../../../data/wire/admin/dataSources'
import { useLanguage } from '../../../state/language/LanguageProvider'
import { Button } from '../../../ui/button/Button'
import { Dialog } from '../../../ui/dialog/Dialog'
import { passFocusOn } from '../../../ui/overlay/focus'
import { type ChangeKind, describeDiffRow } from './describeDiffRow'
import './diff.css'
import { DiffWarning } from './DiffWarning'
import { TEXTS } from './texts'

export interface SnapshotDiffModalProps {
  /** The source as it was when the review began. */
  source: DataSourceWire
  onClose: () => void
}

/** Shows what a waiting copy would change, to the operator who decides on it. */
export function SnapshotDiffModal({ source, onClose }: SnapshotDiffModalProps) {
  const { language } = useLanguage()
  const diff = source.state?.diff_vs_live
  if (!diff) return null
  const title = TEXTS[language].title(language === 'fr' ? source.labelFr : source.label)
  return (
    <Dialog open size="wide" title={title} onClose={onClose}>
      <DiffReview shape={source.shape} diff={diff} />
    </Dialog>
  )
}

/** Changed figures come first, since they matter more than new ones. */
const SECTION_ORDER: readonly ChangeKind[] = ['changed', 'added', 'removed']

function DiffReview({ shape, diff }: { shape: SourceShape; diff: SnapshotDiffWire }) {
  const { language } = useLanguage()
  const text = TEXTS[language]
  const [filter, setFilter] = useState<ChangeKind | null>(null)
  const sections = SECTION_ORDER.filter((kind) => diff[kind].length > 0)
  return (
    <div className="health-diff">
      <p className="health-diff__subtitle">
        {text.subtitle}
        {filter && (
          <>
            {' · '}
            <Button
              variant="link"
              size="sm"
              onClick={() => {
                passFocusOn()
                setFilter(null)
              }}
            >
              {text.filtered[filter]}
            </Button>
          </>
        )}
      </p>
      <CountTiles summary={diff.summary} filter={filter} onFilter={setFilter} />
      {!diff.summary.safe && <DiffWarning shape={shape} diff={diff} />}
      {sections.length === 0 && <p className="health-diff__none">{text.noChanges}</p>}
      {sections
        .filter((kind) => filter === null || filter === kind)
        .map((kind) => (
          <section key={kind} className="health-diff__section">
            <h3>
              {text.kinds[kind]} ({diff[kind].length})
            </h3>
            {diff[kind].map((row, index) => (
              <DiffRow key={index} shape={shape} kind={kind} row={row} />
            ))}
          </section>
        ))}
    </div>
  )
}

interface CountTilesProps {
  summary: SnapshotDiffWire['summary']
  filter: ChangeKind | null
  onFilter: (kind: ChangeKind | null) => void
}

/** How many changes there are of each kind. Pressing one shows only that kind. */
function CountTiles({ summary, filter, onFilter }: CountTilesProps) {
  const { language } = useLanguage()
  const tiles: [kind: ChangeKind, count: number][] = [
    ['added', summary.addedCount],
    ['changed', summary.changedCount],
    ['removed', summary.removedCount],
  ]
  return (
    <div className="health-diff__tiles" data-filtered={filter !== null}>
      {tiles.map(([kind, count]) => (
        <button
          key={kind}
          type="button"
          data-kind={kind}
          aria-pressed={filter === kind}
          disabled={count === 0}
          onClick={() => onFilter(filter === kind ? null : kind)}
        >
          <strong>{count}</strong> {TEXTS[language].kinds[kind]}
        </button>
      ))}
    </div>
  )
}

interface DiffRowProps {
  shape: SourceShape
  kind: ChangeKind
  row: ChangedRowWire | ValueRowWire
}

function DiffRow({ shape, kind, row }: DiffRowProps) {
  const { language } = useLanguage()
  const { label, from, value, difference } = describeDiffRow(shape, row, language)
  const Value = kind === 'removed' ? 'del' : 'strong'
  return (
    <div className="health-diff__row" data-kind={kind} data-watched={shape === 'watched'}>
      <span>{label}</span>
      <span>
        {from !== undefined && (
          <>
            <span>{from}</span>
            {' → '}
          </>
        )}
        <Value>{value}</Value>
        {difference && ` ${difference}`}
      </span>
    </div>
  )
}
