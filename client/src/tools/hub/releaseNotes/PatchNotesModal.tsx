import { APP_VERSION } from '../../../data/buildSettings'
import { useLanguage } from '../../../state/language/LanguageProvider'
import { PATCH_NOTES, type ReleaseNote } from '../../../texts/releaseNotes'
import '../../../ui/dialog/dialog.css'
import { DialogFrame } from '../../../ui/dialog/DialogFrame'
import { CloseButton } from '../../../ui/overlay/CloseButton'
import { useModalShell } from '../../../ui/overlay/useModalShell'
import { formatReleaseMonth, groupPatchNotes, shortVersion } from './groupPatchNotes'
import './patchNotes.css'

const PATCH_NOTES_EXIT_MS = 140

const { inline, months } = groupPatchNotes(PATCH_NOTES)

function Release({ note }: { note: ReleaseNote }) {
  const { t, language } = useLanguage('patchNotes')
  return (
    <section className="patch-notes__release">
      <h3>
        <strong>v{note.version}</strong> {note.date}
      </h3>
      <ul>
        {note.items.map((item) => (
          <li key={item.en}>
            <span className="patch-notes__kind">{t(`patchNotes.kind.${item.kind}`)}</span>
            <span>{item[language]}</span>
          </li>
        ))}
      </ul>
    </section>
  )
}

/** What changed in each release. It is open while it is mounted. */
export function PatchNotesModal({ onClose }: { onClose: () => void }) {
  const { t, language } = useLanguage('patchNotes')
  const shell = useModalShell(true, onClose, { exitMs: PATCH_NOTES_EXIT_MS })
  return (
    <DialogFrame shell={shell} className="patch-notes" aria-labelledby="patch-notes-title">
      <div className="dialog__head">
        <div className="patch-notes__title">
          <h2 id="patch-notes-title">{t('patchNotes.title')}</h2>
          <p>{t('patchNotes.currentVersion', { v: shortVersion(APP_VERSION) })}</p>
        </div>
        <CloseButton label={t('patchNotes.close')} onClose={shell.close} />
      </div>
      {inline.map((note) => (
        <Release key={note.version} note={note} />
      ))}
      {months.map(({ key, notes }) => (
        <details key={key}>
          <summary>
            {formatReleaseMonth(key, language)} ·{' '}
            {notes.length === 1
              ? t('patchNotes.updatesOne')
              : t('patchNotes.updatesMany', { n: notes.length })}
          </summary>
          {notes.map((note) => (
            <Release key={note.version} note={note} />
          ))}
        </details>
      ))}
    </DialogFrame>
  )
}
