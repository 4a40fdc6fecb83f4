// @vitest-environment jsdom
import { render, screen } from '@testing-library/react'
import { beforeEach, expect, test, vi } from 'vitest'
import { plannedApi } from '../../../../test/plannedApi'
import type { BundleUploadWire } from '../../../data/wire/admin/dataSources'
import { callAdmin } from '../../api/callAdmin'
import { createHealth } from '../state/health'
import { uploadBundle } from '../state/files'
import { UploadResultsModal } from './UploadResultsModal'

vi.mock(
  '../../../services/backend/apiFetch',
  async () => (await import('../../../../test/plannedApi')).mockedApi,
)

beforeEach(() => plannedApi.reset())

const COUNTS = /^Processed/
const NOTHING_SAID = /didn’t say what it found/

test.each([
  ['says nothing', null, NOTHING_SAID, COUNTS],
  ['leaves out the results', { processed: 2, ok: 1, failed: 1 }, COUNTS, NOTHING_SAID],
  ['leaves out the counts', { results: [{ key: 'ei', ok: true }] }, /snapshot created/, COUNTS],
])('of an upload whose answer %s, nothing is claimed', async (_, answer, shown, hidden) => {
  plannedApi.answers['POST /admin/data-sources/upload-bundle'] = answer
  const health = createHealth(callAdmin)
  const upload = uploadBundle(health)
  const picker = document.querySelector('input[type=file]') as HTMLInputElement
  Object.defineProperty(picker, 'files', { value: [new File(['…'], 'bundle.zip')] })
  picker.dispatchEvent(new Event('change'))
  await upload
  render(<UploadResultsModal upload={health.state.get().upload as BundleUploadWire} onClose={() => {}} />)
  expect(screen.getByText(shown)).toBeTruthy()
  expect(screen.queryByText(hidden)).toBeNull()
})
