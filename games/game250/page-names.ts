import { publish } from '../../platform/page-names.ts';
import { buttonLists } from './buttons.ts';
import type { FrameRate } from './frame-rate.ts';
import { kamera, move, ziele } from './rules/camera.ts';
import { entscheidung, keeperState } from './rules/goalkeeper.ts';
import { pointFlight } from './rules/score.ts';
import { spiel } from './rules/state.ts';
import { discState } from './rules/target-disc.ts';
import { hand } from './rules/tutorial.ts';
import { abrechnung } from './screens/result.ts';
import { currentScreen } from './world.ts';

const namesOf = <T extends object>(record: T) =>
  (Object.keys(record) as (keyof T & string)[]).filter((name) => !(name in window));

/** The game's state and what scripts of the page may call; what the browser calls by such a name stays the browser's. */
export function publishNames(rate: FrameRate, actions: Record<string, unknown>): void {
  publish(spiel, namesOf(spiel));
  // By what camera, goalkeeper and lesson are tuned, and the numbers of the result.
  publish(kamera, namesOf(kamera));
  publish(move, ['easeFaktor', 'autoWechselAktiv']);
  for (const [name, glide] of Object.entries(ziele))
    publish(glide, { [`${name}Ziel`]: 'ziel', [`${name}Float`]: 'float' });
  publish(entscheidung, namesOf(entscheidung));
  publish(pointFlight, namesOf(pointFlight));
  const { startY: _, startSkale: __, ...lesson } = hand;
  publish(hand, namesOf(lesson));
  const { zeit: ___, ...numbers } = abrechnung;
  publish(abrechnung, namesOf(numbers));
  publish(buttonLists, namesOf(buttonLists));
  publish(rate, ['fpsAkt', 'fpsMid', 'fpsMax']);
  publish(currentScreen, ['updateFunktion', 'anzeigenRenderer']);
  publish(keeperState, { torwartZeiger: 'zeiger', torwartFrame: 'torwartFrame' });
  publish(discState, { zeigerZielscheibe: 'zeiger' });
  for (const [name, action] of Object.entries(actions))
    if (!(name in window)) Object.assign(window, { [name]: action });
}
