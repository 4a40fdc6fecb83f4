import type { ReactNode } from 'react'
import { ExternalLink, isWebAddress } from '../../kit/ExternalLink'

/** To where something was found. An address that leads to no website is told, not linked. */
export const SourceLink = ({ href, children }: { href: string; children: ReactNode }) =>
  isWebAddress(href) ? <ExternalLink href={href}>{children}</ExternalLink> : <span>{href}</span>
