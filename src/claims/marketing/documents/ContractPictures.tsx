import Typography from '@mui/material/Typography';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { AddMediaControl } from '../../../content/media/adding/AddMediaControl';
import { MediaGrid } from '../../../content/media/grid/MediaGrid';
import { addMediaToBreadcrumbs } from '../../../content/media/mediaHistory';
import { uploadContractImage } from '../../../content/media/uploadRequests';
import { ListSkeleton } from '../../../controls/lists/ListSkeleton';
import { LoadFailure } from '../../../controls/lists/LoadFailure';
import { kindSquare, MediaIcon } from '../../../controls/pictures/RecordKindIcon';
import { CollapsibleSection } from '../../../controls/sections/CollapsibleSection';
import { addFirstToHistory } from '../../../core/lists/historyLists';
import { FullScreenOverlayPage } from '../../../shell/FullScreenOverlayPage';
import { titleBesideLogo } from '../../../shell/top-bar/titleLooks';
import {
  ContractStatus,
  contractId,
  contractKey,
  type MarketingContractRecord,
  operationPath,
} from '../marketingRecords';
import type { AttachedMedia } from './useAttachedMedia';

interface ContractPicturesProps {
  pictures: AttachedMedia;
  mkoct: MarketingContractRecord;
  cmrUid: string;
  isEditing: boolean;
  /** Whether a document is open over the screen. */
  isCovered: boolean;
}

/** The pictures that were taken in the store: the newest three, and the buttons to see all or to add one. */
export function ContractPictures({ pictures, mkoct, cmrUid, isEditing, isCovered }: ContractPicturesProps) {
  const { t } = useTranslation();
  const [isExpanded, setIsExpanded] = useState(true);
  const [showsAll, setShowsAll] = useState(false);
  const { list, loaded, isLoading, failure } = pictures;

  async function upload(file: File, comment: string) {
    const added = await uploadContractImage(file, mkoct['dtb-id'] ?? '', mkoct['mkoct-uid'] ?? '', cmrUid, comment);
    addMediaToBreadcrumbs(added);
    const path = operationPath(cmrUid, contractId(mkoct));
    addFirstToHistory('mediaList', added, (entry) => entry.path === path);
    if (!loaded) void pictures.load();
    setIsExpanded(true);
  }

  return (
    <>
      <CollapsibleSection
        title={t('medias')}
        count={list.xTotalCount}
        hideCount={!loaded}
        expandedOverride={isExpanded}
        setExpandedOverride={setIsExpanded}
        showMore={!isEditing}
        onClickShowMore={() => setShowsAll(true)}
      >
        {failure && <LoadFailure failure={failure} retry={pictures.load} />}
        {isLoading && <ListSkeleton count={1} />}
        {loaded && list.resource.length === 0 && <Typography variant="body2">{t('no-media')}</Typography>}
        {list.resource.length > 0 && <MediaGrid mediaList={list.resource.slice(0, 3)} picsWidth={4} noCategory />}
        {isEditing && !isCovered && (
          <AddMediaControl
            draftOf={contractKey(contractId(mkoct))}
            onSubmit={upload}
            customer={cmrUid}
            disabled={mkoct.status !== ContractStatus.ToValidate}
            simpleButton
            noCategory
            hideMediaButton
          />
        )}
      </CollapsibleSection>
      <FullScreenOverlayPage
        {...titleBesideLogo}
        $show={showsAll}
        setShow={setShowsAll}
        title={t('media-list')}
        logo={<MediaIcon style={kindSquare} />}
        customTopId="top-agreement-pictures"
        $customPadding="1rem 1rem 7rem"
      >
        <MediaGrid mediaList={list.resource} noCategory />
      </FullScreenOverlayPage>
    </>
  );
}
