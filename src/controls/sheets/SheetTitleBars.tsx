import ArrowBackIosNewIcon from '@mui/icons-material/ArrowBackIosNew';
import ButtonBase from '@mui/material/ButtonBase';
import { styled } from '@mui/material/styles';
import { createContext, useContext } from 'react';
import { useTranslation } from 'react-i18next';
import { TouchIconButton } from '../buttons/TouchIconButton';

/** The id that a sheet gives its title, so that a screen reader can announce the sheet by it. */
export const SheetTitleId = createContext<string | undefined>(undefined);

const Row = styled('div')({ display: 'flex', alignItems: 'center', width: '100%', marginBottom: '0.5rem' });

const sideWidth = '0 0 25%';

const Action = styled(ButtonBase)({
  flex: sideWidth,
  minHeight: 44,
  fontFamily: 'inherit',
  fontSize: '0.875rem',
  borderRadius: 4,
  '&.Mui-disabled': { color: 'var(--text-disabled)', pointerEvents: 'auto', cursor: 'not-allowed' },
});

const Title = styled('h2')({
  flex: 1,
  margin: 0,
  fontSize: '1rem',
  fontWeight: 600,
  textAlign: 'center',
  cursor: 'pointer',
});

/** A tap on the title closes too; keyboards and screen readers have the button beside it. */
function SheetTitle({ title, onClick }: { title: string; onClick: () => void }) {
  return (
    <Title id={useContext(SheetTitleId)} onClick={onClick}>
      {title}
    </Title>
  );
}

interface SheetTitleBarProps {
  title: string;
  close: () => void;
  clearData?: () => void;
  disableDeleteBtn?: boolean;
  hideDeleteBtn?: boolean;
}

/** The head of a sheet: clear, title, close. */
export function SheetTitleBar({ title, close, clearData, disableDeleteBtn, hideDeleteBtn }: SheetTitleBarProps) {
  const { t } = useTranslation();
  return (
    <Row>
      {/* No hidden button: the focus would return to it after the last entry, and get stuck there. */}
      {hideDeleteBtn ? (
        <span style={{ flex: sideWidth }} />
      ) : (
        <Action
          disabled={disableDeleteBtn}
          onClick={() => clearData?.()}
          sx={{ justifyContent: 'flex-start', color: 'var(--info)' }}
        >
          {t('clear-search')}
        </Action>
      )}
      <SheetTitle title={title} onClick={() => close()} />
      <Action onClick={() => close()} style={{ justifyContent: 'flex-end' }}>
        {t('close')}
      </Action>
    </Row>
  );
}

/** The head of a sheet's second level. */
export function SheetBackTitleBar({ title, back }: { title: string; back: () => void }) {
  const { t } = useTranslation();
  return (
    <Row>
      <TouchIconButton aria-label={t('back')} onClick={() => back()} sx={{ marginLeft: '-0.75rem' }}>
        <ArrowBackIosNewIcon sx={{ fontSize: 18 }} />
      </TouchIconButton>
      <SheetTitle title={title} onClick={() => back()} />
      <span style={{ width: '2rem' }} />
    </Row>
  );
}
