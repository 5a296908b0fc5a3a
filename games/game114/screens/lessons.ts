import { Panel } from '../../../kits/event-sheet/controls/panel.ts';
import type { GameScreen } from '../../../kits/event-sheet/scene/screen.ts';
import type { Play } from '../match/play.ts';
import type { World } from '../world.ts';
import { SCREENS } from './screen-numbers.ts';

/** In the first match of a tournament, a picture explains the first shot, and another one the first save. */
export function lessons(world: World, screen: GameScreen, play: Play) {
  const { globals, run, sound, qorvela } = world;
  const panel = new Panel(screen, 'tutorial', { dark: 55, colour: 0x12154a });
  const picture = panel.layer.picture('tutorial', 427, 240, 440, 300);
  const teach = (frame: number) => {
    globals.pause = 1;
    picture.frame = frame;
    qorvela.trackScreen(SCREENS.lesson, 'Tutorial');
    panel.open();
  };
  /** Closes the lesson. Returns whether it was open. */
  const close = () => {
    if (!panel.isOpen) return false;
    sound.play('click');
    panel.close(() => {
      globals.pause = 0;
    });
    return true;
  };
  // A player who has a best score knows how to play.
  const isNew = globals.match === 0 && globals.bestScore === 0;
  const { ours, theirs } = run.series;
  let taught = isNew ? theirs.length + ours.length : 2;
  screen.rule(() => {
    if (taught < 2 && globals.pause === 0 && taught === (play.isOurs ? 0 : 1)) teach(taught++);
  });
  screen.touches.onTap(undefined, () => close());
  return { close, isOpen: () => panel.layer.visible };
}
