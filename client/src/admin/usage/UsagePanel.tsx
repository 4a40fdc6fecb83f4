import type { ReactNode } from 'react'
import '../../ui/surface/surface.css'
import { InfoTip } from '../../ui/tooltip/InfoTip'
import { PANELS } from './texts'
import './usage.css'

/** The panel of one service or question, with an explanation of its figures behind an icon. */
export const UsagePanel = ({ of, children }: { of: keyof typeof PANELS; children: ReactNode }) => (
  <section className="surface-flat usage-panel">
    <h2 aria-label={PANELS[of].title}>
      {PANELS[of].title}
      <InfoTip text={PANELS[of].help} />
    </h2>
    {children}
  </section>
)
