import { expect, test } from 'vitest';
import { decodeUtf16Text } from './utf16Text';

test.each(['{"score": "≥ 70 %"}', 'étoile ⭐ 🛒', ''])('reads the bytes of "%s"', (text) => {
  expect(decodeUtf16Text(Buffer.from(text, 'utf16le').toString('latin1'))).toBe(text);
});
