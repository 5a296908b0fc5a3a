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

// The parts from which the game puts monsters together. Each part has its pictures in the order of the kinds.

const SCALE = MONSTER * FINE;
const { body, limb } = monsterSizes(SCALE);
/** Room around the joint of a limb, as in `monsterSizes`. */
const LIMB: Room = [21, 7, 21, 35];

const number = (n: number) => String(n).padStart(2, '0');

type Part = (monster: Monster) => Piece;

/** Pictures of one part, in all its states for each kind. With two states, `felled/02` is the first state of kind 1. */
const states = (name: string, size: { w: number; h: number }, parts: readonly Part[]) =>
  MONSTERS.flatMap((monster, kind) =>
    parts.map((part, i): [string, AtlasFrame] => [
      `${name}/${number(kind * parts.length + i)}`,
      { ...size, draw: () => part(monster).canvas },
    ]),
  );

const BODIES: Part[] = [(monster) => monsterBodyPiece(monster, 'fierce', SCALE)];
/** The first picture is for a monster in the air, the second for one on the ground. */
const FELLED: Part[] = [
  (monster) => monsterBodyPiece(monster, 'shocked', SCALE),
  (monster) => monsterBodyPiece(monster, 'dazed', SCALE),
];
const MOUTHS: Part[] = [(monster) => monsterMouth(monster, false, SCALE)];
const CRIES: Part[] = [(monster) => monsterMouth(monster, true, SCALE)];
const ARMS: Part[] = [(monster) => monsterPart(monsterArm(monster), monster, LIMB, SCALE)];
const LEGS: Part[] = [(monster) => monsterPart(monsterLeg(monster), monster, LIMB, SCALE)];

/** The joints on the body of each kind, in units of the game. Y points up from the middle of the body. */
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
  // Pictures that the menu doesn't need.
  atlas({
    file: 'images/struck.webp',
    quality: 86,
    frames: Object.fromEntries([...states('felled', body, FELLED), ...states('cry', body, CRIES)]),
  }),
  data('tables/joints.json', joints),
] satisfies Recipe[];
