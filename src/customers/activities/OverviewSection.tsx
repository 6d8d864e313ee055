import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { RecordKindIcon } from '../../controls/pictures/RecordKindIcon';
import type { RecordKind } from '../../controls/pictures/recordKinds';
import { SectionBox, SectionDivider } from '../../controls/sections/SectionBox';
import { SectionHeader } from '../../controls/sections/SectionHeader';

interface OverviewSectionProps {
  kind: RecordKind;
  /** Keys: the title, and what stands under it. */
  title: string;
  caption?: string;
  /** Shows beside the title. */
  count?: number;
  /** Leads to the section's own page, if it has one. */
  showAll?: () => void;
  children: ReactNode;
}

const icon = { width: '2rem', height: '2rem', padding: '0.25rem', borderRadius: 5 };

/** One box of an overview. */
export function OverviewSection({ kind, title, caption, count, showAll, children }: OverviewSectionProps) {
  const { t } = useTranslation();
  return (
    <SectionBox>
      <SectionHeader
        title={t(title)}
        icon={<RecordKindIcon kind={kind} style={icon} />}
        message={caption && t(caption)}
        count={count}
        showCount={count !== undefined}
        showMoreText={showAll && t('show-all')}
        onClickShowMore={showAll}
      />
      <SectionDivider />
      {children}
    </SectionBox>
  );
}
