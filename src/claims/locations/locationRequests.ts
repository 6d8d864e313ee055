import { type CustomerRecord, type CustomerShelfRecord, isOnShelf } from '../../core/records/customer';
import { apiClient } from '../../core/server/apiClient';
import { findByRel, logError, resourceList } from '../../core/server/envelope';
import { requiredRecord } from '../../core/server/requiredRecord';
import { buildImageUrl, buildQueryString, pathPart } from '../../core/server/urls';
import { appStore } from '../../core/store/appStore';
import { selectedShelfUid } from '../../core/store/selectedShelf';

/** A place inside a store: a customer of its own, whose `lsa-code` is the store's `code`. */
export interface LocationRecord extends CustomerRecord {
  /** The address of its picture, added by the app. Empty without a picture, missing when that cannot be read. */
  imageUrl?: string;
}

/** A product that is installed at a location: one line of the store check that is its inventory. */
export interface InventoryElement {
  /** The product's key. */
  'id-resource': string;
  /** Together with `uid` the id of the store check. */
  'dtb-id': number;
  uid: number;
  'prd-code': string;
  'prd-name'?: string;
  /** The element's `InventoryStatus`. In other store checks this field is a shelf level. */
  value7?: number | string | null;
}

export interface InventoryProduct {
  name?: string;
  'prd-code'?: string;
}

const locationFields = encodeURIComponent('cmr-uid,code,name,cmr-type,surface,cmr-shelf');

/** Reads the locations of a store whose first shelf is the given one. */
async function fetchCustomersByLsaCode(slfUid: number, storeCode: string): Promise<LocationRecord[]> {
  const store = `slf-uid=${slfUid}&deleted=0&lsa-code=${encodeURIComponent(storeCode)}`;
  const answer = await apiClient.apiGet(
    `customer?format=json&${store}&count=100&cmrtp-uid>=1000&fields=${locationFields}`,
  );
  return resourceList<LocationRecord>(answer).filter((location) =>
    isOnShelf(findByRel<CustomerShelfRecord>(location, 'cmr-shelf'), slfUid),
  );
}

export const fetchLocationPicture = (cmrUid: number | string, width?: number) =>
  customerLatestPhotoUrl(cmrUid, appStore.getState().auth.token, width);

const CARD_PICTURE_WIDTH = 150;

/** Reads a store's locations with the pictures of their cards. Leaves out a picture that cannot be read. */
export async function fetchLocations(slfUid: number, storeCode: string): Promise<LocationRecord[]> {
  const withPicture = async (location: LocationRecord) => {
    try {
      return { ...location, imageUrl: await fetchLocationPicture(location['cmr-uid'], CARD_PICTURE_WIDTH) };
    } catch (failure) {
      logError(failure);
      return location;
    }
  };
  return Promise.all((await fetchCustomersByLsaCode(slfUid, storeCode)).map(withPicture));
}

export async function fetchInventoryElements(cmrUid: string): Promise<InventoryElement[]> {
  const query = buildQueryString({ 'clntp-uid': 1, 'cmr-uid': pathPart(cmrUid), 'slf-uid': selectedShelfUid() });
  const [inventory] = resourceList<{ 'id-resource': string }>(await apiClient.apiGet(`collection${query}`));
  if (!inventory) return [];
  return resourceList(await apiClient.apiGet(`collection/${pathPart(inventory['id-resource'])}/product?format=json`));
}

export const fetchInventoryProduct = async (key: string): Promise<InventoryProduct> =>
  requiredRecord(await apiClient.apiGet(`product/${pathPart(key)}?format=json&fields=name,prd-code`));

/** The address of a customer's newest photo, scaled to a width in pixels; empty when there is no photo. */
export async function customerLatestPhotoUrl(
  cmrUid: number | string,
  token: string | null,
  width = 300,
): Promise<string> {
  const query = buildQueryString({
    sort: '-doc-creation-date',
    context: `customer:${encodeURIComponent(cmrUid)}`,
    count: 1,
    'doc-nature': 1,
  });
  const [photo] = resourceList<object>(await apiClient.apiGet(`media${query}`));
  const content = findByRel<{ '@href': string }>(photo, 'content', 'link');
  if (!content) return '';
  return `${buildImageUrl(content['@href'])}&convert-options=width:${width}&access-token=${encodeURIComponent(token ?? '')}`;
}

declare module '../../core/lists/listNews' {
  interface ListRecords {
    locationList: LocationRecord;
  }
}
