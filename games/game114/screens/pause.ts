import { asButton } from '../../../kits/event-sheet/controls/button.ts';
import { Panel } from '../../../kits/event-sheet/controls/panel.ts';
import type { GameScreen } from '../../../kits/event-sheet/scene/screen.ts';
import { VEIL } from '../../../platform/veil.ts';
import type { World } from '../world.ts';
import { SCREENS } from './screen-numbers.ts';
import { soundButton } from './sound-button.ts';

/** The panel of a paused match, with buttons for the menu, the sound, and continuing. */
export function pausePanel(world: World, screen: GameScreen, toMenu: () => void) {
  const { globals, sound, qorvela } = world;
  const panel = new Panel(screen, 'pause', { dark: 100 * VEIL.alpha, colour: VEIL.colour });
  const { layer } = panel;
  const click = () => sound.play('click');
  layer.picture('pause', 427, 240, 400, 270);
  asButton(screen, layer.picture('home', 306, 256, 84, 90), toMenu, { click });
  soundButton(world, screen, layer, 406, 256, 84);
  asButton(screen, layer.picture('play', 528, 256, 120, 128), () => close(), { click });
  /** Closes the panel. Returns whether it was open. */
  const close = () => {
    if (!panel.isOpen) return false;
    panel.close(() => {
      globals.pause = 0;
    });
    return true;
  };
  const hold = () => {
    if (layer.visible) return;
    qorvela.trackScreen(SCREENS.pause, 'Pause');
    panel.open();
  };
  const open = () => {
    if (globals.pause !== 0) return;
    globals.pause = 1;
    hold();
  };
  return { open, hold, close };
}
