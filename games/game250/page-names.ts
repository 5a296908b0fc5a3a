import { publish } from '../../platform/page-names.ts';
import { setze_Tastenlistener } from './keys.ts';
import * as pageTools from './page-tools.ts';
import { type Frame, fahrer_states, sprites_2x } from './rules/atlas.ts';
import { kamera } from './rules/camera.ts';
import { entscheidung } from './rules/goalkeeper.ts';
import { addItem, itemsKette, resetItems } from './rules/items.ts';
import * as numberSafe from './rules/number-safe.ts';
import * as roadSections from './rules/road-sections.ts';
import { highscore_lesen, level_lesen, punkte_lesen, tore_lesen } from './rules/score.ts';
import { spiel } from './rules/state.ts';
import { abrechnung } from './screens/result.ts';
import { renderBalken } from './view/overlay.ts';
import * as road from './view/road.ts';
import { render_HQsprite } from './view/sprite-drawing.ts';

/** What the page may call: the score, the number safe, tools, and what else can be built onto a pitch. */
const operations = {
  ...{ level_lesen, punkte_lesen, tore_lesen, highscore_lesen },
  ...{ sprites_2x, fahrer_states, addItem, itemsKette, resetItems },
  setze_Tastenlistener,
  ...road,
  ...numberSafe,
  ...roadSections,
  ...pageTools,
};

/** What draws onto the running picture; the game knows itself from which file a frame comes. */
const drawing = (context: CanvasRenderingContext2D) => ({
  renderBalken: (frame: Frame, place: readonly [x: number, y: number, scale: number]) =>
    renderBalken(context, frame, place),
  render_HQsprite: (
    _image: unknown,
    frame: Frame,
    scale: number,
    ...place: [x: number, y: number, anchorX?: number, anchorY?: number, clipY?: number]
  ) => render_HQsprite(context, frame, scale, ...place),
});

const namesOf = <T extends object>(record: T) =>
  (Object.keys(record) as (keyof T & string)[]).filter((name) => !(name in window));

/** The game's state and operations under their own names; what the browser calls by such a name stays the browser's. */
export function publishNames(front: CanvasRenderingContext2D): void {
  publish(spiel, namesOf(spiel));
  // By what the camera and the goalkeeper are tuned, and the numbers of the result.
  publish(kamera, namesOf(kamera));
  publish(entscheidung, namesOf(entscheidung));
  const { zeit: _, ...numbers } = abrechnung;
  publish(abrechnung, namesOf(numbers));
  for (const [name, operation] of Object.entries({ ...operations, ...drawing(front) }))
    if (!(name in window)) Object.assign(window, { [name]: operation });
}
