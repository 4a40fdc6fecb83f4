import { FIRE_VARIANTS } from '../../data/calculatorDefaults'
import { formatPercent } from '../../lib/format'
import { parseNumberOr } from '../../lib/parseNumberOr'
import { useLanguage } from '../../state/language/LanguageProvider'
import { InputGroup } from '../../ui/collapsible/InputGroup'
import './fire.css'
import type { FireTab } from './FireInputs'
import { DEFAULT_SWR_PCT, FIRE_MODES, type FireValues } from './form'
import { LEARN_TEXTS } from './learnTexts'

/** The sums behind the result, in plain words. */
export function HowCalculated({ values, tab }: { values: FireValues; tab: FireTab }) {
  const { language, t } = useLanguage('fire')
  const text = LEARN_TEXTS[language]
  const share = (mode: FireValues['mode']) =>
    formatPercent(FIRE_VARIANTS[mode].expenseMultiplier * 100, language, 0)
  const rate = tab === 'simple' ? DEFAULT_SWR_PCT : parseNumberOr(values.swr, DEFAULT_SWR_PCT)
  return (
    <InputGroup title={text.title} badge={text.badge} defaultOpen={false}>
      <div className="fire-learn">
        <h4>{text.target}</h4>
        <p>
          <strong>{text.adjusted}</strong> = {text.expenses} × {share(values.mode)}
          <br />
          <strong>{text.fireNumber}</strong> = {text.adjusted} ÷ {formatPercent(rate, language, 1)} (
          {text.withdrawalRate})
        </p>
        <p>{text.rule}</p>
        <p>{text.dollars}</p>
        <table>
          <caption>{text.modes}</caption>
          <tbody>
            {FIRE_MODES.map((mode) => (
              <tr key={mode} data-chosen={mode === values.mode}>
                <th scope="row">{t(`fire.${mode}`)}</th>
                <td>{share(mode)}</td>
              </tr>
            ))}
          </tbody>
        </table>
        {tab === 'probability' && text.simulation.map((paragraph) => <p key={paragraph}>{paragraph}</p>)}
      </div>
    </InputGroup>
  )
}
