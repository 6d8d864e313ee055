import { styled } from '@mui/material/styles';
import { useTranslation } from 'react-i18next';
import { useParams } from 'react-router';
import { NoteText } from '../../../controls/forms/EditableNote';
import { InitialsAvatar } from '../../../controls/InitialsAvatar';
import { OnceRead } from '../../../controls/lists/OnceRead';
import { CollapsibleSection } from '../../../controls/sections/CollapsibleSection';
import { Heading, Hint } from '../../../controls/sections/Column';
import { useAppSelector } from '../../../core/store/appStore';
import { fullName } from '../../../core/values/people';
import { Screen } from '../../../shell/screen/Screen';
import { LitigationStatusPill } from '../cards/cardPieces';
import { LitigationComments } from '../comments/LitigationComments';
import { isTextEditable, type LitigationRecord, litigationDisplayCode } from '../litigationRecord';
import { AddClaimPicture } from '../photos/AddClaimPicture';
import { CustomerOfScreen, SavedPictures } from '../screenPieces';
import { ClaimMenu } from './ClaimMenu';
import { ClosingReason, DayFact, EnumFact, LinkedRecords, People } from './claimFacts';
import { type OpenClaim, useOpenClaim } from './useOpenClaim';

interface PanelProps {
  screen: OpenClaim;
  claim: LitigationRecord;
}

/** Two columns. The details get the width that an invoice's card needs, unless that leaves the main text too little. */
const Panels = styled('div')(({ theme }) => ({
  display: 'grid',
  gridTemplateColumns: 'minmax(0, 1fr)',
  alignItems: 'start',
  gap: '1rem',
  padding: '1rem 0',
  [theme.breakpoints.up('sm')]: { gridTemplateColumns: 'minmax(0, 2fr) minmax(min(19rem, 42%), 1fr)' },
}));

const Panel = styled('div')({ padding: '1rem', borderRadius: 5, background: '#fff' });

/** The screen of a claim: its description, pictures and comments, beside its details. */
export function LitigationDetailScreen() {
  const { litigationId = '' } = useParams();
  const screen = useOpenClaim(litigationId, isTextEditable);
  return (
    <Screen {...screen.frame} greyBg>
      <OnceRead read={screen.litigation}>
        {(claim) => (
          <Panels>
            <MainPanel screen={screen} claim={claim} />
            <DetailsPanel screen={screen} claim={claim} />
          </Panels>
        )}
      </OnceRead>
    </Screen>
  );
}

function MainPanel({ screen, claim }: PanelProps) {
  const { t } = useTranslation();
  return (
    <Panel>
      <Heading style={{ marginTop: 0, fontSize: '1.25rem' }}>
        {t('litigation')} {litigationDisplayCode(claim)}
      </Heading>
      <Heading>{t('description')}</Heading>
      {claim['lit-note'] ? <NoteText>{claim['lit-note']}</NoteText> : <Hint>{t('no-description')}</Hint>}
      <CollapsibleSection
        title={t('media-singular')}
        count={screen.pictures.answer?.resource.length}
        hideCount={!screen.pictures.answer}
        sectionStyle={{ marginTop: '0.5rem' }}
      >
        <SavedPictures pictures={screen.pictures} />
      </CollapsibleSection>
      <AddClaimPicture screen={screen} claim={claim} />
      <LitigationComments screen={screen} claim={claim} />
    </Panel>
  );
}

function DetailsPanel({ screen, claim }: PanelProps) {
  const { t } = useTranslation();
  const user = useAppSelector((state) => state.user.user);
  return (
    <Panel style={{ paddingTop: '0.5rem' }}>
      <div style={{ display: 'flex', alignItems: 'center' }}>
        <div style={{ flex: 1 }}>
          <LitigationStatusPill litigation={claim} />
        </div>
        <ClaimMenu screen={screen} claim={claim} />
      </div>
      {user && <InitialsAvatar numberId={user['usr-uid']} name={fullName(user)} showName margin="0 0 0.25rem" />}
      <Heading>{t('details')}</Heading>
      <DayFact label="update-date" day={claim['lit-upd-date']} />
      <EnumFact label="type" name="LitType" value={claim['lit-type']} />
      <People screen={screen} claim={claim} />
      <EnumFact label="origine" name="LitOrgType" value={claim['lit-org-type']} />
      <LinkedRecords claim={claim} />
      <div style={{ margin: '1.25rem 0' }}>
        <CustomerOfScreen screen={screen} />
      </div>
      <DayFact label="opening-date" day={claim['lit-start-date']} />
      {Boolean(claim['lit-close-type']) && (
        <>
          <DayFact label="closing-date" day={claim['lit-end-date']} />
          <ClosingReason claim={claim} />
        </>
      )}
    </Panel>
  );
}
