import type { Cup } from '../../kits/event-sheet/cups/cup.ts';
import type { Target } from './target.ts';

/** What the screens of this cup share beyond those of others. */
export interface Own {
  target: Target;
  /** Loads a picture of the host's, to be shown by that name. */
  loadPicture(name: string, address: string): void;
}

export type World = Cup & Own;
