import { bilingual } from '../../lib/bilingual'
import { useAuth } from '../../state/auth/authContext'
import { useTexts } from '../../state/language/useTexts'
import './greeting.css'

const TEXTS = bilingual({ greeting: { en: 'Hi', fr: 'Bonjour' } })

/** Greets the person who is signed in, above the title of a view. Keeps its place free until their name is known. */
export function Greeting() {
  const text = useTexts(TEXTS)
  const { user, profile } = useAuth()
  const [name] = (profile?.display_name?.trim() || profile?.username?.trim() || '').split(/\s+/)
  if (name) {
    return (
      <p className="greeting">
        {text.greeting}, <strong data-ph-mask="words">{name}</strong>
      </p>
    )
  }
  return user && !profile ? (
    <p className="greeting" aria-hidden>
      {'\u00a0'}
    </p>
  ) : null
}
