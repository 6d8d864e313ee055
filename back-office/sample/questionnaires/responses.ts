/*
 * Gives the answers of customer 1001: three records tied to questionnaires and one for each of his
 * visits with `cll-status` 3. `ofCustomer` files answers under the names of the form's fields,
 * `ofVisit` under question uids with a value type. The dates for questionnaire 4 are in last year,
 * inside the period that the questionnaire itself has.
 */
import type { Fields, ServerRecord } from '../../records';
import { day } from '../days';
import { SHELVES } from '../shelves';

const CUSTOMER = 1001;
const common = { '@rel': 'questionnaire-response', 'slf-uid': String(SHELVES.grocery) };

/**
 * Each answer is written twice: alone as text, and with the others as JSON in the System response,
 * where numbers stay numbers. `quais: 2` gives '2' in the first and 2 in the second. Without
 * answers the System response stands alone, with `{}`.
 */
function ofCustomer(uid: number, progress: Fields, answers: Fields = {}): Fields {
  const given = Object.entries(answers).map(([name, answer]) => ({ ...common, name, action: String(answer) }));
  const system = { ...common, id: `response,${uid}`, 'id-resource': String(uid), name: 'System', ...progress };
  return {
    questionnaire: `1,${uid}`,
    owner: CUSTOMER,
    responses: [...given, { ...system, action: JSON.stringify(answers) }],
  };
}

function ofVisit(visit: ServerRecord): Fields {
  // A given `coded` replaces the default as a whole: '6' is repeated as `value`, 'false' comes
  // with the value 0, and the comment has `va` but no `value`.
  const response = (uid: number, valueType: number, action: string, coded: Fields = { value: action }) => ({
    ...common,
    id: `response,${uid}`,
    'id-resource': `1,${uid}`,
    name: `response,${uid}`,
    'cmr-uid': CUSTOMER,
    'cll-dtb-id': visit['dtb-id'],
    'cll-uid': visit['cll-uid'],
    'cllob-dtb-id': 0,
    'cllob-uid': uid,
    'vlt-uid': valueType,
    action,
    ...coded,
  });
  const comment = 'Réglette <b>cassée</b> & remplacée';
  return {
    questionnaire: '1,11',
    owner: visit['id-resource'],
    responses: [
      response(11, 1, '6'),
      response(14, 6, '3.45'),
      response(16, 3, '2024-02-29', { value: 2_460_370 }),
      response(18, 501, '2'),
      response(19, 502, 'false', { value: 0 }),
      response(23, 5, comment, { va: comment }),
    ],
  };
}

/** One customer has a questionnaire in each state, and answers on his finished visits. */
export function sampleResponses(visits: readonly ServerRecord[]): Fields[] {
  const lastYear = new Date().getFullYear() - 1;
  return [
    ofCustomer(3, { status: 1, 'planning-timestamp': `${day(-3)} 10:15:0` }, { quais: 2, code: '12.50' }),
    ofCustomer(
      4,
      { status: 2, 'planning-timestamp': `${lastYear}-05-10 9:5:0`, 'finish-timestamp': `${lastYear}-05-12 14:30:0` },
      { note: 4, entretien: `${lastYear}-05-10`, avis: 'Livraisons <b>ponctuelles</b> & soignées' },
    ),
    ofCustomer(5, { status: 3, 'planning-timestamp': `${day(-20)} 16:40:12` }),
    ...visits.filter((visit) => visit['cmr-uid'] === CUSTOMER && visit['cll-status'] === 3).map(ofVisit),
  ];
}
