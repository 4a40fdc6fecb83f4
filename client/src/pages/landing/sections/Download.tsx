import { Link } from 'react-router'
import { DOWNLOAD_BASE_URL } from '../../../data/buildSettings'
import { APP_PATH } from '../../../data/paths'
import { useLanguage } from '../../../state/language/LanguageProvider'
import '../../../ui/button/button.css'
import '../../../ui/reveal/reveal.css'
import './download.css'
import './sections.css'

const TEXTS = {
  en: {
    title: 'Give it a shot',
    line: 'It’s free and takes about 10 seconds to start.',
    open: 'Open app →',
    files: {
      'Talvo-latest.apk': 'Android (APK)',
      'Talvo-Setup.exe': 'Windows (installer)',
      'Talvo-Portable.exe': 'Windows (portable)',
    },
  },
  fr: {
    title: 'Essaie-le',
    line: 'C’est gratuit et ça prend environ 10 secondes pour commencer.',
    open: 'Ouvrir l’app →',
    files: {
      'Talvo-latest.apk': 'Android (APK)',
      'Talvo-Setup.exe': 'Windows (installateur)',
      'Talvo-Portable.exe': 'Windows (portable)',
    },
  },
}

export function Download() {
  const { language } = useLanguage()
  const text = TEXTS[language]
  return (
    <section id="download" className="landing-section landing-download">
      <h2 className="reveal">{text.title}</h2>
      <p className="landing-section__what">{text.line}</p>
      <Link className="btn btn-primary btn-md" to={APP_PATH}>
        {text.open}
      </Link>
      <ul className="landing-download__files">
        {Object.entries(text.files).map(([file, label]) => (
          <li key={file}>
            <a href={`${DOWNLOAD_BASE_URL}/${file}`} target="_blank" rel="noopener noreferrer">
              ↓ {label}
            </a>
          </li>
        ))}
      </ul>
    </section>
  )
}
