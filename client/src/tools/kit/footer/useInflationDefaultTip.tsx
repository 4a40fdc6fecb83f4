import {
  CPI_LATEST_YEAR,
  CPI_REGIONS,
  type CpiRegion,
  isCpiRegion,
} from '../../../data/priceIndex/priceIndex'
import { cpiCagr } from '../../../engines/inflation'
import { bilingual } from '../../../lib/bilingual'
import { formatPercent } from '../../../lib/format'
import { useLanguage } from '../../../state/language/LanguageProvider'
import { useSharedProfile } from '../../../state/sharedProfile/sharedProfileContext'

const TEXTS = bilingual({
  standard: { en: 'Default: ', fr: 'Par défaut\u00a0: ' },
  window: {
    en: (years: number, region: string, from: number, to: number) =>
      `${years}-year average, all-items CPI for ${region} (${from}\u00a0–\u00a0${to}).`,
    fr: (years: number, region: string, from: number, to: number) =>
      `Moyenne sur ${years} ans de l’IPC d’ensemble, ${region} (${from}\u00a0–\u00a0${to}).`,
  },
  source: {
    en: 'Source: Statistics Canada Table 18-10-0005-01.',
    fr: 'Source\u00a0: Statistique Canada, tableau 18-10-0005-01.',
  },
  calculator: {
    en: 'See the Inflation Calculator for full details.',
    fr: 'Voir le calculateur d’inflation pour plus de détails.',
  },
})

interface TipOptions {
  region?: CpiRegion
  lookbackYears?: number
  withCalculatorLink?: boolean
}

/** Explains where the default inflation rate of a field comes from. */
export function useInflationDefaultTip({
  region,
  lookbackYears = 5,
  withCalculatorLink = true,
}: TipOptions = {}) {
  const { language } = useLanguage()
  const { province } = useSharedProfile()
  const text = TEXTS[language]
  const code = region ?? (isCpiRegion(province) ? province : 'CA')
  const from = CPI_LATEST_YEAR - lookbackYears
  return (
    <>
      {text.standard}
      <strong>{formatPercent(cpiCagr(code, lookbackYears), language, 2)}</strong>
      <br />
      {text.window(lookbackYears, CPI_REGIONS[code][language], from, CPI_LATEST_YEAR)}
      <br />
      {text.source}
      {withCalculatorLink && (
        <>
          <br />
          {text.calculator}
        </>
      )}
    </>
  )
}
