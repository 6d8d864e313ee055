import { afterEach, expect, test } from 'vitest';
import { connection } from '../connection/serverUrls';
import { buildApiUrl, buildQueryString, pathPart, pictureUrl } from './urls';

afterEach(() => {
  connection.serverUrl = '';
});

test.each([
  [{ sort: '-date', count: 24, offset: 0, 'usr-uid': null }, '?sort=-date&count=24&offset=0&format=json'],
  [{ format: 'xml', code: 'A' }, '?format=json&code=A'],
  [{ 'tmk-code': ['A', 'B'], name: '' }, '?tmk-code=A&tmk-code=B&name=&format=json'],
  [{ 'access-token': 'secret' }, '?format=json'],
])('query of %j', (parameters, query) => {
  expect(buildQueryString(parameters)).toBe(query);
});

test('a document has its address on the server in use', () => {
  connection.serverUrl = 'https://server.example';
  expect(buildApiUrl('/invoice/7/pdf', { language: 'fr' })).toBe(
    'https://server.example/v1.1/invoice/7/pdf?language=fr&format=json',
  );
});

test('an id stays one part of the path, and keeps its comma', () => {
  expect(pathPart('12,7')).toBe('12,7');
  expect(pathPart('../token?a=%2F')).toBe('..%2Ftoken%3Fa%3D%252F');
});

test('a picture carries the token in its address, and the size that it is wanted in', () => {
  expect(pictureUrl('/product/12/main-image', 'a+b=', 'width:150,height:150,format:png')).toBe(
    '/v1.1/product/12/main-image?access-token=a%2Bb%3D&convert-options=width:150,height:150,format:png',
  );
});
