import { Sine } from '../../../kits/event-sheet/behaviours/sine.ts';
import type { GameScreen } from '../../../kits/event-sheet/scene/screen.ts';
import { setFullScreen } from '../../../platform/full-screen.ts';
import { NEEDS } from '../assets.ts';
import type { World } from '../world.ts';
import { BUTTON, Buttons } from './buttons.ts';
import { Stage } from './stage.ts';

const LOGO = { w: 1024, h: 437 };

/** Shows the title while the menu loads, then a button to begin. */
export function loading(world: World): GameScreen {
  const { globals, sound } = world;
  const stage = new Stage(world, 'Loading');
  const gui = stage.screen.layer('Gui');
  stage.keep(gui.picture('game_icon', 0, 0, LOGO.w, LOGO.h), ({ cx, cy }) => [cx, cy - 100]);
  const loaded = () => world.loaded(NEEDS.Menu);
  const isReady = () => loaded() >= 1;
  const progress = () => `Loading-${isReady() ? 100 : Math.min(99, Math.round(loaded() * 100))}%`;
  stage.keep(stage.write(gui, 'top_score_font', progress, { scale: 0.75 }), ({ cx, cy }) => [cx, cy + 200]);
  const start = new Buttons(stage, gui).add(
    'button_start',
    ({ cx, bottom, gap }) => [cx, isReady() ? bottom - (BUTTON.h + gap) : bottom + BUTTON.h + gap],
    () => {
      sound.play('game_music', { loop: true, tag: 'Music' });
      globals.Fullscreen = 1;
      setFullScreen(true);
      stage.leave('Menu');
    },
    { sound: '', onRelease: true, answers: isReady },
  );
  start.does(new Sine(start, 'size', { period: 1.4, magnitude: 14 }));
  stage.screen.back = () => world.exit();
  return stage.open();
}
