import { ChevronDown, X } from 'lucide-react'
import { useRef } from 'react'
import type { DataSourceWire } from '../../../data/wire/admin/dataSources'
import { useLanguage } from '../../../state/language/LanguageProvider'
import { Button } from '../../../ui/button/Button'
import '../../../ui/fields/fields.css'
import { type HealthGroup, sourceLabel } from '../records/healthGroup'
import { CompactSourceRow } from '../sources/CompactSourceRow'
import { SourceCard } from '../sources/SourceCard'
import type { SourceActions, SourceJobs } from '../sources/props'
import { ALL, type HealthState, isRunning } from '../state/healthState'
import './list.css'
import { TEXTS } from './texts'
import type { ListView } from './useListView'

/** Up to this many sources, a list needs no search field. */
const MAX_WITHOUT_FILTER = 5

interface SourceGroupProps {
  group: HealthGroup
  sources: readonly DataSourceWire[]
  state: HealthState
  actions: SourceActions
  view: ListView
}

const jobsOf = (state: HealthState, key: string): SourceJobs => ({
  isRefreshing: state.refreshAll !== null || isRunning(state, 'refresh', key),
  isApproving: isRunning(state, 'approve', ALL) || isRunning(state, 'approve', key),
  isRejecting: isRunning(state, 'reject', key),
  isReverting: isRunning(state, 'revert', key),
  isDownloading: isRunning(state, 'script', key),
  isUploading: isRunning(state, 'upload', key),
})

export function SourceGroup({ group, sources, state, actions, view }: SourceGroupProps) {
  const { language } = useLanguage()
  const text = TEXTS[language]
  const isCollapsed = view.isCollapsed(group)
  const title = `${text.groups[group]} (${sources.length})`
  const hasFilter = sources.length > MAX_WITHOUT_FILTER
  // Without the search field the search doesn't count: nobody would see why sources are missing.
  const search = hasFilter ? view.searchOf(group) : ''
  const wanted = search.trim().toLowerCase()
  const found = sources.filter((source) =>
    [sourceLabel(source, language), source.key].some((name) => name.toLowerCase().includes(wanted)),
  )
  return (
    <section className="health-group" data-group={group}>
      <div className="health-group__head">
        <h2>
          <button
            type="button"
            aria-expanded={!isCollapsed}
            aria-label={`${title} — ${isCollapsed ? text.expand : text.collapse}`}
            onClick={() => view.toggleGroup(group)}
          >
            <ChevronDown size={16} aria-hidden />
            {title}
          </button>
        </h2>
        {!isCollapsed && hasFilter && (
          <GroupFilter value={search} onChange={(next) => view.search(group, next)} />
        )}
      </div>
      {!isCollapsed && (
        <div className="health-group__sources">
          {found.length === 0 && <p className="health-none">{text.noMatch(search)}</p>}
          {found.map((source, position) => {
            const { key } = source
            const shared = { source, actions, jobs: jobsOf(state, key) }
            const toggle = () => view.toggleSource(key)
            return group === 'ok' && !view.isExpanded(key) ? (
              <CompactSourceRow key={key} {...shared} position={position} onExpand={toggle} />
            ) : (
              <SourceCard
                key={key}
                {...shared}
                environment={state.environment ?? 'dev'}
                onCollapse={group === 'ok' ? toggle : undefined}
              />
            )
          })}
        </div>
      )}
    </section>
  )
}

function GroupFilter({ value, onChange }: { value: string; onChange: (text: string) => void }) {
  const { language } = useLanguage()
  const text = TEXTS[language]
  const field = useRef<HTMLInputElement>(null)
  return (
    <div className="health-group__filter">
      <input
        ref={field}
        type="text"
        className="tool-input"
        placeholder={text.filter}
        aria-label={text.filterLabel}
        value={value}
        onChange={(event) => onChange(event.target.value)}
        onKeyDown={(event) => {
          if (event.key !== 'Escape' || !value) return
          event.preventDefault()
          onChange('')
        }}
      />
      {value && (
        <Button
          size="sm"
          iconOnly
          aria-label={text.clear}
          title={text.clearTitle}
          onClick={() => {
            onChange('')
            field.current?.focus()
          }}
        >
          <X size={14} aria-hidden />
        </Button>
      )}
    </div>
  )
}
