import { Fragment } from 'react'
import { useLanguage } from '../../../state/language/LanguageProvider'
import { accessibleTextColor } from '../../../ui/accessibleTextColor'
import { ENTRIES } from './catalogue/entries'
import type { CookieCategory } from './catalogue/row'
import { COOKIE_CATEGORIES, STORAGE_KINDS } from './categories'
import './storageTable.css'
import { TEXTS } from './texts'

/** A long key is wrapped after a punctuation mark, not within a word. */
const Key = ({ name }: { name: string }) => (
  <code translate="no">
    {(name.match(/[^_:-]*[_:-]|[^_:-]+$/g) ?? []).map((part, index, { length }) => (
      // The index is part of the key, since two parts can be alike. They never move.
      <Fragment key={`${index}/${length}`}>
        {part}
        <wbr />
      </Fragment>
    ))}
  </code>
)

/** Everything that one consent category keeps on a device. */
export function StorageTable({ category }: { category: CookieCategory }) {
  const { language } = useLanguage()
  const text = TEXTS[language]
  const { label, color, note } = COOKIE_CATEGORIES[category]
  const id = `cookies-${category}`
  return (
    <section className="storage-table">
      <h2 id={id} style={{ color: accessibleTextColor(color) }}>
        {label[language]}
      </h2>
      <p>{note[language]}</p>
      {/* Can take the focus, so that the arrow keys scroll it where it is wider than the page. */}
      <section className="storage-table__scroll" aria-labelledby={id} tabIndex={0}>
        <table>
          <thead>
            <tr>
              <th scope="col">{text.name}</th>
              <th scope="col">{text.storage}</th>
              <th scope="col">{text.purpose}</th>
              <th scope="col">{text.retention}</th>
            </tr>
          </thead>
          <tbody>
            {ENTRIES.filter((entry) => entry.category === category).map((entry) => (
              <tr key={entry.name.en}>
                <th scope="row">
                  {entry.isKey ? <Key name={entry.name[language]} /> : entry.name[language]}
                </th>
                <td>{STORAGE_KINDS[entry.storage][language]}</td>
                <td>{entry.purpose[language]}</td>
                <td>{entry.retention[language]}</td>
              </tr>
            ))}
          </tbody>
        </table>
      </section>
    </section>
  )
}
