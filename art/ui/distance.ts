/**
 * Distance in pixels from each pixel of a shape to the nearest pixel that isn't fully covered. It is 0 outside the
 * shape. `alpha` is the cover of each pixel, from 0 to 255. A partly covered border pixel moves the border by a part of
 * a pixel. Otherwise highlights on slanted edges would be jagged.
 */
export function distanceInside(alpha: Uint8Array, w: number, h: number): Float32Array {
  const distance = new Float32Array(w * h);
  const nearest = nearestInColumns(alpha, w, h);
  const gap = new Float64Array(w); // squared distance to the nearest border pixel in the column
  const parabola = new Int32Array(w);
  const from = new Float64Array(w + 1);
  for (let y = 0; y < h; y++) {
    const row = y * w;
    let x = 0;
    while (x < w) {
      const cover = alpha[row + x];
      if (cover < 255) {
        if (cover > 127) distance[row + x] = cover / 255 - 0.5;
        x++;
        continue;
      }
      // For a run of covered pixels, the nearest border pixel is in one of its columns or in a column just beside it.
      const start = x;
      while (x < w && alpha[row + x] === 255) x++;
      const first = Math.max(0, start - 1);
      const last = Math.min(w - 1, x);
      let k = 0;
      for (let q = first; q <= last; q++) {
        const dy = nearest[row + q] - y;
        const height = dy * dy;
        gap[q] = height;
        if (q === first) {
          parabola[0] = q;
          from[0] = -1e12;
          continue;
        }
        let meet = 0;
        while (k >= 0) {
          const r = parabola[k];
          meet = (height - gap[r] + q * q - r * r) / (2 * (q - r));
          if (meet > from[k]) break;
          k--;
        }
        k++;
        parabola[k] = q;
        from[k] = k ? meet : -1e12;
      }
      const end = k;
      k = 0;
      for (let q = start; q < x; q++) {
        while (k < end && from[k + 1] < q) k++;
        const column = parabola[k];
        const line = nearest[row + column];
        const dx = q - column;
        const cover = line >= 0 && line < h ? alpha[line * w + column] / 255 : 0;
        distance[row + q] = Math.max(0, Math.sqrt(dx * dx + gap[column]) + cover - 0.5);
      }
    }
  }
  return distance;
}

/**
 * For each pixel: the row of the nearest pixel in the same column that isn't fully covered. Far outside if the column
 * has none.
 */
function nearestInColumns(alpha: Uint8Array, w: number, h: number): Int32Array {
  const FAR = 1e6;
  const nearest = new Int32Array(w * h);
  const last = new Int32Array(w).fill(-FAR);
  for (let y = 0, i = 0; y < h; y++)
    for (let x = 0; x < w; x++, i++) {
      if (alpha[i] < 255) last[x] = y;
      nearest[i] = last[x];
    }
  last.fill(2 * FAR);
  for (let y = h - 1; y >= 0; y--)
    for (let x = 0, i = y * w; x < w; x++, i++) {
      if (alpha[i] < 255) last[x] = y;
      if (last[x] - y < y - nearest[i]) nearest[i] = last[x];
    }
  return nearest;
}

/** Blurs a field of numbers in place, by averaging twice over 2r + 1 pixels in both directions. */
export function blur(field: Float32Array, w: number, h: number, radius: number): Float32Array {
  const r = Math.round(radius);
  if (r < 1) return field;
  const share = 1 / (2 * r + 1);
  const between = new Float32Array(field.length);
  const sums = new Float64Array(w);
  for (let round = 0; round < 2; round++) {
    for (let y = 0; y < h; y++) {
      const row = y * w;
      let sum = (r + 1) * field[row];
      for (let i = 1; i <= r; i++) sum += field[row + Math.min(i, w - 1)];
      for (let x = 0; x < w; x++) {
        between[row + x] = sum * share;
        sum += field[row + Math.min(w - 1, x + r + 1)] - field[row + Math.max(0, x - r)];
      }
    }
    // The columns are averaged row by row, because the numbers of a row lie together in memory.
    for (let x = 0; x < w; x++) sums[x] = (r + 1) * between[x];
    for (let i = 1; i <= r; i++) {
      const row = Math.min(i, h - 1) * w;
      for (let x = 0; x < w; x++) sums[x] += between[row + x];
    }
    for (let y = 0; y < h; y++) {
      const row = y * w;
      const enter = Math.min(h - 1, y + r + 1) * w;
      const leave = Math.max(0, y - r) * w;
      for (let x = 0; x < w; x++) {
        field[row + x] = sums[x] * share;
        sums[x] += between[enter + x] - between[leave + x];
      }
    }
  }
  return field;
}
