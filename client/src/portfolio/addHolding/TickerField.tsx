import { LoaderCircle } from 'lucide-react'
import type { Ref } from 'react'
import { useLanguage } from '../../state/language/LanguageProvider'
import { useTexts } from '../../state/language/useTexts'
import { ComboField } from '../../ui/combo/ComboField'
import './addHolding.css'
import { tickerResultMeta } from './holdingForm'
import { TEXTS } from './texts'
import { MIN_QUERY_LENGTH, useTickerSearch } from './useTickerSearch'

interface TickerFieldProps {
  value: string
  onChange: (text: string) => void
  /** Called with one of the securities that were found. */
  onChoose: (symbol: string) => void
  onLeave: () => void
  disabled: boolean
  invalid: boolean
  describedBy: string
  inputRef: Ref<HTMLInputElement>
  onEnter: () => void
}

/** A symbol, looked up while it is typed. One that the search doesn't know can still be added. */
export function TickerField(props: TickerFieldProps) {
  const { value, onChange, onChoose, onLeave, disabled, invalid, describedBy, inputRef, onEnter } = props
  const { t } = useLanguage('portfolio', 'securities')
  const text = useTexts(TEXTS)
  const { results, error, isSearching } = useTickerSearch(value)
  const searching = (
    <>
      <LoaderCircle size={12} className="spinning" aria-hidden /> {t('addForm.btn.searching')}
    </>
  )
  return (
    <div onBlur={onLeave}>
      <ComboField
        label={text.ticker}
        listLabel={text.ticker}
        value={value}
        // The name of a company may have several words.
        onChange={(typed) => onChange(typed.trimStart())}
        inputRef={inputRef}
        placeholder={t('addForm.tickerPlaceholder')}
        style={value ? { textTransform: 'uppercase' } : undefined}
        autoCorrect="off"
        autoCapitalize="characters"
        spellCheck={false}
        disabled={disabled}
        aria-invalid={invalid}
        aria-describedby={describedBy}
        onKeyDown={(event) => {
          if (event.key === 'Enter') onEnter()
        }}
        options={results.map((result) => {
          const meta = result.fallback ? '' : tickerResultMeta(result, t)
          return {
            key: result.symbol,
            content: (
              <>
                <span className="ticker-option">
                  <strong translate="no">{result.symbol}</strong>
                  {meta && <span className="ticker-option__meta">{meta}</span>}
                </span>
                <span className="ticker-option__name" data-fallback={result.fallback}>
                  {result.fallback ? t('addForm.search.tryAnyway') : result.name}
                </span>
              </>
            ),
          }
        })}
        onChoose={(index) => onChoose(results[index]?.symbol ?? value)}
        listNote={isSearching ? searching : results.length === 0 ? t('addForm.noResults') : undefined}
        mayOpen={value.length >= MIN_QUERY_LENGTH && !error}
        closeDelayMs={200}
      />
      {error ? (
        <p className="add-form__hint" role="status" data-warning={error !== 'addForm.error.searchSignIn'}>
          {t(error)}
        </p>
      ) : (
        <p className="add-form__hint">{text.tickerHelp}</p>
      )}
    </div>
  )
}
