import { type ReactNode, useId } from 'react'
import { gasPriceForProvince } from '../../data/reference/energyPrices'
import { formatNumber } from '../../lib/format'
import { useLanguage } from '../../state/language/LanguageProvider'
import '../../ui/fields/cells.css'
import { FieldLine } from '../../ui/fields/FieldCell'
import type { FieldRule } from '../../ui/fields/fieldRules'
import { softWarningMessage } from '../../ui/fields/validateField'
import { NumberInput } from '../../ui/numberInput/NumberInput'
import { DisclosureToggle } from '../../ui/toggles/toggles'
import { MoneyField } from '../kit/form/FormField'
import './car.css'
import { ENERGY_NAMES } from './costLook'
import { calculatedEnergy, defaultElectricityPrice, ENERGY_FIELDS, isEnergyCalculated } from './figures'
import { RESULT_TEXTS } from './resultTexts'
import type { Car } from './useCar'

const FUEL_CONSUMPTION_RULE: FieldRule = { type: 'percent-extended', allowClamp: true }

function useEnergy({ form, figures }: Car) {
  const { values } = form
  const names = ENERGY_FIELDS[values.energyType]
  return {
    names,
    isGas: values.energyType === 'gas',
    isOpen: values[names.isOpen],
    calculated: calculatedEnergy(values, figures.province)[values.energyType],
  }
}

/** What gas or electricity costs a month: typed, or worked out by the calculator below. */
export function EnergyInput({ car }: { car: Car }) {
  const { language, t } = useLanguage('car')
  const text = RESULT_TEXTS[language]
  const { form } = car
  const { names, isGas, isOpen, calculated } = useEnergy(car)
  return (
    <NumberInput
      value={isEnergyCalculated(form.values) ? String(Math.round(calculated)) : form.values[names.amount]}
      onChange={(amount) => form.set(names.amount, amount)}
      ariaLabel={`${text.energy}, ${t(ENERGY_NAMES[form.values.energyType])}`}
      placeholder="0"
      readOnly={isOpen}
      unitToggle={{
        label: t(ENERGY_NAMES[form.values.energyType]),
        ariaLabel: isGas ? text.toElectric : text.toGas,
        onToggle: () => form.set('energyType', isGas ? 'electric' : 'gas'),
      }}
      validationRule={{ type: 'currency', allowClamp: true }}
    />
  )
}

function GasFields({ car: { form, figures } }: { car: Car }) {
  const { language, t } = useLanguage('car')
  const noteId = useId()
  const price = gasPriceForProvince(figures.province)?.dollarsPerLitre
  const note = softWarningMessage(form.values.fuelConsumption, FUEL_CONSUMPTION_RULE, language)
  return (
    <>
      <MoneyField
        field={form.field('gasPrice')}
        label={t('car.tcoGasPrice')}
        suffix=""
        placeholder={price === undefined ? '' : formatNumber(price, language, 2)}
        validationRule={{ type: 'currency', max: 5, allowClamp: true }}
      />
      <MoneyField
        field={form.field('fuelConsumption')}
        label={t('car.tcoL100km')}
        suffix=""
        validationRule={FUEL_CONSUMPTION_RULE}
        describedBy={note ? noteId : undefined}
        hint={<FieldLine id={noteId} note={note} />}
      />
    </>
  )
}

function ElectricityFields({ car: { form, figures } }: { car: Car }) {
  const { language, t } = useLanguage('car')
  const price = defaultElectricityPrice(figures.province)
  return (
    <>
      <MoneyField
        field={form.field('elecPrice')}
        label={t('car.tcoElecPrice')}
        suffix=""
        placeholder={price === undefined ? '' : formatNumber(price, language, 2)}
        validationRule={{ type: 'percent-rate', allowClamp: true }}
      />
      <MoneyField
        field={form.field('kwhPer100km')}
        label={t('car.tcoKwh100km')}
        suffix=""
        validationRule={{ type: 'percent-extended', max: 50, allowClamp: true }}
      />
    </>
  )
}

/** Works out the cost from the distance and the consumption. The result stays when it is closed. */
export function EnergyCalculator({ car }: { car: Car }) {
  const { language, t } = useLanguage('car')
  const text = RESULT_TEXTS[language]
  const { form } = car
  const { names, isGas, isOpen, calculated } = useEnergy(car)
  const keepsCost = isOpen && calculated > 0
  let fields: ReactNode = null
  if (isOpen) fields = isGas ? <GasFields car={car} /> : <ElectricityFields car={car} />
  return (
    <div className="car-energy">
      <DisclosureToggle
        open={isOpen}
        onToggle={() =>
          form.change({
            [names.isOpen]: !isOpen,
            ...(keepsCost && { [names.amount]: String(Math.round(calculated)) }),
          })
        }
      >
        {text.calculate}
      </DisclosureToggle>
      {fields && (
        <div className="tool-fields">
          <MoneyField
            field={form.field('kmPerYear')}
            label={t('car.tcoKmYear')}
            suffix=""
            validationRule={{ type: 'count', max: 100_000, allowClamp: true }}
          />
          {fields}
        </div>
      )}
    </div>
  )
}
