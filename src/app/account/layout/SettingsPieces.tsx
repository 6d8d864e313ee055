import ChevronRightIcon from '@mui/icons-material/ChevronRight';
import Box from '@mui/material/Box';
import ButtonBase from '@mui/material/ButtonBase';
import Typography from '@mui/material/Typography';
import type { MouseEvent, ReactNode } from 'react';

export const SectionTitle = ({ children }: { children: ReactNode }) => (
  <Typography variant="subtitle1" component="h2" sx={{ fontWeight: 600 }}>
    {children}
  </Typography>
);

const line = '1px solid rgba(0, 0, 0, 0.2)';

/** A setting that can only be read. */
export function SettingsText({ title, text }: { title: string; text: ReactNode }) {
  return (
    <Box sx={{ mt: '0.5rem', p: '0.5rem 0', borderBottom: line }}>
      <Typography sx={{ fontWeight: 'bold' }}>{title}</Typography>
      <Typography variant="body2" sx={{ overflowWrap: 'anywhere' }}>
        {text}
      </Typography>
    </Box>
  );
}

interface SettingsMenuRowProps {
  title: string;
  subtitle?: string;
  click: (event: MouseEvent<HTMLElement>) => void;
  disabled?: boolean;
  customMargin?: string;
  testId?: string;
}

/** A setting and its value; a click opens the dialog that changes it. */
export function SettingsMenuRow(props: SettingsMenuRowProps) {
  const { title, subtitle, click, disabled, customMargin = '0.5rem 0 0', testId } = props;
  return (
    <ButtonBase
      onClick={click}
      disabled={disabled}
      data-testid={testId}
      aria-haspopup="dialog"
      sx={{
        display: 'flex',
        alignItems: 'flex-end',
        justifyContent: 'space-between',
        width: '100%',
        minHeight: 44,
        margin: customMargin,
        p: '0.5rem 0',
        font: 'inherit',
        textAlign: 'start',
        borderBottom: line,
        '&.Mui-disabled': { opacity: 0.5 },
      }}
    >
      <Box component="span" sx={{ maxWidth: '90%' }}>
        <Typography component="span" sx={{ display: 'block', fontWeight: 'bold' }}>
          {title}
        </Typography>
        <Typography component="span" variant="body2" noWrap sx={{ display: 'block', minHeight: '1.125rem' }}>
          {subtitle}
        </Typography>
      </Box>
      <ChevronRightIcon fontSize="small" />
    </ButtonBase>
  );
}
