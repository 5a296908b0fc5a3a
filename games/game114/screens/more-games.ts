import { asButton } from '../../../kits/event-sheet/controls/button.ts';
import type { Layer } from '../../../kits/event-sheet/scene/layer.ts';
import type { GameScreen } from '../../../kits/event-sheet/scene/screen.ts';
import type { Thing } from '../../../kits/event-sheet/scene/thing.ts';
import type { World } from '../world.ts';

/** The host's button for its other games. It is hidden if the host has no picture for it. */
export function moreGames(
  { qorvela, sound }: World,
  screen: GameScreen,
  layer: Layer,
  ...[x, y, width, height]: [x: number, y: number, width: number, height: number]
): Thing {
  const button = layer.picture('moreGamesButton', x, y, width, height);
  button.visible = qorvela.GetMoreGamesButtonImage !== '';
  return asButton(screen, button, () => qorvela.openMoreGames(), { click: () => sound.play('click') });
}
