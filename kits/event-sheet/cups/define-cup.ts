import { publish } from '../../../platform/page-names.ts';
import { playerLanguage } from '../../../shell/language.ts';
import { publishFunctions } from '../flow/functions.ts';
import { defineGame } from '../start.ts';
import type { Cup } from './cup.ts';
import { readLeague } from './data-files.ts';
import { begun, type CupPlan, newCup } from './new-cup.ts';
import { HEIGHT, WIDTH } from './parts/cup-screen.ts';
import type { CupState } from './rules/state.ts';
import { wrongOrientation } from './screens/wrong-orientation.ts';

/** Publishes the cup's state and functions as global variables, except `history`: the browser uses that name. */
function publishCup(cup: Cup): void {
  const names = (Object.keys(cup.state) as (keyof CupState)[]).filter((name) => name !== 'history');
  publish(cup.state, names);
  const { functions } = cup;
  publishFunctions(functions);
  // Scripts of hosts use two spellings of this name.
  publishFunctions({ findPlacementIntheGroup: (team: number) => functions.findPlacementInTheGroup(team) });
  /** Buttons that can be pressed now, and the buttons of the teams. */
  const buttons = {
    get menubutton() {
      return cup.shown?.open ?? [];
    },
    get teambutton() {
      return cup.shown?.teams ?? [];
    },
  };
  publish(buttons, ['menubutton', 'teambutton']);
}

/** Runs a cup as the game of this page. */
export function defineCup<Own extends object>(plan: CupPlan<Own>): void {
  defineGame<Cup & Own>({
    width: WIDTH,
    height: HEIGHT,
    // The background fills windows of every shape.
    most: { width: Infinity, height: Infinity },
    ...(plan.asksToTurn === false ? {} : { held: { way: 'landscape', ask: wrongOrientation } }),
    world(services) {
      const world = newCup(plan, services);
      world.state.languageID = plan.languages?.[playerLanguage()] ?? 0;
      return world;
    },
    publish(world) {
      publishCup(world);
      plan.publish?.(world);
    },
    load(loading) {
      if (plan.first === 'first') loading.world.early = readLeague(loading.world);
      return plan.load(loading);
    },
    screens: Object.fromEntries(Object.entries(plan.screens).map(([name, make]) => [name, begun(make)])),
    first: plan.first,
    later: plan.later,
    needs: plan.needs,
  });
}
