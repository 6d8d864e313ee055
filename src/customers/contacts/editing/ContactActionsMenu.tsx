import ArchiveIcon from '@mui/icons-material/ArchiveOutlined';
import DeleteIcon from '@mui/icons-material/DeleteOutlined';
import EditIcon from '@mui/icons-material/EditOutlined';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { MenuEntry } from '../../../controls/lists/MenuEntry';
import { MoreActionsButton } from '../../../controls/lists/MoreActionsButton';
import { useAppSelector } from '../../../core/store/appStore';
import { type ContactRemoval, ContactRemovalDialog } from './ContactRemovalDialog';

/** The menu to edit a contact, and to delete or archive him. */
export function ContactActionsMenu({ contact, edit, ...removal }: ContactRemoval & { edit: () => void }) {
  const { t } = useTranslation();
  const isDeleting = useAppSelector((state) => state.user.config.contact['physical-deletion']);
  const [isAsking, setIsAsking] = useState(false);
  return (
    <>
      <MoreActionsButton>
        {(run) => (
          <>
            <MenuEntry
              icon={<EditIcon />}
              text={t('edit-contact')}
              disabled={!contact['@can-modify']}
              onClick={run(edit)}
              $divider
            />
            <MenuEntry
              icon={isDeleting ? <DeleteIcon /> : <ArchiveIcon />}
              text={t(isDeleting ? 'delete' : 'archive')}
              color="var(--action)"
              disabled={!contact['@can-delete']}
              onClick={run(() => setIsAsking(true))}
            />
          </>
        )}
      </MoreActionsButton>
      {isAsking && <ContactRemovalDialog contact={contact} close={() => setIsAsking(false)} {...removal} />}
    </>
  );
}
