import EditIcon from '@mui/icons-material/Edit';
import { useNavigate } from 'react-router';
import { DeleteEntry, MenuEntry } from '../../controls/lists/MenuEntry';
import { MoreActionsButton } from '../../controls/lists/MoreActionsButton';
import { pathPart } from '../../core/server/urls';
import { ActivityMenuEntries } from '../../customers/activities/ActivityMenuEntries';
import { DeleteEventDialog } from '../events/DeleteEventDialog';
import { useEventDeletion } from '../events/useEventDeletion';
import type { RunningVisit } from './useRunningVisit';

interface VisitMenuProps {
  running: RunningVisit;
  /** The label of the entry that opens the visit's form. */
  editText: string;
  /** The label of the button that confirms the deletion. */
  confirmText: string;
  /** Opens the menu as a drawer from the bottom of the screen. */
  isDrawer?: boolean;
}

/** The menu of a visit: change it, delete it, and the entries that the screen's kinds of activity add. */
export function VisitMenu({ running: { visit, rights, activities }, editText, confirmText, isDrawer }: VisitMenuProps) {
  const navigate = useNavigate();
  const deletion = useEventDeletion(visit);
  if (!visit) return null;

  const edit = () => void navigate(`/customer-interaction/${pathPart(visit['id-resource'])}/modify`);

  return (
    <>
      <MoreActionsButton isDrawer={isDrawer} testId="visit-menu">
        {(run) => (
          <>
            <MenuEntry icon={<EditIcon />} text={editText} disabled={!rights.canModify} onClick={run(edit)} $divider />
            <DeleteEntry
              disabled={!rights.canDelete}
              onClick={run(deletion.ask)}
              $divider={activities.kinds.some((kind) => kind.menuEntry)}
            />
            <ActivityMenuEntries activities={activities} run={run} />
          </>
        )}
      </MoreActionsButton>
      <DeleteEventDialog kind="visit" confirmBtnText={confirmText} {...deletion.question} />
    </>
  );
}
