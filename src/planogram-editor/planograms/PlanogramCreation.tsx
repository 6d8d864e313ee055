import Add from '@mui/icons-material/Add';
import Fab from '@mui/material/Fab';
import { styled } from '@mui/material/styles';
import Typography from '@mui/material/Typography';
import { useEffect, useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { useNavigate } from 'react-router';
import { addingTo, doubtLists } from '../../core/lists/historyLists';
import type { CustomerRecord } from '../../core/records/customer';
import { newPlanogramName } from '../../core/records/planogramDocuments';
import { joinCreation } from '../../core/server/createOnce';
import { logError } from '../../core/server/envelope';
import { connexionManager } from '../connection/connexionManager';
import { BriselFormInput } from '../controls/BriselFormInput';
import type { PlanogramTypeList } from '../controls/usePlanogramTypes';
import { CustomerField } from '../customers/CustomerField';
import { BriselConfirmDialog } from '../dialogs/BriselConfirmDialog';
import { planogramPathId } from '../exchange/headerDocuments';
import { appConfig } from '../launch/editorConfig';
import { fetchBriselCustomer } from '../services/customerRequests';
import { createPlanogram, type NewPlanogram } from '../services/planogramRequests';
import { useBriselSelector } from '../store/briselStore';
import { selectCurrentShelf } from '../store/selectors';
import type { PlanogramList } from './usePlanogramList';

export const allowsPlanograms = (customer?: CustomerRecord) => customer?.['@can-plano'] === 'true';

const CreatePlanogramFab = styled(Fab)({
  position: 'fixed',
  right: '1.2rem',
  bottom: 20,
  '&, &:hover': { color: 'white', backgroundColor: 'var(--action)' },
  // A disabled button still takes taps: otherwise they would reach the row below it.
  '&.Mui-disabled': { color: 'white', backgroundColor: 'var(--medium-grey)', pointerEvents: 'auto' },
});

/**
 * The customer picked for a new planogram, read in full: only that record tells whether he may have planograms. Of two
 * picks the later one counts.
 */
function usePickedCustomer() {
  const [picked, setPicked] = useState<CustomerRecord>();
  const [isReading, setReading] = useState(false);
  const lastAsked = useRef<CustomerRecord>(undefined);

  async function pick(listed: CustomerRecord) {
    lastAsked.current = listed;
    setReading(true);
    const customer = await fetchBriselCustomer(listed['cmr-uid']).catch(logError);
    if (lastAsked.current !== listed) return;
    if (customer) setPicked(customer);
    setReading(false);
  }
  return { picked, isReading, pick };
}

/**
 * Creates a planogram. When the user has already asked for the same one, and left, waits for that one instead.
 * @param chosen only the values that the user has chosen himself: the others are proposed anew each time
 */
function createOnlyOnce(values: NewPlanogram, chosen: Partial<NewPlanogram>) {
  const { untilLeft } = connexionManager.connexion;
  return joinCreation({ newPlanogram: chosen }, async () => {
    // Ends the wait at a sign-out: no answer comes after it, and the next user must not wait for one.
    const left = new Promise<never>((_, reject) => untilLeft.addEventListener('abort', reject));
    const planogram = await addingTo('planogramList', Promise.race([createPlanogram(values), left]));
    doubtLists('planogramList');
    return planogram;
  });
}

/** Creates one planogram at a time and opens it, unless the user closes the dialog first. */
function useCreation() {
  const navigate = useNavigate();
  const [state, setState] = useState<'creating' | { path: string }>();

  useEffect(() => {
    if (typeof state === 'object') void navigate(state.path);
  }, [state, navigate]);

  async function create(values: NewPlanogram, chosen: Partial<NewPlanogram>) {
    setState('creating');
    const id = await createOnlyOnce(values, chosen).catch(logError);
    setState(id ? { path: `/planogram/${planogramPathId(id)}?mode-edit=true` } : undefined);
  }
  return { isCreating: state !== undefined, create };
}

interface PlanogramCreationProps {
  types: PlanogramList['types'];
  /** The customer of the screen, whom the user cannot change. */
  selectedCustomer?: CustomerRecord;
  disabled?: boolean;
}

/** The floating button that opens the dialog. Place it last on a screen: it keeps the room that it covers free. */
export function PlanogramCreation({ types, selectedCustomer, disabled }: PlanogramCreationProps) {
  const { t } = useTranslation();
  const shelf = useBriselSelector(selectCurrentShelf);
  const [isOpen, setOpen] = useState(false);
  const { picked, isReading, pick } = usePickedCustomer();
  const customer = selectedCustomer ?? picked;
  const isReady = allowsPlanograms(customer) && !isReading;

  const open = () => {
    if (types.failure) types.retry();
    setOpen(true);
  };

  return (
    <div style={{ height: '5rem' }}>
      <CreatePlanogramFab aria-label={t('PLANOGRAM:add-plano')} disabled={disabled} onClick={open}>
        <Add />
      </CreatePlanogramFab>
      {isOpen && shelf && types.answer && (
        <CreatePlanogramDialog
          types={types.answer}
          place={customer && isReady ? { slfUid: shelf['slf-uid'], cmrUid: customer['cmr-uid'] } : undefined}
          close={() => setOpen(false)}
        >
          <CustomerField
            value={customer}
            onChange={(listed) => void pick(listed)}
            readonly={selectedCustomer !== undefined}
            required
          />
          {customer && !allowsPlanograms(customer) && (
            <Typography role="alert" variant="body2" sx={{ color: 'var(--action)' }}>
              {t('PLANOGRAM:customer-not-allowed-to-create-plano')}
            </Typography>
          )}
        </CreatePlanogramDialog>
      )}
    </div>
  );
}

interface CreatePlanogramDialogProps {
  types: PlanogramTypeList;
  /** The shelf and customer of the planogram; absent until a customer is chosen who may have planograms. */
  place?: Pick<NewPlanogram, 'slfUid' | 'cmrUid'>;
  close: () => void;
  /** The field that chooses the customer. */
  children: React.ReactNode;
}

/** The dialog for a new planogram. Each opening proposes a new title, and the first type. */
function CreatePlanogramDialog({ types, place, close, children }: CreatePlanogramDialogProps) {
  const { t } = useTranslation();
  const options = types.getSelectOptionsSorted();
  const [proposal] = useState(() => ({ title: newPlanogramName(), smtptUid: options[0]?.value }));
  const [chosen, setChosen] = useState<Partial<NewPlanogram>>({});
  const { title, smtptUid } = { ...proposal, ...chosen };
  const { isCreating, create } = useCreation();

  return (
    <BriselConfirmDialog
      title={t('PLANOGRAM:planogram-create')}
      confirmBtnText={t('general:create')}
      confirmAction={() => place && void create({ title, smtptUid, ...place }, { ...chosen, ...place })}
      disableConfirm={!place || isCreating}
      close={close}
    >
      <BriselFormInput
        inputType="text"
        label={t('BRS:title')}
        required
        value={title}
        changed={(typed) => setChosen({ ...chosen, title: typed })}
      />
      {appConfig.header.showPlanoType && (
        <BriselFormInput
          inputType="select"
          label={t('BRS:type')}
          required
          options={options}
          value={smtptUid}
          changed={(type) => setChosen({ ...chosen, smtptUid: type })}
        />
      )}
      {children}
    </BriselConfirmDialog>
  );
}
