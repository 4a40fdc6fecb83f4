import { Link } from 'react-router'
import { useHeadTags } from '../../../blocks/headTags/useHeadTags'
import type { GuideSlug } from '../../../data/guides'
import { WEB_ROOT_PATH } from '../../../data/paths'
import { formatLongDate } from '../../../lib/format'
import { track } from '../../../services/analytics/track'
import { linkToTool } from '../../../state/backStack/historyEntry'
import { useLanguage } from '../../../state/language/LanguageProvider'
import '../../../ui/button/button.css'
import '../../../ui/surface/surface.css'
import { Breadcrumb } from '../../frame/Breadcrumb'
import '../../frame/publicPage.css'
import { ReadingPage } from '../../frame/ReadingPage'
import { useViewReport } from '../../frame/useViewReport'
import type { Guide } from '../library/guide'
import { SUMMARIES } from '../library/summaries'
import { GUIDES_PATH, guidePath, guideSchema } from '../schema'
import { TEXTS } from '../texts'
import { Block } from './Block'
import { FurtherReading } from './FurtherReading'
import './guideArticle.css'
import { Questions } from './Questions'

interface GuideProps {
  slug: GuideSlug
  guide: Guide
}

/** Who wrote it, when, and how. */
function Byline({ guide: { updated, published = updated } }: Pick<GuideProps, 'guide'>) {
  const { language } = useLanguage()
  const text = TEXTS[language]
  const day = (date: string) => <time dateTime={date}>{formatLongDate(date, language)}</time>
  return (
    <>
      <div className="guide__byline" role="group" aria-label={text.meta}>
        <span>{text.author}</span>
        {published !== updated && (
          <span>
            {text.published} {day(published)}
          </span>
        )}
        <span>
          {text.updated} {day(updated)}
        </span>
      </div>
      <p className="guide__made" role="note" aria-label={text.howMade}>
        {text.made}
      </p>
    </>
  )
}

/** Links to the calculator that fits the guide, and to a first step for anyone who doesn't know where to begin. */
function NextSteps({ slug, guide: { callToAction, relatedTool } }: GuideProps) {
  const { language } = useLanguage()
  const text = TEXTS[language]
  return (
    <div className="guide__steps">
      <section className="surface-flat">
        <h2>{callToAction.title[language]}</h2>
        <p>{callToAction.body[language]}</p>
        <Link
          className="btn btn-primary btn-md"
          {...linkToTool(relatedTool)}
          onClick={() => track('guide_cta_click', { slug, tool: relatedTool })}
        >
          {callToAction.button[language]} →
        </Link>
      </section>
      <section className="surface-flat">
        <h2>{text.startTitle}</h2>
        <p>{text.startBody}</p>
        <Link className="btn btn-secondary btn-md" to="/score">
          {text.startButton} →
        </Link>
      </section>
    </div>
  )
}

export function GuideArticle({ slug, guide }: GuideProps) {
  const { language } = useLanguage()
  const text = TEXTS[language]
  const { title, heading, description } = SUMMARIES[slug]
  useViewReport('guide_viewed', { slug, language })
  useHeadTags({
    title: `${title[language]} | Talvo`,
    description: description[language],
    path: guidePath(slug),
    schema: guideSchema(slug, guide, language),
  })
  return (
    <ReadingPage>
      <article className="guide">
        <Breadcrumb>
          <Link to={WEB_ROOT_PATH}>{text.home}</Link>
          <Link to={GUIDES_PATH}>{text.guides}</Link>
          <span aria-current="page">{heading[language]}</span>
        </Breadcrumb>
        <h1>{heading[language]}</h1>
        <Byline guide={guide} />
        <p className="guide__intro">{guide.intro[language]}</p>
        {guide.tldr.length > 0 && (
          <section className="guide__short surface-flat" aria-label={text.inShort}>
            <h2>{text.shortVersion}</h2>
            <ul>
              {guide.tldr.map((point) => (
                <li key={point.en}>{point[language]}</li>
              ))}
            </ul>
          </section>
        )}
        {guide.sections.map((section) => (
          <section key={section.heading.en}>
            <h2>{section.heading[language]}</h2>
            {section.body.map((block, index) => (
              <Block key={index} block={block} />
            ))}
          </section>
        ))}
        <NextSteps slug={slug} guide={guide} />
        <Questions items={guide.faq} />
        <FurtherReading slug={slug} guide={guide} />
        <footer className="public-page__end">{text.disclaimer}</footer>
      </article>
    </ReadingPage>
  )
}
