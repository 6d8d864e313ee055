import { useMemo } from 'react';
import { customerImageUrl } from '../../core/customers/customerDisplay';
import type { CustomerRecord } from '../../core/records/customer';
import { appStore } from '../../core/store/appStore';

/** The address of the shop's picture. A renewed token must not load it again. */
export function useCustomerPicture({ 'cmr-uid': cmrUid }: CustomerRecord): string {
  return useMemo(() => customerImageUrl(cmrUid, appStore.getState().auth.token), [cmrUid]);
}
