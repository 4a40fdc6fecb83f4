/*
 * Hands operators the fetch script and the patches as downloads, and takes in the bundles that
 * come back. Each script carries a pass issued to the operator who downloads it, and its upload
 * returns that pass in a header, while the two admin uploads arrive as forms. All three uploads go
 * through takeBundle together with the shared snapshots, and are then noted with their counts. The
 * route for the script's upload also leaves a trace in the activity.
 */
import type { AdminRoute } from '../../../client/src/data/wire/admin/exchanges'
import project from '../../../package.json' with { type: 'json' }
import type { Backend } from '../../app'
import { invalid, notFound } from '../../refusal'
import type { AdminCall, Answer } from '../adminRoutes'
import type { Activity } from './activity'
import { takeBundle } from './bundle'
import { CATALOGUE, type SourceDefinition } from './catalogue'
import { fetchScript, SCRIPT_NAME } from './fetchScript'
import { patchName, patchOf } from './patch'
import type { Snapshots } from './snapshots'
import { manageUploadPass } from './uploadPass'

const fileAnswer = (text: string, name: string) =>
  new Response(text, {
    headers: {
      'Content-Type': 'text/plain; charset=utf-8',
      'Content-Disposition': `attachment; filename="${name}"`,
      'Cache-Control': 'no-store',
    },
  })

/**
 * A body that can't be parsed as a form becomes null, so it gets the same refusal as a form
 * without a bundle. A plain text field of that name is refused too, because it isn't a File.
 */
async function readForm(request: Request) {
  const form = await request.formData().catch(() => null)
  const file = form?.get('bundle')
  if (!(file instanceof File)) throw invalid('The bundle is missing.', { field: 'bundle' })
  return new Uint8Array(await file.arrayBuffer())
}

const isLocal = ({ access }: SourceDefinition) => access === 'local'

type Asked = Pick<AdminCall<AdminRoute>, 'c' | 'operator' | 'note'>

interface Kept {
  snapshots: Snapshots
  activity: Activity
}

/** Files that an operator downloads, and the one that comes back. */
export function fileAnswers(answer: Answer, backend: Backend, { snapshots, activity }: Kept) {
  const uploadPass = manageUploadPass(backend)

  function scriptFor(sources: readonly SourceDefinition[], fileName: string, { c, operator, note }: Asked) {
    // The script uploads to the origin that its own download was requested from, so one build
    // works under different addresses.
    const { origin, host } = new URL(c.req.url)
    note('data_source_script_downloaded', { details: { file: fileName } })
    const script = fetchScript(sources, {
      fileName,
      uploadUrl: `${origin}/api/data-sources/upload-bundle`,
      pass: uploadPass.issue(operator),
      generatedFor: host,
      serverVersion: project.version,
    })
    // A byte-order mark: without it, Windows would misread the accents.
    return fileAnswer(`\ufeff${script}`, fileName)
  }
  answer('GET /admin/data-sources/local-fetch-script', (call) =>
    scriptFor(CATALOGUE.filter(isLocal), SCRIPT_NAME, call),
  )
  answer('GET /admin/data-sources/:key/local-fetch-script', (call) => {
    const { key } = call.path
    // An unknown key is refused here, before it can become part of the file name and its header.
    const { source } = snapshots.find(key)
    if (!isLocal(source)) throw invalid('No script can fetch this source.')
    return scriptFor([source], `talvo-fetch-${key}.ps1`, call)
  })
  answer('GET /admin/data-sources/:key/patch', ({ path: { key }, query }) => {
    const { source, record } = snapshots.find(key)
    // Copies of any status can be downloaded, replaced ones included. Without a snapshotId the
    // query gives null, which matches no id and ends as not found.
    const snapshot = record.snapshots.find(({ id }) => id === query.get('snapshotId'))
    if (!snapshot) throw notFound('such snapshot')
    return fileAnswer(patchOf(source, snapshot), patchName(source))
  })

  answer('POST /admin/data-sources/upload-bundle', async ({ c, operator, note }) => {
    const upload = takeBundle(snapshots, await readForm(c.req.raw), `admin:${operator}`)
    note('data_source_uploaded', { details: { processed: upload.processed, failed: upload.failed } })
    return upload
  })
  answer('POST /admin/data-sources/:key/upload-bundle', async ({ path: { key }, c, operator, note }) => {
    const upload = takeBundle(snapshots, await readForm(c.req.raw), `admin:${operator}`, key)
    note('data_source_uploaded', { details: { source: key, failed: upload.failed } })
    return upload
  })
  answer('POST /data-sources/upload-bundle', async ({ c, note }) => {
    // The pass is looked at before the body is read, and the operator of this request comes from
    // it.
    c.set('operator', uploadPass.require(c.req.header('X-Upload-Pass')))
    // The body is the bare ZIP that the script sends with -InFile, not a form. The name passed on
    // is the script's, without the "admin:" prefix that the other two uploads give.
    const upload = takeBundle(snapshots, new Uint8Array(await c.req.arrayBuffer()), SCRIPT_NAME)
    const { processed: total, failed, ok: pending } = upload
    note('data_source_uploaded', { details: { processed: total, failed } })
    activity.remember({
      lastScriptUpload: { at: new Date(backend.now()).toISOString(), total, failed, pending },
    })
    return upload
  })
}
