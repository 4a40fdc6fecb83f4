import { MAX_PORTFOLIO_NAME_LENGTH } from '../../state/portfolio/portfolioName'
import './bar.css'

interface PortfolioNameInputProps {
  label: string
  draft: string
  onType: (draft: string) => void
  /** `byKey` is true when Enter or Escape ended it, false when the person pressed elsewhere. */
  onDone: (isKept: boolean, byKey: boolean) => void
}

const selectOnce = (input: HTMLInputElement | null) => {
  if (!input || document.activeElement === input) return
  input.focus()
  input.select()
}

/** Stands in the place of a tab while its portfolio is renamed. */
export const PortfolioNameInput = ({ label, draft, onType, onDone }: PortfolioNameInputProps) => (
  <input
    className="portfolio-tab portfolio-tab__name-input"
    aria-label={label}
    maxLength={MAX_PORTFOLIO_NAME_LENGTH}
    value={draft}
    ref={selectOnce}
    onChange={(event) => onType(event.target.value)}
    onBlur={() => onDone(true, false)}
    onKeyDown={(event) => {
      if (event.key !== 'Enter' && event.key !== 'Escape') return
      event.preventDefault()
      onDone(event.key === 'Enter', true)
    }}
  />
)
