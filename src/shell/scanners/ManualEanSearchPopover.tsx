import SearchIcon from '@mui/icons-material/Search';
import IconButton from '@mui/material/IconButton';
import Typography from '@mui/material/Typography';
import { type ChangeEvent, type SyntheticEvent, useContext } from 'react';
import { useTranslation } from 'react-i18next';
import { AppTextField } from '../../controls/inputs/AppTextField';
import { dimmedSheet, ManualSearchSheet } from '../../controls/sheets/BottomSheet';
import { SheetTitleId } from '../../controls/sheets/SheetTitleBars';
import { notify } from '../../core/page/notify';
import { minEanSearchLength } from './useEanEntry';

export interface TypedEanProps {
  searchEan: string;
  onChangeEan: (event: ChangeEvent<HTMLInputElement | HTMLTextAreaElement>) => void;
  /** Receives the typed number, once it is long enough. */
  detectNewEan: (ean: string) => void;
  /** Shows the hint under the field. */
  showAlerteEan?: boolean;
}

interface ManualEanSearchPopoverProps extends TypedEanProps {
  show: boolean;
  setShow: (show: false) => void;
  /** Hangs the sheet from `anchorRef` instead of letting it rise from the bottom. */
  isFloating?: boolean;
  anchorRef?: Element | null;
}

/** Takes the number of a barcode that the camera cannot read. */
export function ManualEanSearchPopover({
  show,
  setShow,
  isFloating,
  anchorRef,
  ...typed
}: ManualEanSearchPopoverProps) {
  const close = () => setShow(false);
  return (
    <ManualSearchSheet
      {...(isFloating && dimmedSheet())}
      show={show}
      anchorRef={show ? anchorRef : null}
      modalClosed={close}
    >
      {show && <EanForm {...typed} close={close} />}
    </ManualSearchSheet>
  );
}

function EanForm({
  searchEan,
  onChangeEan,
  detectNewEan,
  showAlerteEan,
  close,
}: TypedEanProps & { close: () => void }) {
  const { t } = useTranslation();
  const submit = (event: SyntheticEvent) => {
    event.preventDefault();
    event.stopPropagation();
    if (searchEan.length >= minEanSearchLength && /^\d+$/.test(searchEan)) detectNewEan(searchEan);
    else if (searchEan) notify('warning', t('ean-needs-6-digits'));
    close();
  };

  return (
    <>
      <Typography id={useContext(SheetTitleId)} variant="h3" component="h2" sx={{ fontWeight: 600 }}>
        {t('manual-search')}
      </Typography>
      <form onSubmit={submit} style={{ display: 'flex', alignItems: 'center', width: '100%', margin: '1rem 0 0.5rem' }}>
        <AppTextField
          variant="standard"
          autoFocus
          placeholder={t('ean-code')}
          value={searchEan}
          onChange={onChangeEan}
          slotProps={{
            htmlInput: { 'aria-label': t('ean-code'), inputMode: 'numeric', enterKeyHint: 'search', maxLength: 13 },
          }}
        />
        <IconButton type="submit" aria-label={t('search')} color="primary">
          <SearchIcon />
        </IconButton>
      </form>
      <Typography variant="body2" sx={{ minHeight: '1.25rem', color: 'var(--text-tertiary)' }}>
        {showAlerteEan && t('input-at-last-6-caract')}
      </Typography>
    </>
  );
}
