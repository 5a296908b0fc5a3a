import type { ShootOutCup } from '../../kits/event-sheet/cups/shoot-out/match-screen.ts';
import type { Services } from '../../kits/event-sheet/services.ts';
import type { Draw } from './rules/draw.ts';
import type { HostFrame } from './screens/host-frame.ts';

/** What this game's screens share. */
export type LeagueCup = ShootOutCup & {
  draw: Draw;
  pictures: Pick<Services['pictures'], 'loadPicture'>;
  hostFrame: HostFrame;
};
