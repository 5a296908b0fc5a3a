import type { Canvas } from '../../../base/canvas.ts';
import { rgb } from '../../../base/colour.ts';
import type { Vec3 } from '../../../base/maths.ts';
import type { Dye } from '../../render/dyes.ts';
import { render } from '../../render/march.ts';
import { Material, type MaterialId } from '../../render/materials.ts';
import type { Model } from '../../render/model.ts';
import { paint } from '../../render/paint.ts';
import type { Surface } from '../../render/surface.ts';
import type { Monster } from './monster.ts';
import { mouth } from './mouths.ts';
import { type Joints, type Mood, monsterArm, monsterBody, monsterLeg } from './shape.ts';

// The pictures of one monster, all at one scale: the game hangs arms, legs and mouth on the body and lets them move.

/** Pixels per unit. */
export interface Scale {
  scale: number;
}

/** Half the body picture's side and the height of its middle above the body's, in units. */
const HALF = 36;
const RAISED = 4;
const PITCH = -8;

function dyesOf({ colour, second, horn, gloss = 0.42 }: Monster, dazed = false): { [material in MaterialId]?: Dye } {
  const dye = (c: string, gloss: number): Dye => {
    const rich = rgb(c);
    return { colour: () => rich, gloss, shade: SHADE, warms: true };
  };
  return {
    [Material.skin]: dye(colour, gloss),
    [Material.band]: dye(second, 0.3),
    [Material.accessory]: dye(horn, 0.4),
    ...(dazed && { [Material.eye]: { ...dye('#ffffff', 0), colour: spiral } }),
  };
}
/** The eyes of one who sees stars. */
function spiral(u: number, v: number): Vec3 {
  const r = Math.hypot(u, v);
  return r > 1.02 || Math.cos(Math.atan2(v, u) - r * 9.5) > 0 ? [1, 1, 1] : [0.16, 0.1, 0.3];
}
const SHADE: Vec3 = [0.66, 0.56, 0.82];

function painted(surface: Surface, monster: Monster, fine: number, scale: number, mood?: Mood): Canvas {
  return paint(
    surface,
    { iris: monster.iris ?? '#c2410c' },
    {
      fine,
      line: Math.max(1, scale * 0.85),
      innerLine: Math.max(0.6, scale * 0.5),
      step: 3,
      iris: 1.05,
      dyes: dyesOf(monster, mood === 'dazed'),
      face: mood && mood !== 'fierce' ? mouth(monster.mouth, true) : undefined,
    },
  );
}

const fineness = (scale: number) => (scale < 2 ? 4 : 3);

function shot(model: Model, half: [number, number], at: Vec3, scale: number, fine: number): Surface {
  const [w, h] = half.map((x) => Math.ceil(x * 2 * scale) * fine) as [number, number];
  return render(model, w, h, { pitch: PITCH, at, scale: scale * fine }, { reach: 8, coarse: fine });
}

/** The body: fierce as it walks, shocked as it flies, dazed as it lies. Only the latter two have their mouth on them. */
export function bodyPicture(monster: Monster, mood: Mood, { scale }: Scale): { canvas: Canvas; joints: Joints } {
  const { model, joints } = monsterBody(monster, mood);
  const fine = fineness(scale);
  const surface = shot(model, [HALF, HALF], [0, RAISED, 0], scale, fine);
  return { canvas: painted(surface, monster, fine, scale, mood), joints };
}

/** The mouth alone, bent as the skin is, on a picture that covers the body's. */
export function mouthPicture(monster: Monster, hurt: boolean, { scale }: Scale): Canvas {
  const { model } = monsterBody(monster);
  const fine = fineness(scale);
  const surface = shot(model, [HALF, HALF], [0, RAISED, 0], scale, fine);
  const face = mouth(monster.mouth, hurt);
  const { material, u, v, w } = surface;
  for (let i = 0; i < material.length; i++) {
    const x = Math.floor((u[i]! / 2 + 0.5) * face.size);
    const y = Math.floor((0.5 - v[i]! / 2) * face.size);
    const on = w[i]! > 0 && x >= 0 && y >= 0 && x < face.size && y < face.size;
    if (material[i] !== Material.skin || !on || face.data[(y * face.size + x) * 4 + 3]! < 128) material[i] = 0;
  }
  return paint(surface, {}, { fine, line: 0, innerLine: 0, face, dyes: dyesOf(monster) });
}

/** A picture of a part of a monster, `half` units from its middle to the edges. */
export function picture(model: Model, monster: Monster, half: [number, number], at: Vec3, scale: number): Canvas {
  const fine = fineness(scale);
  return painted(shot(model, half, at, scale, fine), monster, fine, scale);
}

const LIMB = 21;
/** Where in its picture a limb turns, as a share of the picture's side. */
export const LIMB_PIVOT: [x: number, y: number] = [0.5, 0.16];

const limbPicture = (model: Model, monster: Monster, scale: number) =>
  picture(model, monster, [LIMB, LIMB], [0, (LIMB_PIVOT[1] - 0.5) * 2 * LIMB, 0], scale);
export const armPicture = (monster: Monster, { scale }: Scale) => limbPicture(monsterArm(monster), monster, scale);
export const legPicture = (monster: Monster, { scale }: Scale) => limbPicture(monsterLeg(monster), monster, scale);

/** Where a joint lies in the body's picture, in pixels. */
export const inBody = ([x, y]: readonly [number, number], { scale }: Scale): [number, number] => [
  (HALF + x) * scale,
  (HALF + RAISED - y) * scale,
];

/** All pictures of a monster. */
export interface MonsterPictures {
  scale: number;
  joints: Joints;
  walking: Canvas;
  flying: Canvas;
  lying: Canvas;
  mouth: Canvas;
  hurtMouth: Canvas;
  arm: Canvas;
  leg: Canvas;
}

export function monsterPictures(monster: Monster, scale: number): MonsterPictures {
  const at = { scale };
  const { canvas, joints } = bodyPicture(monster, 'fierce', at);
  return {
    scale,
    joints,
    walking: canvas,
    flying: bodyPicture(monster, 'shocked', at).canvas,
    lying: bodyPicture(monster, 'dazed', at).canvas,
    mouth: mouthPicture(monster, false, at),
    hurtMouth: mouthPicture(monster, true, at),
    arm: armPicture(monster, at),
    leg: legPicture(monster, at),
  };
}

/** Pixels from the soles to the highest horn. */
export function heightOf({ walking, joints, scale }: MonsterPictures): number {
  const { width, height } = walking;
  const { data } = walking.getContext('2d').getImageData(0, 0, width, height);
  let top = 0;
  while (top < height * width && !data[top * 4 + 3]) top++;
  const [, hip] = inBody(joints.hip, { scale });
  return hip + joints.leg * scale - Math.floor(top / width);
}
