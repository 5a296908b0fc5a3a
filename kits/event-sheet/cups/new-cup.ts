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
  /** Number of counters in the player's history. */
  counters: number;
  /** Whether the player can skip the groups. */
  skipsGroups?: boolean;
  /** False for a game that also runs on a phone that is held upright. */
  asksToTurn?: boolean;
  /**
   * Columns of `gameTextArray` by language. Leave out a language that has words for only a few screens, because no
   * screen should mix two languages. A script of the page can still select it with `languageID`.
   */
  languages?: Readonly<Record<string, number>>;
  fonts: Fonts;
  known: Known;
  choices(cup: Cup): CupChoices;
  /** Adds the game's own state, which its screens share. */
  extend(cup: Cup, services: Services): Own;
  /** Publishes further global variables. */
  publish?(world: Cup & Own): void;
  screens: Record<string, (world: Cup & Own) => CupScreen>;
  first: string;
  load(loading: Loading<Cup & Own>): Load[][];
  /** Files that are loaded after the first screen has opened, and the groups of them that each screen needs. */
  later?(loading: Loading<Cup & Own>): LaterGroups;
  needs?: Readonly<Record<string, readonly string[]>>;
}

/** Opens a screen as the current one, and removes the host's frame from the last one. */
export const begun =
  <World extends Cup>(make: (world: World) => CupScreen) =>
  (world: World) => {
    world.hostFrame.remove();
    const screen = make(world);
    world.shown = screen;
    return screen.begin();
  };

/** Creates the state and services that all screens of a cup share, for a game or a test. */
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
    // A shared screen can lead to one that this game doesn't have.
    go: (name) => services.go(name in plan.screens ? name : 'mainMenu'),
    // Set below, because the choices may use the cup.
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
