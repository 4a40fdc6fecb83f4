import { Target } from 'lucide-react'
import { useId } from 'react'
import { STORAGE_KEYS } from '../../data/storageKeys'
import { bilingual } from '../../lib/bilingual'
import { useTexts } from '../../state/language/useTexts'
import { TabSelector } from '../../ui/tabs/TabSelector'
import { useAdminGet } from '../api/useAdminGet'
import { AdminTab } from '../kit/AdminTab'
import { ContentQueueCard } from './cards/ContentQueueCard'
import { MarketingWavesPlaceholder } from './cards/MarketingWavesPlaceholder'
import { MissionStatusCard } from './cards/MissionStatusCard'
import { TriggersCard } from './cards/TriggersCard'
import './missionControl.css'
import { DecisionsCard } from './triage/DecisionsCard'
import { FindingsCard } from './triage/FindingsCard'
import { UndoToastProvider } from './undo/UndoToastProvider'
import { usePersistentState } from './usePersistentState'

const TEXTS = bilingual({
  title: { en: 'Mission Control', fr: 'Centre de commande' },
  intro: {
    en: 'Single operational pane. Cards populate as audits and signals come in.',
    fr: 'Tableau de bord opérationnel unique. Les cartes se peuplent au fur et à mesure que les audits et signaux arrivent.',
  },
  view: { en: 'View', fr: 'Vue' },
  active: { en: 'Active', fr: 'Actif' },
  archive: { en: 'Archive', fr: 'Archives' },
  archiveHint: {
    en: 'Decisions and findings already triaged (with Reopen button)',
    fr: 'Décisions et constatations déjà triées (avec bouton Rouvrir)',
  },
})

/** What the watchers found, and what the team makes of it. */
export function AdminMissionControl() {
  const text = useTexts(TEXTS)
  const id = useId()
  const [stored, setView] = usePersistentState<'active' | 'archive'>(STORAGE_KEYS.missionView, 'active')
  const status = useAdminGet('GET /admin/mission/status')
  const isArchive = stored === 'archive'
  const view = isArchive ? 'archive' : 'active'
  return (
    <UndoToastProvider>
      <AdminTab icon={Target} title={text.title} intro={text.intro}>
        <TabSelector
          tone="blue"
          className="mission-view"
          ariaLabel={text.view}
          idBase={id}
          controls={`${id}-cards`}
          options={[
            { key: 'active', label: text.active },
            { key: 'archive', label: text.archive, title: text.archiveHint },
          ]}
          value={view}
          onChange={setView}
        />
        <div id={`${id}-cards`} className="mission-cards" role="tabpanel" aria-labelledby={`${id}-${view}`}>
          {!isArchive && <MissionStatusCard request={status} />}
          <DecisionsCard isArchive={isArchive} />
          {!isArchive && <ContentQueueCard />}
          <FindingsCard isArchive={isArchive} />
          {!isArchive && (
            <>
              <MarketingWavesPlaceholder />
              <TriggersCard />
            </>
          )}
        </div>
      </AdminTab>
    </UndoToastProvider>
  )
}
