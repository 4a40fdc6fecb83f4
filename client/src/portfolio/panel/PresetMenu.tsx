import { Columns3 } from 'lucide-react'
import { useRef } from 'react'
import { useLanguage } from '../../state/language/LanguageProvider'
import { useTexts } from '../../state/language/useTexts'
import { Button } from '../../ui/button/Button'
import { PortalDropdown } from '../../ui/dropdown/PortalDropdown'
import { usePortalDropdown } from '../../ui/dropdown/usePortalDropdown'
import { CELL_PRESET_NAMES, type CellPreset } from '../columns/columnSettings'
import './panel.css'
import { TEXTS } from './texts'

/** Chooses which columns are shown. */
export function PresetMenu({
  preset,
  onChoose,
}: {
  preset: CellPreset
  onChoose: (preset: CellPreset) => void
}) {
  const { t } = useLanguage('portfolio')
  const text = useTexts(TEXTS)
  const { triggerRef, dropdownRef, isOpen, mounted, closing, toggle, close, pos } = usePortalDropdown()
  const isBrowsing = useRef(false)
  return (
    <>
      <Button
        ref={triggerRef}
        size="sm"
        active={isOpen}
        title={text.presetButton}
        aria-expanded={isOpen}
        onClick={toggle}
      >
        <Columns3 size={15} aria-hidden />
        <span className="wide-only">{t(`table.preset.${preset}`)}</span>
      </Button>
      {mounted && (
        <PortalDropdown pos={pos} dropdownRef={dropdownRef} closing={closing} width={300}>
          <fieldset
            className="preset-menu"
            onKeyDown={({ key }) => {
              isBrowsing.current = key.startsWith('Arrow')
            }}
            onPointerDown={() => {
              isBrowsing.current = false
            }}
          >
            <legend>{text.presetTitle}</legend>
            {CELL_PRESET_NAMES.map((name) => (
              <label key={name} data-selected={name === preset}>
                <input
                  type="radio"
                  name="columns"
                  checked={name === preset}
                  readOnly
                  // Also works for the current layout: it puts back columns that were moved by hand.
                  onClick={() => {
                    onChoose(name)
                    // With the arrow keys each step chooses, and more may follow: the menu stays open.
                    if (isBrowsing.current) return
                    close()
                    triggerRef.current?.focus()
                  }}
                />
                <span>
                  <strong>{t(`table.preset.${name}`)}</strong>
                  <small>{t(`table.preset.${name}.desc`)}</small>
                </span>
              </label>
            ))}
          </fieldset>
        </PortalDropdown>
      )}
    </>
  )
}
