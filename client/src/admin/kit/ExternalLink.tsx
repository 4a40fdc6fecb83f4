import type { ReactNode } from 'react'

export const isWebAddress = (address: string) => {
  try {
    return ['http:', 'https:'].includes(new URL(address).protocol)
  } catch {
    return false
  }
}

interface ExternalLinkProps {
  href: string | null | undefined
  className?: string
  title?: string
  children: ReactNode
}

/** To an address that others have supplied: a link only where it leads to a website, plain text otherwise. */
export const ExternalLink = ({ href, className, title, children }: ExternalLinkProps) =>
  href && isWebAddress(href) ? (
    <a href={href} className={className} title={title} target="_blank" rel="noopener noreferrer">
      {children}
    </a>
  ) : (
    <span className={className}>{children}</span>
  )
