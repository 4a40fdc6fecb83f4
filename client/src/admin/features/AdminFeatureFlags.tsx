import { ChevronRight, Plus } from 'lucide-react'
import { useId, useRef, useState } from 'react'
import { Button } from '../../ui/button/Button'
import { useFocusReturn } from '../../ui/overlay/useFocusReturn'
import '../../ui/surface/surface.css'
import { AdminTab } from '../kit/AdminTab'
import { SkeletonTable } from '../kit/Skeletons'
import { EmptyState, ErrorState } from '../kit/states'
import { SearchField } from '../kit/Toolbar'
import { CreateGroup } from './CreateGroup'
import './featureFlags.css'
import { FeatureTable } from './FeatureTable'
import { type EditedGroup, GroupCard } from './GroupCard'
import { TEXTS } from './texts'
import { byGroup, cleanQuery, findFeatures, groupsIn } from './tree'
import { useFeatureFlags } from './useFeatureFlags'

/** Stands for "all features" among the keys of open groups. No group has such a key. */
const ALL_FEATURES = '__all_features__'

/** Puts the features into groups, which the calculators' hub follows. */
export function AdminFeatureFlags() {
  const flags = useFeatureFlags()
  const [search, setSearch] = useState('')
  const [isCreating, setIsCreating] = useState(false)
  const [opened, setOpened] = useState<ReadonlySet<string>>(new Set())
  const [editing, setEditing] = useState<EditedGroup | null>(null)
  const allId = useId()
  const addRef = useRef<HTMLButtonElement>(null)
  useFocusReturn(isCreating, addRef)

  const { features, groups, isLoading, failure } = flags
  const isEmpty = features.length === 0 && groups.length === 0
  const isFirstLoad = isLoading && isEmpty
  const query = cleanQuery(search)
  const found = findFeatures(features, query)
  const isAllOpen = opened.has(ALL_FEATURES)
  const toggle = (key: string) =>
    setOpened((now) => new Set(now.has(key) ? [...now].filter((other) => other !== key) : [...now, key]))

  return (
    <AdminTab
      title={TEXTS.title}
      lang="en"
      actions={
        !failure &&
        !isFirstLoad && (
          <Button ref={addRef} aria-expanded={isCreating} onClick={() => setIsCreating(!isCreating)}>
            {!isCreating && <Plus size={16} aria-hidden />}
            {isCreating ? TEXTS.cancel : TEXTS.addGroup}
          </Button>
        )
      }
    >
      {failure && <ErrorState title={TEXTS.failed} message={failure} onRetry={flags.retry} />}
      {!failure && isFirstLoad && <SkeletonTable rows={8} columns={4} />}
      {/* Hidden, not removed, so that it keeps what was typed. */}
      <div className="flag-list" hidden={failure !== null || isFirstLoad}>
        <SearchField
          label={TEXTS.search}
          placeholder={TEXTS.searchPlaceholder}
          value={search}
          onChange={setSearch}
        />
        <CreateGroup
          isOpen={isCreating}
          groups={groups}
          create={flags.create}
          onCreated={() => setIsCreating(false)}
        />
        {groupsIn(groups, null).map((group) => (
          <GroupCard
            key={group.key}
            group={group}
            flags={flags}
            features={found}
            isSearching={query !== ''}
            opened={opened}
            toggle={toggle}
            editing={editing}
            setEditing={setEditing}
          />
        ))}
        <section className="surface-flat flag-group">
          <button
            type="button"
            className="flag-group__toggle flag-group__toggle--all"
            aria-expanded={isAllOpen}
            aria-controls={allId}
            onClick={() => toggle(ALL_FEATURES)}
          >
            <ChevronRight size={16} aria-hidden />
            <span>
              <strong>{TEXTS.allFeatures}</strong> <span>{TEXTS.allFeaturesHint}</span>
            </span>
            <span className="flag-group__count">
              {TEXTS.total(features.length, found.filter(({ group_key }) => !group_key).length)}
            </span>
          </button>
          <div id={allId} className="flag-group__body" hidden={!isAllOpen}>
            {isAllOpen && <FeatureTable label={TEXTS.allFeatures} features={byGroup(found)} flags={flags} />}
          </div>
        </section>
        {!isLoading && isEmpty && <EmptyState title={TEXTS.emptyTitle} description={TEXTS.emptyHint} />}
      </div>
    </AdminTab>
  )
}
