import Skeleton from '@mui/material/Skeleton';
import type { PropsWithChildren, ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { EmptyText } from '../../../controls/EmptyText';
import { InitialsAvatar } from '../../../controls/InitialsAvatar';
import { OnceRead } from '../../../controls/lists/OnceRead';
import { useEnumText } from '../../../core/enums/enumHooks';
import { type ReadState, useRead } from '../../../core/reading/useRead';
import type { TextKey } from '../../../core/translator';
import { fetchUser } from '../../../core/users/userRequests';
import { formatDayMonthYear } from '../../../core/values/dates';
import { fullName } from '../../../core/values/people';
import { findLinked, invoiceLink, type LinkKind, orderLink } from '../links/linkKinds';
import type { LitigationRecord } from '../litigationRecord';
import type { OpenClaim } from './useOpenClaim';

/** Shows a value under a small label. */
export function Fact({ label, children }: PropsWithChildren<{ label: TextKey }>) {
  const { t } = useTranslation();
  return (
    <div style={{ minWidth: 0, margin: '0.75rem 0' }}>
      <div style={{ marginBottom: 2, fontSize: '0.75rem', color: 'var(--text-tertiary)' }}>{t(label)}</div>
      {children}
    </div>
  );
}

export const DayFact = ({ label, day }: { label: TextKey; day?: string }) => (
  <Fact label={label}>
    <strong>{day ? formatDayMonthYear(day) : '--/--/--'}</strong>
  </Fact>
);

export function EnumFact({ label, name, value }: { label: TextKey; name: string; value: unknown }) {
  const text = useEnumText(name, value);
  return <Fact label={label}>{text ? <strong>{text}</strong> : <EmptyText />}</Fact>;
}

interface ReadFactProps<T> {
  label: TextKey;
  read: ReadState<T>;
  children: (answer: NonNullable<T>) => ReactNode;
}

/** A fact that is read from the server. It says "not filled out" only when the claim has none, not after a failure. */
const ReadFact = <T,>({ label, read, children }: ReadFactProps<T>) => (
  <Fact label={label}>
    <OnceRead read={read} placeholder={read.isLoading ? <Skeleton width="60%" /> : <EmptyText />}>
      {children}
    </OnceRead>
  </Fact>
);

function Person({ label, usrUid, screen }: { label: TextKey; usrUid?: number | string | null; screen: OpenClaim }) {
  const read = useRead(usrUid, (wanted) => screen.askUser(wanted, fetchUser));
  return (
    <ReadFact label={label} read={read}>
      {(user) => <InitialsAvatar numberId={usrUid ?? ''} name={fullName(user)} showName />}
    </ReadFact>
  );
}

export const People = ({ screen, claim }: { screen: OpenClaim; claim: LitigationRecord }) => (
  <>
    <Person label="creator" usrUid={claim['usr-uid']} screen={screen} />
    <Person label="Assignee" usrUid={claim['lit-info-n2']} screen={screen} />
  </>
);

function Linked<T>({ link, reference }: { link: LinkKind<T>; reference?: string }) {
  const read = useRead(reference, (wanted) => findLinked(link, wanted));
  return (
    <ReadFact<T> label={link.texts.name} read={read}>
      {(record) => <link.Card record={record} />}
    </ReadFact>
  );
}

export const LinkedRecords = ({ claim }: { claim: LitigationRecord }) => (
  <>
    <Linked link={invoiceLink} reference={claim['lit-invoice-ref']} />
    <Linked link={orderLink} reference={claim['lit-discount-ref']} />
  </>
);

export const ClosingReason = ({ claim }: { claim: LitigationRecord }) => (
  <EnumFact label="closing-reason" name="LitCloseType" value={claim['lit-close-type']} />
);

export function LitigationDatesPanel({ claim, color = 'grey' }: { claim: LitigationRecord; color?: string }) {
  return (
    <div
      style={{
        display: 'grid',
        gridTemplateColumns: '1fr 1fr',
        paddingLeft: '0.75rem',
        borderLeft: `0.2rem solid ${color}`,
      }}
    >
      <div>
        <DayFact label="opening-date" day={claim['lit-start-date']} />
        <DayFact label="closing-date" day={claim['lit-end-date']} />
      </div>
      <div>
        <DayFact label="update-date" day={claim['lit-upd-date']} />
        {Boolean(claim['lit-close-type']) && <ClosingReason claim={claim} />}
      </div>
    </div>
  );
}
