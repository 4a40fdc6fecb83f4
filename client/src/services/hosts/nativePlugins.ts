import { registerPlugin } from '@capacitor/core'

export { CapacitorHttp } from '@capacitor/core'

// Plugins that exist only in the phone app's native code, without a package for their JavaScript side.

interface WidgetPlugin {
  /** With these the widget can ask the backend for new figures by itself. */
  setWidgetCredentials(credentials: { token: string; apiBase: string }): Promise<void>
  clearWidgetCredentials(): Promise<void>
  updateWidget(snapshot: Record<string, string>): Promise<void>
  /** Returns what happened to the widgets since the last call. */
  consumePendingEvents(): Promise<Record<string, unknown>>
}

export const Widget = registerPlugin<WidgetPlugin>('Widget')

/** A version of the application that the phone downloaded. */
export interface PhoneBundle {
  id: string
  version: string
  status: string
}

export interface BundleSource {
  url: string
  version: string
  /** SHA-256 of the file, in hex. */
  checksum: string
  /** The signature of the file, in base64. */
  signature: string
}

interface UpdaterPlugin {
  notifyAppReady(): Promise<unknown>
  getNextBundle(): Promise<PhoneBundle | null>
  current(): Promise<{ bundle: PhoneBundle }>
  set(bundle: { id: string }): Promise<void>
  /** Fails for a file whose checksum or signature doesn't match; the public key is part of the phone app. */
  download(source: BundleSource): Promise<PhoneBundle>
  next(bundle: { id: string }): Promise<unknown>
}

export const Updater = registerPlugin<UpdaterPlugin>('CapacitorUpdater')
