import { crc32, deflateSync } from 'node:zlib';

/** A box of one colour, "#rrggbb". Its measures are shares of the picture's, from 0 to 1: it fits any size. */
export type Patch = readonly [colour: string, left: number, top: number, width: number, height: number];

function chunk(type: string, data: Buffer): Buffer {
  const bytes = Buffer.alloc(data.length + 12);
  bytes.writeUInt32BE(data.length);
  bytes.write(type, 4);
  data.copy(bytes, 8);
  bytes.writeUInt32BE(crc32(bytes.subarray(4, -4)), data.length + 8);
  return bytes;
}

/** A PNG of flat patches, each over those before it. */
export function writePng(width: number, height: number, patches: readonly Patch[]): Buffer {
  // A row begins with the number of its filter: 0, none.
  const rowLength = 1 + 3 * width;
  const rows = Buffer.alloc(rowLength * height);
  const pixel = (share: number, size: number) => Math.min(size, Math.max(0, Math.round(share * size)));
  for (const [colour, left, top, wide, high] of patches) {
    const rgb = Buffer.from(colour.slice(1), 'hex');
    const [from, to] = [pixel(left, width), pixel(left + wide, width)];
    for (let y = pixel(top, height); y < pixel(top + high, height); y++) {
      rows.fill(rgb, y * rowLength + 1 + 3 * from, y * rowLength + 1 + 3 * to);
    }
  }

  // After the size: eight bits for each of red, green and blue.
  const header = Buffer.from([0, 0, 0, 0, 0, 0, 0, 0, 8, 2, 0, 0, 0]);
  header.writeUInt32BE(width, 0);
  header.writeUInt32BE(height, 4);
  return Buffer.concat([
    Buffer.from('\x89PNG\r\n\x1a\n', 'latin1'),
    chunk('IHDR', header),
    chunk('IDAT', deflateSync(rows)),
    chunk('IEND', Buffer.alloc(0)),
  ]);
}
