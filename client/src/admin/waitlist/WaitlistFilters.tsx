import { useLanguage } from '../../state/language/LanguageProvider'
import { useTexts } from '../../state/language/useTexts'
import { Button } from '../../ui/button/Button'
import { CheckboxField } from '../../ui/fields/CheckboxField'
import { CustomSelect } from '../../ui/select/CustomSelect'
import { SearchField, Toolbar } from '../kit/Toolbar'
import { isFiltered, NO_FILTER, type WaitlistFilter } from './groupEntries'
import { STATUS_LABELS, TEXTS } from './texts'
import './waitlist.css'

interface WaitlistFiltersProps {
  filter: WaitlistFilter
  onChange: (filter: WaitlistFilter) => void
  total: number
  shown: number
}

export function WaitlistFilters({ filter, onChange, total, shown }: WaitlistFiltersProps) {
  const text = useTexts(TEXTS)
  const { language } = useLanguage()
  const change = (part: Partial<WaitlistFilter>) => onChange({ ...filter, ...part })
  return (
    <Toolbar>
      <SearchField
        label={text.search}
        placeholder={text.searchHint}
        clearLabel={text.clear}
        value={filter.search}
        onChange={(search) => change({ search })}
      />
      <CustomSelect
        ariaLabel={text.byStatus}
        triggerMinWidth={200}
        value={filter.status}
        onChange={(status) => change({ status: status as WaitlistFilter['status'] })}
      >
        {Object.entries(STATUS_LABELS).map(([key, label]) => (
          <option key={key} value={key}>
            {label[language]}
          </option>
        ))}
      </CustomSelect>
      <CheckboxField checked={filter.withNote} onChange={(withNote) => change({ withNote })}>
        {text.withNote}
      </CheckboxField>
      <span className="waitlist-count" role="status">
        {isFiltered(filter) ? text.countShown(shown, total) : text.count(total)}
      </span>
      {isFiltered(filter) && (
        <Button size="sm" onClick={() => onChange(NO_FILTER)}>
          {text.clearFilters}
        </Button>
      )}
    </Toolbar>
  )
}
