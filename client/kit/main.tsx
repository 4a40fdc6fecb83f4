// A page for developers that shows all components of the kit in all their states. It isn't part of a release.
import { type ComponentType, StrictMode, Suspense } from 'react'
import { createRoot } from 'react-dom/client'
import '../src/ui/tokens.css'
import '../src/ui/fonts.css'
import '../src/ui/base.css'
import { Preferences } from '../src/shell/Preferences'
import { handleBack } from '../src/state/backStack/backStack'
import { initialLanguage } from '../src/state/language/initialLanguage'
import { loadTexts } from '../src/state/language/loadedTexts'
import './kit.css'
import { PreferencesBar } from './PreferencesBar'

/**
 * `title` is the React key and the source of the element id and link target, so titles must differ
 * even after `anchorOf`.
 */
export interface KitSection {
  title: string
  order: number
  Section: ComponentType
}

/**
 * Eager loading runs the section modules at startup. The type argument is not checked at run time,
 * so a .tsx file directly in `sections` must export `section`, or the sort fails on reading
 * `order`. Equal orders keep the glob's sequence, as the sort is stable.
 */
const sections = Object.values(import.meta.glob<{ section: KitSection }>('./sections/*.tsx', { eager: true }))
  .map(({ section }) => section)
  .sort((a, b) => a.order - b.order)

// Does the same as the phone's and the browser's Back, for manual and automatic tests.
window.addEventListener('kit-back', () => void handleBack())

/**
 * A run of non-word characters becomes one hyphen: "Colours, type and shapes" gives
 * "colours-type-and-shapes".
 */
const anchorOf = (title: string) => title.toLowerCase().replace(/\W+/g, '-')

// Rendering waits for this, so the first render comes after the shell texts have loaded.
await loadTexts(initialLanguage(), 'shell')
// Separate Suspense boundaries keep the other sections visible while one is waiting.
createRoot(document.getElementById('root') as HTMLElement).render(
  <StrictMode>
    <Preferences>
      <PreferencesBar />
      <nav className="kit-nav" aria-label="Sections">
        {sections.map(({ title }) => (
          <a key={title} href={`#${anchorOf(title)}`}>
            {title}
          </a>
        ))}
      </nav>
      <main className="kit">
        <h1>Talvo kit</h1>
        {sections.map(({ title, Section }) => (
          <section
            key={title}
            id={anchorOf(title)}
            className="kit-section"
            aria-labelledby={`${anchorOf(title)}-title`}
          >
            <h2 id={`${anchorOf(title)}-title`}>{title}</h2>
            <Suspense fallback={null}>
              <Section />
            </Suspense>
          </section>
        ))}
      </main>
    </Preferences>
  </StrictMode>,
)
