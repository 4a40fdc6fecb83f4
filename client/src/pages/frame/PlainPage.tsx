import type { ReactNode } from 'react'
import { usePageTitle } from '../../blocks/headTags/usePageTitle'
import type { Bilingual } from '../../lib/bilingual'
import { ReadingPage } from './ReadingPage'

/** A public page of a few words. */
export function PlainPage({ title, children }: { title: Bilingual; children?: ReactNode }) {
  const heading = usePageTitle(title)
  return (
    <ReadingPage>
      <h1>{heading}</h1>
      {children}
    </ReadingPage>
  )
}
