import Button from '@mui/material/Button';
import { styled } from '@mui/material/styles';
import { useTranslation } from 'react-i18next';
import { statusColourPair } from './statusColourPair';

const Band = styled('div')({
  display: 'flex',
  flex: 'none',
  flexWrap: 'wrap',
  alignItems: 'center',
  justifyContent: 'center',
  columnGap: '1rem',
  padding: '0.25rem 0.5rem',
  fontSize: '0.875rem',
  textAlign: 'center',
  background: statusColourPair('error').bg,
});

/** A band that says, above what could be read, that something is missing, with a button to try again. */
export function ReadFailureBand({ failure, retry }: { failure: Error; retry: () => void }) {
  const { t } = useTranslation();
  return (
    <Band role="alert">
      {failure.message}
      <Button onClick={retry} sx={{ minHeight: 44, fontWeight: 600, textDecoration: 'underline' }}>
        {t('retry')}
      </Button>
    </Band>
  );
}
