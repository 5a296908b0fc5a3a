import { asSwitch } from '../../../kits/event-sheet/controls/button.ts';
import type { Layer } from '../../../kits/event-sheet/scene/layer.ts';
import type { GameScreen } from '../../../kits/event-sheet/scene/screen.ts';
import type { Thing } from '../../../kits/event-sheet/scene/thing.ts';
import type { World } from '../world.ts';

/** The player's switch for music and sounds. */
export function soundButton(world: World, screen: GameScreen, layer: Layer, x: number, y: number, size: number): Thing {
  const { sound, qorvela } = world;
  const turn = (on: boolean) => {
    sound.silent = !on;
    qorvela.trackEventVolumeChange(on ? 1 : 0, on ? 1 : 0);
    if (on) sound.play('click');
  };
  return asSwitch(screen, layer.picture('sound', x, y, size, (size * 64) / 60), () => !sound.silent, turn);
}
