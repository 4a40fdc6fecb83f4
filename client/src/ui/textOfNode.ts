import { isValidElement, type ReactNode } from 'react'

/** The text of rendered content. */
export function textOfNode(node: ReactNode): string {
  if (typeof node === 'string' || typeof node === 'number' || typeof node === 'bigint') return String(node)
  if (Array.isArray(node)) return node.map(textOfNode).join('')
  return isValidElement<{ children?: ReactNode }>(node) ? textOfNode(node.props.children) : ''
}
