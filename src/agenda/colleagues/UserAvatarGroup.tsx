import CheckIcon from '@mui/icons-material/Check';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { InitialsAvatar, InitialsDisc } from '../../controls/InitialsAvatar';
import { MenuRow } from '../../controls/lists/ListRows';
import { oneLine } from '../../controls/oneLine';
import { AnchoredSheet, dimmedSheet } from '../../controls/sheets/BottomSheet';
import { SheetEntries } from '../../controls/sheets/SheetList';
import { SheetTitleBar } from '../../controls/sheets/SheetTitleBars';
import { useRead } from '../../core/reading/useRead';
import { ToolbarButton } from '../calendar/StepControls';
import { entryName, fetchAgendaUsers, type UserEntry } from './agendaUsers';

interface UserAvatarGroupProps {
  /** The user whose agenda shows. */
  user: UserEntry;
  setUser: (user: UserEntry) => void;
  /** The user who is signed in. */
  userDefault: UserEntry;
}

/** Shows whose agenda is open, and lets a user with colleagues choose another. */
export function UserAvatarGroup({ user, setUser, userDefault }: UserAvatarGroupProps) {
  const { t } = useTranslation();
  const { answer: users = [], failure, retry } = useRead(userDefault.userUid, fetchAgendaUsers);
  const [anchor, setAnchor] = useState<HTMLElement | null>(null);
  const close = () => setAnchor(null);
  const canChoose = users.length > 1;

  return (
    <>
      <ToolbarButton
        aria-haspopup={canChoose ? 'dialog' : undefined}
        title={canChoose ? t('list-users') : undefined}
        onClick={({ currentTarget }) => {
          // The list of users opens once the colleagues are loaded.
          if (failure) retry();
          setAnchor(currentTarget);
        }}
        style={{
          flex: '0 1 auto',
          gap: '0.5rem',
          maxWidth: '18rem',
          padding: '0 0.5rem 0 3px',
          borderRadius: '1rem',
          fontWeight: 400,
        }}
      >
        <span aria-hidden>
          <InitialsDisc numberId={user.userUid} name={entryName(user)} />
        </span>
        <span style={oneLine}>{entryName(user)}</span>
      </ToolbarButton>
      {anchor && canChoose && (
        <AnchoredSheet {...dimmedSheet()} anchorRef={anchor} modalClosed={close}>
          <SheetTitleBar
            title={t('list-users')}
            close={close}
            clearData={() => {
              setUser(userDefault);
              close();
            }}
          />
          <SheetEntries style={{ maxHeight: '50vh', overflowY: 'auto' }}>
            {users.map((entry) => (
              <MenuRow
                key={entry.userUid}
                role="menuitemradio"
                aria-checked={entry.userUid === user.userUid}
                $divider={entry !== users.at(-1)}
                onClick={() => setUser(entry)}
              >
                <InitialsAvatar numberId={entry.userUid} name={entryName(entry)} size={32} showName />
                {entry.userUid === user.userUid && <CheckIcon />}
              </MenuRow>
            ))}
          </SheetEntries>
        </AnchoredSheet>
      )}
    </>
  );
}
