import { useTranslation } from 'react-i18next';
import { useParams } from 'react-router';
import { Screen } from '../screen/Screen';
import { MapDirectionsFrame } from './MapDirectionsFrame';

/** Addresses in the route have "+" for each blank. */
const place = (text?: string) => text?.replaceAll('+', ' ');

/** The way to a place, on hosts that can't leave for the maps service. */
export function DirectionScreen() {
  const { t } = useTranslation();
  const { dest, from } = useParams();
  return (
    <Screen title={t('navigation')} hideBottomMenu hideSettings noBreadcrumbs fullWidth disablePaddingLeftRight>
      <MapDirectionsFrame
        destination={place(dest)}
        customOrigin={place(from)}
        customHeight="calc(100vh - var(--header-height) + 2px)"
      />
    </Screen>
  );
}
