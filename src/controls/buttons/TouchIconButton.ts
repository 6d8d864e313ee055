import IconButton from '@mui/material/IconButton';
import { styled } from '@mui/material/styles';

/** The kit's icon button, as large as a finger needs it. */
export const TouchIconButton = styled(IconButton)({ width: 44, height: 44 }) as typeof IconButton;

/** An icon button for a top bar, as large as a finger needs it. */
export const BarIconButton = styled(TouchIconButton)({ color: 'var(--primary)' }) as typeof IconButton;
