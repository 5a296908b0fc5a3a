export interface Box {
  w: number;
  h: number;
}
interface Packed {
  w: number;
  h: number;
  /** Where each box lies, in the order given. */
  at: { x: number; y: number }[];
}

// Pixels between two pictures. Without this gap, a scaled sprite shows the edge of its neighbour.
const GAP = 2;
/** Every graphics card supports textures of this size. */
const LIMIT = 2048;

/** Packs boxes into a strip of the given width, the tallest first, each as far up as possible. */
function strip(boxes: readonly Box[], width: number): Packed {
  // The lower edge of the boxes placed so far, as pieces of equal height.
  let line = [{ x: 0, w: width, y: 0 }];
  const at = boxes.map(() => ({ x: 0, y: 0 }));
  const order = boxes.map((_, i) => i).sort((a, b) => boxes[b]!.h - boxes[a]!.h || boxes[b]!.w - boxes[a]!.w);
  let right = 0;
  let bottom = 0;
  for (const i of order) {
    const w = boxes[i]!.w + GAP;
    const h = boxes[i]!.h + GAP;
    let best = { x: 0, y: Infinity };
    for (const { x } of line) {
      if (x + w > width + GAP) continue;
      const y = Math.max(...line.filter((run) => run.x < x + w && run.x + run.w > x).map((run) => run.y));
      if (y < best.y) best = { x, y };
    }
    if (best.y === Infinity) throw new Error(`a picture ${boxes[i]!.w} wide doesn't fit into ${width}`);
    at[i] = best;
    const end = best.x + w;
    line = line
      .flatMap((run) => [
        { x: run.x, w: Math.min(run.x + run.w, best.x) - run.x, y: run.y },
        { x: Math.max(run.x, end), w: run.x + run.w - Math.max(run.x, end), y: run.y },
      ])
      .filter((run) => run.w > 0);
    line.push({ x: best.x, w, y: best.y + h });
    line.sort((a, b) => a.x - b.x);
    right = Math.max(right, end - GAP);
    bottom = Math.max(bottom, best.y + h - GAP);
  }
  return { w: right, h: bottom, at };
}

/** Packs boxes into the smallest sheet found. */
export function pack(boxes: readonly Box[]): Packed {
  const widest = Math.max(...boxes.map((box) => box.w));
  const area = boxes.reduce((sum, box) => sum + (box.w + GAP) * (box.h + GAP), 0);
  let best: Packed | null = null;
  for (let width = Math.max(widest, Math.ceil(Math.sqrt(area) * 0.8)); width <= LIMIT; width += 16) {
    const packed = strip(boxes, width);
    if (packed.h <= LIMIT && (!best || packed.w * packed.h < best.w * best.h)) best = packed;
    if (packed.h * 2 < packed.w) break;
  }
  if (!best) throw new Error(`the pictures don't fit into ${LIMIT} × ${LIMIT}`);
  return best;
}
