import { useLanguage } from '../../../state/language/LanguageProvider'
import { useTexts } from '../../../state/language/useTexts'
import { CustomSelect } from '../../../ui/select/CustomSelect'
import { TogglePill } from '../../../ui/toggles/toggles'
import { missionSourceLabel, SEVERITY_FILTERS, severityLabel } from '../records/labels'
import { SeverityDot } from '../records/SeverityDot'
import './filters.css'
import type { SortMode } from './sortRecords'
import { SORT_LABELS, TEXTS } from './texts'
import type { Filters } from './useFilters'

const SORT_MODES = Object.keys(SORT_LABELS) as SortMode[]

interface ListFiltersProps {
  filters: Filters
  /** The sources of the records in the list. */
  sources: readonly string[]
}

/** Buttons that filter and sort a list. */
export function ListFilters({ filters, sources }: ListFiltersProps) {
  const text = useTexts(TEXTS)
  const { language } = useLanguage()
  const { severity, setSeverity, source, setSource, sort, setSort } = filters
  // The chosen source is offered even if it has no records, so that it can be switched off.
  const offered = source === null || sources.includes(source) ? sources : [...sources, source].sort()
  return (
    <div className="mission-filters">
      <div className="mission-filters__chips" role="group" aria-label={text.bySeverity}>
        {SEVERITY_FILTERS.map((key) => (
          <TogglePill key={key} checked={key === severity} onToggle={() => setSeverity(key)}>
            {key === 'all' ? (
              text.allSeverities
            ) : (
              <>
                <SeverityDot severity={key} />
                <span aria-hidden>{severityLabel(key, language)}</span>
              </>
            )}
          </TogglePill>
        ))}
      </div>
      <CustomSelect
        ariaLabel={text.sort}
        compact
        triggerMinWidth={150}
        value={sort}
        onChange={(mode) => setSort(mode as SortMode)}
      >
        {SORT_MODES.map((mode) => (
          <option key={mode} value={mode}>
            {text.sortBy(SORT_LABELS[mode][language])}
          </option>
        ))}
      </CustomSelect>
      {(offered.length > 1 || source !== null) && (
        <div className="mission-filters__chips" role="group" aria-label={text.bySource}>
          <TogglePill checked={source === null} onToggle={() => setSource(null)}>
            {text.allSources}
          </TogglePill>
          {offered.map((key) => (
            <TogglePill key={key} checked={key === source} onToggle={() => setSource(key)}>
              {missionSourceLabel(key, language)}
            </TogglePill>
          ))}
        </div>
      )}
    </div>
  )
}
