import { publish } from '../../platform/page-names.ts';
import { buttonLists } from './buttons.ts';
import type { FrameRate } from './frame-rate.ts';
import { cameraViews, glides, move } from './rules/camera.ts';
import { decisions, keeperState } from './rules/goalkeeper.ts';
import { pointFlight } from './rules/score.ts';
import { state } from './rules/state.ts';
import { discState } from './rules/target-disc.ts';
import { hand } from './rules/tutorial.ts';
import { tally } from './screens/result.ts';
import { currentScreen } from './world.ts';

const namesOf = <T extends object>(record: T) =>
  (Object.keys(record) as (keyof T & string)[]).filter((name) => !(name in window));

/** Gives scripts of the page the game's state and functions. Names that the browser already uses keep their meaning. */
export function publishNames(rate: FrameRate, actions: Record<string, unknown>): void {
  publish(state, namesOf(state));
  // Settings of the camera, the goalkeeper and the tutorial, and the numbers of the result.
  publish(cameraViews, namesOf(cameraViews));
  publish(move, ['easeFaktor', 'autoWechselAktiv']);
  for (const [name, glide] of Object.entries(glides))
    publish(glide, { [`${name}Ziel`]: 'target', [`${name}Float`]: 'float' });
  publish(decisions, namesOf(decisions));
  publish(pointFlight, namesOf(pointFlight));
  const { startY: _, startScale: __, ...lesson } = hand;
  publish(hand, namesOf(lesson));
  const { time: ___, ...numbers } = tally;
  publish(tally, namesOf(numbers));
  publish(buttonLists, namesOf(buttonLists));
  publish(rate, ['fpsAkt', 'fpsMid', 'fpsMax']);
  publish(currentScreen, ['updateFunktion', 'anzeigenRenderer']);
  publish(keeperState, { torwartZeiger: 'record', torwartFrame: 'torwartFrame' });
  publish(discState, { zeigerZielscheibe: 'record' });
  for (const [name, action] of Object.entries(actions))
    if (!(name in window)) Object.assign(window, { [name]: action });
}
