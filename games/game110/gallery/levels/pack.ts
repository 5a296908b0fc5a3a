import { type PackSource, packText, sizesOf } from '../../../../kits/first-studio/levels/compiler/index.ts';
import { COMMON_CLIPS } from '../clips/common.ts';
import { ROBOT_CLIPS } from '../clips/robot.ts';
import { BUILD_CLIPS, build } from './build.ts';
import { corner, FIGHT_CLIPS, fight, ladder } from './fights.ts';
import { FIND_CLIPS, find } from './find.ts';
import { MENU_CLIPS, menu } from './menu.ts';
import { PAINT_CLIPS, paint } from './paint.ts';
import { PARTY_CLIPS, party } from './party.ts';
import { SNACK_CLIPS, snack } from './snack.ts';
import { SPIN_CLIPS, spin } from './spin.ts';
import { WASH_CLIPS, wash } from './wash.ts';

const PACK: PackSource = {
  clips: {
    ...COMMON_CLIPS,
    ...MENU_CLIPS,
    ...PAINT_CLIPS,
    ...WASH_CLIPS,
    ...BUILD_CLIPS,
    ...ROBOT_CLIPS,
    ...FIGHT_CLIPS,
    ...SNACK_CLIPS,
    ...FIND_CLIPS,
    ...SPIN_CLIPS,
    ...PARTY_CLIPS,
  },
  // The order matters: a fight leads to level 5 if there is another opponent, otherwise to level 4. The last level ends
  // the gallery.
  levels: [menu, paint, wash, build, corner, ladder, fight, snack, find, party, spin],
};

/** The gallery's levels, checked against its pictures and sounds. */
export const galleryPack = (frames: Readonly<Record<string, { w: number; h: number }>>, sounds: readonly string[]) =>
  packText(PACK, {
    pictures: sizesOf(frames, 2),
    backgrounds: ['shop', 'ring', 'diner', 'cellar', 'clear'],
    sounds,
    functions: ['leave', 'guide'],
  });
