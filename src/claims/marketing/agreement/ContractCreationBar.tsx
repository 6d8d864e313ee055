import { styled } from '@mui/material/styles';
import { useRef } from 'react';
import { useTranslation } from 'react-i18next';
import { useLocation, useNavigate } from 'react-router';
import { AppButton } from '../../../controls/buttons/AppButton';
import { FormInput } from '../../../controls/forms/FormInput';
import { oneLine } from '../../../controls/oneLine';
import { emptyList, listOfOne } from '../../../core/lists/recordLists';
import { useSending } from '../../../core/page/useSending';
import { useAppDispatch } from '../../../core/store/appStore';
import { updateBreadcrumbs } from '../../../core/store/historySlice';
import {
  contractActionOptions,
  type OperationOffer,
  reloadStoredOperations,
  updateContractInStoredOperations,
} from '../customerOperations';
import { contractId, type MarketingContractRecord, type OperationAction, operationPath } from '../marketingRecords';
import { createMarketingContract } from '../marketingRequests';
import { OpenAgreement } from './OpenAgreement';

const tint = 'rgba(50, 70, 255, 0.12)';

const Bar = styled('div')(({ theme }) => ({
  display: 'flex',
  flexWrap: 'wrap',
  alignItems: 'center',
  gap: '0.75rem',
  '& > :not(:last-child)': { flex: '1 1 11rem', minWidth: 0, maxWidth: '16rem' },
  // Sticky, not fixed: the bar has a place of its own at the end of the page, so that it covers no product.
  [theme.breakpoints.down('sm')]: {
    position: 'sticky',
    bottom: 0,
    zIndex: 3,
    justifyContent: 'space-between',
    padding: '0.5rem 1rem',
    borderTop: '1px solid var(--divider)',
    background: '#fff',
  },
}));

const OnlyAction = styled('button')({
  ...oneLine,
  height: 44,
  padding: '0 12px',
  border: 0,
  borderRadius: 8,
  font: 'inherit',
  fontWeight: 700,
  color: 'var(--primary)',
  background: tint,
});

interface ContractCreationBarProps {
  offer: OperationOffer;
  cmrUid: string;
  /** The `mkoit-uid` of the chosen action. */
  selected: number | undefined;
  select: (action: number) => void;
}

/** Signs the customer up for one action, then opens the agreement in place of the operation. */
export function ContractCreationBar({ offer, cmrUid, selected, select }: ContractCreationBarProps) {
  const { t } = useTranslation();
  const navigate = useNavigate();
  const dispatch = useAppDispatch();
  const { pathname } = useLocation();
  /** Stops a second sign-up: the overlay ends before the next screen shows, so "register" can be tapped again. */
  const isRegistered = useRef(false);
  const options = contractActionOptions(offer.mkoItems);
  const action = offer.mkoItems.find((one) => one['mkoit-uid'] === selected);

  /** Replaces the operation in the address and in the history, so that nothing leads back to "register". */
  function showAgreement(contract: MarketingContractRecord) {
    isRegistered.current = true;
    const path = operationPath(cmrUid, contractId(contract));
    // Opens the agreement here: its screen could otherwise resume a deleted one of the same number.
    const mkoContractList = listOfOne(new OpenAgreement(contract).read().contract);
    const breadcrumbObj = { title: t('mko-contract'), path, mkoContractList, mediaList: emptyList, scroll: 0 };
    dispatch(updateBreadcrumbs({ breadcrumbObj }));
    void navigate(path, { replace: true });
  }

  const { send } = useSending<MarketingContractRecord>(`sign-up ${pathname}`, {
    end: (contract) => contract && showAgreement(contract),
    isNew: true,
  });

  async function register(chosen: OperationAction) {
    const contract = await createMarketingContract(offer.mko, cmrUid, chosen).catch((failure) => {
      // After a lost answer the agreement may exist all the same, so the lists must be read again.
      reloadStoredOperations(cmrUid);
      throw failure;
    });
    updateContractInStoredOperations(contract, true);
    return contract;
  }

  return (
    <Bar>
      {options.length > 1 ? (
        <FormInput
          inputType="select-colored"
          label={t('mko-action')}
          options={options}
          value={selected}
          changed={(value) => select(Number(value))}
          color="var(--primary)"
          backgrounColor={tint}
          customMargin="0"
        />
      ) : (
        <OnlyAction type="button" disabled>
          {options[0]?.label}
        </OnlyAction>
      )}
      <AppButton
        noPadding
        disabled={!action}
        style={{ flex: '0 0 8rem' }}
        onClick={() => action && !isRegistered.current && send(() => register(action))}
      >
        {t('register')}
      </AppButton>
    </Bar>
  );
}
