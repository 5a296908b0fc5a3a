import { loadText } from '../../../platform/images.ts';
import type { Load } from '../../../platform/loading.ts';
import type { LaterGroups } from '../later.ts';
import type { Services } from '../services.ts';
import type { Loading } from '../start.ts';
import { type Cup, type CupChoices, type Fonts, readSound, showInterstitial, soundCheck } from './cup.ts';
import { type Known, know } from './data-files.ts';
import type { CupScreen } from './parts/cup-screen.ts';
import { HostFrame } from './parts/host-frame.ts';
import { shirtFunctions } from './parts/shirt.ts';
import { afterTable } from './rules/next-screen.ts';
import { cupRules } from './rules/rules.ts';
import { newCupState } from './rules/state.ts';

export interface CupPlan<Own extends object> {
  /** How many numbers the player's history has. */
  counters: number;
  /** Whether the groups can be skipped. */
  skipsGroups?: boolean;
  /** Off for a game that also runs on a phone that is held upright. */
  asksToTurn?: boolean;
  /**
   * Columns of the texts in other languages. Those that have words for only a few screens are left to the page, which can
   * set `languageID`: nobody wants to read two languages on one screen.
   */
  languages?: Readonly<Record<string, number>>;
  fonts: Fonts;
  known: Known;
  choices(cup: Cup): CupChoices;
  /** Adds what the game's match keeps from screen to screen. */
  extend(cup: Cup, services: Services): Own;
  /** Further names on the page. */
  publish?(world: Cup & Own): void;
  screens: Record<string, (world: Cup & Own) => CupScreen>;
  first: string;
  load(loading: Loading<Cup & Own>): Load[][];
  /** What loads behind the first screen, and which of its groups a screen needs. */
  later?(loading: Loading<Cup & Own>): LaterGroups;
  needs?: Readonly<Record<string, readonly string[]>>;
}

/** Makes a screen the one that shows; what the last one has put on the page goes with that. */
export const begun =
  <World extends Cup>(make: (world: World) => CupScreen) =>
  (world: World) => {
    world.hostFrame.remove();
    const screen = make(world);
    world.shown = screen;
    return screen.begin();
  };

/** What all screens of a cup share, for a game or a test. */
export function newCup<Own extends object>(plan: CupPlan<Own>, services: Services): Cup & Own {
  const { random, store } = services;
  const state = newCupState();
  know(state, plan.known);
  const { counters, skipsGroups = false } = plan;
  const rules = cupRules(state, { random, store, counters, skipsGroups });
  const cup: Cup = {
    ...services,
    ...rules,
    fonts: plan.fonts,
    isOver: true,
    shown: undefined,
    hostFrame: new HostFrame(),
    file: (name: string) => loadText(name),
    // A game may do without a screen to which another leads.
    go: (name) => services.go(name in plan.screens ? name : 'mainMenu'),
    // They may ask the cup.
    choices: undefined as never,
  };
  cup.choices = plan.choices(cup);
  cup.functions.showInterstitial = () => showInterstitial(cup);
  cup.functions.checkSound = () => soundCheck(cup);
  Object.assign(cup.functions, shirtFunctions(cup));
  cup.functions.goNext = () => {
    const next = afterTable(cup);
    const name = next === 'match' ? cup.choices.intro : next;
    if (cup.shown) cup.shown.goTo(name);
    else cup.go(name);
  };
  state.appRated = store.read('appRated') === 'yes' ? 'yes' : 'no';
  readSound(cup);
  const world = Object.assign(cup, plan.extend(cup, services));
  return world;
}
