import { globals, main } from '../../../kits/class-per-file-studio/globals.ts';
import { hearKeys } from '../../../kits/class-per-file-studio/input/StageKeys.ts';
import type { Layer } from '../../../kits/class-per-file-studio/Layer.ts';
import type { CGame } from './CGame.ts';

type Key = Partial<KeyboardEvent> & { keyCode: number };

/** The `keyCode` of each key, and the `code` of the arrow keys. */
const [SPACE, LEFT, UP, RIGHT, DOWN] = [32, 37, 38, 39, 40];
const ARROWS = { ArrowLeft: LEFT, ArrowUp: UP, ArrowRight: RIGHT, ArrowDown: DOWN };

const match = () => globals.s_oGame as CGame | null;

export function onKeyDown(key: Key): void {
  keepFromPage(key);
  const scope = match()?._oScope;
  if (!scope || main().running.stops('frames')) return;
  // The event repeats while the space bar is held down, so the gun fires again.
  if (key.keyCode === SPACE) match()?._onShot();
  if (key.keyCode === LEFT) scope.moveLeft();
  if (key.keyCode === UP) scope.moveUp();
  if (key.keyCode === RIGHT) scope.moveRight();
  if (key.keyCode === DOWN) scope.moveDown();
}

export function onKeyUp(key: Key): void {
  keepFromPage(key);
  const scope = match()?._oScope;
  if (key.keyCode === LEFT) scope?.leftStop();
  if (key.keyCode === UP) scope?.upStop();
  if (key.keyCode === RIGHT) scope?.rightStop();
  if (key.keyCode === DOWN) scope?.downStop();
}

/** Lets the player use the keys until the layer is destroyed. */
export function playByKeys(layer: Layer): void {
  document.onkeydown = onKeyDown;
  document.onkeyup = onKeyUp;
  layer.once('destroyed', () => {
    document.onkeydown = document.onkeyup = null;
  });
  // The arrow keys are also released when the page loses focus, or when a panel opens over the game.
  const plan = Object.entries(ARROWS).map(([place, keyCode]) => {
    return [place, (isDown: boolean) => isDown || onKeyUp({ keyCode })] as const;
  });
  hearKeys(layer, Object.fromEntries(plan));
}

/** Keeps keys from scrolling the page or moving its focus. The browser's own shortcuts still work. */
function keepFromPage(key: Key): void {
  if (!key.ctrlKey && !key.metaKey && !key.altKey) key.preventDefault?.();
}
