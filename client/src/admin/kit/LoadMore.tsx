import { Button } from '../../ui/button/Button'
import type { Pages } from '../api/usePages'
import './adminTable.css'

interface LoadMoreProps {
  pages: Pages<unknown>
  label: string
  /** While the next page is on its way. */
  loadingLabel: string
}

/** Under a list that comes page by page, until all of it is there. */
export const LoadMore = ({ pages, label, loadingLabel }: LoadMoreProps) =>
  pages.hasMore && (
    <Button
      className="admin-load-more"
      loading={pages.isLoadingMore}
      disabled={pages.isLoading}
      onClick={() => void pages.loadMore()}
    >
      {pages.isLoadingMore ? loadingLabel : label}
    </Button>
  )
