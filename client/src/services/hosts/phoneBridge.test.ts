// @vitest-environment jsdom
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest'
import { fakePhone } from './fakePhone'
import { haptic, setHapticsEnabled } from './haptics'
import { phoneBridge } from './phoneBridge'
import { isPhoneApp } from './platform'

describe('in the phone app', () => {
  let phone: ReturnType<typeof fakePhone>
  beforeEach(() => {
    phone = fakePhone()
  })
  afterEach(() => {
    phone.remove()
    localStorage.clear()
  })

  it('hands each request to the right plugin', async () => {
    phone.answers['BiometricAuthNative.checkBiometry'] = { deviceIsSecure: true }
    phone.answers['Filesystem.getUri'] = { uri: 'file:///cache/export.csv' }
    phone.answers['CapacitorHttp.get'] = { status: 200, data: { version: '1.2.3' } }

    expect(isPhoneApp()).toBe(true)
    expect(await phoneBridge.hasScreenLock()).toBe(true)
    expect(await phoneBridge.writeCacheFile('export.csv', 'YQ==')).toBe('file:///cache/export.csv')
    expect(await phoneBridge.getJson('https://talvo.example/version.json')).toEqual({
      status: 200,
      body: { version: '1.2.3' },
    })
    phone.calls.length = 0
    await phoneBridge.setStatusBar({ icons: 'light', color: '#161618' })
    await phoneBridge.scheduleNotification({ id: 1, title: 'T', body: 'B', smallIcon: 'icon', atMs: 5000 })
    await phoneBridge.updateWidget({ totalValue: '$10' })
    expect(phone.calls).toEqual([
      { name: 'StatusBar.setStyle', options: { style: 'DARK' } },
      { name: 'StatusBar.setBackgroundColor', options: { color: '#161618' } },
      {
        name: 'LocalNotifications.schedule',
        options: {
          notifications: [
            {
              id: 1,
              title: 'T',
              body: 'B',
              smallIcon: 'icon',
              schedule: { at: new Date(5000), allowWhileIdle: true },
              isExactNotification: false,
            },
          ],
        },
      },
      { name: 'Widget.updateWidget', options: { totalValue: '$10' } },
    ])
  })

  it('listens to the phone until told to stop', async () => {
    const heard: unknown[] = []
    const stop = phoneBridge.onActiveChange((active) => heard.push(active))
    await vi.waitFor(() => {
      phone.send('App.appStateChange', { isActive: false })
      expect(heard).toContain(false)
    })
    stop()
    await vi.waitFor(() => {
      heard.length = 0
      phone.send('App.appStateChange', { isActive: true })
      expect(heard).toEqual([])
    })
  })

  it('passes a failure on to the caller', async () => {
    phone.answers['Browser.open'] = new Error('no browser')
    await expect(phoneBridge.openBrowser({ url: 'https://a.example', toolbarColor: '#fff' })).rejects.toThrow(
      'no browser',
    )
  })

  it('vibrates, unless that is switched off', async () => {
    setHapticsEnabled(false)
    haptic('confirm')
    setHapticsEnabled(true)
    haptic('toggle-on')
    await vi.waitFor(() => expect(phone.calls).toHaveLength(1))
    expect(phone.calls[0]).toEqual({ name: 'Haptics.impact', options: { style: 'LIGHT' } })
  })
})

it('touches no plugin in a browser', async () => {
  haptic('confirm')
  phoneBridge.onBackButton(() => {})()
  await expect(phoneBridge.exit()).rejects.toThrow('phone app')
})
