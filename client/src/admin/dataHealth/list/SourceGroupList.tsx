import { useLanguage } from '../../../state/language/LanguageProvider'
import { HEALTH_GROUPS, healthGroupOf, sourceLabel } from '../records/healthGroup'
import type { SourceActions } from '../sources/props'
import { type HealthState, isFetched } from '../state/healthState'
import './list.css'
import { SourceGroup } from './SourceGroup'
import { TEXTS } from './texts'
import type { ListView } from './useListView'

interface SourceGroupListProps {
  state: HealthState
  actions: SourceActions
  view: ListView
}

/** The sources that are fetched, by what has to be done about them. */
export function SourceGroupList({ state, actions, view }: SourceGroupListProps) {
  const { language } = useLanguage()
  const sources = state.sources
    .filter(isFetched)
    .toSorted((a, b) => sourceLabel(a, language).localeCompare(sourceLabel(b, language), language))
  const groups = HEALTH_GROUPS.filter((group) => view.group === null || view.group === group)
    .map((group) => ({ group, members: sources.filter((source) => healthGroupOf(source) === group) }))
    .filter(({ members }) => members.length > 0)
  if (groups.length === 0) {
    return view.group && <p className="health-none">{TEXTS[language].noSource}</p>
  }
  return groups.map(({ group, members }) => (
    <SourceGroup key={group} group={group} sources={members} state={state} actions={actions} view={view} />
  ))
}
