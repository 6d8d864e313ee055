import { sampleRetailers } from '../../sample/customers/retailers';
import { drawnPicture, pictureRoute } from '../pictures';
import type { Resource } from '../resource';

export const retailers: Resource = {
  name: 'retailer',
  key: ['cmrch-uid'],
  sample: sampleRetailers,
  routes: [
    // Every fifth chain has no logo.
    pictureRoute('retailer', 'logo', (retailer) =>
      Number(retailer['cmrch-uid']) % 5 === 0 ? undefined : drawnPicture(String(retailer.name)),
    ),
  ],
};
