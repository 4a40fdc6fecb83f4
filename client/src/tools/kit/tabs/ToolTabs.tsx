import { type ComponentProps, type ReactNode, useId } from 'react'
import type { StorageKey } from '../../../data/storageKeys'
import type { ToolKey } from '../../../data/toolKeys'
import type { TabParameter } from '../../../state/backStack/historyEntry'
import { AnimatedTabPanel } from '../../../ui/panes/AnimatedTabPanel'
import { TabSelector } from '../../../ui/tabs/TabSelector'
import { useUrlParamState } from '../form/useUrlParamState'
import '../layout/layout.css'

interface TabState<T extends string> {
  tab: T
  choose: (tab: T) => void
  /** Connects the tabs with their panel, for screen readers. */
  id: string
}

interface ToolTabsOptions {
  /** The parameter in the page's address. A calculator with several rows of tabs needs one for each. */
  param?: TabParameter
  /** Remembers the tab for the next visit. */
  storageKey?: StorageKey
}

/**
 * The tabs of a calculator. It opens on the first; the address keeps a choice, so that Back leads to the one before, and
 * a reload or a copied link to the same.
 */
export function useToolTabs<const T extends string>(
  tool: ToolKey,
  tabs: readonly [T, ...T[]],
  { param = 'tab', storageKey }: ToolTabsOptions = {},
): TabState<T> {
  const [tab, choose] = useUrlParamState({
    tool,
    paramName: param,
    valid: tabs,
    defaultValue: tabs[0],
    storageKey,
  })
  return { tab, choose, id: useId() }
}

type ToolTabsProps<T extends string> = Omit<
  ComponentProps<typeof TabSelector<T>>,
  'value' | 'onChange' | 'idBase' | 'controls'
> & { tabs: TabState<T> }

export const ToolTabs = <T extends string>({ tabs, ...selector }: ToolTabsProps<T>) => (
  <TabSelector
    {...selector}
    value={tabs.tab}
    onChange={tabs.choose}
    idBase={`${tabs.id}-tab`}
    controls={`${tabs.id}-panel`}
  />
)

/** The panel that the tabs switch, with the same spacing as its column. */
export const ToolTabPanel = ({
  tabs,
  children,
}: {
  tabs: Pick<TabState<string>, 'tab' | 'id'>
  children: ReactNode
}) => (
  <AnimatedTabPanel
    value={tabs.tab}
    panelId={`${tabs.id}-panel`}
    ariaLabelledby={`${tabs.id}-tab-${tabs.tab}`}
  >
    <div className="tool-tab-panel">{children}</div>
  </AnimatedTabPanel>
)
