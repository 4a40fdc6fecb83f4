import { Car } from 'lucide-react'
import { useLanguage } from '../../state/language/LanguageProvider'
import { ToolHeader } from '../kit/layout/ToolHeader'
import { ToolLayout } from '../kit/layout/ToolLayout'
import { AddOnInputs } from './AddOnInputs'
import { CarResult } from './CarResult'
import { useCar } from './useCar'
import { VehicleInputs } from './VehicleInputs'

/** What a car costs, bought or leased, with all that it takes to run it. */
export function CarCostCalculator() {
  const { t } = useLanguage()
  const car = useCar()
  return (
    <ToolLayout
      header={
        <ToolHeader
          icon={<Car size={24} aria-hidden />}
          title={t('tools.car')}
          autoSave={car.form.autoSave}
        />
      }
      inputs={
        <>
          <VehicleInputs car={car} />
          <AddOnInputs car={car} />
        </>
      }
      results={<CarResult car={car} />}
    />
  )
}
