// @vitest-environment jsdom
import { afterEach, expect, test, vi } from 'vitest'
import { fakePhone } from '../hosts/fakePhone'
import { saveFile } from './saveFile'

let phone: ReturnType<typeof fakePhone>
afterEach(() => phone?.remove())

const bytes = Uint8Array.from({ length: 100_000 }, (_, index) => index % 251)

test('the phone shares a file of any size, under its name alone', async () => {
  phone = fakePhone({ 'Filesystem.getUri': { uri: 'file:///cache/all.csv' } })
  expect(await saveFile(new Blob([bytes]), '../../etc/all.csv')).toEqual({ ok: true, via: 'share' })
  const [written, , shared] = phone.calls.map(({ options }) => options as Record<string, unknown>)
  expect(written).toMatchObject({ path: 'all.csv' })
  expect(Buffer.from(written?.data as string, 'base64').equals(bytes)).toBe(true)
  expect(shared).toMatchObject({ title: 'all.csv', files: ['file:///cache/all.csv'] })
})

test.each([
  ['Share canceled', true],
  ['The user dismissed the sheet', true],
  ['No space left on device', false],
])('a share that ends with "%s" counts as cancelled: %s', async (message, cancelled) => {
  phone = fakePhone({ 'Share.share': new Error(message), 'Filesystem.getUri': { uri: 'x' } })
  expect(await saveFile(new Blob(['a']), 'a.csv')).toMatchObject({ ok: false, via: 'share', cancelled })
})

test('a browser can still fetch a file after the click, as Firefox on an iPhone does', async () => {
  vi.useFakeTimers()
  const revokeObjectURL = vi.fn()
  Object.assign(URL, { createObjectURL: () => '#file', revokeObjectURL })
  expect(await saveFile(new Blob(['a']), 'a.csv')).toEqual({ ok: true, via: 'download' })
  vi.advanceTimersByTime(10_000)
  expect(revokeObjectURL).not.toHaveBeenCalled()
  vi.runAllTimers()
  expect(revokeObjectURL).toHaveBeenCalledWith('#file')
  vi.useRealTimers()
})
