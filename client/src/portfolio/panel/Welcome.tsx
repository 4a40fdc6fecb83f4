import { ChartPie, Search } from 'lucide-react'
import { sendWindowEvent } from '../../services/windowEvents'
import { useLanguage } from '../../state/language/LanguageProvider'
import { useTexts } from '../../state/language/useTexts'
import { ImportOption } from '../csv/ImportControls'
import { useCloudAnswer } from '../page/useCloudAnswer'
import './panel.css'
import { TEXTS } from './texts'

/** For a person who has signed in and has no holdings yet. */
export function Welcome() {
  const { t } = useLanguage('portfolio')
  const text = useTexts(TEXTS)
  return (
    <div className="welcome">
      <ChartPie size={40} aria-hidden />
      <h3>{t('empty.welcome')}</h3>
      <p>{text.welcomeText}</p>
      {useCloudAnswer() === 'empty' && <p>{text.elsewhere}</p>}
      <button
        type="button"
        className="welcome__option"
        onClick={() => sendWindowEvent('talvo-focus-ticker-input')}
      >
        <Search size={20} aria-hidden />
        <span>
          <strong>{text.searchTicker}</strong>
          <small>{t('empty.option1Desc')}</small>
        </span>
      </button>
      <ImportOption />
      <p className="welcome__promise">{text.promise}</p>
    </div>
  )
}
