import { formatCurrency } from '../../../lib/format'
import { useLanguage } from '../../../state/language/LanguageProvider'
import { Button } from '../../../ui/button/Button'
import { NumberInput } from '../../../ui/numberInput/NumberInput'
import { passFocusOn } from '../../../ui/overlay/focus'
import { RangeField } from '../../../ui/range/RangeField'
import '../../../ui/surface/surface.css'
import { parseQuizAmount, QUIZ_FIELDS, type QuizAnswers, type QuizField } from '../quiz/answers'
import { extendWhatIfRange, whatIfRange } from './ranges'
import { SLIDER_LABELS, WHATIF_TEXT } from './texts'
import type { WhatIf } from './useWhatIf'
import './whatIf.css'

const amountOf = (text: string) => parseQuizAmount(text) ?? 0

interface WhatIfFieldProps {
  field: QuizField
  submitted: QuizAnswers
  whatIf: WhatIf
}

function WhatIfField({ field, submitted, whatIf }: WhatIfFieldProps) {
  const { language } = useLanguage()
  const { draft, typed, slide, type } = whatIf
  const label = SLIDER_LABELS[field][language]
  return (
    <RangeField
      {...extendWhatIfRange(whatIfRange(field, amountOf(submitted[field])), amountOf(typed[field]))}
      label={label}
      value={amountOf(draft[field])}
      onChange={(amount) => slide(field, amount)}
      format={(amount) => formatCurrency(amount, language)}
      showValue={false}
      maskValue
    >
      <NumberInput
        ariaLabel={WHATIF_TEXT[language].exactValue(label)}
        value={draft[field]}
        onChange={(text) => type(field, text)}
        suffix="$"
        validationRule={{ type: 'currency', allowClamp: true }}
      />
    </RangeField>
  )
}

interface ScoreWhatIfPanelProps {
  submitted: QuizAnswers
  /** Null if the submitted answers give no score. */
  submittedScore: number | null
  whatIf: WhatIf
}

/** Lets a person try what would change their score. The whole panel is left out of recordings. */
export function ScoreWhatIfPanel({ submitted, submittedScore, whatIf }: ScoreWhatIfPanelProps) {
  const { language } = useLanguage()
  const text = WHATIF_TEXT[language]
  return (
    <section className="surface-flat score-what-if ph-no-capture" aria-labelledby="score-what-if">
      <h2 id="score-what-if">{text.heading}</h2>
      <p>{text.lead}</p>
      <div className="score-what-if__status">
        {whatIf.isActive && (
          <>
            <span>{text.simulated(submittedScore)}</span>
            <Button
              size="sm"
              variant="link"
              onClick={() => {
                passFocusOn()
                whatIf.reset()
              }}
            >
              {text.reset}
            </Button>
          </>
        )}
      </div>
      {QUIZ_FIELDS.map((field) => (
        <WhatIfField key={field} field={field} submitted={submitted} whatIf={whatIf} />
      ))}
    </section>
  )
}
