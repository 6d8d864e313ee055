/*
 * Offers the retailers as a resource, with a logo route whose picture is drawn from the retailer's
 * name.
 */
import { sampleRetailers } from '../../sample/customers/retailers';
import { drawnPicture, pictureRoute } from '../pictures';
import type { Resource } from '../resource';

export const retailers: Resource = {
  name: 'retailer',
  key: ['cmrch-uid'],
  sample: sampleRetailers,
  routes: [pictureRoute('retailer', 'logo', (retailer) => drawnPicture(String(retailer.name)))],
};
