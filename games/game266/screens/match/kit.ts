import type { CupScreen } from '../../../../kits/event-sheet/cups/parts/cup-screen.ts';
import { kitColours } from '../../../../kits/event-sheet/cups/rules/kit-colours.ts';
import type { Layer } from '../../../../kits/event-sheet/scene/layer.ts';

/** Shows the shirt that a team wears in this match, at home or away. */
export function showKit({ cup }: CupScreen, layer: Layer, code: string, x: number, y: number, size: number): void {
  const { pattern, shirt, second } = kitColours(cup.state, code);
  const kind = size > 44 ? '_large' : '';
  layer.picture(`team_shirt_base${kind}`, x, y, size, size, { tint: shirt });
  layer.picture(`team_shirt${kind}`, x, y, size, size, { tint: second, frame: Math.max(0, pattern - 1) });
}
