import { Info } from 'lucide-react'
import { FIRE_MAX_TFSA_PCT, FIRE_MIN_TFSA_PCT } from '../../data/calculatorDefaults'
import {
  CPP_EARLIEST_START_AGE,
  CPP_MAX_CONTRIBUTORY_YEARS,
  OAS_LATEST_START_AGE,
  OAS_START_AGE,
} from '../../data/taxYear/benefits'
import { latestPensionStartAge } from '../../engines/benefits'
import { formatPercent } from '../../lib/format'
import { parseNumberOr } from '../../lib/parseNumberOr'
import { useLanguage } from '../../state/language/LanguageProvider'
import { useSharedProfile } from '../../state/sharedProfile/sharedProfileContext'
import { InputGroup } from '../../ui/collapsible/InputGroup'
import { SliderField } from '../kit/form/ChoiceField'
import type { ToolForm } from '../kit/form/useToolForm'
import '../kit/layout/layout.css'
import './fire.css'
import type { FIRE_FORM } from './form'
import { PENSION_TEXTS } from './inputTexts'

/** What the public pensions will pay, and from when. */
export function PensionInputs({ form }: { form: ToolForm<typeof FIRE_FORM> }) {
  const { language, t } = useLanguage('fire')
  const text = PENSION_TEXTS[language]
  const isQuebec = useSharedProfile().province === 'QC'
  const percent = (value: number) => formatPercent(value, language, 0)
  const tfsaShare = parseNumberOr(form.values.tfsaPct, 0)
  return (
    <InputGroup title={t('fire.govIncomeFieldset')} badge={isQuebec ? 'QC' : 'CA'}>
      <SliderField
        field={form.field('cppStartAge')}
        label={isQuebec ? text.startQpp : text.startCpp}
        tip={t(isQuebec ? 'fire.qpp.startTooltip' : 'fire.cpp.startTooltip')}
        min={CPP_EARLIEST_START_AGE}
        max={latestPensionStartAge(isQuebec)}
      />
      <SliderField
        field={form.field('oasStartAge')}
        label={text.startOas}
        tip={t('fire.oas.startTooltip')}
        min={OAS_START_AGE}
        max={OAS_LATEST_START_AGE}
      />
      <SliderField
        field={form.field('cppYears')}
        label={isQuebec ? text.qppYears : text.cppYears}
        tip={text.yearsTip}
        min={0}
        max={CPP_MAX_CONTRIBUTORY_YEARS}
      />
      <SliderField
        field={form.field('tfsaPct')}
        label={text.tfsa}
        ariaLabel={text.tfsaName}
        tip={text.tfsaTip}
        min={FIRE_MIN_TFSA_PCT}
        max={FIRE_MAX_TFSA_PCT}
        step={5}
        format={percent}
        hint={text.tfsaHint(percent(tfsaShare), percent(100 - tfsaShare))}
      />
      <InputGroup
        defaultOpen={false}
        title={
          <span className="fire-disclosure">
            <Info size={14} aria-hidden />
            {text.aboutGis}
          </span>
        }
      >
        <p className="tool-note">{text.aboutGisText}</p>
      </InputGroup>
    </InputGroup>
  )
}
