import { expect, test } from 'vitest';
import { answerRequests, record } from '../../../tests/support/unit/answerRequests';
import { createProspect } from './prospectRequests';

test('a new prospect is sent as the server expects it', async () => {
  const requests = answerRequests({ 'customer?': record({}) });
  await createProspect({ name: 'Chez Zoé', zip: '' }, '4');
  expect(requests).toEqual([
    'customer?format=json {"resource":{"@rel":"customer","prospect":1,"is-customer":1,"is-supplier":0,"is-internal":0,' +
      '"deleted":false,"can-tva":1,"list-manager":false,"status":"100","name":"Chez Zoé","zip":"",' +
      '"cmr-shelf":{"@rel":"cmr-shelf","slf-uid":"4"}}}',
  ]);
});
