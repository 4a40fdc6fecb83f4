interface PhoneCall {
  /** For example "Haptics.impact". */
  name: string
  options: unknown
}

/**
 * For tests: makes the page believe that it runs in the phone app, whose native side only records the calls. A call
 * resolves to nothing, unless `answers` holds a value for it, an error: `{ 'Browser.open': new Error('no browser') }`,
 * or an error's code: `{ 'BiometricAuthNative.internalAuthenticate': { failure: 'userCancel' } }`. A plugin that this
 * build of the app lacks is null: `{ Haptics: null }`.
 * It uses nothing outside itself, so that a browser test can add it to a page before the first script:
 * `page.addInitScript(fakePhone, {})`. There it is `window.fakePhone`.
 */
export function fakePhone(answers: Record<string, unknown> = {}) {
  const plugins: Record<string, string[]> = {
    App: ['exitApp', 'minimizeApp'],
    BiometricAuthNative: ['checkBiometry', 'internalAuthenticate'],
    Browser: ['open', 'close'],
    CapacitorHttp: ['get'],
    CapacitorUpdater: ['notifyAppReady', 'getNextBundle', 'current', 'set', 'download', 'next'],
    Filesystem: ['writeFile', 'getUri'],
    Haptics: ['impact', 'notification', 'selectionStart', 'selectionChanged', 'selectionEnd'],
    LocalNotifications: ['checkPermissions', 'requestPermissions', 'schedule', 'cancel'],
    Share: ['share'],
    SplashScreen: ['hide'],
    StatusBar: ['setStyle', 'setBackgroundColor'],
    Widget: ['setWidgetCredentials', 'clearWidgetCredentials', 'updateWidget', 'consumePendingEvents'],
  }
  const calls: PhoneCall[] = []
  const listeners = new Map<string, { event: string; hear: (detail: unknown) => void }>()

  const host = globalThis as unknown as {
    Capacitor?: Record<string, unknown>
    androidBridge?: object
    fakePhone?: object
  }
  // The plugins' library keeps the first object that it finds, so a later fake must fill the same one.
  host.Capacitor ??= {}
  host.androidBridge = {}
  Object.assign(host.Capacitor, {
    isNativePlatform: () => host.androidBridge !== undefined,
    PluginHeaders: Object.entries(plugins)
      .filter(([name]) => answers[name] !== null)
      .map(([name, methods]) => ({
        name,
        methods: [
          { name: 'addListener', rtype: 'callback' },
          ...[...methods, 'removeListener'].map((method) => ({ name: method, rtype: 'promise' })),
        ],
      })),
    async nativePromise(plugin: string, method: string, options: unknown) {
      const name = `${plugin}.${method}`
      if (method === 'removeListener') {
        listeners.delete((options as { callbackId: string }).callbackId)
        return
      }
      calls.push({ name, options })
      const answer = await answers[name]
      if (answer instanceof Error) throw answer
      const { failure } = (answer ?? {}) as { failure?: string }
      if (failure) throw Object.assign(new Error(failure), { code: failure })
      return answer
    },
    nativeCallback(
      plugin: string,
      _method: string,
      { eventName }: { eventName: string },
      hear: (detail: unknown) => void,
    ) {
      const id = String(Math.random())
      listeners.set(id, { event: `${plugin}.${eventName}`, hear })
      return Promise.resolve(id)
    },
  })

  const phone = {
    calls,
    answers,
    /** Sends the page an event: `send('App.appStateChange', { isActive: false })`. */
    send(event: string, detail?: unknown) {
      for (const listener of listeners.values()) if (listener.event === event) listener.hear(detail)
    },
    /** Whether the page listens to the event yet: it begins with it a moment later. */
    isHeard: (event: string) => [...listeners.values()].some((listener) => listener.event === event),
    /** Makes the page a plain browser page again. */
    remove() {
      delete host.androidBridge
    },
  }
  host.fakePhone = phone
  return phone
}
