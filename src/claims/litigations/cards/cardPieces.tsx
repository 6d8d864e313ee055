import { CardLink } from '../../../controls/cards/CardLink';
import { DatedLine } from '../../../controls/DatedLine';
import { InitialsAvatar } from '../../../controls/InitialsAvatar';
import { oneLine } from '../../../controls/oneLine';
import { Pill } from '../../../controls/Pill';
import { useEnumColor, useEnumText } from '../../../core/enums/enumHooks';
import type { UserDataRecord } from '../../../core/records/user';
import { findByRel } from '../../../core/server/envelope';
import { fullName } from '../../../core/values/people';
import {
  type LitigationRecord,
  LitigationStatus,
  litigationDisplayCode,
  litigationPath,
  litigationStatusGroups,
  statusOf,
} from '../litigationRecord';

interface PieceProps {
  litigation: LitigationRecord;
}

export interface LitigationCardProps {
  litigation?: LitigationRecord | null;
  /** The customer in the address that the card opens. Without it the claim's own is used. */
  cmrUid?: number | string;
  $divider?: boolean;
}

export const useStatusColor = (litigation?: LitigationRecord | null) =>
  useEnumColor('LitStatus', litigation && statusOf(litigation));

/** Shows a claim's status as a pill, or nothing when the status has no colour. */
export function LitigationStatusPill({ litigation }: PieceProps) {
  const color = useStatusColor(litigation);
  const text = useEnumText('LitStatus', statusOf(litigation));
  return color ? <Pill color={color} text={text} /> : null;
}

/** The first lines of a card: the claim's code, type and origin. */
export function CardHead({ litigation, cmrUid }: PieceProps & Pick<LitigationCardProps, 'cmrUid'>) {
  const type = useEnumText('LitType', litigation['lit-type']);
  const origin = useEnumText('LitOrgType', litigation['lit-org-type']);
  return (
    <>
      <CardLink to={litigationPath(litigation, cmrUid)}>{litigationDisplayCode(litigation)}</CardLink>
      <div style={{ fontWeight: 600 }}>{type}</div>
      <div style={oneLine}>{origin}</div>
    </>
  );
}

export function CardCreator({ litigation, showName }: PieceProps & { showName?: boolean }) {
  const user = findByRel<UserDataRecord>(litigation, 'user-data');
  return user && <InitialsAvatar numberId={user['usr-uid']} name={fullName(user)} showName={showName} />;
}

/** Says since when a claim has its status. For a claim under way each card passes its own line as `ongoing`. */
export function StatusDateLine({ litigation, ongoing }: PieceProps & { ongoing: { text: string; day?: string } }) {
  const { 'lit-upd-date': changed, 'lit-end-date': ended } = litigation;
  const status = statusOf(litigation);
  if (litigationStatusGroups.ongoing.includes(status)) return <DatedLine {...ongoing} />;
  if (status === LitigationStatus.treated) return <DatedLine text="treated-since" day={changed || ended} />;
  if (status === LitigationStatus.closed) return <DatedLine text="enclosed-since" day={ended || changed} />;
  return <div>{'\u00a0'}</div>;
}

export const smallPrint = { fontSize: '0.875rem', color: 'var(--text-secondary)' };
