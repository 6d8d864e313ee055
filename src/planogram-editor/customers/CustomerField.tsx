import Search from '@mui/icons-material/Search';
import Box from '@mui/material/Box';
import ButtonBase from '@mui/material/ButtonBase';
import Dialog from '@mui/material/Dialog';
import Typography from '@mui/material/Typography';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import type { CustomerRecord } from '../../core/records/customer';
import { BriselScreenLayout } from '../layout/BriselScreenLayout';
import { BriselCustomerCard } from './BriselCustomerCard';
import { CustomerSearchView } from './CustomerSearchView';
import { useCustomerSearch } from './useCustomerSearch';

interface CustomerFieldProps {
  value?: CustomerRecord;
  onChange: (customer: CustomerRecord) => void;
  readonly?: boolean;
  required?: boolean;
}

const frame = {
  width: '100%',
  paddingRight: '0.5rem',
  border: '2px solid var(--text-link)',
  borderRadius: '3px',
  font: 'inherit',
};

/** A form field for a customer. A tap opens the customer search over the whole window. */
export function CustomerField({ value, onChange, readonly, required }: CustomerFieldProps) {
  const { t } = useTranslation();
  const [isPicking, setPicking] = useState(false);

  const content = (
    <Box component="span" sx={{ display: 'block', flex: 1, minWidth: 0, containerType: 'inline-size' }}>
      {value ? (
        <BriselCustomerCard customer={value} />
      ) : (
        <Typography
          variant="body2"
          component="span"
          sx={{ display: 'block', padding: '0.9rem 1rem', textAlign: 'left' }}
        >
          {t('customer:choose-customer')}
        </Typography>
      )}
    </Box>
  );

  return (
    <Box role="group" aria-label={t('customer:customer')} sx={{ marginBlock: '1rem' }}>
      <Typography variant="caption" component="p" sx={{ color: 'var(--text-tertiary)' }}>
        {t('customer:customer')}
        {required && !value && <span style={{ color: 'var(--error)' }}> *</span>}
      </Typography>
      {readonly ? (
        content
      ) : (
        <>
          <ButtonBase aria-haspopup="dialog" onClick={() => setPicking(true)} sx={frame}>
            {content}
            <Search fontSize="small" sx={{ color: 'var(--text-link)' }} />
          </ButtonBase>
          <CustomerPickerScreen
            show={isPicking}
            close={() => setPicking(false)}
            onChangeCmr={onChange}
            selectedCmr={value}
          />
        </>
      )}
    </Box>
  );
}

interface CustomerPickerScreenProps {
  show: boolean;
  close: () => void;
  onChangeCmr: (customer: CustomerRecord) => void;
  selectedCmr?: CustomerRecord;
}

/**
 * The customer search as a dialog, so that it takes the focus from any sheet below. Already searches while hidden, so
 * that its list is there when it opens.
 */
function CustomerPickerScreen({ show, close, onChangeCmr, selectedCmr }: CustomerPickerScreenProps) {
  const { t } = useTranslation();
  const search = useCustomerSearch();
  const title = t('customer:customer-selection');
  const pick = (customer: CustomerRecord) => {
    onChangeCmr(customer);
    close();
  };

  return (
    <Dialog fullScreen open={show} onClose={close} slotProps={{ paper: { 'aria-label': title } }}>
      <BriselScreenLayout title={title} onGoBack={close}>
        <CustomerSearchView search={search} pick={pick} selectedCmr={selectedCmr} />
      </BriselScreenLayout>
    </Dialog>
  );
}
