import { AxiosError, AxiosHeaders } from 'axios';
import { describe, expect, test, vi } from 'vitest';
import { findByRel, logError, pageRecordCount, resourceList, toArray, totalCount } from './envelope';

const answer = (page: unknown, total?: string) => ({
  data: { resource: { '@rel': 'list', resource: page } },
  headers: { 'x-total-count': total },
});

describe('a list answer', () => {
  const record = { name: 'A' };
  test.each([
    ['several records', answer([record, record], '30'), 2, 30, 2],
    ['the only match, which comes as an object', answer(record, '1'), 1, 1, 1],
    ['one record on the last page', answer(record, '25'), 1, 25, 0],
    ['no match', answer(undefined, '0'), 0, 0, 0],
    ['an empty body', { data: '', headers: {} }, 0, 0, 0],
  ])('%s', (_, response, records, total, counted) => {
    expect(resourceList(response)).toEqual(Array(records).fill(record));
    expect(totalCount(response)).toBe(total);
    expect(pageRecordCount(response)).toBe(counted);
  });
});

describe('related records', () => {
  const shelf = { '@rel': 'shelf', name: 'Parfums', open: true };
  const model = { '@rel': 'orf-model', name: 'Modèle' };

  test('are found by their kind, alone or in a list', () => {
    expect(findByRel({ resource: [model, shelf] }, 'shelf')).toBe(shelf);
    expect(findByRel({ resource: shelf }, 'shelf')).toBe(shelf);
    expect(findByRel({ resource: shelf }, 'product')).toBeNull();
    expect(findByRel({ resource: [shelf] }, 'product')).toBeUndefined();
    expect(findByRel({ models: [model] }, 'orf-model', 'models')).toBe(model);
  });
});

test('nothing, one or many become a list of their own', () => {
  const record = { name: 'A' };
  expect(toArray(record)).toEqual([record]);
  expect(toArray(record)[0]).not.toBe(record);
  expect(toArray(0)).toEqual([]);
});

test('the console never shows the token or the password of a failed request', () => {
  const written = vi.spyOn(console, 'error').mockImplementation(() => undefined);
  const headers = new AxiosHeaders({ Authorization: 'Bearer secret' });
  logError(new AxiosError('refused', 'ERR_BAD_REQUEST', { headers, data: 'password=secret' }));
  expect(written).toHaveBeenCalledOnce();
  expect(JSON.stringify(written.mock.calls)).not.toContain('secret');
});
