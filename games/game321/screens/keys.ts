import { globals } from '../../../kits/class-per-file-studio/globals.ts';
import type { CGame } from './CGame.ts';

type Key = { keyCode: number };

/** Places on the keyboard, and the numbers under which the page knows them. */
export const KEYS = { Space: 32, ArrowLeft: 37, ArrowUp: 38, ArrowRight: 39, ArrowDown: 40 };

const match = () => globals.s_oGame as CGame | null;

export function onKeyDown({ keyCode }: Key): void {
  const scope = match()?._oScope;
  if (keyCode === KEYS.Space) match()?._onShot();
  if (keyCode === KEYS.ArrowLeft) scope?.moveLeft();
  if (keyCode === KEYS.ArrowUp) scope?.moveUp();
  if (keyCode === KEYS.ArrowRight) scope?.moveRight();
  if (keyCode === KEYS.ArrowDown) scope?.moveDown();
}

export function onKeyUp({ keyCode }: Key): void {
  const scope = match()?._oScope;
  if (keyCode === KEYS.ArrowLeft) scope?.leftStop();
  if (keyCode === KEYS.ArrowUp) scope?.upStop();
  if (keyCode === KEYS.ArrowRight) scope?.rightStop();
  if (keyCode === KEYS.ArrowDown) scope?.downStop();
}
