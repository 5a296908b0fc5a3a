import type { Draw } from '../../kits/event-sheet/cups/rules/draw.ts';
import type { ShootOutCup } from '../../kits/event-sheet/cups/shoot-out/match-screen.ts';
import type { Services } from '../../kits/event-sheet/services.ts';

/** State and services that all screens of this game share. */
export type LeagueCup = ShootOutCup & {
  draw: Draw;
  /** Address of the studio's privacy policy. Empty if there is none. */
  PRIVACY_POLICY: string;
  pictures: Pick<Services['pictures'], 'loadPicture'>;
};
