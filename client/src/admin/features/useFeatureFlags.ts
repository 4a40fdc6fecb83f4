/*
 * Loads features and groups as one value and offers the calls that change them. Each change goes
 * to the backend first, and only a successful answer is worked into the loaded lists, so no reload
 * is needed. Failed moves and deletions end up in the shared `failure`, whereas `create` and
 * `edit` return the reason to their caller.
 */
import { useState } from 'react'
import type { FeatureGroupFields, FeatureGroupRow, FeatureWire } from '../../data/wire/admin/features'
import type { ApiResult } from '../../services/backend/apiResult'
import { useRequest } from '../../state/request/useRequest'
import { toast } from '../../state/toasts/toasts'
import { callAdmin, operatorMessage } from '../api/callAdmin'
import { TEXTS } from './texts'
import { withoutGroup } from './tree'

interface FeatureFlags {
  features: FeatureWire[]
  groups: FeatureGroupRow[]
}

const NOTHING: FeatureFlags = { features: [], groups: [] }

/** Loads both lists, or fails: with only one of them, features would seem to have no group. */
async function load(): Promise<ApiResult<FeatureFlags>> {
  const [features, groups] = await Promise.all([
    callAdmin('GET /admin/features'),
    callAdmin('GET /admin/feature-groups'),
  ])
  // If both requests fail, the error of the features is the one reported.
  if (!features.ok) return features
  return groups.ok ? { ok: true, data: { features: features.data, groups: groups.data } } : groups
}

/** The features in their groups, and what changes them. */
export function useFeatureFlags() {
  const { data, error, isLoading, reload, change } = useRequest('feature flags', load)
  const [failure, setFailure] = useState<string | null>(null)
  // A list, since several features can be on their way at once.
  const [moving, setMoving] = useState<readonly string[]>([])

  /** Returns why the backend hasn't made the change, or null if it has. */
  async function apply<T>(
    call: Promise<ApiResult<T>>,
    update: (now: FeatureFlags, answer: T) => FeatureFlags,
  ): Promise<string | null> {
    const answer = await call
    if (!answer.ok) return operatorMessage(answer.error)
    // Passes a function, so the answer is applied to the lists as they are now and not as they
    // were when the call began.
    change((now) => update(now, answer.data))
    return null
  }

  // A failed change takes precedence over a load error in `failure`.
  return {
    ...(data ?? NOTHING),
    isLoading,
    failure: failure ?? (error && operatorMessage(error)),
    // The failure has to be cleared here, or it would still be shown after a reload that succeeds.
    retry() {
      setFailure(null)
      reload()
    },
    /** Features that are being moved to another group. */
    moving,
    async move(key: string, group_key: string | null) {
      setMoving((now) => [...now, key])
      const failed = await apply(
        callAdmin('PATCH /admin/features/:key', { key, body: { group_key } }),
        (now) => ({
          ...now,
          features: now.features.map((feature) =>
            feature.key === key ? { ...feature, group_key } : feature,
          ),
        }),
      )
      // The backend's reason is replaced by a text that names the feature.
      if (failed !== null) {
        setFailure(TEXTS.failedToMove(key))
        toast.error(TEXTS.failedToMove(key))
      }
      // Runs after a failure too, so that the select can be used again.
      setMoving((now) => now.filter((other) => other !== key))
    },
    // The number of loaded groups becomes the sort order: with four groups, the new one gets 4.
    // The key and fields that were sent override those in the answer.
    create: (key: string, fields: FeatureGroupFields) =>
      apply(
        callAdmin('POST /admin/feature-groups', {
          body: { key, ...fields, sort_order: data?.groups.length ?? 0 },
        }),
        (now, group) => ({ ...now, groups: [...now.groups, { ...group, key, ...fields }] }),
      ),
    // Merges what the backend answers, not what was sent.
    edit: (key: string, body: FeatureGroupFields) =>
      apply(callAdmin('PATCH /admin/feature-groups/:key', { key, body }), (now, changed) => ({
        ...now,
        groups: now.groups.map((group) => (group.key === key ? { ...group, ...changed } : group)),
      })),
    // Features and groups that were inside lose their group in the loaded lists and stay visible.
    async remove(key: string) {
      const call = callAdmin('DELETE /admin/feature-groups/:key', { key })
      const failed = await apply(call, (now) => withoutGroup(now, key))
      if (failed !== null) setFailure(failed)
    },
  }
}

export type FeatureFlagsOwner = ReturnType<typeof useFeatureFlags>
