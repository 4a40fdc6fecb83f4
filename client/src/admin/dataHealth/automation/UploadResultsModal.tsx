import { CircleCheck, TriangleAlert } from 'lucide-react'
import type { BundleUploadWire } from '../../../data/wire/admin/dataSources'
import { useTexts } from '../../../state/language/useTexts'
import { Dialog } from '../../../ui/dialog/Dialog'
import './automation.css'
import { changeCounts } from './changeCounts'
import { TEXTS } from './texts'

interface UploadResultsModalProps {
  upload: BundleUploadWire
  onClose: () => void
}

/** The result for each source in an uploaded bundle. */
export function UploadResultsModal({ upload, onClose }: UploadResultsModalProps) {
  const text = useTexts(TEXTS)
  const { processed, ok, failed, manifest, results } = upload
  return (
    <Dialog open title={text.results} size="wide" onClose={onClose}>
      <div className="health-upload">
        {processed !== undefined && ok !== undefined && failed !== undefined ? (
          <p>{text.counts(processed, ok, failed)}</p>
        ) : (
          results.length === 0 && <p>{text.noResults}</p>
        )}
        {manifest && (
          <p className="health-upload__origin">
            {text.generatedBy}
            <code>{manifest.generatedBy || 'talvo-fetch.ps1'}</code>
            {manifest.generatedFor && ` · ${manifest.generatedFor}`}
            {manifest.serverVersion && ` · v${manifest.serverVersion}`}
          </p>
        )}
        <ul>
          {results.map((result) => (
            <li key={result.key} data-ok={result.ok}>
              {result.ok ? <CircleCheck size={16} aria-hidden /> : <TriangleAlert size={16} aria-hidden />}
              <div>
                <code>{result.key}</code>{' '}
                {result.ok ? (
                  `${result.diffSummary || text.created}${changeCounts(result)}`
                ) : (
                  <>
                    {result.stage && <code className="health-upload__stage">[{result.stage}]</code>}{' '}
                    {result.error}
                  </>
                )}
              </div>
            </li>
          ))}
        </ul>
      </div>
    </Dialog>
  )
}
