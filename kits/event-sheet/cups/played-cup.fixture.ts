import { readFileSync } from 'node:fs';
import { seeded } from '../../../platform/random.ts';
import { testStore } from '../../../tools/bed/fakes.ts';
import type { GameScreen } from '../scene/screen.ts';
import { rehearsedServices } from '../services.ts';
import type { Pictures } from '../view/pictures.ts';
import { begun, type CupPlan, newCup } from './new-cup.ts';

export interface PlayedOptions {
  seed?: string;
  stored?: Record<string, string>;
  /** The folder with the data files. */
  files?: URL;
}

/** Plays a cup in a test, without a browser. Buttons are tapped by their numbers. */
export function playedCup<Own extends object>(plan: CupPlan<Own>, { seed = 'cup', stored, files }: PlayedOptions = {}) {
  const store = testStore(stored);
  let next: (() => GameScreen) | undefined;
  let screen: GameScreen;
  const left: string[] = [];
  const cup = newCup(plan, {
    ...rehearsedServices({
      pictures: { loadSheet: async () => undefined, frames: () => [] as unknown } as unknown as Pictures,
      random: seeded(seed),
    }),
    store,
    go: (name) => {
      next = () => begun(plan.screens[name]!)(cup);
    },
    exit: () => left.push('exit'),
  });
  cup.file = async (name) => (files ? readFileSync(new URL(name, files), 'utf8') : null);

  const step = () => {
    screen.step(1 / 60);
    if (!next) return;
    const make = next;
    next = undefined;
    screen = make();
  };
  const run = (seconds: number) => {
    for (let i = 0; i < Math.round(seconds * 60); i++) step();
  };
  const tap = (x: number, y: number) => {
    screen.touches.press({ id: 1, x, y });
    screen.touches.release({ id: 1, x, y }, false);
  };
  const press = (id: number, kind: 'buttons' | 'teams' = 'buttons') => {
    const button = cup.shown![kind].find(({ buttonId, shows }) => buttonId === id && shows);
    if (!button) throw new Error(`no button ${id} on ${screen.name}`);
    tap(button.seenAt.x, button.seenAt.y);
  };
  /** Opens a screen directly, without a button. */
  const open = (name: string) => {
    cup.go(name);
    screen = next!();
    next = undefined;
    run(1);
  };
  open(plan.first);
  return {
    cup,
    store,
    left,
    run,
    tap,
    press,
    open,
    get name() {
      return screen.name;
    },
    get screen() {
      return screen;
    },
    /** Taps a button, and runs the cup until another screen is open. Returns the name of that screen. */
    async leave(id: number): Promise<string> {
      const before = screen;
      press(id);
      for (let i = 0; i < 600 && screen === before; i++) step();
      run(1);
      // The screen `first` waits for data files, which can only arrive between two steps.
      for (let i = 0; i < 50 && screen.name === 'first'; i++) {
        await new Promise((done) => setTimeout(done, 0));
        run(0.5);
      }
      return screen.name;
    },
  };
}
