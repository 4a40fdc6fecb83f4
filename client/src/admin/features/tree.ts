import type { FeatureGroupRow, FeatureWire } from '../../data/wire/admin/features'

/** The groups inside another one, or those at the top. */
export const groupsIn = (groups: readonly FeatureGroupRow[], parent: string | null) =>
  groups
    .filter(({ parent_key }) => (parent_key || null) === parent)
    .sort((a, b) => a.sort_order - b.sort_order)

export const cleanQuery = (search: string) => search.trim().toLowerCase()

export const findFeatures = (features: readonly FeatureWire[], query: string) =>
  features.filter(({ key, label, label_fr }) =>
    [key, label, label_fr ?? ''].some((text) => text.toLowerCase().includes(query)),
  )

const place = ({ sort_in_group = 0 }: FeatureWire) => sort_in_group

export const featuresIn = (features: readonly FeatureWire[], group: string) =>
  features.filter(({ group_key }) => group_key === group).sort((a, b) => place(a) - place(b))

/** How many features a group has, including those of the groups directly inside it. */
export const countIn = (
  features: readonly FeatureWire[],
  groups: readonly FeatureGroupRow[],
  group: string,
) => {
  const counted = [group, ...groupsIn(groups, group).map(({ key }) => key)]
  return features.filter(({ group_key }) => group_key !== null && counted.includes(group_key)).length
}

/** Sorted by group; features without a group come last. */
export const byGroup = (features: readonly FeatureWire[]) =>
  [...features].sort(
    (a, b) => (a.group_key ?? 'zzz').localeCompare(b.group_key ?? 'zzz') || place(a) - place(b),
  )

/** Removes a group, but keeps what was in it. */
export const withoutGroup = <T extends { groups: FeatureGroupRow[]; features: FeatureWire[] }>(
  { groups, features }: T,
  key: string,
) => ({
  groups: groups
    .filter((group) => group.key !== key)
    .map((group) => (group.parent_key === key ? { ...group, parent_key: null } : group)),
  features: features.map((feature) =>
    feature.group_key === key ? { ...feature, group_key: null } : feature,
  ),
})
