import { useEffect } from 'react'
import { parseNumberOr } from '../../lib/parseNumberOr'
import { useSharedProfile } from '../../state/sharedProfile/sharedProfileContext'
import { parseFieldNumber } from '../kit/form/unitValue'
import { useToolForm } from '../kit/form/useToolForm'
import { useUnitValue } from '../kit/form/useUnitValue'
import { type CarFigures, carFigures } from './figures'
import { CAR_FORM, carRules, migrateCarForm } from './form'

/** The form, its fields in dollars or percent, and what follows from them. */
export function useCar() {
  const form = useToolForm('car', CAR_FORM, { rules: carRules, migrate: migrateCarForm })
  const { values } = form
  const { annualIncome, province } = useSharedProfile()
  const figures = carFigures(values, { annualIncome, province })
  const loanDown = useUnitValue(
    form,
    { value: 'loanDownPayment', unit: 'loanDownMode' },
    parseFieldNumber(values.loanVehiclePrice),
  )
  const leaseDown = useUnitValue(
    form,
    { value: 'leaseDownPayment', unit: 'leaseDownMode' },
    parseFieldNumber(values.leaseVehiclePrice),
  )
  const maintenance = useUnitValue(
    form,
    { value: 'maintValue', unit: 'maintValueMode' },
    figures.price > 0 ? figures.price / 12 : null,
  )
  usePublishedCar(figures, parseNumberOr(values.loanRate, 0))
  return {
    form,
    figures,
    loanDown,
    leaseDown,
    maintenance,
    /** Copies the price and the down payment to the other way of paying. */
    mirror() {
      const [from, to] = figures.isLease ? [leaseDown, loanDown] : [loanDown, leaseDown]
      to.setUnitValue({ ...from.x, show: from.x.u })
      if (figures.isLease) form.set('loanVehiclePrice', values.leaseVehiclePrice)
      else form.set('leaseVehiclePrice', values.loanVehiclePrice)
    },
  }
}

export type Car = ReturnType<typeof useCar>

/** The debt and the budget planner offer the payment. It stays when this calculator closes. */
function usePublishedCar({ price, payment, isLease, loan }: CarFigures, loanRate: number) {
  const { setCarMonthlyPayment, setCarLoanRate, setCarLoanBalance } = useSharedProfile()
  const isPaid = price > 0 && payment > 0
  const isLoan = isPaid && !isLease
  const monthly = isPaid ? Math.round(payment) : 0
  const rate = isLoan ? loanRate : 0
  const balance = isLoan ? Math.round(loan.principal) : 0
  useEffect(() => {
    setCarMonthlyPayment(monthly)
    setCarLoanRate(rate)
    setCarLoanBalance(balance)
  }, [setCarMonthlyPayment, setCarLoanRate, setCarLoanBalance, monthly, rate, balance])
}
