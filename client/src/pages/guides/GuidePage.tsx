import { useParams } from 'react-router'
import { GUIDE_SLUGS, type GuideSlug, isGuideSlug } from '../../data/guides'
import { onDemand } from '../../lib/onDemand'
import { NotFoundPage } from '../notFound/NotFoundPage'
import { GuideArticle } from './article/GuideArticle'
import { GUIDE_MODULES } from './library/modules'

/** A guide's code and text are loaded when it is first shown. */
const article = (slug: GuideSlug) =>
  onDemand(async () => {
    const { GUIDE } = await GUIDE_MODULES[slug]()
    return () => <GuideArticle slug={slug} guide={GUIDE} />
  })

const ARTICLES = Object.fromEntries(GUIDE_SLUGS.map((slug) => [slug, article(slug)])) as Record<
  GuideSlug,
  ReturnType<typeof article>
>

export function GuidePage() {
  const { slug } = useParams()
  if (!isGuideSlug(slug)) return <NotFoundPage variant="guide" />
  const Article = ARTICLES[slug]
  return <Article />
}
