import { Banknote } from 'lucide-react'
import { PROVINCES } from '../../data/taxYear/provinces'
import { useLanguage } from '../../state/language/LanguageProvider'
import { useSharedProfile } from '../../state/sharedProfile/sharedProfileContext'
import { TabSelector } from '../../ui/tabs/TabSelector'
import { useCalculation } from '../kit/calculation/useCalculation'
import { useToolForm } from '../kit/form/useToolForm'
import { ToolHeader } from '../kit/layout/ToolHeader'
import { ToolLayout } from '../kit/layout/ToolLayout'
import { estimatePay } from './calculation'
import { migratePayrollForm, PAYROLL_FORM, payrollRules } from './form'
import './payroll.css'
import { PayrollInputs } from './PayrollInputs'
import { PayrollResult } from './PayrollResult'
import { TEXTS } from './texts'

/** What is left of a salary, and what became of the rest. */
export function PayrollEstimator() {
  const { t, language } = useLanguage()
  const text = TEXTS[language]
  const { annualIncome, province } = useSharedProfile()
  const known = PROVINCES.find(({ code }) => code === province)
  const form = useToolForm('payroll', PAYROLL_FORM, {
    defaults: { grossInput: annualIncome, ...(known && { selectedProvince: known.code }) },
    follows: ['grossInput', 'selectedProvince'],
    shared: { annualIncome, province },
    migrate: migratePayrollForm,
    rules: payrollRules,
  })
  const { values } = form
  const names = {
    groupInsurance: text.groupInsurance,
    unionDues: text.unionDues,
    other: text.otherDeduction,
  }
  const { result: estimate = null } = useCalculation(estimatePay, { values, names })
  return (
    <ToolLayout
      className="payroll"
      header={
        <>
          <ToolHeader
            icon={<Banknote size={24} aria-hidden />}
            title={t('tools.payroll')}
            autoSave={form.autoSave}
          />
          <TabSelector
            ariaLabel={text.detail}
            value={values.tab}
            onChange={(tab) => form.set('tab', tab)}
            options={[
              { key: 'simple', label: text.simple },
              { key: 'advanced', label: text.advanced },
            ]}
          />
        </>
      }
      inputs={<PayrollInputs form={form} />}
      results={<PayrollResult values={values} estimate={estimate} />}
    />
  )
}
