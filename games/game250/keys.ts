import type { RunningGame } from '../../platform/running-game.ts';
import { pressScreen } from './buttons.ts';
import { state } from './rules/state.ts';

/** A key by its code or its number. */
type Key = string | number;
/** Numbers of keys, for scripts of the page. */
export const KEY = { ENTER: 13, SPACE: 32, LEFT: 37, UP: 38, RIGHT: 39, DOWN: 40 } as const;

interface KeyEntry {
  taste?: Key;
  tasten?: readonly Key[];
  /** The default is "up". */
  modus?: 'down' | 'up';
  action: () => void;
}

/** Runs all entries for one of these keys. Returns false if there is none. */
function run(map: readonly KeyEntry[], keys: readonly Key[], mode: 'down' | 'up'): boolean {
  const found = map.filter(
    ({ taste, tasten = [], modus = 'up' }) =>
      modus === mode && keys.some((key) => key === taste || tasten.includes(key)),
  );
  for (const { action } of found) action();
  return found.length > 0;
}

/** Lets scripts of the page listen to keys. */
export function setze_Tastenlistener(map: readonly KeyEntry[]): void {
  for (const mode of ['down', 'up'] as const)
    document.addEventListener(`key${mode}`, ({ code, keyCode }) => void run(map, [code, keyCode], mode));
}

const inRound = (action: () => void) => () => {
  if (state.input_erlaubt && state.spielAktiv) action();
};

// Unlike taps, the space bar and Enter also restart a round while the result is still being counted up.
const MAP: readonly KeyEntry[] = [
  { tasten: ['ArrowLeft'], modus: 'down', action: inRound(() => (state.keyLeft = true)) },
  { tasten: ['ArrowLeft'], modus: 'up', action: () => (state.keyLeft = false) },
  { tasten: ['ArrowRight'], modus: 'down', action: inRound(() => (state.keyRight = true)) },
  { tasten: ['ArrowRight'], modus: 'up', action: () => (state.keyRight = false) },
  { tasten: ['ArrowUp'], modus: 'down', action: inRound(() => (state.keyFaster = true)) },
  { tasten: ['ArrowUp'], modus: 'up', action: () => (state.keyFaster = false) },
  { tasten: ['Space', 'Enter'], modus: 'up', action: pressScreen },
];

/** Keys on desktop computers: they start and restart a round, and move the view ahead. */
export function hearGameKeys(game: RunningGame): void {
  game.hearKeys({
    press: (code) => run(MAP, [code], 'down'),
    release(code, cancelled) {
      // If a pause releases the key, it doesn't start anything.
      const map = cancelled ? MAP.filter(({ action }) => action !== pressScreen) : MAP;
      run(map, [code], 'up');
    },
  });
}
