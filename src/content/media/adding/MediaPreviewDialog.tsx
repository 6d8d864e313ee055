import Alert from '@mui/material/Alert';
import CircularProgress from '@mui/material/CircularProgress';
import Dialog from '@mui/material/Dialog';
import { styled } from '@mui/material/styles';
import { useId, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { lowScreen, useIsTablet } from '../../../controls/breakpoints';
import { AppButton } from '../../../controls/buttons/AppButton';
import { CancelButton } from '../../../controls/buttons/CancelButton';
import { TitleBand } from '../../../controls/dialogs/Modal';
import { ButtonRow } from '../../../controls/forms/ButtonRow';
import { FormInput } from '../../../controls/forms/FormInput';
import { useHiddenMenu } from '../../../shell/screen/useHiddenMenu';
import { MediaCategoryField } from '../themes/MediaCategoryField';
import { MediaCategorySheet } from '../themes/MediaCategorySheet';
import { type MediaCategoryRecord, mediaCategoryPath } from '../themes/mediaCategories';
import type { WaitingPhoto } from './useWaitingPhoto';

interface MediaPreviewDialogProps {
  photo: WaitingPhoto;
  isSending: boolean;
  /** Why the last upload failed. */
  failure?: Error;
  /** The themes to choose from. When there are none, no theme is asked for. */
  categories: readonly MediaCategoryRecord[];
  /** Offers to make the photo its record's main picture. */
  mainImg?: boolean;
  edit: (changes: Partial<WaitingPhoto>) => void;
  insert: () => void;
  cancel: () => void;
}

const tabletSurface = {
  width: '60%',
  maxWidth: 'none',
  height: '70%',
  borderRadius: '10px',
  [lowScreen]: { height: '100%', maxHeight: '100%', margin: 0 },
};

/** The picture takes the room that the fields leave; with the keyboard open the fields scroll. */
const Content = styled('div')({
  display: 'flex',
  flex: 1,
  flexDirection: 'column',
  gap: '0.5rem',
  overflowY: 'auto',
  padding: '1rem 1rem 0',
  '& > img': { flex: '1 1 0', width: '100%', minHeight: '6rem', objectFit: 'contain' },
});

/**
 * Shows a photo before it is sent, with its theme and comment. Neither a tap beside the dialog nor Escape closes it.
 */
export function MediaPreviewDialog({ photo, categories, mainImg, edit, ...props }: MediaPreviewDialogProps) {
  const { t } = useTranslation();
  const isTablet = useIsTablet();
  const titleId = useId();
  const [themeField, setThemeField] = useState<Element | null>(null);
  const [wasRefused, setWasRefused] = useState(false);
  useHiddenMenu();
  const { isSending, failure } = props;
  const path = mediaCategoryPath(photo.dtbId, photo.dcclaUid, categories);
  const lacksTheme = categories.length > 0 && !path;

  return (
    <Dialog
      open
      fullScreen={!isTablet}
      aria-labelledby={titleId}
      // React passes clicks in the dialog on to a card around the control, which must not take them for its own.
      onClick={(event) => event.stopPropagation()}
      slotProps={{ paper: { sx: isTablet ? tabletSurface : undefined } }}
    >
      <TitleBand id={titleId} variant="h3" component="h2">
        {t('join-media')}
      </TitleBand>
      <Content>
        <img src={photo.dataUrl} alt={photo.file.name} />
        {mainImg && (
          <FormInput
            inputType="switch"
            label={t('set-as-main-img')}
            value={photo.isMain}
            disabled={isSending}
            changed={(isMain) => edit({ isMain })}
            customMargin="0"
          />
        )}
        {categories.length > 0 && (
          <MediaCategoryField
            label={t('theme')}
            value={path?.at(-1)?.name}
            disabled={isSending}
            error={wasRefused && lacksTheme ? t('you-have-to-choose-a-theme') : undefined}
            onClick={(event) => setThemeField(event.currentTarget)}
          />
        )}
        <FormInput
          inputType="text"
          multiline
          rows={2}
          placeholder={t('comment')}
          value={photo.comment}
          readOnly={isSending}
          changed={(comment) => edit({ comment })}
          customMargin="0.5rem 0 0"
        />
      </Content>
      {failure && !isSending && (
        <Alert severity="error" sx={{ margin: '0.75rem 1rem 0' }}>
          {failure.message}
        </Alert>
      )}
      <ButtonRow style={{ padding: '1rem' }}>
        <CancelButton disabled={isSending} onClick={props.cancel} />
        <AppButton
          disabled={isSending}
          startIcon={isSending ? <CircularProgress size={16} color="inherit" aria-hidden /> : undefined}
          onClick={() => (lacksTheme ? setWasRefused(true) : props.insert())}
        >
          {t('insert')}
        </AppButton>
      </ButtonRow>
      <MediaCategorySheet
        anchor={themeField}
        close={() => setThemeField(null)}
        categories={categories}
        path={path}
        onSelect={(theme) => edit({ dtbId: String(theme['dtb-id']), dcclaUid: String(theme['dccla-uid']) })}
      />
    </Dialog>
  );
}
