import { Button } from '../../ui/button/Button'
import type { Pages } from '../api/usePages'
import './adminTable.css'

interface LoadMoreProps {
  pages: Pages<unknown>
  label: string
  /** Shown while the next page is loading. */
  loadingLabel: string
}

/** The button below a list that is loaded page by page. It disappears after the last page. */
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
