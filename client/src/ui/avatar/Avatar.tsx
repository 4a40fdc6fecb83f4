import { UserRound } from 'lucide-react'
import type { CSSProperties } from 'react'
import './avatar.css'
import { avatarHueIndex, initialsFor } from './initials'

export const AVATAR_ICON_SIZES = { sm: 13, md: 15, lg: 21 } as const

interface AvatarProps {
  name?: string
  username?: string
  email?: string
  /** Determines the colour, so that it stays the same when the name changes. */
  id?: string
  size?: keyof typeof AVATAR_ICON_SIZES
  /** Without a label, screen readers skip the avatar. */
  label?: string
  className?: string
  style?: CSSProperties
}

export function Avatar({ name, username, email, id, size = 'md', label, className, style }: AvatarProps) {
  const initials = initialsFor({ displayName: name, username, email })
  const look = initials ? `hue-${avatarHueIndex(id ?? name ?? username ?? email ?? '')}` : 'unknown'
  const classes = ['talvo-avatar', `talvo-avatar--${size}`, `talvo-avatar--${look}`, className]
  return (
    <span
      className={classes.filter(Boolean).join(' ')}
      style={style}
      {...(label ? { role: 'img', 'aria-label': label } : { 'aria-hidden': true })}
    >
      {initials || <UserRound size={AVATAR_ICON_SIZES[size]} strokeWidth={2} aria-hidden />}
    </span>
  )
}
