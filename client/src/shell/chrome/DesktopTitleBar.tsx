import { Minus, Square, X } from 'lucide-react'
import { useLayoutEffect } from 'react'
import { bilingual } from '../../lib/bilingual'
import { desktopBridge } from '../../services/hosts/desktopBridge'
import { isDesktopShell } from '../../services/hosts/platform'
import { useTexts } from '../../state/language/useTexts'
import './desktopTitleBar.css'

const TEXTS = bilingual({
  minimize: { en: 'Minimize', fr: 'Réduire' },
  maximize: { en: 'Maximize', fr: 'Agrandir' },
  close: { en: 'Close', fr: 'Fermer' },
})

const BUTTONS = [
  { name: 'minimize', Icon: Minus, size: 14 },
  { name: 'maximize', Icon: Square, size: 11 },
  { name: 'close', Icon: X, size: 15 },
] as const

/** The desktop shell's window has no title bar of its own. Without this one, it couldn't be moved or closed. */
export function DesktopTitleBar() {
  const text = useTexts(TEXTS)
  const isShown = isDesktopShell()
  // The style sheets then leave room for the bar.
  useLayoutEffect(() => {
    if (isShown) document.documentElement.dataset.desktopShell = ''
  }, [isShown])
  if (!isShown) return null
  return (
    <header className="desktop-bar">
      <span className="desktop-bar__mark" aria-hidden>
        ◈
      </span>
      <span className="desktop-bar__name" translate="no">
        Talvo
      </span>
      <span className="desktop-bar__buttons">
        {BUTTONS.map(({ name, Icon, size }) => (
          <button
            key={name}
            type="button"
            data-name={name}
            aria-label={text[name]}
            onClick={() => desktopBridge()?.[name]?.()}
          >
            <Icon size={size} aria-hidden />
          </button>
        ))}
      </span>
    </header>
  )
}
