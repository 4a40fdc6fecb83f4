import { Flame } from 'lucide-react'
import type { ComponentProps } from 'react'
import { useLanguage } from '../../state/language/LanguageProvider'
import type { ToolForm } from '../kit/form/useToolForm'
import { ToolHeader } from '../kit/layout/ToolHeader'
import { PortfolioOffer } from '../kit/notices/PortfolioOffer'
import { ToolTabs } from '../kit/tabs/ToolTabs'
import type { FireTab } from './FireInputs'
import type { FIRE_FORM } from './form'
import { TEXTS } from './texts'

interface FireHeaderProps {
  form: ToolForm<typeof FIRE_FORM>
  tabs: ComponentProps<typeof ToolTabs<FireTab>>['tabs']
}

export function FireHeader({ form, tabs }: FireHeaderProps) {
  const { language, t } = useLanguage('fire')
  const text = TEXTS[language]
  return (
    <>
      <ToolHeader
        icon={<Flame size={24} aria-hidden />}
        title={t('tools.fire')}
        subtitle={text.subtitle}
        autoSave={form.autoSave}
        offers={
          <PortfolioOffer
            field={form.field('portfolio')}
            label={text.portfolioOffer}
            pillLabel={text.portfolioPill}
          />
        }
      />
      <ToolTabs
        tabs={tabs}
        ariaLabel={text.view}
        options={[
          { key: 'simple', label: t('fire.mode.simple') },
          { key: 'detailed', label: t('fire.mode.detailed'), title: text.detailedTip },
          { key: 'probability', label: text.probability },
        ]}
      />
    </>
  )
}
