export const TEXTS = {
  'patchNotes.title': 'Patch notes',
  'patchNotes.currentVersion': 'Current version {{v}}',
  'patchNotes.close': 'Close',
  'patchNotes.kind.new': 'New',
  'patchNotes.kind.improved': 'Improved',
  'patchNotes.kind.fixed': 'Fixed',
  'patchNotes.updatesOne': '1 update',
  'patchNotes.updatesMany': '{{n}} updates',
}
