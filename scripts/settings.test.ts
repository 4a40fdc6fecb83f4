import { resolve } from 'node:path'
import { expect, test } from 'vitest'
import { readSettings } from './settings.mjs'

const PROJECT = resolve(import.meta.dirname, '..')

test('a setting that is absent or empty has its default', () => {
  const defaults = readSettings({})
  expect(defaults).toMatchObject({ port: 4100, buildFolder: resolve(PROJECT, '.talvo/build') })
  expect(readSettings({ TALVO_PORT: '', TALVO_DATA_DIR: '', TALVO_BUILD_DIR: '' })).toEqual(defaults)
})

test.each([
  ['a misspelt name', { TALVO_PROT: '4200' }, 'Unknown setting TALVO_PROT'],
  ['a misspelt name of the build', { TALVO_PUBLIC_API: 'x' }, 'Unknown setting TALVO_PUBLIC_API'],
  ['a port that is none', { TALVO_PORT: '99999' }, 'TALVO_PORT is "99999"'],
  ['the project as build folder, which a build empties', { TALVO_BUILD_DIR: '.' }, 'holds other files'],
  ['data inside the build folder', { TALVO_BUILD_DIR: '/x', TALVO_DATA_DIR: '/x/data' }, 'holds other files'],
])('%s is refused', (_, environment, sentence) => {
  expect(() => readSettings(environment)).toThrow(sentence)
})

test('what the client reads when it is built can be set', () => {
  expect(() => readSettings({ TALVO_PUBLIC_API_ORIGIN: 'https://api.example.com' })).not.toThrow()
})
