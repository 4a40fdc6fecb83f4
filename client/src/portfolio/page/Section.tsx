import type { ReactNode } from 'react'
import { LazySection } from '../../blocks/errorBoundary/LazySection'
import { useTexts } from '../../state/language/useTexts'
import { AnimatedPanelSlot } from '../../ui/collapsible/AnimatedPanelSlot'
import { CollapsibleSection } from '../../ui/collapsible/PanelHeading'
import { PanelPill } from '../../ui/collapsible/PanelPill'
import { TEXTS } from './texts'
import type { DashboardSection, useSections } from './useSections'

interface SectionProps {
  name: DashboardSection
  sections: ReturnType<typeof useSections>
  icon: ReactNode
  label: string
  /** The room that is kept while the section's code is loading. */
  heightPx?: number
  children: ReactNode
}

/** A part of the dashboard that can be closed. */
export function Section({ name, sections, icon, label, heightPx, children }: SectionProps) {
  const text = useTexts(TEXTS)
  const toggle = () => sections.toggle(name)
  return (
    <AnimatedPanelSlot
      collapsed={sections.isCollapsed(name)}
      pill={<PanelPill icon={icon} label={label} title={text.expand} onOpen={toggle} />}
    >
      <CollapsibleSection onToggle={toggle}>
        {heightPx ? <LazySection heightPx={heightPx}>{children}</LazySection> : children}
      </CollapsibleSection>
    </AnimatedPanelSlot>
  )
}
