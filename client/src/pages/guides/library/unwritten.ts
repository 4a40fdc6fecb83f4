import type { Guide } from './guide'

const NOTHING = { en: '', fr: '' }

/** In place of a text that is still to come. It goes with the last of them. */
export const UNWRITTEN: Pick<Guide, 'intro' | 'tldr' | 'sections' | 'faq' | 'callToAction'> = {
  intro: NOTHING,
  tldr: [],
  sections: [],
  faq: [],
  callToAction: { title: NOTHING, body: NOTHING, button: NOTHING },
}
