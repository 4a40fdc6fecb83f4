import { TriangleAlert } from 'lucide-react'
import type { SnapshotDiffWire, SourceShape } from '../../../data/wire/admin/dataSources'
import { MISSING } from '../../../lib/format'
import { useTexts } from '../../../state/language/useTexts'
import './diff.css'
import { TEXTS } from './texts'

type Texts = (typeof TEXTS)['en']

function warningOf(shape: SourceShape, { summary, extras }: SnapshotDiffWire, text: Texts): string {
  switch (shape) {
    case 'matrix':
      return text.history
    case 'brackets':
      if (summary.rateChanges) return text.rates
      return summary.bracketCountChanged ? text.bracketCount : text.brackets
    case 'scalars':
      return text.scalars
    default:
      return text.watched(extras?.scraped ?? MISSING, extras?.expected ?? MISSING)
  }
}

/** Why a change deserves a second look. */
export function DiffWarning({ shape, diff }: { shape: SourceShape; diff: SnapshotDiffWire }) {
  const message = warningOf(shape, diff, useTexts(TEXTS))
  return (
    <p className="health-diff__warning">
      {!message.startsWith('⚠') && <TriangleAlert size={16} aria-hidden />}
      {message}
    </p>
  )
}
