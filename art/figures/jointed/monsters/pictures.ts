import type { Canvas } from '../../../base/canvas.ts';
import { rgb } from '../../../base/colour.ts';
import type { Vec3 } from '../../../base/maths.ts';
import type { Dye } from '../../render/dyes.ts';
import { Material, type MaterialId } from '../../render/materials.ts';
import type { Model } from '../../render/model.ts';
import { paint } from '../../render/paint.ts';
import type { Surface } from '../../render/surface.ts';
import { type Piece, pieceOf, type Room, sizeOf } from '../piece.ts';
import type { Monster } from './monster.ts';
import { mouth } from './mouths.ts';
import { type Joints, type Mood, monsterArm, monsterBody, monsterLeg } from './shape.ts';

// The pictures of a monster, all at one scale. The game attaches arms, legs and mouth to the body and moves them.

const PITCH = -8;
/** Space around each picture's joint. Body and mouth turn about the body's middle, limbs about their upper ends. */
const ROOMS = { body: [42, 40, 42, 32], limb: [21, 7, 21, 35] } satisfies Record<string, Room>;

/** Width and height of the pictures at this many pixels per unit. */
export const monsterSizes = (scale: number) => ({
  body: sizeOf(ROOMS.body, scale),
  limb: sizeOf(ROOMS.limb, scale),
});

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
/** The eyes of a dazed monster: spirals. */
function spiral(u: number, v: number): Vec3 {
  const r = Math.hypot(u, v);
  return r > 1.02 || Math.cos(Math.atan2(v, u) - r * 9.5) > 0 ? [1, 1, 1] : [0.16, 0.1, 0.3];
}
const SHADE: Vec3 = [0.66, 0.56, 0.82];

const painted = (monster: Monster, scale: number, mood?: Mood) => (surface: Surface, fine: number) =>
  paint(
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

/**
 * The body: fierce while it walks, shocked while it flies, dazed while it lies.
 * The picture of a fierce body has no mouth, because the game draws a separate one.
 */
export const monsterBodyPiece = (monster: Monster, mood: Mood, scale: number): Piece =>
  pieceOf(monsterBody(monster, mood).model, ROOMS.body, { scale, pitch: PITCH }, painted(monster, scale, mood));

/** Only the mouth, curved like the skin. The picture is as large as the body's and is drawn at the same position. */
export function monsterMouth(monster: Monster, hurt: boolean, scale: number): Piece {
  const face = mouth(monster.mouth, hurt);
  const mouthOnly = (surface: Surface, fine: number): Canvas => {
    const { material, u, v, w } = surface;
    for (let i = 0; i < material.length; i++) {
      const x = Math.floor((u[i]! / 2 + 0.5) * face.size);
      const y = Math.floor((0.5 - v[i]! / 2) * face.size);
      const on = w[i]! > 0 && x >= 0 && y >= 0 && x < face.size && y < face.size;
      if (material[i] !== Material.skin || !on || face.data[(y * face.size + x) * 4 + 3]! < 128) material[i] = 0;
    }
    return paint(surface, {}, { fine, line: 0, innerLine: 0, face, dyes: dyesOf(monster) });
  };
  return pieceOf(monsterBody(monster).model, ROOMS.body, { scale, pitch: PITCH }, mouthOnly);
}

/** Draws a part of a monster whose joint is at the origin. */
export const monsterPart = (model: Model, monster: Monster, room: Room, scale: number): Piece =>
  pieceOf(model, room, { scale, pitch: PITCH }, painted(monster, scale));

/** All pictures of a monster, and the positions of its joints. */
export interface MonsterPictures {
  scale: number;
  joints: Joints;
  walking: Piece;
  flying: Piece;
  lying: Piece;
  mouth: Piece;
  hurtMouth: Piece;
  arm: Piece;
  leg: Piece;
}

export const monsterPictures = (monster: Monster, scale: number): MonsterPictures => ({
  scale,
  joints: monsterBody(monster).joints,
  walking: monsterBodyPiece(monster, 'fierce', scale),
  flying: monsterBodyPiece(monster, 'shocked', scale),
  lying: monsterBodyPiece(monster, 'dazed', scale),
  mouth: monsterMouth(monster, false, scale),
  hurtMouth: monsterMouth(monster, true, scale),
  arm: monsterPart(monsterArm(monster), monster, ROOMS.limb, scale),
  leg: monsterPart(monsterLeg(monster), monster, ROOMS.limb, scale),
});
