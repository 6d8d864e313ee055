import ButtonBase from '@mui/material/ButtonBase';
import { type PropsWithChildren, useMemo, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { useParams } from 'react-router';
import { AddMediaControl } from '../../content/media/adding/AddMediaControl';
import { MediaGrid } from '../../content/media/grid/MediaGrid';
import { addMediaToBreadcrumbs } from '../../content/media/mediaHistory';
import { fetchCollectionContextMedia } from '../../content/media/mediaRequests';
import { uploadCollectionImage } from '../../content/media/uploadRequests';
import { OnceRead } from '../../controls/lists/OnceRead';
import { TabPanel } from '../../controls/sections/TabPanel';
import { fetchCustomerLitigations } from '../../core/customers/customerActivities';
import { addFirstToHistory } from '../../core/lists/historyLists';
import { useAskOnce } from '../../core/reading/useAskOnce';
import { useReading } from '../../core/reading/useRead';
import { pathPart } from '../../core/server/urls';
import { ProductPicture } from '../../orders/products/ProductPicture';
import { Screen } from '../../shell/screen/Screen';
import type { LitigationRecord } from '../litigations/litigationRecord';
import { ProductIdentity } from './InventoryElementCard';
import { AddTicketButton, LocationTabs, None, TicketList } from './locationPieces';
import { fetchInventoryProduct, type InventoryProduct } from './locationRequests';
import { MediaBanner } from './MediaBanner';

const ElementTab = { information: 0, pictures: 1, tickets: 2 };
const ON_OVERVIEW = 6;

function useInventoryElement(cmrUid: string, inventoryId: string, key: string) {
  const askProduct = useAskOnce<InventoryProduct>();
  const product = useReading(() => askProduct(key, fetchInventoryProduct));
  const pictures = useReading(() => fetchCollectionContextMedia(inventoryId), 'mediaList');
  const tickets = useReading(() => fetchCustomerLitigations<LitigationRecord>(cmrUid, key), 'litigationList');
  const [activeTab, setActiveTab] = useState(ElementTab.information);

  const entry = useMemo(
    () => ({
      inventoryObj: product.answer,
      mediaList: pictures.answer,
      litigationList: tickets.answer,
      activeTab,
    }),
    [product.answer, pictures.answer, tickets.answer, activeTab],
  );

  function restore(left: Partial<typeof entry>) {
    setActiveTab(left.activeTab ?? ElementTab.information);
    void pictures.restore(left.mediaList);
    void tickets.restore(left.litigationList);
    return product.restore(left.inventoryObj);
  }

  /** Adds a picture to the whole inventory, not to one element: all elements of a location show the same pictures. */
  async function addPicture(file: File, comment: string) {
    const [dtbId = '', uid = ''] = inventoryId.split(',');
    const picture = await uploadCollectionImage(file, dtbId, uid, cmrUid, comment);
    addMediaToBreadcrumbs(picture);
    const path = `/inventory/${pathPart(inventoryId)}/`;
    addFirstToHistory('mediaList', picture, (other) => other.path?.includes(path) === true);
  }

  return { askProduct, product, pictures, tickets, activeTab, setActiveTab, entry, restore, addPicture };
}

/** The screen of a product that is installed at a location: its tickets, and the pictures of the whole inventory. */
export function InventoryElementScreen() {
  const { t } = useTranslation();
  const { cmr_uid: cmrUid = '', dtb_uid: inventoryId = '', id_resource: key = '' } = useParams();
  const element = useInventoryElement(cmrUid, inventoryId, key);
  const { product, pictures, tickets, askProduct, activeTab, setActiveTab } = element;

  return (
    <Screen
      title={t('inventory-element')}
      hideSettings
      bottomMargin
      onFirstLoad={() => element.restore({})}
      restoreFromBreadcrumb={element.restore}
      breadcrumbsState={element.entry}
    >
      <LocationTabs labels={[t('information'), t('media'), 'Tickets']} value={activeTab} setValue={setActiveTab} />
      <TabPanel value={activeTab} index={ElementTab.information}>
        <div
          style={{ display: 'grid', justifyItems: 'center', gap: '0.5rem', marginBottom: '1rem', textAlign: 'center' }}
        >
          <ProductPicture pictureKey={key} size={600} height="min(300px, 25vh)" />
          <OnceRead read={product} placeholder={null}>
            {(known) => <ProductIdentity name={known.name} code={known['prd-code']} />}
          </OnceRead>
        </div>
        <ShowMoreBlock
          title={t('media')}
          disabled={!pictures.answer?.resource.length}
          onOpen={() => setActiveTab(ElementTab.pictures)}
        >
          <OnceRead read={pictures} placeholder={<MediaBanner imgList={[]} loading />}>
            {({ resource }) =>
              resource.length > 0 ? (
                <MediaBanner imgList={resource.slice(0, ON_OVERVIEW)} minimal />
              ) : (
                <None text="no-media" />
              )
            }
          </OnceRead>
        </ShowMoreBlock>
        <ShowMoreBlock
          title="Tickets"
          disabled={!tickets.answer?.resource.length}
          onOpen={() => setActiveTab(ElementTab.tickets)}
        >
          <TicketList tickets={tickets} askProduct={askProduct} count={ON_OVERVIEW} />
        </ShowMoreBlock>
      </TabPanel>
      <TabPanel value={activeTab} index={ElementTab.pictures}>
        <OnceRead read={pictures} placeholder={<MediaGrid mediaList={[]} loading />}>
          {({ resource }) =>
            resource.length > 0 ? <MediaGrid mediaList={resource} noCategory /> : <None text="no-media" isBold />
          }
        </OnceRead>
      </TabPanel>
      <TabPanel value={activeTab} index={ElementTab.tickets}>
        <TicketList tickets={tickets} askProduct={askProduct} />
        <AddTicketButton cmrUid={cmrUid} elementKey={key} />
      </TabPanel>
      <AddMediaControl
        draftOf={`inventory ${inventoryId}`}
        showFabs={activeTab === ElementTab.pictures}
        hideMediaButton
        noCategory
        onSubmit={element.addPicture}
      />
    </Screen>
  );
}

function ShowMoreBlock(props: PropsWithChildren<{ title: string; onOpen: () => void; disabled: boolean }>) {
  const { title, onOpen, disabled, children } = props;
  const { t } = useTranslation();
  return (
    <section style={{ marginBottom: '2rem' }}>
      <div style={{ display: 'flex', alignItems: 'center', justifyContent: 'space-between' }}>
        <h2 style={{ margin: 0, fontSize: '0.875rem', fontWeight: 400, color: 'var(--text-tertiary)' }}>{title}</h2>
        <ButtonBase
          aria-label={`${t('show-more')}: ${title}`}
          disabled={disabled}
          onClick={onOpen}
          sx={{ minHeight: 44, font: 'inherit', fontSize: '0.875rem', color: disabled ? '#808899' : 'var(--primary)' }}
        >
          {t('show-more')}
        </ButtonBase>
      </div>
      {children}
    </section>
  );
}
