import { styled } from '@mui/material/styles';
import { useEffect, useState } from 'react';
import { mapsHost } from '../../core/customers/directions';
import { useAppSelector } from '../../core/store/appStore';

interface MapDirectionsFrameProps {
  destination?: string;
  /** The start of the way, in place of the device's position. */
  customOrigin?: string;
  customHeight?: string;
}

const MapFrameBox = styled('div')({ display: 'flex', width: '100%', height: '100%', maxHeight: '100%' });

/** Where the device is, as "latitude, longitude"; empty until it answers. */
function useDevicePosition(isWanted: boolean) {
  const [position, setPosition] = useState('');
  useEffect(() => {
    if (!isWanted) return;
    navigator.geolocation?.getCurrentPosition(
      ({ coords }) => setPosition(`${coords.latitude}, ${coords.longitude}`),
      () => {}, // The map then shows the destination without a way to it.
      { enableHighAccuracy: true, timeout: 5000, maximumAge: 0 },
    );
  }, [isWanted]);
  return position;
}

/** The way to a place, drawn by the outside maps service. */
export function MapDirectionsFrame({ destination = '', customOrigin, customHeight = '100%' }: MapDirectionsFrameProps) {
  const position = useDevicePosition(!customOrigin);
  const key = useAppSelector((state) => state.user.config.global['google-maps-API-key']);
  const origin = customOrigin || position;
  const address = key
    ? `${mapsHost}/maps/embed/v1/directions?${new URLSearchParams({ origin, destination, key })}`
    : `${mapsHost}/maps?${new URLSearchParams({ saddr: origin, daddr: destination, output: 'embed' })}`;
  return (
    <MapFrameBox>
      <iframe
        title="google-maps-navigation"
        src={address}
        width="100%"
        style={{ height: customHeight, border: 0 }}
        referrerPolicy="no-referrer-when-downgrade"
        allowFullScreen
      />
    </MapFrameBox>
  );
}
