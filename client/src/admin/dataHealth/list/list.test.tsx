// @vitest-environment jsdom
import { fireEvent, render, screen } from '@testing-library/react'
import { expect, test } from 'vitest'
import type { DataSourceWire } from '../../../data/wire/admin/dataSources'
import { LanguageProvider } from '../../../state/language/LanguageProvider'
import type { SourceActions } from '../sources/props'
import { EMPTY_HEALTH } from '../state/healthState'
import { SourceGroupList } from './SourceGroupList'
import { useListView } from './useListView'

const waiting = ['AB', 'BC', 'MB', 'NB', 'NS', 'QC'].map(
  (label): DataSourceWire => ({
    key: label,
    label,
    labelFr: label,
    shape: 'scalars',
    fields: [],
    sourceName: 'Province',
    localFetch: false,
    stale: false,
    stalenessThresholdDays: 7,
    hasPatch: false,
    revertable: false,
    state: { status: 'pending', latest_snapshot_id: null, last_fetched_at: null, last_fetched_by: null },
  }),
)

function List({ sources }: { sources: readonly DataSourceWire[] }) {
  const view = useListView()
  return <SourceGroupList state={{ ...EMPTY_HEALTH, sources }} actions={{} as SourceActions} view={view} />
}

test('a group that has become short enough to lose its filter shows all of its sources', () => {
  const { rerender } = render(<List sources={waiting} />, { wrapper: LanguageProvider })
  const cards = () => screen.queryAllByRole('heading', { level: 3 }).length
  expect(cards()).toBe(6)
  fireEvent.change(screen.getByLabelText('Filter sources in this group'), { target: { value: 'qc' } })
  expect(cards()).toBe(1)
  rerender(<List sources={waiting.slice(0, 5)} />)
  expect(cards()).toBe(5)
})
