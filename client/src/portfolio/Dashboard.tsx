import { useTexts } from '../state/language/useTexts'
import { bilingual } from '../lib/bilingual'

const TEXTS = bilingual({ title: { en: 'Portfolio', fr: 'Portefeuille' } })

export function Dashboard() {
  const text = useTexts(TEXTS)
  return <h1 style={{ padding: 'var(--space-5)' }}>{text.title}</h1>
}
