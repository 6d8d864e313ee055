import { expect, test, vi } from 'vitest';
import { getAppModule, readUrlParams } from './urlParams';

test.each([
  ['planogram=0,12&mode-edit=YES&show-back-button=1', { planoId: '0,12', modeEdit: true, showBackButton: true }, 'brs'],
  ['planogram=&lng-code=de&server-url=', { planoId: '', lngCode: 'de', serverUrl: '' }, 'brs'],
  ['Planogram=0,12&mode-edit=no', { modeEdit: false }, undefined],
])('the address "?%s" says what to open and how', (query, params, module) => {
  const read = readUrlParams(new URLSearchParams(query));
  expect(read).toMatchObject(params);
  expect(getAppModule(read)).toBe(module);
});

test('a parameter with an unknown value is ignored and named in the log', () => {
  const log = vi.spyOn(console, 'error').mockImplementation(() => {});
  const read = readUrlParams(new URLSearchParams('lng-code=FR&show-back-button=maybe&mode-edit='));
  expect(read).toMatchObject({ lngCode: undefined, showBackButton: false, modeEdit: false });
  expect(log.mock.calls.flat()).toEqual([
    'error reading url parameter lng-code : language code not supported : FR',
    expect.stringContaining('show-back-button'),
    expect.stringContaining('mode-edit'),
  ]);
});
