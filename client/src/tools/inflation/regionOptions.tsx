import { CPI_REGIONS } from '../../data/priceIndex/priceIndex'
import type { Language } from '../../lib/language'
import { INFLATION_REGION_CODES } from './form'

/** Canada first, then the others by their names. */
export function regionOptions(language: Language) {
  const order = new Intl.Collator(`${language}-CA`)
  const others = INFLATION_REGION_CODES.filter((code) => code !== 'CA').sort((a, b) =>
    order.compare(CPI_REGIONS[a][language], CPI_REGIONS[b][language]),
  )
  return [
    <option key="CA" value="CA">
      {CPI_REGIONS.CA[language]}
    </option>,
    <optgroup key="line" label="─" />,
    ...others.map((code) => (
      <option key={code} value={code}>
        {CPI_REGIONS[code][language]}
      </option>
    )),
  ]
}
