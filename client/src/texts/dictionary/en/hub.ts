export const TEXTS = {
  'hub.netTip':
    'Marginal rate: {{rate}}, the tax on your next dollar of income, federal plus provincial. It is not the rate behind this net amount, which also has contributions taken out.',
  'hub.taxNote': '{{year}} estimate · federal + provincial + CPP + EI',
  'hub.taxNoteQC': '{{year}} estimate · federal (after QC abatement) + provincial + QPP + EI + QPIP',
}
