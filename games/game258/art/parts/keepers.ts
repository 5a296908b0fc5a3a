import type { Draw } from '../../../../art/recipe.ts';
import { type BumperLook, bumperPicture } from '../../../../art/world/props/bumper.ts';

/** The size of a frame, and the distance from its middle to the front of the paddle. */
export const KEEPER_FRAME = { w: 200, h: 70 };
const AHEAD = 10;

/** Lengths of a paddle: short, normal, large. */
const LENGTHS = [100, 140, 180];
/** Players are blue and face up. The computer is red and faces down. */
const PERSON: BumperLook = { colour: '#0d47d8' };
const COMPUTER: BumperLook = { colour: '#d0101c', hair: '#2c1b17' };
const CHARGE = '#ffd23c';

const frames = (look: BumperLook, facesDown: boolean): Draw[] =>
  LENGTHS.map((length) => () => bumperPicture(KEEPER_FRAME.w, KEEPER_FRAME.h, length, AHEAD, look, facesDown));

export const KEEPERS: Record<string, Draw[]> = {
  player_blue: frames(PERSON, false),
  player_blue_boosted: frames({ ...PERSON, charge: CHARGE }, false),
  player_red: frames(COMPUTER, true),
  player_red_boosted: frames({ ...COMPUTER, charge: CHARGE }, true),
};
