import { PlainPage } from '../../blocks/plainPage/PlainPage'
import { bilingual } from '../../lib/bilingual'
import { useTexts } from '../../state/language/useTexts'

const TITLE = { en: 'This page doesn’t exist', fr: 'Cette page n’existe pas' }
const TEXTS = bilingual({
  hint: {
    en: 'The address may have changed, or have a letter too many.',
    fr: 'L’adresse a peut-être changé, ou contient une lettre de trop.',
  },
})

export function NotFoundPage() {
  const text = useTexts(TEXTS)
  return (
    <PlainPage title={TITLE}>
      <p>{text.hint}</p>
    </PlainPage>
  )
}
