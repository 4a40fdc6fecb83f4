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

/** For an address that others have supplied. It is a link only if it leads to a website, otherwise plain text. */
export const ExternalLink = ({ href, className, title, children }: ExternalLinkProps) =>
  href && isWebAddress(href) ? (
    <a href={href} className={className} title={title} target="_blank" rel="noopener noreferrer">
      {children}
    </a>
  ) : (
    <span className={className}>{children}</span>
  )
