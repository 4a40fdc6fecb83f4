import { isLongNotification } from '../../../blocks/notifications/rules'
import type { Language } from '../../../lib/language'
import '../../../ui/fields/cells.css'
import '../../../ui/surface/surface.css'
import { typeColours } from '../broadcast'
import { TEXTS } from '../texts'
import './composer.css'

interface BroadcastPreviewProps {
  language: Language
  type: string
  title: string
  body: string
}

/** Shows a message as everybody will see it. */
export const BroadcastPreview = ({ language, type, title, body }: BroadcastPreviewProps) => (
  <div className="broadcast-preview">
    <span className="tool-label">{language.toUpperCase()}</span>
    <div className="surface-flat" style={typeColours(type)}>
      <span className="broadcast-preview__dot" aria-hidden />
      <div>
        <strong data-missing={!title} lang={title ? language : undefined}>
          {title || TEXTS.noTitle}
        </strong>
        {body && (
          <p className="broadcast-preview__body" lang={language}>
            {body}
          </p>
        )}
        <small>
          {TEXTS.now}
          {isLongNotification(body) && <span>{TEXTS.folds}</span>}
        </small>
      </div>
    </div>
  </div>
)
