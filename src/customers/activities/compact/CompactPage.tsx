import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { kindSquare, RecordKindIcon } from '../../../controls/pictures/RecordKindIcon';
import type { ActivityKind } from '../activityKind';
import { PageFrame, type PageFrameProps } from '../pages/PageFrame';
import type { Activities } from '../useActivities';
import { CompactList } from './CompactList';

export const compactPageFrame: Pick<PageFrameProps, 'topId' | 'style'> = {
  topId: 'top-compact-page',
  style: { padding: 0 },
};

/** The height of `band`. */
export const BAND_HEIGHT = '1.75rem';

const belowBand = { '--sticky-top': BAND_HEIGHT };

interface CompactPageProps {
  activities: Activities;
  kind: ActivityKind;
  /** A strip that stays in sight above the filter chips. */
  band?: ReactNode;
}

/** A full page with all records of one kind, over a compact screen. */
export function CompactPage({ activities, kind, band }: CompactPageProps) {
  const { t } = useTranslation();
  return (
    <PageFrame
      {...compactPageFrame}
      activities={activities}
      title={t(kind.texts.page ?? kind.texts.title)}
      subtitle={activities.host.customer?.name}
      logo={<RecordKindIcon kind={kind.kind} style={kindSquare} />}
    >
      {band}
      <div style={band ? belowBand : undefined}>
        <CompactList activities={activities} kind={kind} />
      </div>
    </PageFrame>
  );
}
