import {
  MONSTERS,
  type Monster,
  monsterBodyPiece,
  monsterMouth,
  monsterPart,
  monsterSizes,
} from '../../../art/figures/jointed/monsters/index.ts';
import { monsterArm, monsterBody, monsterLeg } from '../../../art/figures/jointed/monsters/shape.ts';
import type { Piece, Room } from '../../../art/figures/jointed/piece.ts';
import { type AtlasFrame, atlas, data, type Recipe } from '../../../art/recipe.ts';
import { FINE, MONSTER } from '../scale.ts';

// What monsters are put together from: each part's pictures in the order of the kinds.

const SCALE = MONSTER * FINE;
const { body, limb } = monsterSizes(SCALE);
/** Around a limb's joint, as in `monsterSizes`. */
const LIMB: Room = [21, 7, 21, 35];

const number = (n: number) => String(n).padStart(2, '0');

type Part = (monster: Monster) => Piece;

/** One part in all its states: with two of them `felled/02` is the first one of kind 1. */
const states = (name: string, size: { w: number; h: number }, parts: readonly Part[]) =>
  MONSTERS.flatMap((monster, kind) =>
    parts.map((part, i): [string, AtlasFrame] => [
      `${name}/${number(kind * parts.length + i)}`,
      { ...size, draw: () => part(monster).canvas },
    ]),
  );

const BODIES: Part[] = [(monster) => monsterBodyPiece(monster, 'fierce', SCALE)];
/** In the air, and on the ground. */
const FELLED: Part[] = [
  (monster) => monsterBodyPiece(monster, 'shocked', SCALE),
  (monster) => monsterBodyPiece(monster, 'dazed', SCALE),
];
const MOUTHS: Part[] = [(monster) => monsterMouth(monster, false, SCALE)];
const CRIES: Part[] = [(monster) => monsterMouth(monster, true, SCALE)];
const ARMS: Part[] = [(monster) => monsterPart(monsterArm(monster), monster, LIMB, SCALE)];
const LEGS: Part[] = [(monster) => monsterPart(monsterLeg(monster), monster, LIMB, SCALE)];

/** Places on each kind's body in units of the game, y up from its middle. */
function joints(): string {
  const inUnits = (value: number) => Math.round(value * MONSTER * 10) / 10;
  const places = MONSTERS.map((monster) => {
    const { top, bottom, half, shoulder, hip, leg } = monsterBody(monster).joints;
    return {
      top: inUnits(top),
      bottom: inUnits(bottom),
      half: inUnits(half),
      shoulder: shoulder.map(inUnits),
      hip: hip.map(inUnits),
      leg: inUnits(leg),
    };
  });
  return `${JSON.stringify(places, null, 2)}\n`;
}

export default [
  atlas({
    file: 'images/monsters.webp',
    quality: 86,
    frames: Object.fromEntries([
      ...states('body', body, BODIES),
      ...states('mouth', body, MOUTHS),
      ...states('arm', limb, ARMS),
      ...states('leg', limb, LEGS),
    ]),
  }),
  // The menu does without them.
  atlas({
    file: 'images/struck.webp',
    quality: 86,
    frames: Object.fromEntries([...states('felled', body, FELLED), ...states('cry', body, CRIES)]),
  }),
  data('tables/joints.json', joints),
] satisfies Recipe[];
