import { publish } from '../../platform/page-names.ts';
import { sprites_2x } from './rules/atlas.ts';
import { addItem, itemsKette, resetItems } from './rules/items.ts';
import * as numberSafe from './rules/number-safe.ts';
import * as roadSections from './rules/road-sections.ts';
import { spiel } from './rules/state.ts';

/** What the page may call: the number safe, and what else can be built onto a pitch. */
const operations = { sprites_2x, addItem, itemsKette, resetItems, ...numberSafe, ...roadSections };

/** The game's state and operations under their own names; what the browser calls by such a name stays the browser's. */
export function publishNames(): void {
  publish(
    spiel,
    (Object.keys(spiel) as (keyof typeof spiel)[]).filter((name) => !(name in window)),
  );
  for (const [name, operation] of Object.entries(operations))
    if (!(name in window)) Object.assign(window, { [name]: operation });
}
