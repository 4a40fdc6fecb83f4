import { Link } from 'react-router'
import { useLanguageToggle } from '../../../blocks/language/useLanguageToggle'
import { APP_PATH } from '../../../data/paths'
import { bilingual } from '../../../lib/bilingual'
import { useLanguage } from '../../../state/language/LanguageProvider'
import { useTexts } from '../../../state/language/useTexts'
import { scrollToSection } from '../../frame/scrollToSection'
import './footer.css'

const TEXTS = bilingual({
  tagline: {
    en: 'Canadian personal finance, figured out.',
    fr: 'Les finances personnelles canadiennes, enfin claires.',
  },
  calculators: { en: 'Calculators', fr: 'Calculateurs' },
  portfolio: { en: 'Portfolio Tracker', fr: 'Suivi de portefeuille' },
  download: { en: 'Download', fr: 'Télécharger' },
  faq: { en: 'FAQ', fr: 'FAQ' },
  about: { en: 'About', fr: 'À propos' },
  disclaimer: {
    en: 'Talvo makes estimates, for information only. It gives no financial, investment, tax or legal advice, and its results are approximate: talk to a qualified advisor before you decide.',
    fr: 'Talvo fait des estimations, à titre d’information seulement. Ce ne sont pas des conseils financiers, fiscaux, juridiques ou de placement, et les résultats sont approximatifs\u00a0: parles-en à un conseiller qualifié avant de décider.',
  },
  rights: {
    en: '© Talvo Finance Inc. All rights reserved.',
    fr: '© Talvo Finance Inc. Tous droits réservés.',
  },
})

const OTHER_LANGUAGE = { en: { lang: 'fr', name: 'Français' }, fr: { lang: 'en', name: 'English' } }

export function Footer() {
  const { t } = useLanguage()
  const text = useTexts(TEXTS)
  const { language, toggle } = useLanguageToggle()
  const other = OTHER_LANGUAGE[language]
  const toSection = (id: string, label: string) => (
    <button type="button" onClick={() => scrollToSection(id)}>
      {label}
    </button>
  )
  return (
    <footer className="landing-footer">
      <div className="landing-footer__columns">
        <div>
          <p className="landing-footer__brand">
            <img src="/favicon.svg" alt="" width="28" height="28" />
            Talvo
          </p>
          <p>{text.tagline}</p>
        </div>
        <div>
          <h2>{t('nav.tools')}</h2>
          {toSection('features', text.calculators)}
          {toSection('features', text.portfolio)}
          <Link to={APP_PATH}>{t('footer.openApp')}</Link>
          {toSection('download', text.download)}
        </div>
        <div>
          <h2>{t('footer.product')}</h2>
          {toSection('faq', text.faq)}
          <Link to="/about">{text.about}</Link>
          <button type="button" lang={other.lang} onClick={toggle}>
            🇨🇦 {other.name}
          </button>
        </div>
        <div>
          <h2>{t('footer.legal')}</h2>
          <a href="/privacy">{t('legal.privacyPolicy')}</a>
          <a href="/terms">{t('legal.termsOfUse')}</a>
          <p className="landing-footer__disclaimer">{text.disclaimer}</p>
        </div>
      </div>
      <p className="landing-footer__end">
        <span>{text.rights}</span>
        <span>{t('footer.noAdvice')}</span>
      </p>
    </footer>
  )
}
