// @vitest-environment jsdom
import { expect, it, vi } from 'vitest'
import { desktopBridge } from './desktopBridge'
import { fakeDesktop } from './fakeDesktop'
import { fakePhone } from './fakePhone'
import { hapticsAvailable } from './haptics'
import { isDesktopShell, isNativeRuntime, isPhoneApp } from './platform'

const host = () => [isPhoneApp(), isDesktopShell(), isNativeRuntime()]

it('tells a browser, the phone app and the desktop shell apart', async () => {
  expect(host()).toEqual([false, false, false])
  const phone = fakePhone()
  expect(host()).toEqual([true, false, true])
  phone.remove()

  const desktop = fakeDesktop({ openBrowserSignin: { ok: true } })
  expect(host()).toEqual([false, true, true])
  expect(await desktopBridge()?.openBrowserSignin?.('https://a.example')).toEqual({ ok: true })
  const heard: unknown[] = []
  const stop = desktopBridge()?.onBrowserSigninClosed?.((answer) => heard.push(answer.reason))
  desktop.send('onBrowserSigninClosed', { reason: 'timeout' })
  stop?.()
  desktop.send('onBrowserSigninClosed', { reason: 'late' })
  expect(heard).toEqual(['timeout'])
  desktop.remove()
  expect(host()).toEqual([false, false, false])
})

it('finds no plugin in a phone app whose list of them is broken', () => {
  vi.stubGlobal('Capacitor', { isNativePlatform: () => true, PluginHeaders: 'none' })
  expect([isPhoneApp(), hapticsAvailable()]).toEqual([true, false])
  vi.unstubAllGlobals()
})
