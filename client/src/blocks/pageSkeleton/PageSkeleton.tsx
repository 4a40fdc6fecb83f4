import { storedLanguage } from '../../services/storage/storedLanguage'
import './pageSkeleton.css'

const LABELS = { en: 'Loading', fr: 'Chargement' }

/** A placeholder for a page that is still loading. */
export const PageSkeleton = () => (
  <div className="page-skeleton" role="status" aria-busy="true" aria-label={LABELS[storedLanguage()]}>
    <div className="skeleton page-skeleton__bar" />
    <div className="page-skeleton__header">
      <div className="skeleton" style={{ width: 110 }} />
      <span />
      <div className="skeleton" style={{ width: 80 }} />
      <div className="skeleton" style={{ width: 80 }} />
      <div className="skeleton page-skeleton__pill" />
    </div>
    <div className="page-skeleton__grid">
      {[
        [220, 320],
        [110, 110, 180],
      ].map((column) => (
        <div key={column.length}>
          {column.map((height, index) => (
            <div key={`${index}-${height}`} className="skeleton" style={{ height }} />
          ))}
        </div>
      ))}
    </div>
  </div>
)
