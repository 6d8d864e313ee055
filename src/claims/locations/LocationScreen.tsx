import Skeleton from '@mui/material/Skeleton';
import { useTranslation } from 'react-i18next';
import { useParams } from 'react-router';
import { AddMediaControl } from '../../content/media/adding/AddMediaControl';
import { MediaGrid } from '../../content/media/grid/MediaGrid';
import { useOwnDivisionMedia } from '../../content/media/useOwnDivisionMedia';
import { LoadFailure } from '../../controls/lists/LoadFailure';
import { OnceRead } from '../../controls/lists/OnceRead';
import { FallbackImage } from '../../controls/pictures/FallbackImage';
import { kindSquare } from '../../controls/pictures/RecordKindIcon';
import { SectionAccordion } from '../../controls/sections/CollapsibleSection';
import { TabPanel } from '../../controls/sections/TabPanel';
import { useAskOnce } from '../../core/reading/useAskOnce';
import { CustomerCard } from '../../customers/cards/CustomerCard';
import { FullScreenOverlayPage } from '../../shell/FullScreenOverlayPage';
import { Screen } from '../../shell/screen/Screen';
import { maintenanceIcon, TicketsIcon } from '../tickets/ticketPieces';
import { InventoryElementCard } from './InventoryElementCard';
import { LocationSwitcherHeader } from './LocationSwitcherHeader';
import { AddTicketButton, CardList, LocationTabs, None, TicketList } from './locationPieces';
import type { InventoryProduct } from './locationRequests';
import { type LocationScreenState, LocationTab, useLocationScreen } from './useLocationScreen';

const ON_OVERVIEW = 2;

const InventoryElementsIcon = maintenanceIcon('var(--inventory-elements-color)');

/** The screen of a location: its tickets, the products that are installed there, and its pictures. */
export function LocationScreen() {
  const { t } = useTranslation();
  const { cmr_uid: id = '' } = useParams();
  const screen = useLocationScreen(id);
  const { location, pictures, tickets, inventory, rights, activeTab, setActiveTab } = screen;
  const askProduct = useAskOnce<InventoryProduct>();
  const own = useOwnDivisionMedia(pictures.answer?.resource ?? []);
  const shownTab = activeTab === LocationTab.pictures ? activeTab : LocationTab.overview;
  const addTicket = rights.litigation && <AddTicketButton cmrUid={id} />;

  const sections = [
    {
      tab: LocationTab.tickets,
      title: t('tickets'),
      Icon: TicketsIcon,
      total: tickets.answer?.resource.length,
      cards: (count?: number) => <TicketList tickets={tickets} askProduct={askProduct} count={count} />,
    },
    {
      tab: LocationTab.inventory,
      title: t('inventory-element'),
      Icon: InventoryElementsIcon,
      total: inventory.answer?.resource.length,
      cards: (count?: number) => (
        <CardList read={inventory} count={count} noneText="no-inventory">
          {(element, isLast) => (
            <InventoryElementCard key={element['id-resource']} inventoryEl={element} cmrUid={id} noDivider={isLast} />
          )}
        </CardList>
      ),
    },
  ];
  const page = sections.find(({ tab }) => tab === activeTab);
  const awaitedPictures = <MediaGrid mediaList={[]} loading />;

  return (
    <Screen
      title={t('location')}
      hideBottomMenu
      hideSettings
      bottomMargin
      customTopHeader={<LocationSwitcherHeader screen={screen} />}
      onFirstLoad={() => screen.load()}
      restoreFromBreadcrumb={screen.restore}
      breadcrumbsState={screen.entry}
    >
      <div inert={page !== undefined}>
        <LocationTabs labels={[t('vue360'), t('media')]} value={shownTab} setValue={setActiveTab} />
        {location.failure && <LoadFailure failure={location.failure} retry={location.load} />}
        <TabPanel value={shownTab} index={LocationTab.overview}>
          <Identity screen={screen} />
          {sections.map(({ tab, title, Icon, total, cards }) => (
            <SectionAccordion
              key={tab}
              {...{ title, Icon }}
              count={total}
              onClickShowMore={() => setActiveTab(tab)}
              sectionStyle={{ marginTop: '0.75rem' }}
            >
              {cards(ON_OVERVIEW)}
            </SectionAccordion>
          ))}
          {!page && addTicket}
        </TabPanel>
        <TabPanel value={shownTab} index={LocationTab.pictures}>
          <OnceRead read={pictures} placeholder={awaitedPictures}>
            {() =>
              own.pictures.length > 0 || own.isLoading ? (
                <MediaGrid mediaList={own.pictures} loading={own.isLoading} noCategory />
              ) : (
                <None text="no-media" isBold />
              )
            }
          </OnceRead>
        </TabPanel>
      </div>
      {page && (
        <FullScreenOverlayPage
          $show
          setShow={() => setActiveTab(LocationTab.overview)}
          title={page.title}
          titleAlign="left"
          subtitleAlign="left"
          subtitle={location.answer?.name}
          logo={<page.Icon style={kindSquare} />}
          $customPadding="0.5rem max(1rem, 50% - 24rem) 5rem"
        >
          <div>{page.cards()}</div>
          {page.tab === LocationTab.tickets && addTicket}
        </FullScreenOverlayPage>
      )}
      <AddMediaControl
        draftOf={`location ${id}`}
        showFabs={activeTab === LocationTab.pictures}
        disabled={!rights.media}
        hideMediaButton
        noCategory
        mainImg
        onSubmit={(file, comment, _dtbId, _dcclaUid, isMain) => screen.addPicture(file, comment, isMain)}
      />
    </Screen>
  );
}

const pictureBox = { width: 'min(50%, 40vh)', height: 'auto', aspectRatio: '4 / 3', flexShrink: 0, borderRadius: 5 };

/** The location's picture and name, and its store. */
function Identity({ screen: { location, mainPicture, store } }: { screen: LocationScreenState }) {
  return (
    <>
      <div style={{ display: 'flex', alignItems: 'center', gap: '1rem', marginBottom: '1rem' }}>
        {mainPicture.answer ? (
          <FallbackImage src={mainPicture.answer} style={pictureBox} />
        ) : (
          mainPicture.isLoading && <Skeleton variant="rounded" style={pictureBox} />
        )}
        <strong style={{ fontSize: '1.125rem' }}>{location.answer?.name}</strong>
      </div>
      {mainPicture.failure && <LoadFailure failure={mainPicture.failure} retry={mainPicture.retry} />}
      {store.failure && <LoadFailure failure={store.failure} retry={store.retry} />}
      {(store.answer || store.isLoading) && (
        <CustomerCard customer={store.answer ?? undefined} disableLink hideMapBtn />
      )}
    </>
  );
}
