import ArrowBackIosNew from '@mui/icons-material/ArrowBackIosNew';
import Check from '@mui/icons-material/Check';
import Box from '@mui/material/Box';
import ButtonBase from '@mui/material/ButtonBase';
import { styled } from '@mui/material/styles';
import { useTranslation } from 'react-i18next';

const Bar = styled('div')({ display: 'grid', gridTemplateColumns: '25% 50% 25%', alignItems: 'center' });

const BarButton = styled(ButtonBase)({ minHeight: 44, font: 'inherit', color: 'var(--text-primary)' });

export const SheetTitle = styled('h2')({
  margin: 0,
  padding: '0.6rem 0',
  fontSize: '1rem',
  textAlign: 'center',
  color: 'var(--text-primary)',
});

interface BriselSheetTitleBarProps {
  title: string;
  close: () => void;
  clearData: () => void;
}

export function BriselSheetTitleBar({ title, close, clearData }: BriselSheetTitleBarProps) {
  const { t } = useTranslation();
  return (
    <Bar>
      <BarButton onClick={clearData} sx={{ justifyContent: 'start', color: 'var(--info)' }}>
        {t('customer:clear-search')}
      </BarButton>
      <SheetTitle onClick={close}>{title}</SheetTitle>
      <BarButton onClick={close} sx={{ justifyContent: 'end' }}>
        {t('customer:close')}
      </BarButton>
    </Bar>
  );
}

/** The header of a sheet's second page. Its back button takes the focus, because the row that led here is gone. */
export function SubPanelHeader({ title, back }: { title: string; back: () => void }) {
  const { t } = useTranslation();
  return (
    <Bar>
      <BarButton autoFocus aria-label={t('BRS:back')} onClick={back} sx={{ width: 44, color: 'var(--info)' }}>
        <ArrowBackIosNew fontSize="small" />
      </BarButton>
      <SheetTitle onClick={back}>{title}</SheetTitle>
    </Bar>
  );
}

/** A row of a sheet or card that leads somewhere, with its content spread from left to right. */
export const SheetRow = styled(ButtonBase)({
  justifyContent: 'space-between',
  gap: '0.5rem',
  width: '100%',
  minHeight: 62,
  padding: '0 0.5rem',
  font: 'inherit',
  textAlign: 'left',
  color: 'var(--text-primary)',
  '&:not(:last-child)': { borderBottom: '1px solid var(--divider)' },
  '&:disabled': { opacity: 0.55 },
});

interface OptionRowProps {
  label: string;
  isChosen: boolean;
  /** Draws a thicker line below, which sets the next row apart. */
  endsGroup?: boolean;
  onClick: () => void;
}

/** One of several choices; the current one is bold and has a check mark. */
export const OptionRow = ({ label, isChosen, endsGroup, onClick }: OptionRowProps) => (
  <SheetRow aria-pressed={isChosen} onClick={onClick} style={endsGroup ? { borderBottomWidth: 2 } : undefined}>
    <Box component="span" sx={{ fontWeight: isChosen ? 600 : 400 }}>
      {label}
    </Box>
    {isChosen && <Check fontSize="small" />}
  </SheetRow>
);
