import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { useParams } from 'react-router';
import { AddMediaControl } from '../../../content/media/adding/AddMediaControl';
import { OnceRead } from '../../../controls/lists/OnceRead';
import { Column, Heading, Hint } from '../../../controls/sections/Column';
import { useAppSelector } from '../../../core/store/appStore';
import { Screen } from '../../../shell/screen/Screen';
import { useMoveOn } from '../../../shell/screen/useMoveOn';
import { isEditable, type LitigationRecord, litigationDisplayCode, litigationPath } from '../litigationRecord';
import { AddClaimPicture } from '../photos/AddClaimPicture';
import { keepIn, WaitingPhotos } from '../photos/FormPhotos';
import { CustomerOfScreen, claimFrame, SavedPictures } from '../screenPieces';
import { type LitigationScreen, useLitigationScreen } from '../useLitigationScreen';
import { ClaimFields } from './ClaimFields';
import { Confirmation, FormActionBar, FormOrDetail } from './formPieces';
import { newClaim, useLitigationChange, useLitigationCreation } from './useLitigationForms';

/** The form screen that creates or changes a claim, with its pictures. */
export function LitigationFormScreen() {
  const { t } = useTranslation();
  const { cmr_uid: cmrUid = '', litigationId: id = '' } = useParams();
  const screen = useLitigationScreen(id, isEditable, cmrUid);
  const { litigation, customer } = screen;

  return (
    <Screen
      title={t(id ? 'change' : 'litigation-creation')}
      {...claimFrame(customer.answer)}
      {...screen.history}
      // The form's cancel button leaves the screen. When the claim cannot be read, there is no form.
      hideBackButton={!litigation.failure}
    >
      <Column>
        {id ? (
          <OnceRead read={litigation}>
            {(claim) => (
              <FormOrDetail litigation={claim} canChange={isEditable} path={litigationPath(claim, cmrUid)}>
                <ChangedClaim screen={screen} claim={claim} />
              </FormOrDetail>
            )}
          </OnceRead>
        ) : (
          <NewClaim screen={screen} cmrUid={cmrUid} />
        )}
      </Column>
    </Screen>
  );
}

function NewClaim({ screen, cmrUid }: { screen: LitigationScreen; cmrUid: string }) {
  const { t } = useTranslation();
  const hasDetailScreen = useAppSelector(({ user }) => user.config.litigation.showModule);
  const moveOn = useMoveOn();
  const [filed, setFiled] = useState<LitigationRecord>();
  const form = useLitigationCreation({
    ...newClaim(cmrUid),
    end: (created) => {
      setFiled(created);
      moveOn(created && hasDetailScreen ? litigationPath(created, cmrUid) : undefined);
    },
  });

  if (filed) return <Confirmation kind="claim" code={litigationDisplayCode(filed)} />;
  return (
    <>
      <CustomerOfScreen screen={screen} />
      <ClaimFields {...form} />
      <Heading>{t('media')}</Heading>
      {form.photos.length > 0 ? <WaitingPhotos form={form} /> : <Hint>{t('no-media')}</Hint>}
      {!form.isLocked && (
        <AddMediaControl draftOf={form.draftName} simpleButton hideMediaButton onSubmit={keepIn(form)} />
      )}
      <FormActionBar form={form} text="create" />
    </>
  );
}

function ChangedClaim({ screen, claim }: { screen: LitigationScreen; claim: LitigationRecord }) {
  const { t } = useTranslation();
  const moveOn = useMoveOn();
  const form = useLitigationChange(claim, 'claim', () => moveOn());
  return (
    <>
      <CustomerOfScreen screen={screen} />
      <ClaimFields {...form} />
      <Heading>{t('media')}</Heading>
      <SavedPictures pictures={screen.pictures} />
      <AddClaimPicture screen={screen} claim={claim} />
      <FormActionBar form={form} text="edit" />
    </>
  );
}
