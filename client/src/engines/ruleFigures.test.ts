import { expect, test } from 'vitest'
import { payrollRateLabels, RULE_FIGURES_EN, RULE_FIGURES_FR } from './ruleFigures'

test('the law’s figures as people write them, without floating-point errors', () => {
  expect(RULE_FIGURES_EN).toMatchObject({
    qcAbatement: '16.5%',
    fhsaAnnual: '$8,000',
    cmhcLowestPremium: '2.8%',
    qppMaxDeferralBonus: '58.8%',
    cppMaxDeferralBonus: '42%',
    oasMaxDeferralBonus: '36%',
    swrMultiple: '25',
  })
  expect(RULE_FIGURES_FR).toMatchObject({ qcAbatement: '16,5\u00a0%', fhsaLifetime: '40\u00a0000\u00a0$' })
  expect(payrollRateLabels('en')).toMatchObject({
    cppRate: '5.95%',
    eiRateQc: '1.30%',
    qpp2Rate: '4%',
    healthMax: '$900',
  })
})
