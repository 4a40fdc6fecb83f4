import { createElement, Fragment } from 'react'

const MARKED = /(\*\*.+?\*\*|\*.+?\*|`.+?`|\[.+?\]\(.+?\))/

function withMark(part: string) {
  if (part.startsWith('**')) return <strong>{part.slice(2, -2)}</strong>
  if (part.startsWith('*')) return <em>{part.slice(1, -1)}</em>
  if (part.startsWith('`')) return <code translate="no">{part.slice(1, -1)}</code>
  const [, words, address] = /^\[(.+)\]\((.+)\)$/.exec(part) ?? []
  return address ? <a href={address}>{words}</a> : part
}

/** A text with the marks of the legal documents. */
export const Prose = ({ text }: { text: string }) =>
  createElement(Fragment, null, ...text.split(MARKED).map(withMark))
