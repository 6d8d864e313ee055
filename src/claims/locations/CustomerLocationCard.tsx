import { styled } from '@mui/material/styles';
import { CoveringLink } from '../../controls/cards/CardLink';
import { oneLine } from '../../controls/oneLine';
import { FallbackImage } from '../../controls/pictures/FallbackImage';
import { pathPart } from '../../core/server/urls';
import type { LocationRecord } from './locationRequests';

export const locationPath = (location: LocationRecord) =>
  `/subcustomer/${pathPart(location['id-resource'] ?? location['cmr-uid'])}`;

/** Shows a location's picture, or an empty box when it has none. */
export const LocationPicture = ({ src = '', side }: { src?: string; side: string }) => (
  <FallbackImage
    src={src}
    containerWidth={side}
    containerHeight={side}
    style={{ flexShrink: 0, borderRadius: 3, background: 'var(--very-light-grey)' }}
  />
);

const Row = styled('div')({
  position: 'relative',
  display: 'flex',
  alignItems: 'center',
  gap: '0.75rem',
  minWidth: 0,
  padding: '0.5rem 0',
});

interface CustomerLocationCardProps {
  location: LocationRecord;
  noClick?: boolean;
  selected?: boolean;
}

export const CustomerLocationCard = ({ location, noClick, selected }: CustomerLocationCardProps) => (
  <Row>
    <LocationPicture src={location.imageUrl} side="50px" />
    <div style={{ ...oneLine, fontWeight: selected ? 600 : 400 }}>
      {noClick ? location.name : <CoveringLink to={locationPath(location)}>{location.name}</CoveringLink>}
    </div>
  </Row>
);
