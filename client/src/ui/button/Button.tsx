import type { ComponentProps } from 'react'
import './button.css'

export type ButtonVariant =
  'ghost' | 'primary' | 'secondary' | 'danger' | 'link' | 'dashed' | 'save' | 'reset'

interface ButtonProps extends ComponentProps<'button'> {
  variant?: ButtonVariant
  size?: 'sm' | 'md'
  fullWidth?: boolean
  iconOnly?: boolean
  /** Looks pressed. */
  active?: boolean
  /** Shows that its work is under way, and can't be pressed meanwhile. */
  loading?: boolean
}

export function Button(props: ButtonProps) {
  const {
    variant = 'ghost',
    size = 'md',
    fullWidth,
    iconOnly,
    active,
    loading = false,
    disabled,
    className = '',
    type = 'button',
    children,
    ...rest
  } = props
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
      type={type}
      className={classes.filter(Boolean).join(' ')}
      disabled={disabled || loading}
      aria-busy={loading || undefined}
    >
      {loading && <span className="btn-spinner" aria-hidden="true" />}
      {children}
    </button>
  )
}
