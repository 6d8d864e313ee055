import type { CustomerInfoRecord, CustomerRecord } from '../../core/records/customer';
import { findByRel } from '../../core/server/envelope';
import { DetailSections } from './DetailSections';
import { DistributionChannels } from './DistributionChannels';
import { compactSections } from './detailForms';

/** The details of a pharmacy to read, in one column. */
export function PharmacyCustomerDetails({ customerObj }: { customerObj: CustomerRecord }) {
  const info = findByRel<CustomerInfoRecord>(customerObj, 'cmr-info');
  const source = { customer: customerObj, consentDay: info?.['cmrin-d1-date'], country: customerObj.country ?? '' };
  return (
    <>
      <DetailSections sections={compactSections.pharmacy} source={source} />
      <DistributionChannels cmrUid={customerObj['cmr-uid']} />
    </>
  );
}

/** The details of a supermarket to read, in one column. */
export const GmsCustomerDetails = ({ customerObj }: { customerObj: CustomerRecord }) => (
  <DetailSections sections={compactSections.gms} source={{ customer: customerObj }} />
);
