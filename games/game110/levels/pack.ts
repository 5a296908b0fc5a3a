import { packText, sizesOf } from '../../../kits/first-studio/levels/compiler/index.ts';
import { CLIPS } from './clips.ts';
import { FINE } from './fine.ts';
import { FUNCTIONS } from './functions.ts';
import { MATCH } from './match.ts';
import { CLEAR, MENUS } from './menus.ts';

/** The game's screens, packed into a text that the game reads at its start. `frames`: the sizes of all pictures. */
export const levels = (frames: Record<string, { w: number; h: number }>): string =>
  packText(
    { clips: CLIPS, levels: [...MENUS, MATCH] },
    { pictures: sizesOf(frames, FINE), backgrounds: [CLEAR], functions: FUNCTIONS },
  );
