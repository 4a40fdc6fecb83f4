import { isValidElement, type ReactNode } from 'react'

/** The words of a label, a value or a help; amounts that recordings must not show stay out. */
export function plainTextOf(node: ReactNode): string {
  if (typeof node === 'string' || typeof node === 'number') return String(node)
  if (Array.isArray(node))
    return node
      .map((item: ReactNode) => plainTextOf(item))
      .filter(Boolean)
      .join(' ')
  if (!isValidElement<{ children?: ReactNode; 'data-ph-mask'?: unknown }>(node)) return ''
  return node.props['data-ph-mask'] === undefined ? plainTextOf(node.props.children) : ''
}
