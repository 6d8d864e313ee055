import { useTranslation } from 'react-i18next';
import { MediaGrid } from '../../content/media/grid/MediaGrid';
import type { MediaPage } from '../../content/media/mediaRequests';
import { LoadFailure } from '../../controls/lists/LoadFailure';
import { OnceRead } from '../../controls/lists/OnceRead';
import { kindSquare, LitigationsTabIcon } from '../../controls/pictures/RecordKindIcon';
import { Hint } from '../../controls/sections/Column';
import { nameAndCode } from '../../core/customers/customerDisplay';
import type { ReadState } from '../../core/reading/useRead';
import type { CustomerRecord } from '../../core/records/customer';
import { CustomerCard } from '../../customers/cards/CustomerCard';
import { recordTitle } from '../../shell/top-bar/titleLooks';
import type { LitigationScreen } from './useLitigationScreen';

/** Props for `Screen`: the top bar that all screens of a claim share. */
export const claimFrame = (customer: CustomerRecord | undefined) =>
  ({
    subtitle: nameAndCode(customer),
    logo: <LitigationsTabIcon style={kindSquare} />,
    ...recordTitle,
    hideBottomMenu: true,
    hideSettings: true,
  }) as const;

export function SavedPictures({ pictures }: { pictures: ReadState<MediaPage> }) {
  const { t } = useTranslation();
  return (
    <OnceRead read={pictures}>
      {({ resource }) =>
        resource.length > 0 ? <MediaGrid mediaList={resource} noCategory /> : <Hint>{t('no-media')}</Hint>
      }
    </OnceRead>
  );
}

export function CustomerOfScreen({ screen, isLink }: { screen: LitigationScreen; isLink?: boolean }) {
  const { answer, failure, retry } = screen.customer;
  if (failure) return <LoadFailure failure={failure} retry={retry} />;
  return <CustomerCard customer={answer} disableLink={!isLink} hideMapBtn />;
}
