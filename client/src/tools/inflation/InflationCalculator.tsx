import { TrendingUp } from 'lucide-react'
import { useState } from 'react'
import { CPI_REGIONS, type CpiCategory, type CpiRegion, isCpiRegion } from '../../data/priceIndex/priceIndex'
import { cpiCagr } from '../../engines/inflation'
import { useLanguage } from '../../state/language/LanguageProvider'
import { useSharedProfile } from '../../state/sharedProfile/sharedProfileContext'
import { CustomSelect } from '../../ui/select/CustomSelect'
import { TabSelector } from '../../ui/tabs/TabSelector'
import { useToolForm } from '../kit/form/useToolForm'
import { ToolHeader } from '../kit/layout/ToolHeader'
import { ToolLayout } from '../kit/layout/ToolLayout'
import { INFLATION_FORM } from './form'
import './inflation.css'
import { InflationInputs } from './InflationInputs'
import { InflationResult } from './InflationResult'
import { regionOptions } from './regionOptions'
import { TEXTS } from './texts'

export interface InflationView {
  isAdvanced: boolean
  region: CpiRegion
  setRegion: (region: CpiRegion) => void
  category: CpiCategory
  setCategory: (category: CpiCategory) => void
  /** Percent a year, as typed. */
  assumedRate: string
  setAssumedRate: (rate: string) => void
}

const averageOf = (region: CpiRegion) => cpiCagr(region, 5).toFixed(2)

/** Dollars of another year. */
export function InflationCalculator() {
  const { language } = useLanguage()
  const text = TEXTS[language]
  const { province } = useSharedProfile()
  const form = useToolForm('inflation', INFLATION_FORM)
  const { autoSave, values } = form
  const [detail, setDetail] = useState<'simple' | 'advanced'>('simple')
  const [region, setRegion] = useState<CpiRegion>(isCpiRegion(province) ? province : 'CA')
  const [category, setCategory] = useState<CpiCategory>('all-items')
  // A typed rate lasts until the direction or the region changes.
  const rateKey = `${values.mode} ${region}`
  const [assumed, setAssumed] = useState({ key: rateKey, rate: averageOf(region) })
  if (assumed.key !== rateKey) setAssumed({ key: rateKey, rate: averageOf(region) })
  const view: InflationView = {
    isAdvanced: detail === 'advanced',
    region,
    setRegion,
    category,
    setCategory,
    assumedRate: assumed.rate,
    setAssumedRate: (rate) => setAssumed({ key: rateKey, rate }),
  }
  return (
    <ToolLayout
      header={
        <>
          <ToolHeader
            icon={<TrendingUp size={24} aria-hidden />}
            title={text.title}
            subtitle={
              <>
                {text.dataOf}
                <CustomSelect
                  value={region}
                  onChange={(code) => setRegion(code as CpiRegion)}
                  dropdownMinWidth={280}
                  style={{ display: 'inline-block' }}
                  renderTrigger={({ selectedLabel, isOpen, toggle, triggerProps }) => (
                    <button
                      {...triggerProps}
                      type="button"
                      className="region-picker"
                      aria-label={text.regionIs(CPI_REGIONS[region][language])}
                      onClick={toggle}
                    >
                      {selectedLabel} <span data-open={isOpen}>▾</span>
                    </button>
                  )}
                >
                  {regionOptions(language)}
                </CustomSelect>
                {text.allItems}
              </>
            }
            autoSave={autoSave}
          />
          <TabSelector
            ariaLabel={text.detail}
            value={detail}
            onChange={setDetail}
            options={[
              { key: 'simple', label: text.simple },
              { key: 'advanced', label: text.advanced },
            ]}
          />
        </>
      }
      inputs={<InflationInputs form={form} view={view} />}
      results={<InflationResult form={form} view={view} />}
    />
  )
}
