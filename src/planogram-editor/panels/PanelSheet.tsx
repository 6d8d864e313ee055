import Close from '@mui/icons-material/Close';
import IconButton from '@mui/material/IconButton';
import Paper from '@mui/material/Paper';
import { useTranslation } from 'react-i18next';
import { briselActions, useBriselDispatch } from '../store/briselStore';

interface PanelSheetProps {
  header: React.ReactNode;
  footer?: React.ReactNode;
  /** Names the content on display when there are several: each begins scrolled to its top. */
  page?: string | null;
  children: React.ReactNode;
}

/** A panel beside the drawing. Its cross ends the editing. */
export function PanelSheet({ header, footer, page, children }: PanelSheetProps) {
  const { t } = useTranslation();
  const dispatch = useBriselDispatch();
  return (
    <Paper
      elevation={12}
      sx={{
        position: 'relative',
        height: '100%',
        display: 'flex',
        flexDirection: 'column',
        boxShadow: '0 3px 8px rgb(0 0 0 / 24%)',
      }}
    >
      <header style={{ display: 'flex', alignItems: 'center', padding: '0.5rem 0.5rem 0 1rem' }}>
        <div style={{ flex: 1, minWidth: 0 }}>{header}</div>
        <IconButton
          aria-label={t('customer:close')}
          onClick={() => dispatch(briselActions.cancel())}
          sx={{ width: 44, height: 44 }}
        >
          <Close />
        </IconButton>
      </header>
      {/* biome-ignore lint/a11y/noNoninteractiveTabindex: the families hold no control, and must scroll by keyboard too */}
      <div key={page} tabIndex={0} style={{ flex: 1, minHeight: 0, overflowY: 'auto', padding: '0.5rem 1rem' }}>
        {children}
      </div>
      {footer && <footer style={{ padding: '0.5rem 1rem', textAlign: 'right' }}>{footer}</footer>}
    </Paper>
  );
}
