import type { Done } from './exchange'

/** A part of the application that the operators can name. */
export interface FeatureWire {
  key: string
  label: string
  label_fr: string | null
  group_key: string | null
  sort_in_group?: number
}

export interface FeatureGroupFields {
  label_en: string
  label_fr: string
  /** Its name in the set of icons. */
  icon: string | null
  /** Null for a feature at the top. */
  parent_key: string | null
}

export interface FeatureGroupRow extends FeatureGroupFields {
  key: string
  /** The place among the features with the same parent. */
  sort_order: number
}

export interface FeatureExchanges {
  'GET /admin/features': { answer: FeatureWire[] }
  'PATCH /admin/features/:key': { body: { group_key: string | null }; answer: Done }
  'GET /admin/feature-groups': { answer: FeatureGroupRow[] }
  'POST /admin/feature-groups': { body: FeatureGroupRow; answer: FeatureGroupRow }
  'PATCH /admin/feature-groups/:key': { body: FeatureGroupFields; answer: Partial<FeatureGroupRow> }
  'DELETE /admin/feature-groups/:key': { answer: Done }
}
