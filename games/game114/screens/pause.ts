import { asButton } from '../../../kits/event-sheet/controls/button.ts';
import { Panel } from '../../../kits/event-sheet/controls/panel.ts';
import type { GameScreen } from '../../../kits/event-sheet/scene/screen.ts';
import type { World } from '../world.ts';
import { SCREENS } from './screen-numbers.ts';
import { soundButton } from './sound-button.ts';

/** Holds the match: go on, sound, and home. */
export function pausePanel(world: World, screen: GameScreen, toMenu: () => void) {
  const { globals, sound, qorvela } = world;
  const panel = new Panel(screen, 'pause', { dark: 60, colour: 0x12154a });
  const { layer } = panel;
  const click = () => sound.play('click');
  layer.picture('pause', 427, 240, 400, 270);
  soundButton(world, screen, layer, 309, 232, 84);
  asButton(screen, layer.picture('play', 427, 232, 120, 128), () => close(), { click });
  asButton(screen, layer.picture('home', 545, 232, 84, 90), toMenu, { click });
  /** Whether it was open. */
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
