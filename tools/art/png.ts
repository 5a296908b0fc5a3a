import { crc32, deflateSync } from 'node:zlib';
import type { Pixels } from './jobs.ts';

// Writes full-colour PNG pictures at half their usual size. PNG predicts each pixel from its neighbours and stores only
// the difference. If the prediction is so close that nobody sees it, we keep the predicted value, which takes almost no
// space.

const SIGNATURE = Uint8Array.of(0x89, 0x50, 0x4e, 0x47, 0x0d, 0x0a, 0x1a, 0x0a);

type Expect = (left: number, up: number, corner: number) => number;

/** The five filters of PNG: each predicts a byte from those to its left, above, and above left. */
const FILTERS: Expect[] = [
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

/**
 * `tolerance`: how far a pixel's colours may differ from the drawn ones (of 255); less on smooth surfaces, more on busy
 * ones. One number for all pixels, or one for each.
 */
export function encodePng({ w, h, data }: Pixels, tolerance: number | Uint8Array): Buffer {
  const length = w * 4;
  const rows = new Uint8Array(h * (length + 1));
  const tolerances = typeof tolerance === 'number' ? new Uint8Array(w * h).fill(tolerance) : tolerance;
  const room = roomFor(data, length, tolerances);
  let above: Uint8Array = new Uint8Array(length);
  for (let y = 0; y < h; y++) {
    const drawn = data.subarray(y * length, (y + 1) * length);
    const tries = FILTERS.map((expect) =>
      filterRow(drawn, above, room.subarray(y * w, (y + 1) * w), tolerances.subarray(y * w, (y + 1) * w), expect),
    );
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

/** How far each pixel's colours may differ: more where its surroundings are busy, and where it is transparent. */
function roomFor(data: Uint8Array, length: number, tolerances: Uint8Array): Float32Array {
  const room = new Float32Array(data.length / 4);
  for (let i = 0; i < data.length; i += 4) {
    let lively = 0;
    for (let c = i; c < i + 3; c++) {
      const toLeft = i % length === 0 ? 0 : Math.abs(data[c]! - data[c - 4]!);
      const toUp = Math.abs(data[c]! - (data[c - length] ?? data[c]!));
      lively = Math.max(lively, toLeft + toUp);
    }
    const alpha = data[i + 3]!;
    room[i / 4] = alpha ? tolerances[i / 4]! * Math.min(3, 0.4 + lively / 4) * Math.min(2, 255 / alpha) : 255;
  }
  return room;
}

/** Applies one filter to one row. Returns the bytes to store, the pixels that a reader will see, and the rough size. */
function filterRow(drawn: Uint8Array, above: Uint8Array, room: Float32Array, tolerances: Uint8Array, expect: Expect) {
  const seen = new Uint8Array(drawn.length);
  const rests = new Uint8Array(drawn.length);
  let cost = 0;
  for (let i = 0; i < drawn.length; i += 4) {
    let off = 0;
    for (let c = i; c < i + 4; c++) {
      seen[c] = expect(seen[c - 4] ?? 0, above[c]!, above[c - 4] ?? 0);
      if (c < i + 3) off = Math.max(off, Math.abs(drawn[c]! - seen[c]!));
    }
    const alpha = drawn[i + 3]!;
    const isSoft = alpha > 0 && alpha < 255;
    // Correct all three colours together, or the picture would get tinted bands.
    for (let c = off > room[i / 4]! ? i : i + 3; c < i + 4; c++) {
      const rest = drawn[c]! - seen[c]!;
      if (rest === 0 || (c === i + 3 && isSoft && Math.abs(rest) * 2 <= tolerances[i / 4]!)) continue;
      seen[c] = drawn[c]!;
      rests[c] = rest;
      cost += 2 + Math.log2(Math.abs(rest));
    }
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
