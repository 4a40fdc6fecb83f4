import { isValidElement, type ReactNode } from 'react'

/** The text of a label, a value or a help. Amounts that recordings must not show are left out. */
export function plainTextOf(node: ReactNode): string {
  if (typeof node === 'string' || typeof node === 'number') return String(node)
  if (Array.isArray(node))
    return node
      .map((item: ReactNode) => plainTextOf(item).trim())
      .filter(Boolean)
      .join(' ')
  if (!isValidElement<{ children?: ReactNode; 'data-ph-mask'?: unknown }>(node)) return ''
  return node.props['data-ph-mask'] === undefined ? plainTextOf(node.props.children) : ''
}
