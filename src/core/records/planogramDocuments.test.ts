import { expect, test } from 'vitest';
import { escapeXml, newPlanogramDocument, readNewPlanogramId } from './planogramDocuments';

const parseXml = (text: string) => new DOMParser().parseFromString(text, 'application/xml');

test('a new planogram is asked for with its fields in the order given and its name as typed', () => {
  const name = 'Thés & "infusions" <été>';
  const document = parseXml(newPlanogramDocument({ CMR_UID: 12, SMTPL_STATUS: 0, SMTPL_NAME: name }));
  const fields = [...document.getElementsByTagName('field')].map((field) =>
    ['name', 'type', 'value'].map((attribute) => field.getAttribute(attribute)),
  );
  expect(fields).toEqual([
    ['CMR_UID', '0', '12'],
    ['SMTPL_STATUS', '0', '0'],
    ['SMTPL_NAME', '9', name],
  ]);
  expect(escapeXml('un\u0000 \u{1F36A}\n')).toBe('un \u{1F36A}&#10;');
});

test('the ids of a new planogram are read from the reply; a reply without them is a failure', () => {
  const reply = (ids: string) => parseXml(`<OT><other><OTResponse>${ids}</OTResponse></other></OT>`);
  expect(readNewPlanogramId(reply('<DTB_ID>3</DTB_ID><SMTPL_UID>12</SMTPL_UID>'))).toEqual({ dtbId: 3, smtplUid: 12 });
  expect(() => readNewPlanogramId(reply('<DTB_ID>3</DTB_ID><SMTPL_UID/>'))).toThrow('SMTPL_UID');
  expect(() => readNewPlanogramId(parseXml('<OT/>'))).toThrow('DTB_ID');
  expect(() => readNewPlanogramId(null)).toThrow('empty response');
});
