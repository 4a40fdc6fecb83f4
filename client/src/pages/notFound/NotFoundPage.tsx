import { useEffect, useEffectEvent } from 'react'
import { useHeadTags } from '../../blocks/headTags/useHeadTags'
import { APP_PATH, WEB_ROOT_PATH } from '../../data/paths'
import { track } from '../../services/analytics/track'
import { useLanguage } from '../../state/language/LanguageProvider'
import { useTexts } from '../../state/language/useTexts'
import '../../ui/button/button.css'
import { PublicHeader } from '../frame/PublicHeader'
import { referrerHost, segmentOf } from './missedAddress'
import './notFound.css'
import { TEXTS } from './texts'

const EXITS = { home: WEB_ROOT_PATH, guides: '/guides', tools: APP_PATH }

const VARIANTS = {
  default: { body: 'body', exits: ['home', 'guides', 'tools'] },
  /** Shown for a guide that doesn't exist. */
  guide: { body: 'guideBody', exits: ['guides', 'home', 'tools'] },
} as const

export function NotFoundPage({ variant = 'default' }: { variant?: keyof typeof VARIANTS }) {
  const text = useTexts(TEXTS)
  const { language } = useLanguage()
  const { body, exits } = VARIANTS[variant]
  useHeadTags({
    title: text.pageTitle,
    description: text.description,
    path: '/not-found',
    isIndexed: false,
  })
  const report = useEffectEvent(() =>
    track('page_not_found', {
      segment: segmentOf(window.location.pathname),
      referrer_host: referrerHost(),
      language,
      variant,
    }),
  )
  useEffect(() => report(), [])
  return (
    <>
      <PublicHeader />
      <main id="main-content" tabIndex={-1} className="not-found">
        <h1>{text.title}</h1>
        <p>{text[body]}</p>
        <nav aria-label={text.exits}>
          {exits.map((target) => (
            <a
              key={target}
              className="btn btn-secondary btn-md"
              href={EXITS[target]}
              onClick={() => track('page_not_found_exit', { target, language })}
            >
              {text[target]}
            </a>
          ))}
        </nav>
        <small>{text.ps}</small>
      </main>
    </>
  )
}
