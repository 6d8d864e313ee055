import { expect, test } from 'vitest';
import { destinationText, directionsRoute, directionsUrl, mapsHost } from './directions';

test('an address reaches the map as one destination', () => {
  const place = destinationText({ 'address-1': '3 bis rue Foch & Cie #2', zip: '42000', city: 'Saint-Étienne' });
  expect(place).toBe('3 bis rue Foch & Cie #2, , 42000, Saint-Étienne');
  const encoded = '3+bis+rue+Foch+%26+Cie+%232%2C+%2C+42000%2C+Saint-%C3%89tienne';
  expect(directionsUrl(place)).toBe(`${mapsHost}/maps?daddr=${encoded}`);
  expect(directionsRoute(place)).toBe(`/direction/${encoded}`);
  expect(directionsRoute('1/2 quai\n69001 Lyon')).toBe('/direction/1%2F2+quai+69001+Lyon');
});
