import { publish } from '../../platform/page-names.ts';
import { zahlenSafe } from './rules/number-safe.ts';
import { s } from './rules/state.ts';

/** The game's state under its own names; what the browser calls by such a name stays the browser's. */
export function publishState(): void {
  const names = (Object.keys(s) as (keyof typeof s)[]).filter((name) => !(name in window));
  publish(s, names);
  publish({ zahlenSafe }, ['zahlenSafe']);
}
