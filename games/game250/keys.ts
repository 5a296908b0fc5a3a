import type { RunningGame } from '../../platform/running-game.ts';
import { simuliereVollbildKlick } from './buttons.ts';
import { spiel } from './rules/state.ts';

interface KeyEntry {
  tasten: readonly string[];
  modus: 'down' | 'up';
  action: () => void;
}

const inRound = (action: () => void) => () => {
  if (spiel.input_erlaubt && spiel.spielAktiv) action();
};

const MAP: readonly KeyEntry[] = [
  { tasten: ['ArrowLeft'], modus: 'down', action: inRound(() => (spiel.keyLeft = true)) },
  { tasten: ['ArrowLeft'], modus: 'up', action: () => (spiel.keyLeft = false) },
  { tasten: ['ArrowRight'], modus: 'down', action: inRound(() => (spiel.keyRight = true)) },
  { tasten: ['ArrowRight'], modus: 'up', action: () => (spiel.keyRight = false) },
  { tasten: ['ArrowUp'], modus: 'down', action: inRound(() => (spiel.keyFaster = true)) },
  { tasten: ['ArrowUp'], modus: 'up', action: () => (spiel.keyFaster = false) },
  { tasten: ['Space', 'Enter'], modus: 'up', action: () => spiel.input_erlaubt && simuliereVollbildKlick() },
];

/** On desktops: start and restart by key, and a look ahead. */
export function tasten_init(game: RunningGame): void {
  const run = (code: string, modus: KeyEntry['modus']) => {
    const found = MAP.filter((entry) => entry.modus === modus && entry.tasten.includes(code));
    for (const { action } of found) action();
    return found.length > 0;
  };
  game.hearKeys({ press: (code) => run(code, 'down'), release: (code) => void run(code, 'up') });
}
