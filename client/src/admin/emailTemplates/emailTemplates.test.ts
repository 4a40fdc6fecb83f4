import { expect, test } from 'vitest'
import type { EmailTemplateRecord } from '../../data/wire/admin/emailTemplates'
import { groupTemplatesByCategory } from './categories'
import { select } from './selection'

const template = (key: string, category: string, languages = ['en', 'fr']): EmailTemplateRecord => ({
  key,
  label: key,
  category,
  languages,
  variants: [{ id: 'usual', label: 'Usual' }],
})

test('known categories come in their order, others after them, those without a template too', () => {
  const templates = [template('a', 'newsletter'), template('b', 'surveys'), template('c', 'transactional')]
  const groups = groupTemplatesByCategory(templates, ['operational', 'audits', 'newsletter'])
  expect(groups.map(([category, found]) => [category, ...found.map(({ key }) => key)].join(' '))).toEqual([
    'transactional c',
    'newsletter a',
    'operational',
    'audits',
    'surveys b',
  ])
})

test('the language stays where the next template has it', () => {
  const french = select(template('a', 'newsletter', ['fr']), 'en')
  expect(french.language).toBe('fr')
  expect(select(template('b', 'newsletter'), french.language).language).toBe('fr')
  expect(select({ ...template('c', 'newsletter', []), variants: [] })).toEqual({
    key: 'c',
    variant: '',
    language: 'en',
  })
})
