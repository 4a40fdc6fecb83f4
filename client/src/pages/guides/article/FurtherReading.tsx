import type { GuideSlug } from '../../../data/guides'
import { VERIFIED_GROUPS } from '../../../data/verifiedGroups'
import { formatLongDate } from '../../../lib/format'
import { track } from '../../../services/analytics/track'
import { useLanguage } from '../../../state/language/LanguageProvider'
import type { Guide } from '../library/guide'
import { SUMMARIES } from '../library/summaries'
import { guidePath } from '../schema'
import { TEXTS } from '../texts'
import './furtherReading.css'

const OUTSIDE = { target: '_blank', rel: 'noopener noreferrer nofollow' }

/** When the guide's figures were last compared with their sources. The oldest of these dates is shown. */
function Verification({ ids }: { ids: NonNullable<Guide['verifiedGroups']> }) {
  const { language } = useLanguage()
  const text = TEXTS[language]
  const groups = ids
    .flatMap((id) => VERIFIED_GROUPS.filter((group) => group.id === id))
    .map(({ source, ...group }) => ({
      ...group,
      source: typeof source === 'string' ? source : source[language],
    }))
  const [earliest] = groups.map(({ verifiedOn }) => verifiedOn).sort()
  return (
    <section className="guide-verification" aria-label={text.verification}>
      <p>✓ {text.verified(formatLongDate(earliest, language))}</p>
      <ul>
        {groups.map(({ id, key, source }) => (
          <li key={id}>
            {key[language]}
            {source.startsWith('http') && (
              <>
                {' — '}
                <a href={source} {...OUTSIDE}>
                  {text.viewSource}
                </a>
              </>
            )}
          </li>
        ))}
      </ul>
    </section>
  )
}

/** Where the reader can go from here: other guides, and the official pages behind this one. */
export function FurtherReading({ slug, guide }: { slug: GuideSlug; guide: Guide }) {
  const { language } = useLanguage()
  const text = TEXTS[language]
  const { relatedGuides, sources = [], verifiedGroups = [] } = guide
  return (
    <>
      <nav className="guide-links" aria-label={text.related}>
        <h2>{text.continueReading}</h2>
        <ul>
          {relatedGuides.map((related) => (
            <li key={related}>
              <a
                href={guidePath(related)}
                onClick={() => track('guide_related_click', { from: slug, to: related })}
              >
                {SUMMARIES[related].heading[language]}
              </a>
            </li>
          ))}
        </ul>
      </nav>
      {sources.length > 0 && (
        <section className="guide-links" aria-label={text.sources}>
          <h2>{text.sources}</h2>
          <ul>
            {sources.map(({ url, label }) => (
              <li key={url.en}>
                <a href={url[language]} {...OUTSIDE}>
                  {label[language]}
                </a>
              </li>
            ))}
          </ul>
        </section>
      )}
      {verifiedGroups.length > 0 && <Verification ids={verifiedGroups} />}
    </>
  )
}
