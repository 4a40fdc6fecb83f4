import { AllTools } from './AllTools'
import { Doors } from './Doors'
import { Download } from './Download'
import { LandingFaq } from './LandingFaq'
import { NoCatch } from './NoCatch'
import './sections.css'
import { ToolPicture } from './ToolPicture'
import type { OpenTool } from '../useOpenTool'
import { useArrival } from './useArrival'

export { Footer } from './Footer'

/** All that lies below the first screen. */
export function Sections({ onOpenTool }: { onOpenTool: OpenTool }) {
  useArrival()
  return (
    <>
      <section id="features" className="landing-section">
        <Doors onOpenTool={onOpenTool} />
        <AllTools onOpenTool={onOpenTool} />
        <ToolPicture onOpenTool={onOpenTool} />
      </section>
      <NoCatch />
      <LandingFaq />
      <Download />
    </>
  )
}
