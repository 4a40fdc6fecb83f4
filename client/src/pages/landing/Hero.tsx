import { Check } from 'lucide-react'
import { Link } from 'react-router'
import { BrandLogo } from '../../blocks/brand/BrandLogo'
import { APP_PATH } from '../../data/paths'
import { bilingual } from '../../lib/bilingual'
import { useTexts } from '../../state/language/useTexts'
import '../../ui/button/button.css'
import { ScenarioCarousel } from './carousel/ScenarioCarousel'
import './hero.css'
import type { OpenTool } from './useOpenTool'

const TEXTS = bilingual({
  label: { en: 'Hero', fr: 'Section principale' },
  badge: { en: 'Made in Canada', fr: 'Fait au Canada' },
  headline: { en: 'See your numbers', fr: 'Vois tes chiffres' },
  beforeDeciding: { en: 'before you decide.', fr: 'avant de décider.' },
  promise: {
    en: 'Rent or buy? Pay off the card or invest? Talvo runs your own numbers through the taxes you pay in Canada. In English and French, free and without ads.',
    fr: 'Louer ou acheter? Rembourser la carte ou investir? Talvo calcule avec tes chiffres à toi et les impôts que tu paies au Canada. En français et en anglais, gratuitement et sans pubs.',
  },
  tryIt: { en: 'Try it free →', fr: 'Essaie-le gratuitement →' },
  healthCheck: { en: 'Take the 90-second health check →', fr: 'Faire mon bilan en 90 s →' },
  trust: { en: 'It’s free, and it shows no ads.', fr: 'C’est gratuit, et il n’y a pas de pubs.' },
  verified: {
    en: 'Math verified yearly against CRA & Revenu Québec sources',
    fr: 'Calculs vérifiés chaque année avec les sources de l’ARC et de Revenu Québec',
  },
  caption: {
    en: 'Computed with real Canadian rules. Run yours in the app.',
    fr: 'Calculé avec les vraies règles canadiennes. Essaie avec tes chiffres dans l’app.',
  },
})

export function Hero({ onOpenTool }: { onOpenTool: OpenTool }) {
  const text = useTexts(TEXTS)
  return (
    <section className="hero" aria-label={text.label}>
      <div className="hero__words">
        <p className="hero__brand">
          <BrandLogo size={44} scope="viewport" animationId="landing-hero-logo" />
          <span className="hero__badge">{text.badge}</span>
        </p>
        <h1>
          {text.headline}
          <br />
          <em>{text.beforeDeciding}</em>
        </h1>
        <p className="hero__promise">{text.promise}</p>
        <div className="hero__ways">
          <Link className="btn btn-primary btn-md" to={APP_PATH}>
            {text.tryIt}
          </Link>
          <Link className="btn btn-secondary btn-md" to="/score">
            {text.healthCheck}
          </Link>
        </div>
        {[text.trust, text.verified].map((line) => (
          <p key={line} className="hero__trust">
            <Check size={16} aria-hidden />
            {line}
          </p>
        ))}
      </div>
      <figure className="hero__example">
        <ScenarioCarousel onOpenTool={onOpenTool} />
        <figcaption>{text.caption}</figcaption>
      </figure>
    </section>
  )
}
