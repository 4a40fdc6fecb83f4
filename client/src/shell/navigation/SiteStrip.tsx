import { ArrowLeft } from 'lucide-react'
import { PUBLIC_SITE_ORIGIN } from '../../data/buildSettings'
import { WEB_ROOT_PATH } from '../../data/paths'
import { usePageMark } from '../../lib/pageMark'
import { leavePage } from '../../services/hosts/leavePage'
import { useLanguage } from '../../state/language/LanguageProvider'
import './siteStrip.css'

/** A link back to the public pages, for browsers on a phone. */
export function SiteStrip() {
  const { language } = useLanguage()
  usePageMark('top-strip')
  const site = new URL(PUBLIC_SITE_ORIGIN).hostname
  return (
    <div className="site-strip">
      <button
        type="button"
        aria-label={language === 'fr' ? `Retour au site Talvo (${site})` : `Back to Talvo website (${site})`}
        onClick={() => leavePage(WEB_ROOT_PATH)}
      >
        <ArrowLeft size={14} aria-hidden />
        {site}
      </button>
    </div>
  )
}
