import type { Layer } from '../../scene/layer.ts';
import type { Thing } from '../../scene/thing.ts';
import type { Cup } from '../cup.ts';
import { kitColours } from '../rules/kit-colours.ts';
import { TEAM } from '../rules/state.ts';

/** Ends of the pictures' names, by how large they are shown. */
export type ShirtSize = '' | '_small' | '_large';

/** A team's home shirt, in two sprites that take its colours. The lower one is answered: the upper one goes along. */
export function putShirt(
  { state }: Pick<Cup, 'state'>,
  layer: Layer,
  team: () => number,
  [x, y, size]: readonly [x: number, y: number, size: number],
  kind: ShirtSize = size > 44 ? '_large' : '',
): Thing {
  const base = layer.picture(`team_shirt_base${kind}`, x, y, size, size);
  const pattern = layer.picture(`team_shirt${kind}`, x, y, size, size);
  let worn = '';
  const wear = () => {
    const code = String(state.teamsArray.at(team(), TEAM.home));
    if (code !== worn) {
      worn = code;
      const { pattern: number, shirt, second } = kitColours(state, code);
      base.tint = shirt;
      pattern.tint = second;
      pattern.frame = Math.max(0, number - 1);
    }
    const { x, y, opacity, visible, zoom, angle } = base;
    Object.assign(pattern, { x, y, opacity, visible, zoom, angle });
  };
  pattern.does({ follow: wear });
  wear();
  return base;
}
