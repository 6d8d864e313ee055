import DeleteIcon from '@mui/icons-material/DeleteOutlined';
import Button from '@mui/material/Button';
import Paper from '@mui/material/Paper';
import Popper, { type PopperProps } from '@mui/material/Popper';
import { styled } from '@mui/material/styles';
import FocusTrap from '@mui/material/Unstable_TrapFocus';
import { type KeyboardEvent, type PropsWithChildren, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { useQuestion } from '../../controls/dialogs/useQuestion';
import { InitialsAvatar } from '../../controls/InitialsAvatar';
import { notify } from '../../core/page/notify';
import { logError } from '../../core/server/envelope';
import { type AgendaEvent, eventAuthor, isTask, isUnsaved } from '../events/agendaEvent';
import { DeleteEventDialog } from '../events/DeleteEventDialog';
import { EventKindIcon } from '../events/EventKindIcon';
import { deleteAgendaEvent } from '../events/eventChanges';
import { PickerZIndexStyle } from './PickerZindexStyle';
import type { PopoverAnchor } from './popoverAnchor';
import { useDismissal } from './useDismissal';

interface PopoverPlace {
  anchor: PopoverAnchor;
  onClose: () => void;
}

export interface EventPopoverProps<Event> extends PopoverPlace {
  event: Event;
  /** Shows the change and saves it. Gives whether the server took it. */
  onChange: (changed: Event) => Promise<boolean>;
  /** Called once the event is deleted. Lists update by themselves. */
  onDelete?: (event: Event) => void;
}

const modifiers: PopperProps['modifiers'] = [
  { name: 'offset', options: { offset: [0, 8] } },
  // A phone has no room beside a card: the pop-up then lies over it.
  { name: 'preventOverflow', options: { padding: 8, altAxis: true, tether: false } },
];

const Card = styled(Paper)({
  boxSizing: 'border-box',
  width: 'min(350px, 100vw - 16px)',
  maxHeight: 'calc(100dvh - 16px)',
  padding: '1rem',
  overflowY: 'auto',
  color: 'var(--text-primary)',
  fontSize: '0.875rem',
  lineHeight: 1.5,
  overflowWrap: 'anywhere',
  '&&:focus-visible': { outline: 'none' },
  '& h2': { display: 'flex', alignItems: 'center', gap: '0.5rem', margin: '0 0 0.5rem', fontSize: '1rem' },
  '& section': { marginTop: '0.625rem', paddingTop: '0.625rem', borderTop: '1px solid var(--divider)' },
  '& .label': { color: 'var(--text-tertiary)' },
});

/** False under a dialog that opens over the pop-up: both keep the focus, and would take it from each other for ever. */
const hasKeyboard = () => !document.activeElement?.closest('.MuiModal-root');

/** The card of a visit's or task's pop-up, at its anchor. Keeps the focus until it closes. */
export function PopoverFrame({
  kind,
  anchor,
  onClose,
  onEscape = onClose,
  children,
}: PropsWithChildren<PopoverPlace & { kind: 'visit' | 'task'; onEscape?: () => void }>) {
  const { t } = useTranslation();
  useDismissal(anchor.contextElement, onClose);
  const closeByEscape = (event: KeyboardEvent) => {
    // Escape in a calendar that a field has opened closes only that calendar.
    if (event.key !== 'Escape' || !event.currentTarget.contains(event.target as Node)) return;
    event.stopPropagation();
    onEscape();
  };

  return (
    <Popper
      open
      role="presentation"
      anchorEl={anchor}
      placement={anchor.placement}
      modifiers={modifiers}
      popperOptions={{ strategy: 'fixed' }}
      style={{ zIndex: 1500 }}
    >
      <PickerZIndexStyle />
      <FocusTrap open disableRestoreFocus isEnabled={hasKeyboard}>
        <Card
          elevation={8}
          role="dialog"
          aria-label={t(kind)}
          tabIndex={-1}
          data-event-popover
          onKeyDown={closeByEscape}
        >
          <h2>
            <EventKindIcon kind={kind} />
            {t(kind)}
          </h2>
          {children}
        </Card>
      </FocusTrap>
    </Popper>
  );
}

export function AuthorSection({ label, event }: { label: string; event: AgendaEvent }) {
  const { usrUid, name } = eventAuthor(event);
  if (!name) return null;
  return (
    <section>
      <div className="label">{label}</div>
      {usrUid ? <InitialsAvatar numberId={usrUid} name={name} showName margin="0.25rem 0 0" /> : name}
    </section>
  );
}

export const NoteSection = ({ label, note }: { label: string; note?: string | null }) =>
  note ? (
    <section>
      <div className="label">{label}</div>
      <div style={{ whiteSpace: 'pre-wrap' }}>{note}</div>
    </section>
  ) : null;

const Buttons = styled('div')({
  display: 'flex',
  gap: '0.5rem',
  marginTop: '1rem',
  '& > button': { flex: 1, minHeight: 44, fontSize: '0.875rem' },
});

interface ReadingButtonsProps {
  event: AgendaEvent;
  canEdit: boolean;
  canDelete: boolean;
  onEdit: () => void;
  /** Called once the server has deleted the event. */
  onDeleted: () => void;
}

export function ReadingButtons({ event, canEdit, canDelete, onEdit, onDeleted }: ReadingButtonsProps) {
  const { t } = useTranslation();
  const [isDeleting, setIsDeleting] = useState(false);
  const deletion = useQuestion(async () => {
    setIsDeleting(true);
    try {
      if (!isUnsaved(event)) await deleteAgendaEvent(event);
      onDeleted();
    } catch (failure) {
      logError(failure);
      notify('error', failure);
      setIsDeleting(false);
    }
  });

  return (
    <Buttons>
      <Button
        variant="outlined"
        color="error"
        startIcon={<DeleteIcon />}
        disabled={!canDelete || isDeleting}
        onClick={deletion.ask}
      >
        {t('delete')}
      </Button>
      <Button
        variant="outlined"
        disabled={!canEdit || isDeleting}
        onClick={onEdit}
        sx={{ color: 'var(--text-link)', borderColor: 'currentColor' }}
      >
        {t('edit')}
      </Button>
      <DeleteEventDialog kind={isTask(event) ? 'task' : 'visit'} {...deletion.question} />
    </Buttons>
  );
}

/** The props of the fields in a pop-up. */
export interface EditingProps<Event> {
  event: Event;
  onSave: (changed: Event) => void;
  onCancel: () => void;
}

export function EditingButtons({
  canSave,
  onCancel,
  onSave,
}: {
  canSave: boolean;
  onCancel: () => void;
  onSave: () => void;
}) {
  const { t } = useTranslation();
  return (
    <Buttons>
      <Button variant="outlined" onClick={onCancel}>
        {t('cancel')}
      </Button>
      <Button variant="contained" disableElevation disabled={!canSave} onClick={onSave}>
        {t('save-2')}
      </Button>
    </Buttons>
  );
}
