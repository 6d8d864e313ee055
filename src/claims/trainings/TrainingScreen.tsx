import DirectionsIcon from '@mui/icons-material/Directions';
import { styled } from '@mui/material/styles';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { useNavigate, useParams } from 'react-router';
import { useIsTablet } from '../../controls/breakpoints';
import { AppButton } from '../../controls/buttons/AppButton';
import { SearchBox } from '../../controls/filters/SearchBox';
import { ListSkeleton } from '../../controls/lists/ListSkeleton';
import { LoadFailure } from '../../controls/lists/LoadFailure';
import { OnceRead } from '../../controls/lists/OnceRead';
import { kindSquare, TrainingsTabIcon } from '../../controls/pictures/RecordKindIcon';
import { ExpandableSection } from '../../controls/sections/ExpandableSection';
import { destinationText, directionsRoute, driveTo } from '../../core/customers/directions';
import { useAppSelector } from '../../core/store/appStore';
import { CustomerCard } from '../../customers/cards/CustomerCard';
import { useContactPositions } from '../../customers/contacts/useContactPositions';
import { Screen } from '../../shell/screen/Screen';
import { titleBesideLogo } from '../../shell/top-bar/titleLooks';
import { contactKey, contactMatchesSearch, registrationsByContact } from './registrations';
import { TrainingList } from './TrainingLists';
import { TrainingSubscriptionRow } from './TrainingSubscriptionRow';
import { trainingFacts } from './trainingRecords';
import { useTraining } from './useTraining';

const Columns = styled('div')(({ theme }) => ({
  display: 'grid',
  gridTemplateColumns: 'minmax(0, 1fr)',
  alignItems: 'start',
  gap: '0.5rem',
  [theme.breakpoints.up('sm')]: {
    gridTemplateColumns: 'minmax(0, 7fr) minmax(0, 5fr)',
    gap: '1rem',
    padding: '1rem 0',
  },
}));

const Panel = styled('div')(({ theme }) => ({
  display: 'grid',
  gridTemplateColumns: 'minmax(0, 1fr)',
  gap: '0.75rem',
  boxSizing: 'border-box',
  // On a phone a long list leaves the edge of the training's card in view below it.
  maxHeight: '80dvh',
  padding: '1rem',
  overflowY: 'auto',
  background: '#fff',
  [theme.breakpoints.up('sm')]: { maxHeight: 'calc(100dvh - var(--header-height) - 2rem)', borderRadius: 8 },
}));

/** Registers a customer's staff for one training. */
export function TrainingScreen() {
  const { t } = useTranslation();
  const { cmrUid = '', formationId = '' } = useParams();
  const navigate = useNavigate();
  const isTablet = useIsTablet();
  const screen = useTraining(cmrUid, formationId);
  const { training, failures } = screen;

  return (
    <Screen
      {...titleBesideLogo}
      title={t('training')}
      screenTitle={`${t('training')} ${training ? trainingFacts(training).name : ''}`}
      logo={<TrainingsTabIcon style={kindSquare} />}
      hideBottomMenu
      hideSettings
      greyBg
      disablePaddingLeftRight={!isTablet}
      onFirstLoad={screen.load}
    >
      <Columns>
        <Panel>
          <Subscriptions screen={screen} />
        </Panel>
        <Panel>
          {failures.training && <LoadFailure failure={failures.training} retry={screen.retry} />}
          {training && <TrainingList formationList={[training]} />}
          <OnceRead read={screen.customer}>
            {(customer) => (
              <>
                <CustomerCard customer={customer} hideMapBtn />
                <AppButton
                  variant="outlined"
                  startIcon={<DirectionsIcon />}
                  onClick={() => driveTo(customer, () => void navigate(directionsRoute(destinationText(customer))))}
                >
                  {t('directions')}
                </AppButton>
              </>
            )}
          </OnceRead>
        </Panel>
      </Columns>
    </Screen>
  );
}

function Subscriptions({ screen }: { screen: ReturnType<typeof useTraining> }) {
  const { training, registrations, contacts, failures, busy, actions } = screen;
  const { t } = useTranslation();
  const canComment = useAppSelector(({ user }) => user.config.training.canComment);
  const positions = useContactPositions();
  const [search, setSearch] = useState('');

  // Lists nobody without the registrations: everybody would look free to be registered.
  if (failures.registrations) return <LoadFailure failure={failures.registrations} retry={screen.retry} />;
  if (contacts.failure) return <LoadFailure failure={contacts.failure} retry={contacts.retry} />;
  if (!registrations || !contacts.answer) return <ListSkeleton count={4} />;

  const { resource: everybody } = contacts.answer;
  const registered = registrationsByContact(registrations);
  const section = (text: string, areSubscribed: boolean) => {
    const all = everybody.filter((contact) => registered.has(contactKey(contact)) === areSubscribed);
    const matching = all.filter((contact) => contactMatchesSearch(contact, search));
    return (
      <ExpandableSection
        title={`${t(text)} (${search ? `${matching.length}/` : ''}${all.length})`}
        expandedByDefault={areSubscribed}
        isLazy
        customHeight="44px"
        customMargin="0"
      >
        <ul aria-label={t(text)} style={{ margin: 0, padding: 0, listStyle: 'none' }}>
          {matching.map((contact) => (
            <TrainingSubscriptionRow
              key={contactKey(contact)}
              contact={contact}
              position={positions.textOf(contact)}
              contract={registered.get(contactKey(contact))}
              isBusy={busy.includes(contactKey(contact))}
              canModify={Boolean(training?.['@can-modify'])}
              canDelete={Boolean(training?.['@can-delete'])}
              canComment={canComment}
              actions={actions}
            />
          ))}
        </ul>
      </ExpandableSection>
    );
  };

  return (
    <>
      <SearchBox value={search} onSearch={setSearch} placeholder={t('search')} height="3rem" />
      {section('subscribed', true)}
      {section('not-subscribed', false)}
    </>
  );
}
