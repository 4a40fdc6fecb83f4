export const TEXTS = {
  'payroll.rrspEmployee': 'RRSP — employee',
  'payroll.rrspEmployerMatch': 'RRSP — employer match',
}
