import { type ComponentProps, useImperativeHandle, useLayoutEffect, useRef } from 'react'
import { isFocusLost } from '../overlay/focus'
import './button.css'

export type ButtonVariant =
  'ghost' | 'primary' | 'secondary' | 'danger' | 'link' | 'dashed' | 'save' | 'reset'

interface ButtonProps extends ComponentProps<'button'> {
  variant?: ButtonVariant
  size?: 'sm' | 'md'
  fullWidth?: boolean
  iconOnly?: boolean
  /** Makes the button look pressed. */
  active?: boolean
  /** Shows that the action is in progress. Meanwhile the button can't be pressed. */
  loading?: boolean
}

/** Browsers remove the focus from a button that is disabled. It gets the focus back once it is enabled again. */
function useKeptFocus(isDisabled: boolean) {
  const element = useRef<HTMLButtonElement>(null)
  const hadFocus = useRef(false)
  // Read before the button is disabled, since Chrome 109 removes the focus at once.
  const focused = document.activeElement
  useLayoutEffect(() => {
    if (isDisabled) hadFocus.current ||= focused === element.current
    else if (hadFocus.current) {
      hadFocus.current = false
      if (isFocusLost()) element.current?.focus({ preventScroll: true })
    }
  }, [isDisabled, focused])
  return element
}

export function Button(props: ButtonProps) {
  const {
    variant = 'ghost',
    size = 'md',
    fullWidth,
    iconOnly,
    active,
    loading = false,
    disabled = false,
    className = '',
    type = 'button',
    children,
    ref,
    ...rest
  } = props
  const isDisabled = disabled || loading
  const element = useKeptFocus(isDisabled)
  useImperativeHandle(ref, () => element.current as HTMLButtonElement, [element])
  const classes = [
    'btn',
    `btn-${variant}`,
    `btn-${size}`,
    iconOnly && 'btn-icon-only',
    fullWidth && 'btn-full',
    active && 'btn-active',
    loading && 'btn-loading',
    className,
  ]
  return (
    <button
      {...rest}
      ref={element}
      type={type}
      className={classes.filter(Boolean).join(' ')}
      disabled={isDisabled}
      aria-busy={loading || undefined}
    >
      {loading && <span className="btn-spinner" aria-hidden="true" />}
      {children}
    </button>
  )
}
