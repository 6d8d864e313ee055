import ArrowUpwardIcon from '@mui/icons-material/ArrowUpward';
import ListIcon from '@mui/icons-material/FormatListBulleted';
import { styled } from '@mui/material/styles';
import { type PropsWithChildren, type ReactNode, useMemo } from 'react';
import { useTranslation } from 'react-i18next';
import { BarIconButton } from '../../controls/buttons/TouchIconButton';
import { CollectionModelIcon } from '../collections/CollectionModelIcon';
import { AddCheckPicture, CheckPicturesPage } from '../collections/open/CheckPictures';
import { CheckScreen, OnceLinesRead } from '../collections/open/CheckScreen';
import { CheckTopBar } from '../collections/open/CheckTopBar';
import { saveOnLeaving, useLeaveCheck } from '../collections/open/leaveCheck';
import { useOpenCheck } from '../collections/open/useOpenCheck';
import type { Guide } from './useGuide';

const Page = styled('div')({ display: 'flex', flexDirection: 'column', height: 'var(--below-header)' });

/** The area that scrolls between the header and the bar at the bottom. */
export const Scrolling = styled('div')({
  flex: '1 1 0',
  overflowY: 'auto',
  padding: '0 max(1rem, (100% - 75rem) / 2)',
  isolation: 'isolate',
});

/** Two columns on a tablet, one on a phone. */
export const Halves = styled('div')(({ theme }) => ({
  display: 'grid',
  gridTemplateColumns: 'minmax(0, 1fr)',
  columnGap: '1rem',
  [theme.breakpoints.up('sm')]: { gridTemplateColumns: 'repeat(2, minmax(0, 1fr))' },
}));

export const BottomBar = styled('div')({
  display: 'flex',
  justifyContent: 'space-between',
  gap: '0.5rem',
  padding: '0.5rem max(1rem, (100% - 75rem) / 2)',
  borderTop: '1px solid var(--divider)',
  '& > button': { paddingInline: 'min(2rem, 4vw)', whiteSpace: 'nowrap' },
  '& > :only-child': { marginLeft: 'auto' },
});

interface GuidedScreenProps<Filter> {
  guide: Guide;
  /** The filter of the list. Restored when the user returns from another screen. */
  filter: Filter;
  restoreFilter: (filter: Filter) => void;
  /** Shown in place of the check's day. */
  title?: string;
  /** Buttons in the header, while the list shows. */
  listButtons?: ReactNode;
}

/** The frame of the two guided screens: header, pictures, and the button that switches between list and entry. */
export function GuidedScreen<Filter>(props: PropsWithChildren<GuidedScreenProps<Filter>>) {
  const { guide, filter, restoreFilter, title, listButtons, children } = props;
  const { t } = useTranslation();
  const check = useOpenCheck();
  const leave = useLeaveCheck();
  const { canEdit, showsList, showsSummary, showsPictures } = guide;

  const view = useMemo(() => ({ filter }), [filter]);

  // The user leaves at once, while the check is still being posted.
  const back = () => {
    guide.settleLine();
    leave();
    void saveOnLeaving(check);
  };
  const modeButton = showsList ? (
    <BarIconButton aria-label={t('fill-info')} disabled={guide.lineCount === 0} onClick={guide.showEntry}>
      <ArrowUpwardIcon style={{ transform: 'rotate(-90deg)' }} />
    </BarIconButton>
  ) : (
    <BarIconButton aria-label={t(guide.listTitle)} data-testid="mode-list-button" onClick={guide.showList}>
      <ListIcon />
    </BarIconButton>
  );
  const header = (
    <CheckTopBar title={title} icon={<CollectionModelIcon is4P={!guide.isFamily} />} back={back}>
      {showsList && listButtons}
      {canEdit && modeButton}
    </CheckTopBar>
  );

  return (
    <CheckScreen header={header} view={view} restoreView={(left) => restoreFilter((left as typeof view).filter)}>
      <Page>
        <OnceLinesRead>{children}</OnceLinesRead>
      </Page>
      <CheckPicturesPage isOpen={showsPictures} close={() => guide.setShowsPictures(false)} />
      <AddCheckPicture
        showFabs={showsPictures || showsSummary}
        putsLast={showsSummary}
        bottomFabPosition={showsSummary ? 70 : undefined}
      />
    </CheckScreen>
  );
}
