import type { Cup } from '../../kits/event-sheet/cups/cup.ts';
import type { Target } from './target.ts';

/** State and services that only the screens of this cup share. */
export interface Own {
  target: Target;
  /** Loads a picture of the host. It can then be shown by this name. */
  loadPicture(name: string, address: string): void;
}

export type World = Cup & Own;
