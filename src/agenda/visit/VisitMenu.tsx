import DeleteIcon from '@mui/icons-material/DeleteOutlined';
import EditIcon from '@mui/icons-material/Edit';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { useNavigate } from 'react-router';
import { MenuEntry } from '../../controls/lists/MenuEntry';
import { MoreActionsButton } from '../../controls/lists/MoreActionsButton';
import { runWithOverlay } from '../../core/page/overlay';
import { pathPart } from '../../core/server/urls';
import { ActivityMenuEntries } from '../../customers/activities/ActivityMenuEntries';
import { useGoBack } from '../../shell/screen/useGoBack';
import { DeleteEventDialog } from '../events/DeleteEventDialog';
import { deleteAgendaEvent } from '../events/eventChanges';
import type { RunningVisit } from './useRunningVisit';

interface VisitMenuProps {
  running: RunningVisit;
  /** Of the entry that leads to the visit's form. */
  editText: string;
  /** Of the button that confirms the deletion. */
  confirmText: string;
  /** Rises from the bottom of the screen. */
  isDrawer?: boolean;
}

/** The button with what can be done to the visit as a whole, and with what the screen's kinds of activity add. */
export function VisitMenu({ running: { visit, rights, activities }, editText, confirmText, isDrawer }: VisitMenuProps) {
  const { t } = useTranslation();
  const navigate = useNavigate();
  const goBack = useGoBack();
  const [isAsking, setIsAsking] = useState(false);
  if (!visit) return null;

  const edit = () => void navigate(`/customer-interaction/${pathPart(visit['id-resource'])}/modify`);
  const remove = () =>
    runWithOverlay(async () => {
      await deleteAgendaEvent(visit);
      goBack();
    }, true);

  return (
    <>
      <MoreActionsButton isDrawer={isDrawer} testId="visit-menu">
        {(run) => (
          <>
            <MenuEntry icon={<EditIcon />} text={editText} disabled={!rights.canModify} onClick={run(edit)} $divider />
            <MenuEntry
              icon={<DeleteIcon />}
              text={t('delete')}
              color={rights.canDelete ? 'var(--action)' : undefined}
              disabled={!rights.canDelete}
              onClick={run(() => setIsAsking(true))}
              $divider={activities.kinds.some((kind) => kind.menuEntry)}
            />
            <ActivityMenuEntries activities={activities} run={run} />
          </>
        )}
      </MoreActionsButton>
      <DeleteEventDialog
        kind="visit"
        confirmText={confirmText}
        isOpen={isAsking}
        close={() => setIsAsking(false)}
        onConfirm={remove}
      />
    </>
  );
}
