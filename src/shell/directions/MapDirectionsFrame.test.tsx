import { act, render, screen } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import { inStore } from '../../../tests/support/unit/inStore';
import { MapDirectionsFrame } from './MapDirectionsFrame';

const getCurrentPosition = vi.fn();

beforeEach(() => {
  getCurrentPosition.mockReset();
  vi.stubGlobal('navigator', { ...navigator, geolocation: { getCurrentPosition } });
});

const show = (customOrigin?: string) =>
  render(<MapDirectionsFrame destination="1 rue & quai, Lyon" customOrigin={customOrigin} />, inStore);

const asked = () => new URL(screen.getByTitle<HTMLIFrameElement>('google-maps-navigation').src).searchParams;

test('the way starts where the device is, asked only once', () => {
  show();
  expect(asked().get('saddr')).toBe('');
  act(() => getCurrentPosition.mock.calls[0]?.[0]({ coords: { latitude: 45.7, longitude: 4.8 } }));
  expect(asked().get('saddr')).toBe('45.7, 4.8');
  expect(asked().get('daddr')).toBe('1 rue & quai, Lyon');
  expect(getCurrentPosition).toHaveBeenCalledOnce();
});

test('a given start needs no position', () => {
  show('Paris');
  expect(asked().get('saddr')).toBe('Paris');
  expect(getCurrentPosition).not.toHaveBeenCalled();
});
