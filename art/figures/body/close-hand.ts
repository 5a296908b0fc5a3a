import { mix3 } from '../../base/maths.ts';
import { Material, type MaterialId } from '../render/materials.ts';
import type { Part } from '../render/part.ts';
import { fingerPoints, type SpotOf } from './hand.ts';

type Bends = readonly [number, number, number];

interface Thumb {
  /**
   * In degrees. At its root, `out` turns the thumb away from the fingers, and `in` towards the palm. At its other
   * joints, `bend` turns it back to the fingers, and `tip` towards the palm.
   */
  out?: number;
  in?: number;
  bend?: number;
  tip?: number;
  thick?: number;
  nail?: boolean;
}

interface CloseHand {
  /** Degrees by which a finger's three joints bend: for all fingers, or for each one from the index finger on. */
  bends?: Bends | readonly Bends[];
  spread?: number;
  thick?: number;
  long?: number;
  thumb?: Thumb;
  material?: MaterialId;
  spot?: SpotOf;
  blend?: number;
}

/** A detailed hand for close-ups. The fingers point along −y, and x points to the palm. */
export function closeHand(wrist: Part, o: CloseHand): void {
  const { bends = [4, 8, 6], spread = 7, thick = 1, long = 1, blend = 0.7, material = Material.skin } = o;
  const wide = 0.3 + 0.7 * thick;
  wrist.group(material, o.spot);
  wrist.cone([0, 1.5, 0], [0, -2.6, 0.2], 2.7 * thick, 3.2 * thick);
  wrist.box([0.1, -5.6, 0.1], [1.75 * thick, 4.4, 4.3 * (0.35 + 0.65 * thick)], 1.7 * thick, 1.6);
  wrist.oval([1.3 * thick, -4.2, 2.5], [1.7 * thick, 3.3, 1.9 * thick], 1.6);
  for (let i = 0; i < 4; i++) {
    const length = [3.9, 4.4, 4, 3.1][i]! * long;
    const r = [1.2, 1.24, 1.18, 1.04][i]! * thick;
    const own = (Array.isArray(bends[0]) ? bends[i] : bends) as Bends;
    const root = wrist.at(0, -9 + Math.abs(i - 1.1) * 0.5, (3.35 - i * 2.2) * wide).turnX(-(1.35 - i) * spread);
    const points = fingerPoints(root, [length, length * 0.66, length * 0.5], [...own]);
    wrist.model.chain([root.point(0, 1.6, 0), ...points], [r, r * 1.12, r * 1.06, r, r * 0.88], blend);
  }
  thumb(wrist, thick, long, o.thumb ?? {});
}

function thumb(wrist: Part, thick: number, long: number, o: Thumb): void {
  const { out = 46, in: inwards = 10, bend = 12, tip = 8, nail = false } = o;
  const r = thick * (o.thick ?? 1);
  const root = wrist.at(0.9, -2.4, 2.6).turnX(-out).turnZ(inwards);
  const middle = root.at(0, -4.2, 0).turnX(bend).turnZ(tip);
  const last = middle
    .at(0, -3.4 * long, 0)
    .turnX(bend)
    .turnZ(tip);
  const end = last.at(0, -2.4 * long, 0);
  const points = [root, middle, last, end].map((p) => p.frame.o);
  wrist.model.chain(points, [1.9 * thick, 1.6 * r, 1.42 * r, 1.1 * r], 1.2);
  if (!nail) return;
  wrist.model.group(Material.nail);
  const at = { ...end.frame, o: mix3(last.frame.o, end.frame.o, 0.86) };
  wrist.model.oval(at, [0, 0, 0.72 * r], [0.72 * r, r, 0.62 * r]);
}
