import { useState } from 'react'
import type { AdminUserWire } from '../../data/wire/admin/users'
import { useDebounced } from '../../lib/useDebounced'
import { useLanguage } from '../../state/language/LanguageProvider'
import { useTexts } from '../../state/language/useTexts'
import { Segmented } from '../../ui/segmented/Segmented'
import { callAdmin } from '../api/callAdmin'
import { type Page, usePages } from '../api/usePages'
import { AdminTab } from '../kit/AdminTab'
import { LoadMore } from '../kit/LoadMore'
import { SkeletonTable } from '../kit/Skeletons'
import { EmptyState, ErrorState } from '../kit/states'
import { SearchField, Toolbar } from '../kit/Toolbar'
import { TEXTS, USER_FILTER_LABELS } from './texts'
import { UnconfirmedCleanup } from './UnconfirmedCleanup'
import { UserTable } from './UserTable'

const TYPING_PAUSE_MS = 300

type UserFilter = keyof typeof USER_FILTER_LABELS
const FILTERS = Object.keys(USER_FILTER_LABELS) as UserFilter[]

const PASSES: Record<UserFilter, (user: AdminUserWire) => boolean> = {
  all: () => true,
  active: ({ suspended_at }) => !suspended_at,
  suspended: ({ suspended_at }) => Boolean(suspended_at),
}

function useUsers(search: string) {
  return usePages(search, async (cursor?: string) => {
    const answer = await callAdmin('GET /admin/users', { query: { search, cursor } })
    if (!answer.ok) return answer
    const { users, nextCursor, hasMore } = Array.isArray(answer.data)
      ? { users: answer.data, nextCursor: null, hasMore: false }
      : answer.data
    const page: Page<AdminUserWire, string> = { items: users, next: hasMore ? nextCursor : null }
    return { ok: true, data: page }
  })
}

/** Everybody who has an account. */
export function AdminUsers() {
  const text = useTexts(TEXTS)
  const { language } = useLanguage()
  const [search, setSearch] = useState('')
  const [filter, setFilter] = useState<UserFilter>('all')
  const [openId, setOpenId] = useState<string | null>(null)
  const asked = useDebounced(search, TYPING_PAUSE_MS)
  const pages = useUsers(asked)
  const { items, error, isLoading, reload } = pages

  return (
    <AdminTab title={text.title}>
      <Toolbar>
        <SearchField label={text.search} placeholder={text.searchHint} value={search} onChange={setSearch} />
        <Segmented
          label={text.filter}
          options={FILTERS.map((key) => ({ key, label: USER_FILTER_LABELS[key][language] }))}
          value={filter}
          onChange={setFilter}
        />
      </Toolbar>
      <UnconfirmedCleanup onDone={reload} />
      {error !== null ? (
        <ErrorState title={text.failed} message={error} onRetry={reload} retryLabel={text.retry} />
      ) : items ? (
        <UserTable
          users={items.filter(PASSES[filter])}
          isLoading={isLoading}
          openId={openId}
          onOpen={setOpenId}
          onChange={reload}
        />
      ) : (
        <SkeletonTable rows={8} columns={6} />
      )}
      {items?.length === 0 && !isLoading && error === null && (
        <EmptyState
          title={asked ? text.noMatch : text.nobody}
          description={asked ? text.noMatchHint(asked) : text.nobodyHint}
        />
      )}
      <LoadMore pages={pages} label={text.loadMore} loadingLabel={text.loading} />
    </AdminTab>
  )
}
