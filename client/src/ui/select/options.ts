import { Children, Fragment, isValidElement, type ReactNode } from 'react'
import { textOfNode } from '../textOfNode'

export interface SelectOption {
  value: string
  label: string
  disabled: boolean
  group?: string
}

export interface SelectOptionGroup {
  label?: string
  isSeparator: boolean
  options: SelectOption[]
}

interface Element {
  type: unknown
  props: { value?: string | number; label?: string; disabled?: boolean; children?: ReactNode }
}

function elementsOf(children: ReactNode): Element[] {
  return Children.toArray(children).flatMap((child): Element[] => {
    if (!isValidElement(child)) return []
    const element = child as unknown as Element
    return element.type === Fragment ? elementsOf(element.props.children) : [element]
  })
}

const readOption = ({ props }: Element, group?: string): SelectOption => ({
  value: String(props.value ?? ''),
  label: textOfNode(props.children),
  disabled: Boolean(props.disabled),
  ...(group !== undefined && { group }),
})

const SEPARATOR = /^[-─—\s]+$/

/** Reads the `<option>` and `<optgroup>` children of a select. A group whose name has only dashes is a separator. */
export function parseOptionChildren(children: ReactNode): SelectOptionGroup[] {
  const groups: SelectOptionGroup[] = []
  let loose: SelectOption[] = []
  const closeLoose = () => {
    if (loose.length > 0) groups.push({ isSeparator: false, options: loose })
    loose = []
  }
  for (const element of elementsOf(children)) {
    if (element.type === 'option') loose.push(readOption(element))
    if (element.type !== 'optgroup') continue
    closeLoose()
    const label = element.props.label ?? ''
    const isSeparator = SEPARATOR.test(label)
    const members = elementsOf(element.props.children).filter(({ type }) => type === 'option')
    groups.push({
      label,
      isSeparator,
      options: isSeparator ? [] : members.map((member) => readOption(member, label)),
    })
  }
  closeLoose()
  return groups
}

export const flattenOptionGroups = (groups: readonly SelectOptionGroup[]) =>
  groups.flatMap(({ options }) => options)
