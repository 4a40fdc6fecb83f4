import { Check, ChevronDown } from 'lucide-react'
import { THEME_KEYS, THEMES } from '../../data/themes'
import { useLanguage } from '../../state/language/LanguageProvider'
import { useTheme } from '../../state/theme/ThemeProvider'
import '../../ui/actionMenu/actionMenu.css'
import { PortalDropdown } from '../../ui/dropdown/PortalDropdown'
import { usePortalDropdown } from '../../ui/dropdown/usePortalDropdown'
import { TEXTS } from './texts'
import { ThemeDot } from './ThemeDot'
import './themePicker.css'

/** A button that shows the current theme and opens a menu of all themes. */
export function ThemePicker() {
  const { language } = useLanguage()
  const text = TEXTS[language]
  const { theme, setTheme } = useTheme()
  const { triggerRef, dropdownRef, isOpen, mounted, closing, toggle, close, pos, onButtonKey } =
    usePortalDropdown()
  const label = text.currentTheme(THEMES[theme].label[language])
  return (
    <>
      <button
        ref={triggerRef}
        type="button"
        className="theme-picker"
        aria-label={label}
        title={label}
        aria-haspopup="menu"
        aria-expanded={isOpen}
        onKeyDown={onButtonKey}
        onClick={toggle}
      >
        <ThemeDot theme={theme} />
        <ChevronDown size={14} aria-hidden />
      </button>
      {mounted && (
        <PortalDropdown {...{ pos, dropdownRef, closing }} align="right" style={{ minWidth: 168 }}>
          <div role="menu" aria-label={text.theme}>
            {THEME_KEYS.map((key) => (
              <button
                key={key}
                type="button"
                role="menuitemradio"
                tabIndex={-1}
                className="action-menu__item"
                aria-checked={key === theme}
                onClick={() => {
                  setTheme(key)
                  close()
                }}
              >
                <ThemeDot theme={key} />
                {THEMES[key].label[language]}
                {key === theme && <Check className="theme-picker__check" size={16} aria-hidden />}
              </button>
            ))}
          </div>
        </PortalDropdown>
      )}
    </>
  )
}
