import Close from '@mui/icons-material/Close';
import ButtonBase from '@mui/material/ButtonBase';
import { MediaSelectionBadge } from './tileBoxes';

/** The cross in the corner of a picture. */
export const RemovePictureButton = ({ label, remove }: { label: string; remove: () => void }) => (
  <ButtonBase
    aria-label={label}
    onClick={remove}
    sx={{ position: 'absolute', top: 0, right: 0, width: 44, height: 44 }}
  >
    <MediaSelectionBadge style={{ background: 'grey' }}>
      <Close sx={{ fontSize: 14 }} />
    </MediaSelectionBadge>
  </ButtonBase>
);
