import { isWindows } from '../page/environment';
import { notify } from '../page/notify';
import type { CustomerRecord } from '../records/customer';
import { translator } from '../translator';

/** The outside maps service. A build may name another one that understands the same addresses. */
export const mapsHost: string = import.meta.env.VITE_MAPS_HOST ?? 'https://www.google.com';

type Address = Pick<CustomerRecord, 'address-1' | 'address-2' | 'zip' | 'city'>;

/** Where to drive to; a missing part leaves its place between the commas empty. */
export const destinationText = (address: Address) =>
  [address['address-1'], address['address-2'], address.zip, address.city].map((part) => part ?? '').join(', ');

/** Percent-encoded, with every blank and line break as "+". */
const encodeDestination = (text: string) => text.split(/\s/).map(encodeURIComponent).join('+');

/** The maps service's page with the way to that place. */
export const directionsUrl = (destination: string) => `${mapsHost}/maps?daddr=${encodeDestination(destination)}`;

/** The app's own directions screen. */
export const directionsRoute = (destination: string) => `/direction/${encodeDestination(destination)}`;

/** Leaves the app for the maps service. On a Windows host, where there is none, `openInApp` shows the way instead. */
export function openDirections(destination: string, openInApp?: () => void) {
  if (openInApp && isWindows()) openInApp();
  else window.location.assign(directionsUrl(destination));
}

/** The way to an address, from a menu. Without a network it says so instead. */
export function driveTo(address: Address, openInApp: () => void) {
  if (navigator.onLine) openDirections(destinationText(address), openInApp);
  else notify('error', translator.t('your-are-not-connected-to-internet'));
}
