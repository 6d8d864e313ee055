import { isWindows } from '../page/environment';
import { notify } from '../page/notify';
import type { CustomerRecord } from '../records/customer';
import { translator } from '../translator';

/** The outside maps service. A build may name another one that understands the same addresses. */
export const mapsHost: string = import.meta.env.VITE_MAPS_HOST ?? 'https://www.google.com';

type Address = Pick<CustomerRecord, 'address-1' | 'address-2' | 'zip' | 'city'>;

/** The address as one text for the maps service; a missing part leaves its place between the commas empty. */
export const destinationText = (address: Address) =>
  [address['address-1'], address['address-2'], address.zip, address.city].map((part) => part ?? '').join(', ');

/** Percent-encoded, with every blank and line break as "+". */
const encodeDestination = (text: string) => text.split(/\s/).map(encodeURIComponent).join('+');

/** The address of the maps service's page with the way to a destination. */
export const directionsUrl = (destination: string) => `${mapsHost}/maps?daddr=${encodeDestination(destination)}`;

/** The path of the app's own directions screen. */
export const directionsRoute = (destination: string) => `/direction/${encodeDestination(destination)}`;

/** Leaves the app for the maps service. On a Windows host, which has none, `openInApp` shows the way instead. */
export function openDirections(destination: string, openInApp?: () => void) {
  if (openInApp && isWindows()) openInApp();
  else window.location.assign(directionsUrl(destination));
}

/** Shows the way to an address, for a menu entry. Without a network, tells the user so instead. */
export function driveTo(address: Address, openInApp: () => void) {
  if (navigator.onLine) openDirections(destinationText(address), openInApp);
  else notify('error', translator.t('your-are-not-connected-to-internet'));
}
