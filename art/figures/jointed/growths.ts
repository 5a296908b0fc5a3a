import type { Vec3 } from '../../base/maths.ts';
import { bare } from '../body/anatomy.ts';
import { Material, type MaterialId } from '../render/materials.ts';
import { Join } from '../render/model.ts';
import type { Part } from '../render/part.ts';

// Things that grow on a head or are worn on it.
// Each function takes measures and returns a function that adds the thing to a head.

export type Growth = (head: Part) => void;
const BOTH = [1, -1] as const;

/** A bent, pointed shape along these points, thickest at the first one. */
function spike(head: Part, points: readonly Vec3[], thick: number, tip: number): void {
  const last = points.length - 1;
  head.chain(
    [...points],
    points.map((_, i) => thick + ((tip - thick) * i) / last),
    0.5,
  );
}

const mirrored = (points: readonly Vec3[], k: number): Vec3[] => points.map(([x, y, z]) => [x * k, y, z]);

/** Two horns, or only one if the first point is in the middle of the head. */
export const horns =
  (points: readonly Vec3[], thick: number, material: MaterialId = Material.band, tip = 0.4): Growth =>
  (head) => {
    for (const k of points[0]![0] === 0 ? [1] : BOTH) {
      head.group(material);
      spike(head, mirrored(points, k), thick, tip);
    }
  };

/** Two oval ears with a paler inside. */
export const ears =
  (x: number, y: number, size: Vec3, lean: number, material: MaterialId = Material.skin): Growth =>
  (head) => {
    for (const k of BOTH) {
      const ear = head
        .at(k * x, y, 0)
        .turnZ(-k * lean)
        .turnY(k * 20);
      ear.group(material, material === Material.skin ? bare : undefined);
      ear.oval([0, size[1] * 0.7, 0], size, 2);
      ear.oval([0, size[1] * 0.75, size[2] * 1.2], [size[0] * 0.62, size[1] * 0.72, size[2]], 0.8, Join.cut);
      ear.group(Material.palm);
      ear.oval([0, size[1] * 0.7, 0.2], [size[0] * 0.74, size[1] * 0.8, size[2] * 0.5]);
    }
  };

/** Two pointed ears that stand out to the sides. */
export const batEars =
  (x: number, y: number, long: number, up: number, material: MaterialId = Material.skin): Growth =>
  (head) => {
    for (const k of BOTH) {
      head.group(material, material === Material.skin ? bare : undefined);
      const points: Vec3[] = [
        [k * (x - 3), y, -1],
        [k * (x + long * 0.5), y + up * 0.42, -1],
        [k * (x + long), y + up, -2.5],
      ];
      head.chain(points, [long * 0.34, long * 0.26, 0.5], 2);
    }
  };

/** Wool, fur or hair: ovals in the hair's colour. */
export const fur =
  (lumps: readonly (readonly [at: Vec3, size: Vec3])[], material: MaterialId = Material.hair, curl = 0.7): Growth =>
  (head) => {
    head.group(material);
    for (const [at, size] of lumps) head.wool(at, size, curl, 0.42, 3);
  };

/** Spikes of hair. */
export const tufts =
  (roots: readonly (readonly [from: Vec3, to: Vec3])[], thick: number, material: MaterialId = Material.hair): Growth =>
  (head) => {
    head.group(material);
    for (const [from, to] of roots) head.cone(from, to, thick, 0.5, 2);
  };

/** A row of plates or fins on top of the skull. */
export const crest =
  (places: readonly Vec3[], high: number, material: MaterialId = Material.feather): Growth =>
  (head) => {
    head.group(material);
    for (const [x, y, z] of places) head.cone([x, y, z], [x, y + high, z - high * 0.35], high * 0.42, 0.8, 1);
  };

export const ball =
  (at: Vec3, size: Vec3, material: MaterialId): Growth =>
  (head) => {
    head.group(material, material === Material.skin ? bare : undefined);
    head.oval(at, size);
  };

/** Two thin feelers with a ball at the end, or only one if the first point is in the middle of the head. */
export const feelers =
  (points: readonly Vec3[], knob: number, thin = 1.1, material: MaterialId = Material.lash, end = material): Growth =>
  (head) => {
    for (const k of points[0]![0] === 0 ? [1] : BOTH) {
      const way = mirrored(points, k);
      head.group(material);
      head.chain(
        way,
        way.map(() => thin),
        0.4,
      );
      head.group(end);
      head.ball(way.at(-1)!, knob);
    }
  };

/** A hat with a brim. `tip` adds a pointed end to its top. */
export const hat =
  (y: number, brim: number, crown: readonly [low: number, high: number, top: number], tip?: Vec3, lean = 0): Growth =>
  (head) => {
    const top = head.at(0, y, -1).turnZ(lean).turnX(-8);
    const [low, high, upper] = crown;
    top.group(Material.accessory);
    top.drum([0, -0.9, 0], [0, 0.9, 0], brim, brim * 0.96, 0.8);
    top.drum([0, 0, 0], [0, high, 0], low, upper, 1, 1.4);
    if (tip) top.cone([0, high - 1, 0], tip, upper * 0.94, 0.9, 2);
    top.group(Material.feather);
    top.drum([0, 1, 0], [0, 4.2, 0], low + 0.5, low + (upper - low) * (4.2 / high) + 0.5, 0.5);
  };
