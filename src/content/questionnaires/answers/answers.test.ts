import { afterEach, expect, test, vi } from 'vitest';
import { QuestionnaireStatus, type QuestionRecord } from '../questionnaire';
import { buildCustomerQuestionnaireResponses, buildStartResponse, customerResponsesToAnswers } from './customerAnswers';
import { buildVisitQuestionnaireResponses, decodeVisitAnswerValue } from './visitAnswers';

const rel = { '@rel': 'questionnaire-response' };

afterEach(() => vi.useRealTimers());

test.each([
  ['12', 12],
  ['true', true],
  ['[1,2]', [1, 2]],
  ['[1, 2]', '[1, 2]'],
  ['007', '007'],
  ['12.50', '12.50'],
  ['12345678901234567890', '12345678901234567890'],
  ['"so"', '"so"'],
  ['null', 'null'],
  [undefined, ''],
])('a customer’s stored answer %j reads as %j', (action, answer) => {
  expect(customerResponsesToAnswers([{ name: 'q', action }])).toEqual({ q: answer });
});

test('start and end are stored with their times, stored fields stay, and a cleared answer is stored as empty', () => {
  vi.useFakeTimers({ now: new Date(2024, 4, 10, 9, 5, 3) });
  const started = buildStartResponse('1,7', '2');
  expect(started).toEqual({
    ...rel,
    name: 'System',
    id: 'response,7',
    'id-resource': '7',
    status: 1,
    'slf-uid': '2',
    'planning-timestamp': '2024-05-10 9:5:3',
    'creation-date': '2024-05-10',
  });

  const stored = [started, { name: 'old', id: 'x', 'slf-uid': '3', action: 'gone' }];
  const answers = { System: {}, list: ['a'], old: '', default: '' };
  expect(buildCustomerQuestionnaireResponses(stored, answers, QuestionnaireStatus.Finished, '2', true)).toEqual([
    { ...rel, name: 'list', 'slf-uid': '2', action: '["a"]' },
    { ...rel, name: 'old', id: 'x', 'slf-uid': '3', action: '' },
    { ...rel, name: 'default', 'slf-uid': '2', action: '' },
    { ...started, action: '{"list":["a"]}', status: 2, 'finish-timestamp': '2024-05-10 9:5:3' },
  ]);
});

test.each([
  [3, { value: 2451545 }, '2000-1-1'],
  [3, { value: 2299161 }, '1582-10-15'],
  [3, { value: 3182029 }, '3999-12-31'],
  [3, { value: 0 }, undefined],
  [3, {}, undefined],
  [504, { value: 1 }, 'true'],
  [505, {}, 'false'],
  [5, { value: 1, va: 'text' }, 'text'],
  [1, { value: 0 }, 0],
])('a visit’s answer of value type %i, %j, reads as %j', (valueType, record, answer) => {
  expect(decodeVisitAnswerValue(record, valueType)).toBe(answer);
});

test('on a visit a cleared text is sent empty; a cleared yes or no, and one not asked that day, are not sent', () => {
  const question = (uid: number, type: number): QuestionRecord => ({
    id: `question,${uid}`,
    name: '',
    'cllob-uid': uid,
    'vlt-uid': type,
  });
  const stored = [
    { id: 'response,1', va: 'old', 'cllob-dtb-id': 4 },
    { id: 'response,2', value: 1 },
    { id: 'response,3', value: 2460370 },
  ];
  const answers = { 'response,1': '', 'response,2': '', 'response,3': 2460370 };
  const questions = [question(1, 5), question(2, 502)];
  expect(buildVisitQuestionnaireResponses(stored, questions, answers, '', '9', '1', '7')).toEqual([
    {
      ...rel,
      id: 'response,1',
      name: 'response,1',
      action: '',
      'slf-uid': '',
      'cmr-uid': '9',
      'cll-dtb-id': 1,
      'cll-uid': 7,
      'cllob-dtb-id': 0,
      'cllob-uid': 1,
    },
  ]);
});
