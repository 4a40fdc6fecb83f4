// @vitest-environment jsdom
import { expect, it, vi } from 'vitest'
import { PUBLIC_SITE_ORIGIN } from '../../data/buildSettings'
import { desktopBridge } from './desktopBridge'
import { fakeDesktop } from './fakeDesktop'
import { fakePhone } from './fakePhone'
import { hapticsAvailable } from './haptics'
import { isDesktopShell, isNativeRuntime, isPhoneApp } from './platform'
import { publicPageLink } from './publicPage'

const host = () => [isPhoneApp(), isDesktopShell(), isNativeRuntime()]

it('tells a browser, the phone app and the desktop shell apart', async () => {
  expect(host()).toEqual([false, false, false])
  const phone = fakePhone()
  expect(host()).toEqual([true, false, true])
  const onTheWebsite = { href: `${PUBLIC_SITE_ORIGIN}/privacy`, target: '_blank' }
  expect(publicPageLink('/privacy')).toMatchObject(onTheWebsite)
  phone.remove()

  const desktop = fakeDesktop({ openBrowserSignin: { ok: true } })
  expect(host()).toEqual([false, true, true])
  expect(publicPageLink('/privacy')).toMatchObject(onTheWebsite)
  expect(await desktopBridge()?.openBrowserSignin?.('https://a.example')).toEqual({ ok: true })
  const heard: unknown[] = []
  const stop = desktopBridge()?.onBrowserSigninClosed?.((answer) => heard.push(answer.reason))
  desktop.send('onBrowserSigninClosed', { reason: 'timeout' })
  stop?.()
  desktop.send('onBrowserSigninClosed', { reason: 'late' })
  expect(heard).toEqual(['timeout'])
  desktop.remove()
  expect(host()).toEqual([false, false, false])
  expect(publicPageLink('/privacy')).toEqual({ href: '/privacy' })
})

it('finds no plugin in a phone app whose list of them is broken', () => {
  vi.stubGlobal('Capacitor', { isNativePlatform: () => true, PluginHeaders: 'none' })
  expect([isPhoneApp(), hapticsAvailable()]).toEqual([true, false])
  vi.unstubAllGlobals()
})
