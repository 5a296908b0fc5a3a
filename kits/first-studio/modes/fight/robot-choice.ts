import { BitmapBatch } from '../../gfx/bitmap-batch.ts';
import type { LevelMain } from '../../levels/level-main.ts';
import type { MovieClipExt } from '../../levels/movie-clip-ext.ts';
import type { SideRecord } from './fighting-data.ts';

/** Number of the player's robot. It is 1, unless the last assembly gave the player robot 2. */
export const playersRobot = ({ campaign }: LevelMain): number => (campaign.lastAssemblerSeqIndex === -1 ? 1 : 2);

/** Number of the other side's robot. It differs from the player's, if the side has another one. */
export const enemysRobot = (main: LevelMain, { robotIndex }: SideRecord): number =>
  robotIndex.find((number) => number !== playersRobot(main)) ?? robotIndex[0]!;

/** Shows the pictures of a variant, if the sheet has them. Variant 0 is the plain robot. */
export function updateRobotImages(clip: MovieClipExt, variant = 0): void {
  for (const frame of clip.framesList)
    for (const picture of frame.children) {
      if (!(picture instanceof BitmapBatch)) continue;
      const name = picture.imName.split('__')[0]! + (variant > 0 ? `__${variant}` : '');
      if (picture.batch?.has(name)) picture.changeImName(name);
    }
}
