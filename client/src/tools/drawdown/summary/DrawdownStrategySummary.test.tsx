// @vitest-environment jsdom
import { render, screen } from '@testing-library/react'
import { test } from 'vitest'
import { LanguageProvider } from '../../../state/language/LanguageProvider'
import { initialValues } from '../../kit/form/fields'
import { readPlan } from '../calculation'
import { DRAWDOWN_FORM } from '../form'
import { DrawdownStrategySummary } from './DrawdownStrategySummary'

test.each([
  ['1000000', 'They would diverge if your inputs changed.'],
  ['100000', /^They would diverge if your RRSP survived/],
])('what would set equal strategies apart, with an RRSP of %s', async (rrsp, sentence) => {
  const form = { ...initialValues(DRAWDOWN_FORM), rrsp, annualSpend: '50000', currentAge: '65' }
  render(
    <LanguageProvider>
      <DrawdownStrategySummary inputs={readPlan(form, undefined, 2026)} profileAge={undefined} />
    </LanguageProvider>,
  )
  await screen.findByText(sentence)
})
