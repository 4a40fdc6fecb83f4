import { Link } from 'react-router'
import { useHeadTags } from '../../blocks/headTags/useHeadTags'
import { APP_PATH } from '../../data/paths'
import type { QuoteWire } from '../../data/wire/market'
import { formatInCurrency, formatSignedPercent } from '../../lib/format'
import { apiFetch } from '../../services/backend/apiFetch'
import { errorMessage } from '../../services/backend/errorCatalogue'
import { useLanguage } from '../../state/language/LanguageProvider'
import { useTexts } from '../../state/language/useTexts'
import { useRequest } from '../../state/request/useRequest'
import { Button } from '../../ui/button/Button'
import '../../ui/button/button.css'
import { passFocusOn } from '../../ui/overlay/focus'
import '../../ui/surface/surface.css'
import './landing.css'
import { TEXTS } from './texts'

const FUND = 'XEQT.TO'

function FundPrice() {
  const text = useTexts(TEXTS)
  const { language } = useLanguage()
  const quote = useRequest(FUND, () => apiFetch<QuoteWire>(`/quote/${FUND}`))

  if (quote.error) {
    return (
      <div role="alert">
        <p className="landing__note">{errorMessage(quote.error.code, language)}</p>
        <Button
          variant="secondary"
          onClick={() => {
            passFocusOn()
            quote.reload()
          }}
        >
          {text.tryAgain}
        </Button>
      </div>
    )
  }
  if (!quote.data) return <p className="landing__note">{text.loading}</p>
  const { name, price, previousClose, currency = 'CAD' } = quote.data
  const changePercent = previousClose ? (price / previousClose - 1) * 100 : 0
  return (
    <>
      <p className="landing__fund">{name}</p>
      <p className="landing__price">{formatInCurrency(price, currency, language, 2, { narrow: true })}</p>
      <p className="landing__change" data-loss={changePercent < 0}>
        {formatSignedPercent(changePercent, language)}
        <span className="landing__note">{text.today}</span>
      </p>
    </>
  )
}

export function LandingPage() {
  const text = useTexts(TEXTS)
  const { language, setLanguage } = useLanguage()
  useHeadTags({ title: text.title, description: text.what })
  const other = language === 'fr' ? 'en' : 'fr'
  return (
    <div className="landing">
      <header className="landing__bar">
        <img src="/favicon.svg" alt="" width="32" height="32" />
        <Button lang={other} onClick={() => setLanguage(other)}>
          {text.otherLanguage}
        </Button>
      </header>
      <main id="main-content" tabIndex={-1} className="landing__main">
        <div>
          <h1 className="landing__name">Talvo</h1>
          <p className="landing__what">{text.what}</p>
          <Link to={APP_PATH} className="btn btn-primary btn-md landing__open">
            {text.open}
          </Link>
          <p className="landing__note">{text.noAccount}</p>
        </div>
        <section className="surface-flat landing__card" aria-label={text.sample}>
          <p className="landing__label">{text.sample}</p>
          <FundPrice />
        </section>
      </main>
    </div>
  )
}
