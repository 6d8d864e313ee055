import { useTranslation } from 'react-i18next';
import { FullScreenOverlayPage } from '../FullScreenOverlayPage';
import { MapDirectionsFrame } from './MapDirectionsFrame';

interface MapDialogProps {
  destination: string;
  show: boolean;
  setShow: (show: boolean) => void;
}

/** Directions inside the app, for hosts that can't leave for the maps service. */
export function MapDialog({ destination, show, setShow }: MapDialogProps) {
  const { t } = useTranslation();
  return (
    <FullScreenOverlayPage
      title={t('navigation')}
      $show={show}
      setShow={() => setShow(false)}
      displayInPortal
      displayPortalInBody
      $customPadding="0"
      customOverflow="hidden"
      zIndex={1000}
    >
      <MapDirectionsFrame destination={destination} />
    </FullScreenOverlayPage>
  );
}
