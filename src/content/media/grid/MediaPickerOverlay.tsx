import Dialog from '@mui/material/Dialog';
import { styled } from '@mui/material/styles';
import Tab from '@mui/material/Tab';
import Tabs from '@mui/material/Tabs';
import Typography from '@mui/material/Typography';
import { useEffect, useEffectEvent, useId, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { AppButton } from '../../../controls/buttons/AppButton';
import { CancelButton } from '../../../controls/buttons/CancelButton';
import { ButtonRow } from '../../../controls/forms/ButtonRow';
import { LoadFailure } from '../../../controls/lists/LoadFailure';
import { Pagination } from '../../../controls/lists/Pagination';
import { SelectionListBlock } from '../../../controls/sections/SelectionListBlock';
import { useRecordList } from '../../../core/lists/useRecordList';
import { formatIsoDay } from '../../../core/values/dates';
import type { MediaRecord } from '../mediaRecord';
import { fetchImageMedia } from '../mediaRequests';
import { MediaGrid } from './MediaGrid';

interface MediaPickerOverlayProps {
  open?: boolean;
  /** `cmr-uid` of the customer whose pictures are offered. */
  customer?: number | string;
  onClose?: () => void;
  onSubmit?: (chosen: MediaRecord[]) => unknown;
}

const PAGE_SIZE = 8;
const daysBack = { day: 1, week: 7, month: 30 };
type Span = keyof typeof daysBack;

function firstDay(span: Span): string {
  const day = new Date();
  day.setDate(day.getDate() - daysBack[span]);
  return formatIsoDay(day);
}

const FixedBottomPanel = styled(ButtonRow)({ padding: '1rem 15px 2rem', borderTop: '1px solid var(--divider)' });

/** Offers the recent pictures of a customer, over the whole screen. Each opening starts with nothing ticked. */
export function MediaPickerOverlay({ open, ...picker }: MediaPickerOverlayProps) {
  return open ? <Picker {...picker} /> : null;
}

function Picker({ customer = '', onClose, onSubmit }: MediaPickerOverlayProps) {
  const { t } = useTranslation();
  const titleId = useId();
  const tabsId = useId();
  const [selection, setSelection] = useState<MediaRecord[]>([]);
  const pictures = useRecordList<MediaRecord, Span>(
    ({ page, filter }) =>
      fetchImageMedia(PAGE_SIZE, page * PAGE_SIZE, firstDay(filter), undefined, { cmrUid: customer }),
    'day',
  );
  const load = useEffectEvent(pictures.load);
  useEffect(() => void load(), []);

  function add() {
    onSubmit?.(selection);
    onClose?.();
  }

  return (
    <Dialog open fullScreen onClose={onClose} aria-labelledby={titleId}>
      <Typography id={titleId} component="h1" sx={{ padding: '1rem', fontWeight: 700, textAlign: 'center' }}>
        {t('media-selection')}
      </Typography>
      <div style={{ flex: 1, overflowY: 'auto', padding: '0 0.5rem' }}>
        <SelectionListBlock id={tabsId}>
          <Tabs variant="fullWidth" value={pictures.filter} onChange={(_, span: Span) => pictures.applyFilter(span)}>
            {Object.keys(daysBack).map((span) => (
              <Tab key={span} value={span} label={t(span)} />
            ))}
          </Tabs>
        </SelectionListBlock>
        <MediaGrid mediaList={pictures.failure ? [] : pictures.list.resource} onSelect={setSelection} />
        {pictures.failure && <LoadFailure failure={pictures.failure} retry={pictures.load} />}
        <Pagination
          curPage={pictures.page}
          totalPageNb={Math.ceil(pictures.list.xTotalCount / PAGE_SIZE)}
          handlePageChange={pictures.showPage}
          scrollToTopCustomId={tabsId}
          paginationHeight="auto"
        />
      </div>
      <FixedBottomPanel>
        <CancelButton onClick={onClose} />
        <AppButton disabled={selection.length === 0} onClick={add}>
          {t('add')}
        </AppButton>
      </FixedBottomPanel>
    </Dialog>
  );
}
