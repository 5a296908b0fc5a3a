import { crc32, deflateSync } from 'node:zlib';
import type { Pixels } from './jobs.ts';

// Writes PNG pictures in full colour, smaller than others do: pixels may differ from the drawn ones by a tolerance that
// nobody sees, and take the value that the format foretells from their neighbours, which costs almost nothing.

const SIGNATURE = Uint8Array.of(0x89, 0x50, 0x4e, 0x47, 0x0d, 0x0a, 0x1a, 0x0a);

/** What the format's five filters expect of a byte, from those to its left, above and above left. */
const FILTERS: ((left: number, up: number, corner: number) => number)[] = [
  () => 0,
  (left) => left,
  (_, up) => up,
  (left, up) => (left + up) >> 1,
  (left, up, corner) => {
    const toLeft = Math.abs(up - corner);
    const toUp = Math.abs(left - corner);
    const toCorner = Math.abs(left + up - 2 * corner);
    return toLeft <= toUp && toLeft <= toCorner ? left : toUp <= toCorner ? up : corner;
  },
];

/** `tolerance`: how far each of a pixel's values may lie from the drawn one, of 255. */
export function encodePng({ w, h, data }: Pixels, tolerance: number): Buffer {
  const length = w * 4;
  const rows = new Uint8Array(h * (length + 1));
  let above: Uint8Array = new Uint8Array(length);
  for (let y = 0; y < h; y++) {
    const drawn = data.subarray(y * length, (y + 1) * length);
    const tries = FILTERS.map((_, filter) => filterRow(drawn, above, filter, tolerance));
    const best = tries.reduce((a, b) => (b.cost < a.cost ? b : a));
    rows[y * (length + 1)] = tries.indexOf(best);
    rows.set(best.rests, y * (length + 1) + 1);
    above = best.seen;
  }
  const header = Buffer.alloc(13);
  header.writeUInt32BE(w, 0);
  header.writeUInt32BE(h, 4);
  // Eight bits a channel, with transparency.
  header.set([8, 6], 8);
  const packed = deflateSync(rows, { level: 9, memLevel: 9 });
  return Buffer.concat([SIGNATURE, chunk('IHDR', header), chunk('IDAT', packed), chunk('IEND', Buffer.alloc(0))]);
}

/** One row under one filter: the bytes to store, the pixels that a reader will see, and about how much it weighs. */
function filterRow(drawn: Uint8Array, above: Uint8Array, filter: number, tolerance: number) {
  const expect = FILTERS[filter]!;
  const seen = new Uint8Array(drawn.length);
  const rests = new Uint8Array(drawn.length);
  let cost = 0;
  for (let i = 0; i < drawn.length; i++) {
    const alpha = drawn[i | 3]!;
    const expected = expect(seen[i - 4] ?? 0, above[i]!, above[i - 4] ?? 0);
    // What is wholly clear or solid stays so; the less there is to see of a colour, the less it matters.
    const isColour = (i & 3) < 3;
    const room = isColour ? (alpha ? (tolerance * 255) / alpha : 255) : alpha % 255 ? tolerance : 0;
    const step = 2 * Math.floor(room) + 1;
    let rest = Math.round((drawn[i]! - expected) / step) * step;
    if (expected + rest < 0 || expected + rest > 255) rest = drawn[i]! - expected;
    seen[i] = expected + rest;
    rests[i] = rest;
    if (rest) cost += 2 + Math.log2(Math.abs(rest));
  }
  return { seen, rests, cost };
}

function chunk(name: string, content: Buffer): Buffer {
  const body = Buffer.concat([Buffer.from(name, 'latin1'), content]);
  const framed = Buffer.alloc(body.length + 8);
  framed.writeUInt32BE(content.length, 0);
  body.copy(framed, 4);
  framed.writeUInt32BE(crc32(body), body.length + 4);
  return framed;
}
