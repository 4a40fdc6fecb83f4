import { useEffect } from 'react'
import { Link } from 'react-router'
import type { AutomatedSystemKey } from '../../../blocks/automatedDecision/AdmNoticePill'
import { buildBreadcrumbList, HOME_NAMES } from '../../../blocks/headTags/structuredData'
import { useHeadTags } from '../../../blocks/headTags/useHeadTags'
import { CONTACT } from '../../../data/buildSettings'
import { WEB_ROOT_PATH } from '../../../data/paths'
import { prefersReducedMotion } from '../../../lib/reducedMotion'
import { useLanguage } from '../../../state/language/LanguageProvider'
import { Breadcrumb } from '../../frame/Breadcrumb'
import { ReadingPage } from '../../frame/ReadingPage'
import { MailLink } from '../MailLink'
import './automatedDecisions.css'
import { AutomatedSystemSection, SYSTEM_NAMES } from './AutomatedSystemSection'
import { AUTOMATED_SYSTEMS } from './systems'
import { TEXTS } from './texts'

const PATH = '/about/automated-decisions'
const SYSTEMS = Object.keys(AUTOMATED_SYSTEMS) as AutomatedSystemKey[]

/**
 * When the browser looks for the section that the address names, the page isn't drawn yet. So it is scrolled to later.
 */
const SCROLL_DELAY_MS = 100

function useLinkedSection() {
  useEffect(() => {
    const section = document.getElementById(window.location.hash.slice(1))
    if (!section) return
    const timer = setTimeout(
      () => section.scrollIntoView({ behavior: prefersReducedMotion() ? 'auto' : 'smooth', block: 'start' }),
      SCROLL_DELAY_MS,
    )
    return () => clearTimeout(timer)
  }, [])
}

/** Which results count as automated decisions, how each is worked out, and what a person may ask for. */
export function AutomatedDecisionsPage() {
  const { language } = useLanguage()
  const text = TEXTS[language]
  useHeadTags({
    title: text.title,
    description: text.description,
    path: PATH,
    schema: [
      buildBreadcrumbList(HOME_NAMES[language], [
        { name: text.about, path: '/about' },
        { name: text.crumb, path: PATH },
      ]),
    ],
  })
  useLinkedSection()
  const paragraphs = (all: readonly string[]) => all.map((paragraph) => <p key={paragraph}>{paragraph}</p>)
  return (
    <ReadingPage>
      <article className="automated-decisions">
        <Breadcrumb>
          <Link to={WEB_ROOT_PATH}>{HOME_NAMES[language]}</Link>
          <Link to="/about">{text.about}</Link>
          <span>{text.crumb}</span>
        </Breadcrumb>
        <h1>{text.heading}</h1>
        <p>{text.lead}</p>

        <h2>{text.whatHeading}</h2>
        {paragraphs(text.what)}

        <h2>{text.systemsHeading}</h2>
        <ul>
          {SYSTEMS.map((system) => (
            <li key={system}>
              {/* With the path, since a `base` element makes the browser resolve "#…" alone to the first page. */}
              <a href={`${PATH}#${system}`}>{SYSTEM_NAMES[language][system]}</a> — {text[system]}
            </li>
          ))}
        </ul>
        {SYSTEMS.map((system) => (
          <AutomatedSystemSection key={system} system={system} />
        ))}

        <h2>{text.rightsHeading}</h2>
        <h3>{text.informedHeading}</h3>
        <p>{text.informed}</p>
        <h3>{text.explanationHeading}</h3>
        <p>{text.explanation}</p>

        <h2>{text.assessmentHeading}</h2>
        <p>
          {text.assessment}
          <MailLink to={CONTACT.privacy} />.
        </p>

        <h2>{text.agentsHeading}</h2>
        {paragraphs(text.agents)}

        <footer>
          {text.closing}
          <Link to="/privacy">{text.policy}</Link>.
        </footer>
      </article>
    </ReadingPage>
  )
}
