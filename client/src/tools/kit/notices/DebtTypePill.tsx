import type { DebtType } from '../../../engines/debts/minimumPayments'
import { useTexts } from '../../../state/language/useTexts'
import { PortalDropdown } from '../../../ui/dropdown/PortalDropdown'
import { usePortalDropdown } from '../../../ui/dropdown/usePortalDropdown'
import { accessibleTextColor } from '../../../ui/accessibleTextColor'
import { DEBT_TYPE_TEXTS, DEBT_TYPES } from './debtTypes'
import './notices.css'

interface DebtTypePillProps {
  value: string
  onChange: (type: DebtType) => void
  disabled?: boolean
}

/** Chooses the kind of a debt, on which its minimum payment depends. */
export function DebtTypePill({ value, onChange, disabled = false }: DebtTypePillProps) {
  const text = useTexts(DEBT_TYPE_TEXTS)
  const { triggerRef, dropdownRef, isOpen, mounted, closing, toggle, close, pos } = usePortalDropdown()
  const current = DEBT_TYPES.find((type) => type.value === value) ?? DEBT_TYPES[0]
  return (
    <>
      <button
        ref={triggerRef}
        type="button"
        className="debt-type-pill"
        style={{ '--tint': current.color, color: accessibleTextColor(current.color) }}
        title={text[`${current.value}Hint`]}
        aria-haspopup="listbox"
        aria-expanded={isOpen}
        disabled={disabled}
        onClick={toggle}
      >
        <current.Icon size={12} aria-hidden />
        {text[`${current.value}Short`]}
      </button>
      {mounted && (
        <PortalDropdown pos={pos} dropdownRef={dropdownRef} closing={closing} align="left" width={300}>
          <div role="listbox" className="debt-types">
            {DEBT_TYPES.map((type) => (
              <button
                key={type.value}
                type="button"
                role="option"
                aria-selected={type === current}
                onClick={() => {
                  onChange(type.value)
                  close()
                }}
              >
                <span style={{ color: accessibleTextColor(type.color) }}>
                  <type.Icon size={12} aria-hidden />
                  {text[type.value]}
                </span>
                <small>{text[`${type.value}Hint`]}</small>
              </button>
            ))}
          </div>
        </PortalDropdown>
      )}
    </>
  )
}
