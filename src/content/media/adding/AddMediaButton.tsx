import Add from '@mui/icons-material/Add';
import AddAPhotoOutlined from '@mui/icons-material/AddAPhotoOutlined';
import PhotoCamera from '@mui/icons-material/PhotoCamera';
import PhotoLibrary from '@mui/icons-material/PhotoLibrary';
import { type CSSProperties, type MouseEvent, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { AddLinkButton, outlinedPill } from '../../../controls/buttons/AddLinkButton';
import { AppButton } from '../../../controls/buttons/AppButton';
import { TouchIconButton } from '../../../controls/buttons/TouchIconButton';
import { MenuEntry } from '../../../controls/lists/MenuEntry';
import { PositionedBottomSheet } from '../../../controls/sheets/BottomSheet';

export interface AddMediaButtonLook {
  /** Draws a square button "create" in place of the link "add-media". */
  isCmrBtn?: boolean;
  primaryButton?: boolean;
  noMargin?: boolean;
  style?: CSSProperties;
  disabled?: boolean;
}

interface AddMediaButtonProps extends AddMediaButtonLook {
  /** Draws only an icon, for a place beside a field. */
  isIcon?: boolean;
  openCamera: () => void;
  openGallery: () => void;
}

/** A button that asks where the picture comes from. */
export function AddMediaButton(props: AddMediaButtonProps) {
  const { isCmrBtn, primaryButton, noMargin, style = outlinedPill, disabled } = props;
  const { t } = useTranslation();
  const [anchor, setAnchor] = useState<Element | null>(null);
  const open = (event: MouseEvent) => setAnchor(event.currentTarget);
  const run = (action: () => void) => () => {
    setAnchor(null);
    action();
  };

  return (
    <>
      {props.isIcon ? (
        <TouchIconButton aria-label={t('add-media')} disabled={disabled} onClick={open}>
          <AddAPhotoOutlined />
        </TouchIconButton>
      ) : isCmrBtn ? (
        <AppButton squareBtn bgColor="--create-message-button" startIcon={<Add />} disabled={disabled} onClick={open}>
          {t('create')}
        </AppButton>
      ) : (
        <AddLinkButton title={t('add-media')} onClick={open} {...{ primaryButton, noMargin, style, disabled }} />
      )}
      {anchor && (
        <PositionedBottomSheet isFloating anchorRef={anchor} modalClosed={() => setAnchor(null)}>
          <MenuEntry icon={<PhotoCamera />} text={t('camera')} onClick={run(props.openCamera)} $divider />
          <MenuEntry icon={<PhotoLibrary />} text={t('gallery')} onClick={run(props.openGallery)} />
        </PositionedBottomSheet>
      )}
    </>
  );
}
