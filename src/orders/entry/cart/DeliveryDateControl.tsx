import AddIcon from '@mui/icons-material/Add';
import EditIcon from '@mui/icons-material/EditCalendarOutlined';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { AppButton } from '../../../controls/buttons/AppButton';
import { ConfirmDeleteDialog } from '../../../controls/dialogs/ConfirmDialogs';
import { FormInput } from '../../../controls/forms/FormInput';
import { DeleteEntry, MenuEntry } from '../../../controls/lists/MenuEntry';
import { MoreActionsButton } from '../../../controls/lists/MoreActionsButton';
import { notify } from '../../../core/page/notify';
import { useAppSelector } from '../../../core/store/appStore';
import { formatIsoDay, parseIsoDate } from '../../../core/values/dates';
import { OrderConfirmDialog } from '../OrderConfirmDialog';
import { addDelivery, deleteDelivery, moveDelivery } from '../state/deliveryActions';
import { useEntry, useSelectedDelivery, useSubOrderDates } from '../state/useOrderEntry';
import { longDay } from './DeliveryDateTabs';

/** Adds a delivery, and moves or deletes the one on display. */
export function DeliveryDateControl({ dateMin }: { dateMin: Date }) {
  const { t } = useTranslation();
  const entry = useEntry();
  const hasOneDelivery = useAppSelector(({ user }) => user.config.order.useOnlySubOrder0);
  const canDelete = useSubOrderDates().length > 1;
  const { selectedDate } = useSelectedDelivery();
  const [dialog, setDialog] = useState<'add' | 'edit' | 'delete'>();
  /** The day that the next dialog starts with: a new delivery is mostly near the one added last. */
  const [lastAdded, setLastAdded] = useState<string>();
  const close = () => setDialog(undefined);

  const askToDelete = () => (canDelete ? setDialog('delete') : notify('error', t('delete-delivery-not-allowed')));

  return (
    <div style={{ display: 'flex', alignItems: 'center', gap: '0.25rem' }}>
      {!hasOneDelivery && (
        <AppButton
          variant="outlined"
          startIcon={<AddIcon />}
          aria-label={t('add-delivery')}
          onClick={() => setDialog('add')}
          style={{ padding: '0 1rem' }}
        >
          {t('delivery')}
        </AppButton>
      )}
      <MoreActionsButton of={t('delivery')} disabled={!selectedDate}>
        {(run) => (
          <>
            <MenuEntry
              icon={<EditIcon />}
              text={t('edit-delivery')}
              $divider={!hasOneDelivery}
              onClick={run(() => setDialog('edit'))}
            />
            {!hasOneDelivery && <DeleteEntry text={t('delete-delivery')} onClick={run(askToDelete)} />}
          </>
        )}
      </MoreActionsButton>

      {dialog === 'add' && (
        <DayDialog
          title={t('add-delivery')}
          first={lastAdded}
          dateMin={dateMin}
          close={close}
          choose={(date) => {
            setLastAdded(date);
            void addDelivery(entry, date);
          }}
        />
      )}
      {dialog === 'edit' && (
        <DayDialog
          title={t('edit-delivery')}
          first={selectedDate}
          dateMin={dateMin}
          close={close}
          choose={(date) => moveDelivery(entry, date)}
        />
      )}
      <ConfirmDeleteDialog
        $open={dialog === 'delete'}
        setOpen={close}
        title={t('delete-delivery')}
        text={selectedDate && `${t('this-action-concerns-the-delivery-of')} ${longDay(selectedDate)}`}
        confirmAction={() => {
          close();
          deleteDelivery(entry);
        }}
      />
    </div>
  );
}

interface DayDialogProps {
  title: string;
  /** The day that the dialog starts with; without it `dateMin`. */
  first?: string;
  dateMin: Date;
  choose: (date: string) => void;
  close: () => void;
}

function DayDialog({ title, first, dateMin, choose, close }: DayDialogProps) {
  const { t } = useTranslation();
  const [day, setDay] = useState<Date | null>(parseIsoDate(first) ?? dateMin);
  const isTooEarly = day !== null && day < dateMin;
  return (
    <OrderConfirmDialog
      title={title}
      back={{ label: t('cancel') }}
      confirm={{ label: t('validate'), disabled: !day || isTooEarly, click: () => choose(formatIsoDay(day)) }}
      onClose={close}
    >
      <FormInput
        inputType="date"
        variant="standard"
        label={t('date')}
        value={day}
        changed={setDay}
        minDate={dateMin}
        error={isTooEarly && t('invalid-date')}
        touched
        disabledDelete
        customMargin="0"
      />
    </OrderConfirmDialog>
  );
}
