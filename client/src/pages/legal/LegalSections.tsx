import { useLanguage } from '../../state/language/LanguageProvider'
import type { LegalSection } from './legalDocument'
import { Prose } from './Prose'

function Heading({ section: { number, title, id } }: { section: LegalSection }) {
  const { language } = useLanguage()
  return number.includes('.') ? (
    <h3 id={id}>{`${number} ${title[language]}`}</h3>
  ) : (
    <h2 id={id}>{`${number}. ${title[language]}`}</h2>
  )
}

function Block({ block }: { block: LegalSection['blocks'][number] }) {
  const { language } = useLanguage()
  if (typeof block === 'function') {
    const Special = block
    return <Special />
  }
  if ('en' in block) {
    const text = block[language]
    return (
      text && (
        <p>
          <Prose text={text} />
        </p>
      )
    )
  }
  return (
    <ul>
      {block.map((item) => (
        <li key={item.en}>
          <Prose text={item[language]} />
        </li>
      ))}
    </ul>
  )
}

/** The body of a legal document, in the current language. */
export const LegalSections = ({ sections }: { sections: readonly LegalSection[] }) =>
  sections.map((section) => (
    <section key={section.number}>
      <Heading section={section} />
      {section.blocks.map((block, index) => (
        // The index is a safe key, since blocks never move.
        <Block key={`${section.number}/${index}`} block={block} />
      ))}
    </section>
  ))
