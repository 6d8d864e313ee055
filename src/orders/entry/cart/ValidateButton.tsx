import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { AppButton } from '../../../controls/buttons/AppButton';
import { notify } from '../../../core/page/notify';
import { useAppSelector } from '../../../core/store/appStore';
import { OrderConfirmDialog } from '../OrderConfirmDialog';
import { validateOrder } from '../state/orderSaving';
import { useEntry, useEntryState } from '../state/useOrderEntry';
import { objectionToValidation } from './validationChecks';

/** Leads from the cart to the recap. There it checks the order, asks the user a last time and validates. */
export function ValidateButton({ isRecap, showRecap }: { isRecap: boolean; showRecap: () => void }) {
  const { t } = useTranslation();
  const entry = useEntry();
  const canValidate = useEntryState((state) => state.canValidate);
  const allowsShortage = useAppSelector(({ user }) => user.config.order.canOrderShortageProducts);
  const [isAsking, setIsAsking] = useState(false);

  const check = () => {
    const objection = objectionToValidation(entry.order, allowsShortage);
    if (objection) notify('error', objection);
    else setIsAsking(true);
  };

  return (
    <>
      <AppButton disabled={!canValidate} onClick={isRecap ? check : showRecap}>
        {t(isRecap ? 'validate-order' : 'finalize-order')}
      </AppButton>
      {isAsking && (
        <OrderConfirmDialog
          title={t('end-order-creation')}
          text={t('once-finished-the-orde-cannot-be-changed')}
          back={{ label: t('cancel') }}
          confirm={{ label: t('validate'), click: () => validateOrder(entry) }}
          onClose={() => setIsAsking(false)}
        >
          <b>{t('validation-is-irreversible')}</b>
        </OrderConfirmDialog>
      )}
    </>
  );
}
