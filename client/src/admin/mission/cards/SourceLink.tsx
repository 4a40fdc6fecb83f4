import type { ReactNode } from 'react'
import { ExternalLink, isWebAddress } from '../../kit/ExternalLink'

/** A link to where something was found. An address that isn't a website is shown as plain text. */
export const SourceLink = ({ href, children }: { href: string; children: ReactNode }) =>
  isWebAddress(href) ? <ExternalLink href={href}>{children}</ExternalLink> : <span>{href}</span>
