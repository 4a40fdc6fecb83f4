import { useState } from 'react'
import type { FeatureGroupRow } from '../../data/wire/admin/features'
import { Button } from '../../ui/button/Button'
import '../../ui/fields/fields.css'
import { Form } from '../../ui/form/Form'
import '../../ui/surface/surface.css'
import './featureFlags.css'
import { StatusLine } from '../kit/states'
import { GroupFields, NEW_GROUP, toGroupFields } from './GroupFields'
import { TEXTS } from './texts'
import { groupsIn } from './tree'
import type { FeatureFlagsOwner } from './useFeatureFlags'

interface CreateGroupProps {
  /** Closed, it keeps what was typed. */
  isOpen: boolean
  groups: readonly FeatureGroupRow[]
  create: FeatureFlagsOwner['create']
  onCreated: () => void
}

export function CreateGroup({ isOpen, groups, create, onCreated }: CreateGroupProps) {
  const [key, setKey] = useState('')
  const [fields, setFields] = useState(NEW_GROUP)
  const [isSaving, setIsSaving] = useState(false)
  const [failure, setFailure] = useState<string | null>(null)
  const isReady = key !== '' && fields.labelEn !== '' && fields.labelFr !== ''

  const submit = async () => {
    if (!isReady || isSaving) return
    setIsSaving(true)
    setFailure(null)
    const failed = await create(key, toGroupFields(fields))
    setIsSaving(false)
    if (failed !== null) return setFailure(failed)
    setKey('')
    setFields(NEW_GROUP)
    onCreated()
  }
  if (!isOpen) return null
  return (
    <Form className="surface-flat flag-form flag-form--new" onSubmit={() => void submit()}>
      <input
        type="text"
        className="tool-input"
        aria-label={TEXTS.groupKey}
        placeholder={TEXTS.groupKeyPlaceholder}
        autoCapitalize="none"
        spellCheck={false}
        disabled={isSaving}
        value={key}
        onChange={({ target }) => setKey(target.value)}
      />
      <GroupFields
        value={fields}
        onChange={setFields}
        parents={groupsIn(groups, null)}
        iconPlaceholder={TEXTS.iconPlaceholder}
        disabled={isSaving}
      />
      <Button type="submit" variant="primary" disabled={!isReady} loading={isSaving}>
        {TEXTS.create}
      </Button>
      <StatusLine text={failure ? TEXTS.notSaved(failure) : ''} isError />
    </Form>
  )
}
