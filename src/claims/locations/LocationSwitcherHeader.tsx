import Check from '@mui/icons-material/Check';
import ExpandMore from '@mui/icons-material/ExpandMore';
import ButtonBase from '@mui/material/ButtonBase';
import SwipeableDrawer from '@mui/material/SwipeableDrawer';
import { styled } from '@mui/material/styles';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { useNavigate } from 'react-router';
import { ListSkeleton } from '../../controls/lists/ListSkeleton';
import { LoadFailure } from '../../controls/lists/LoadFailure';
import { oneLine } from '../../controls/oneLine';
import { Hint } from '../../controls/sections/Column';
import { BackButton } from '../../shell/screen/BackButton';
import { CustomerLocationCard, LocationPicture, locationPath } from './CustomerLocationCard';
import type { LocationRecord } from './locationRequests';
import type { LocationScreenState } from './useLocationScreen';

const LocationHeaderBar = styled('header')({
  position: 'sticky',
  top: 0,
  zIndex: 10,
  display: 'grid',
  gridTemplateColumns: 'minmax(44px, 1fr) minmax(0, auto) minmax(44px, 1fr)',
  alignItems: 'center',
  justifyItems: 'start',
  flexShrink: 0,
  boxSizing: 'border-box',
  minHeight: 'var(--header-height)',
  padding: '0 10px',
  borderBottom: '1px solid rgba(0, 0, 0, 0.096)',
  background: '#fff',
  color: 'var(--dark-light)',
});

const Choice = styled(ButtonBase)({
  justifyContent: 'space-between',
  width: '100%',
  font: 'inherit',
  textAlign: 'start',
  '& + &': { borderTop: '1px solid var(--divider)' },
});

const TopSheetDragHandle = styled('div')({
  flexShrink: 0,
  width: 50,
  height: 4,
  margin: '8px auto',
  borderRadius: 3,
  background: 'var(--medium-grey)',
});

/** The header of a location's screen. It names the location, and a tap lists the store's locations to switch to. */
export function LocationSwitcherHeader({ screen }: { screen: LocationScreenState }) {
  const { id, location, store, siblings, mainPicture } = screen;
  const { t } = useTranslation();
  const navigate = useNavigate();
  const [isOpen, setIsOpen] = useState(false);
  const isSelected = (other: LocationRecord) => String(other['cmr-uid']) === String(location.answer?.['cmr-uid'] ?? id);
  const listed = siblings.answer?.find(isSelected);
  const failed = [store, siblings].find(({ failure }) => failure);

  function switchTo(other: LocationRecord) {
    setIsOpen(false);
    void navigate(locationPath(other), { replace: true });
  }

  return (
    <LocationHeaderBar>
      <BackButton />
      <ButtonBase
        aria-haspopup="dialog"
        onClick={() => setIsOpen(true)}
        sx={{ gap: '0.5rem', maxWidth: '100%', minHeight: 44, font: 'inherit', textAlign: 'start' }}
      >
        <LocationPicture src={listed?.imageUrl ?? mainPicture.answer} side="38px" />
        <div style={{ minWidth: 0 }}>
          <div style={{ ...oneLine, fontWeight: 700 }}>{location.answer?.name ?? listed?.name ?? t('location')}</div>
          <div style={{ ...oneLine, fontSize: '0.75rem' }}>{store.answer?.name}</div>
        </div>
        <ExpandMore />
      </ButtonBase>
      <SwipeableDrawer
        anchor="top"
        open={isOpen}
        onOpen={() => setIsOpen(true)}
        onClose={() => setIsOpen(false)}
        disableSwipeToOpen
        slotProps={{
          paper: { 'aria-label': t('customer-location'), style: { maxHeight: '90%', borderRadius: '0 0 10px 10px' } },
        }}
      >
        <div style={{ padding: '1rem 1rem 0', overflowY: 'auto' }}>
          <Hint>{t('customer-location')}</Hint>
          {failed?.failure && <LoadFailure failure={failed.failure} retry={failed.retry} />}
          {(store.isLoading || siblings.isLoading) && <ListSkeleton count={2} />}
          {siblings.answer?.map((other) => (
            <Choice key={other.code} aria-current={isSelected(other)} onClick={() => switchTo(other)}>
              <CustomerLocationCard location={other} selected={isSelected(other)} noClick />
              {isSelected(other) && <Check style={{ color: 'var(--primary)' }} />}
            </Choice>
          ))}
        </div>
        <TopSheetDragHandle />
      </SwipeableDrawer>
    </LocationHeaderBar>
  );
}
