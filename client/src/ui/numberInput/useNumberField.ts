import { type KeyboardEvent, type Ref, useImperativeHandle, useRef } from 'react'
import { useLanguageOptional } from '../../state/language/LanguageProvider'
import { useFitText } from '../fittedText/useFitText'
import { goToNextField, preventDefaultHandler, selectOnFocus } from './fieldEvents'
import { leaveField, type ValidatedField } from './leaveField'
import type { NumberFormat } from './numberFormats'
import { TEXTS } from './texts'
import { useNumberText } from './useNumberText'

export interface NumberFieldOptions extends ValidatedField {
  ref?: Ref<HTMLInputElement>
  placeholder?: string
  autoFocus?: boolean
  ariaLabel?: string
  /** Language of the labels where there is no language provider. */
  fr?: boolean
  inputId?: string
  ariaInvalid?: boolean
  errorId?: string
  describedBy?: string
  compact?: boolean
  disabled?: boolean
  readOnly?: boolean
}

interface NumberFieldActions {
  /** Enter calls it in place of going on to the next field. */
  onEnter?: () => void
  /** Any other key that Undo doesn't take. */
  onKey?: (event: KeyboardEvent<HTMLInputElement>) => void
  /** When the field is left, unless its default or its rule has settled the value. */
  onLeave?: () => void
}

/** What every field for a number does: `inputProps` for its input, `clearProps` for the button that empties it. */
export function useNumberField(
  options: NumberFieldOptions,
  format: NumberFormat,
  { onEnter, onKey, onLeave }: NumberFieldActions,
) {
  const { value, defaultValue = '0', compact = false, disabled = false, readOnly = false } = options
  const known = useLanguageOptional()?.language
  const language = known ?? 'en'
  const labels = TEXTS[known ?? (options.fr ? 'fr' : 'en')]
  const inputRef = useRef<HTMLInputElement>(null)
  /** Of what surrounds the input, if anything does. */
  const wrapperRef = useRef<HTMLDivElement>(null)
  useImperativeHandle(options.ref, () => inputRef.current as HTMLInputElement)

  const shown = format.write(value, language)
  const { textProps, change, onHistoryKey } = useNumberText(inputRef, options, shown, (edit) =>
    format.read({ shown, ...edit }, language),
  )
  const fontSize = useFitText(inputRef, shown, { disabled: compact })

  const onKeyDown = (event: KeyboardEvent<HTMLInputElement>) => {
    if (!readOnly && onHistoryKey(event)) return
    if (event.key !== 'Enter') onKey?.(event)
    else if (!onEnter) goToNextField(event.currentTarget, event)
    else {
      event.preventDefault()
      onEnter()
    }
  }
  const onBlur = () => {
    if (!readOnly && !leaveField(options, shown, wrapperRef.current ? wrapperRef : inputRef)) onLeave?.()
  }
  return {
    shown,
    labels,
    change,
    wrapperRef,
    inputProps: {
      ...textProps,
      ref: inputRef,
      type: 'text',
      id: options.inputId,
      style: { fontSize },
      autoComplete: 'off',
      placeholder: options.placeholder,
      autoFocus: options.autoFocus,
      disabled,
      readOnly,
      'aria-label': options.ariaLabel,
      'aria-disabled': disabled || undefined,
      'aria-invalid': options.ariaInvalid || undefined,
      'aria-describedby': [options.errorId, options.describedBy].filter(Boolean).join(' ') || undefined,
      onFocus: selectOnFocus,
      onBlur,
      onKeyDown,
      onDragStart: preventDefaultHandler,
      onDrop: preventDefaultHandler,
    },
    clearProps: {
      label: labels.clear,
      disabled,
      onClear: () => {
        change(defaultValue)
        inputRef.current?.focus()
      },
    },
  }
}
