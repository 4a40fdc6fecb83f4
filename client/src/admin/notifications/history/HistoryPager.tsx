import { Button } from '../../../ui/button/Button'
import { CustomSelect } from '../../../ui/select/CustomSelect'
import { HISTORY_TEXTS as TEXTS } from '../texts'
import './history.css'
import { HISTORY_PAGE_SIZES, historyRangeLabel, pageOf, type Place } from './paging'

interface HistoryPagerProps {
  place: Place
  onGo: (offset: number) => void
  onResize: (limit: number) => void
}

export function HistoryPager({ place, onGo, onResize }: HistoryPagerProps) {
  const { total, limit, offset } = place
  const { current, pages } = pageOf(place)
  return (
    <div className="broadcast-pager">
      <span role="status">{historyRangeLabel(place)}</span>
      <Button size="sm" disabled={offset === 0} onClick={() => onGo(offset - limit)}>
        {TEXTS.previous}
      </Button>
      <span>{TEXTS.page(current, pages)}</span>
      <Button size="sm" disabled={offset + limit >= total} onClick={() => onGo(offset + limit)}>
        {TEXTS.next}
      </Button>
      <span className="broadcast-pager__size">
        <span aria-hidden>{TEXTS.perPage}</span>
        <CustomSelect
          compact
          ariaLabel={TEXTS.perPage}
          triggerMinWidth={76}
          value={String(limit)}
          onChange={(size) => onResize(Number(size))}
        >
          {HISTORY_PAGE_SIZES.map((size) => (
            <option key={size} value={String(size)}>
              {size}
            </option>
          ))}
        </CustomSelect>
      </span>
    </div>
  )
}
