import { useMemo } from 'react';
import { customerImageUrl } from '../../core/customers/customerDisplay';
import type { CustomerRecord } from '../../core/records/customer';
import { appStore } from '../../core/store/appStore';

/** The URL of the shop's picture. Does not change with a renewed token, so that the picture need not load again. */
export function useCustomerPicture({ 'cmr-uid': cmrUid }: CustomerRecord): string {
  return useMemo(() => customerImageUrl(cmrUid, appStore.getState().auth.token), [cmrUid]);
}
