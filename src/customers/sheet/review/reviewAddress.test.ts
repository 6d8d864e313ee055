import { expect, test } from 'vitest';
import type { CustomerRecord } from '../../../core/records/customer';
import { reviewAddress } from './reviewAddress';

const template = 'https://reports.example/?chain={@CMRCH_NAME}&code={@CMR_CODE}&again={@CMR_CODE}';
const chain = { '@rel': 'cmr-chain', 'cmrch-uid': 3, 'cmrch-name': 'Halles & $& Cie' } as const;
const customer: CustomerRecord = { 'cmr-uid': 7, code: 'C 7' };

test('the report opens for this customer, whatever characters the name of his chain contains', () => {
  expect(reviewAddress(template, { ...customer, resource: chain })).toBe(
    'https://reports.example/?chain=Halles%20%26%20%24%26%20Cie&code=C%207&again={@CMR_CODE}',
  );
  expect(reviewAddress(template, customer)).toContain('chain={@CMRCH_NAME}&code=C%207');
});
