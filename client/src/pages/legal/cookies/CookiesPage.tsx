import { ConsentSettings } from '../../../blocks/consent/ConsentSettings'
import { useHeadTags } from '../../../blocks/headTags/useHeadTags'
import { useTexts } from '../../../state/language/useTexts'
import { Surface } from '../../../ui/surface/Surface'
import '../../frame/publicPage.css'
import { StorageTable } from './StorageTable'
import './cookiesPage.css'
import { TEXTS } from './texts'

/** What the application keeps on a person's device, and the place to change what it may keep. */
export function CookiesPage() {
  const text = useTexts(TEXTS)
  useHeadTags({ title: text.title, description: text.description, path: '/cookies' })
  return (
    <main id="main-content" tabIndex={-1} className="public-page cookies-page">
      <h1>{text.heading}</h1>
      <p className="cookies-page__intro">{text.intro}</p>
      <Surface treatment="flat" className="cookies-page__choices">
        <h2>{text.choices}</h2>
        <ConsentSettings />
      </Surface>
      <StorageTable category="necessary" />
      <StorageTable category="preferences" />
      <StorageTable category="analytics" />
      <hr />
      <p className="cookies-page__more">
        {text.more}
        <a href="/privacy">{text.policy}</a>.
      </p>
    </main>
  )
}
