import type { DataSourceWire } from '../../../data/wire/admin/dataSources'
import { useTexts } from '../../../state/language/useTexts'
import { Button } from '../../../ui/button/Button'
import { HEALTH_GROUPS, healthGroupOf } from '../records/healthGroup'
import './list.css'
import { TEXTS } from './texts'
import type { ListView } from './useListView'

interface StatusFilterChipsProps {
  sources: readonly DataSourceWire[]
  view: ListView
}

/** How many sources are in each state. Pressing one shows only those. */
export function StatusFilterChips({ sources, view }: StatusFilterChipsProps) {
  const text = useTexts(TEXTS)
  return (
    <div className="health-filters">
      {HEALTH_GROUPS.map((group) => {
        const count = sources.filter((source) => healthGroupOf(source) === group).length
        const label = text.chips[group]
        const isChosen = view.group === group
        return (
          <button
            key={group}
            type="button"
            className="health-filter"
            data-group={group}
            aria-pressed={isChosen}
            aria-label={text.filterBy(label, count)}
            onClick={() => view.chooseGroup(isChosen ? null : group)}
          >
            {label} <strong>{count}</strong>
          </button>
        )
      })}
      {view.group && (
        <Button size="sm" variant="link" onClick={() => view.chooseGroup(null)}>
          {text.clear}
        </Button>
      )}
    </div>
  )
}
