import type { ReactNode } from 'react'
import { PublicHeader } from './PublicHeader'
import './publicPage.css'
import './readingPage.css'

/** A public page to read: one column of headings, paragraphs and lists under the header. */
export const ReadingPage = ({ children }: { children: ReactNode }) => (
  <>
    <PublicHeader />
    <main id="main-content" tabIndex={-1} className="public-page reading-page">
      {children}
    </main>
  </>
)
