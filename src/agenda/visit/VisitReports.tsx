import CopyIcon from '@mui/icons-material/ContentCopy';
import { type PropsWithChildren, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { ConfirmDeleteDialog } from '../../controls/dialogs/ConfirmDialogs';
import { EmptyText } from '../../controls/EmptyText';
import { EditableNote, NoteText } from '../../controls/forms/EditableNote';
import { InitialsDisc } from '../../controls/InitialsAvatar';
import { MenuEntry } from '../../controls/lists/MenuEntry';
import { MoreActionsButton } from '../../controls/lists/MoreActionsButton';
import type { VisitRecord } from '../../core/records/visit';
import { formatTimestamp } from '../../core/values/spokenDates';
import { eventAuthor } from '../events/agendaEvent';
import { changeEvent } from '../events/eventChanges';
import { ReadFailureBand } from '../events/ReadFailureBand';
import type { RunningVisit } from './useRunningVisit';
import { copyReport, reportDraftName } from './visitReport';

/** The visit's report, and below it the one of the last visit. */
export function VisitReports({ running: { visit, previous, rights } }: { running: RunningVisit }) {
  const { t } = useTranslation();
  if (!visit) return null;
  return (
    <div style={{ display: 'grid', gridTemplateColumns: 'minmax(0, 1fr)', gap: '1rem' }}>
      <VisitNoteEditor visit={visit} canModify={rights.canModify} />
      {previous.answer && (
        <PreviousReport
          visit={previous.answer}
          copy={rights.canModify ? (text) => void copyReport(visit, text) : undefined}
        />
      )}
      {previous.failure && <ReadFailureBand failure={new Error(t('last-visit-read-error'))} retry={previous.retry} />}
    </div>
  );
}

function VisitNoteEditor({ visit, canModify }: { visit: VisitRecord; canModify: boolean }) {
  const { t } = useTranslation();
  const [deletion, setDeletion] = useState<{ remove: () => void }>();
  return (
    <Report visit={visit} label={t('current-visit')} testId="visit-report">
      <EditableNote
        note={visit['cll-note']}
        draftName={reportDraftName(visit)}
        canEdit={canModify}
        save={(text) => changeEvent(visit, { 'cll-note': text })}
        askBeforeDeleting={(remove) => setDeletion({ remove })}
      />
      <ConfirmDeleteDialog
        $open={deletion !== undefined}
        setOpen={() => setDeletion(undefined)}
        title={t('do-you-confirm-deleting-this-report')}
        confirmAction={() => {
          setDeletion(undefined);
          deletion?.remove();
        }}
      />
    </Report>
  );
}

function PreviousReport({ visit, copy }: { visit: VisitRecord; copy?: (text: string) => void }) {
  const { t } = useTranslation();
  const note = visit['cll-note'];
  return (
    <div style={{ display: 'flex', alignItems: 'flex-start' }}>
      <Report
        visit={visit}
        label={`${t('last-visit')} ${formatTimestamp(visit['cll-date'], true)}`}
        testId="previous-report"
      >
        {note ? <NoteText style={{ fontStyle: 'italic' }}>{note}</NoteText> : <EmptyText text={t('no-cll-note')} />}
      </Report>
      {note && copy && (
        <MoreActionsButton of={t('last-visit')}>
          {(run) => <MenuEntry icon={<CopyIcon />} text={t('copy-last-note')} onClick={run(() => copy(note))} />}
        </MoreActionsButton>
      )}
    </div>
  );
}

interface ReportProps {
  visit: VisitRecord;
  /** The text after the author's name. */
  label: string;
  testId: string;
}

function Report({ visit, label, testId, children }: PropsWithChildren<ReportProps>) {
  const { usrUid, name } = eventAuthor(visit);
  return (
    <div data-testid={testId} style={{ display: 'flex', flex: 1, gap: '0.5rem', minWidth: 0 }}>
      <InitialsDisc numberId={usrUid} name={name} size={28} />
      <div style={{ flex: 1, minWidth: 0 }}>
        <div style={{ padding: '0.25rem 0', fontSize: '0.875rem', lineHeight: '1.25rem' }}>
          <strong>{name}</strong> <span style={{ color: 'var(--text-secondary)' }}>{label}</span>
        </div>
        {children}
      </div>
    </div>
  );
}
