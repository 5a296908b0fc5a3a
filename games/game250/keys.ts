import type { RunningGame } from '../../platform/running-game.ts';
import { pressScreen } from './buttons.ts';
import { state } from './rules/state.ts';

/** A key by its name or its number. */
type Key = string | number;
/** Numbers of keys, for scripts of the page. */
export const KEY = { ENTER: 13, SPACE: 32, LEFT: 37, UP: 38, RIGHT: 39, DOWN: 40 } as const;

interface KeyEntry {
  taste?: Key;
  tasten?: readonly Key[];
  /** "up" unless given. */
  modus?: 'down' | 'up';
  action: () => void;
}

/** Runs every entry for one of these keys; false if there is none. */
function run(map: readonly KeyEntry[], keys: readonly Key[], mode: 'down' | 'up'): boolean {
  const found = map.filter(
    ({ taste, tasten = [], modus = 'up' }) =>
      modus === mode && keys.some((key) => key === taste || tasten.includes(key)),
  );
  for (const { action } of found) action();
  return found.length > 0;
}

/** Lets a script of the page hear keys of its own. */
export function setze_Tastenlistener(map: readonly KeyEntry[]): void {
  for (const mode of ['down', 'up'] as const)
    document.addEventListener(`key${mode}`, ({ code, keyCode }) => void run(map, [code, keyCode], mode));
}

const inRound = (action: () => void) => () => {
  if (state.input_erlaubt && state.spielAktiv) action();
};

// Start and restart by key don't wait until the numbers of the result have run up.
const MAP: readonly KeyEntry[] = [
  { tasten: ['ArrowLeft'], modus: 'down', action: inRound(() => (state.keyLeft = true)) },
  { tasten: ['ArrowLeft'], modus: 'up', action: () => (state.keyLeft = false) },
  { tasten: ['ArrowRight'], modus: 'down', action: inRound(() => (state.keyRight = true)) },
  { tasten: ['ArrowRight'], modus: 'up', action: () => (state.keyRight = false) },
  { tasten: ['ArrowUp'], modus: 'down', action: inRound(() => (state.keyFaster = true)) },
  { tasten: ['ArrowUp'], modus: 'up', action: () => (state.keyFaster = false) },
  { tasten: ['Space', 'Enter'], modus: 'up', action: pressScreen },
];

/** On desktops: start and restart by key, and a look ahead. */
export function hearGameKeys(game: RunningGame): void {
  game.hearKeys({
    press: (code) => run(MAP, [code], 'down'),
    release(code, cancelled) {
      // One that a pause takes away starts nothing.
      const map = cancelled ? MAP.filter(({ action }) => action !== pressScreen) : MAP;
      run(map, [code], 'up');
    },
  });
}
