import { BitmapBatch } from '../../gfx/bitmap-batch.ts';
import type { LevelMain } from '../../levels/level-main.ts';
import type { MovieClipExt } from '../../levels/movie-clip-ext.ts';
import type { SideRecord } from './fighting-data.ts';

/** The player's robot: the first, until a figure was assembled that gives the second. */
export const playersRobot = ({ campaign }: LevelMain): number => (campaign.lastAssemblerSeqIndex === -1 ? 1 : 2);

/** The other side's: never the same one. */
export const enemysRobot = (main: LevelMain, { robotIndex }: SideRecord): number =>
  robotIndex.find((number) => number !== playersRobot(main)) ?? robotIndex[0]!;

/** Shows the pictures of a variant wherever the sheet has them; 0 the plain ones. */
export function updateRobotImages(clip: MovieClipExt, variant = 0): void {
  for (const frame of clip.framesList)
    for (const picture of frame.children) {
      if (!(picture instanceof BitmapBatch)) continue;
      const name = picture.imName.split('__')[0]! + (variant > 0 ? `__${variant}` : '');
      if (picture.batch?.has(name)) picture.changeImName(name);
    }
}
