import { Button } from '../../../ui/button/Button'
import { passFocusOn } from '../../../ui/overlay/focus'
import { CustomSelect } from '../../../ui/select/CustomSelect'
import { SearchField, Toolbar } from '../../kit/Toolbar'
import { BROADCAST_TYPES } from '../broadcast'
import { HISTORY_TEXTS as TEXTS } from '../texts'
import type { HistoryFilter } from './useHistoryFilter'

/** Searches messages by words and by type. */
export function HistoryToolbar({ filter }: { filter: HistoryFilter }) {
  const { search, setSearch, asked, choose } = filter
  return (
    <Toolbar>
      <SearchField
        label={TEXTS.search}
        placeholder={TEXTS.searchHint}
        clearLabel={TEXTS.clearSearch}
        maxLength={100}
        value={search}
        onChange={setSearch}
      />
      <CustomSelect
        ariaLabel={TEXTS.filter}
        triggerMinWidth={140}
        value={asked.type}
        onChange={(type) => choose({ type })}
      >
        <option value="">{TEXTS.allTypes}</option>
        {BROADCAST_TYPES.map(({ value, label }) => (
          <option key={value} value={value}>
            {label}
          </option>
        ))}
      </CustomSelect>
      {(asked.q || asked.type) && (
        <Button
          variant="link"
          onClick={() => {
            passFocusOn()
            setSearch('')
            choose({ q: '', type: '' })
          }}
        >
          {TEXTS.clearFilters}
        </Button>
      )}
    </Toolbar>
  )
}
