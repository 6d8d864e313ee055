import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { RecordKindIcon } from '../../controls/pictures/RecordKindIcon';
import type { RecordKind } from '../../controls/pictures/recordKinds';
import { SectionBox, SectionDivider } from '../../controls/sections/SectionBox';
import { SectionHeader } from '../../controls/sections/SectionHeader';

interface OverviewSectionProps {
  kind: RecordKind;
  /** The text keys of the title and of the line below it. */
  title: string;
  caption?: string;
  /** The number beside the title. */
  count?: number;
  /** Opens the section's own page. Leave out when it has none. */
  showAll?: () => void;
  children: ReactNode;
}

const icon = { width: '2rem', height: '2rem', padding: '0.25rem', borderRadius: 5 };

/** A box on an overview, with a title and its records. */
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
