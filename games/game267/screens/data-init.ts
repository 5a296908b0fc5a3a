import { curtain } from '../../../kits/event-sheet/controls/curtain.ts';
import type { GameScreen } from '../../../kits/event-sheet/scene/screen.ts';
import { NEEDS } from '../assets.ts';
import { say, TEXT } from '../texts.ts';
import { soundCheck, type World } from '../world.ts';
import { Filling } from './filling.ts';
import { write } from './lettering.ts';
import { newScreen } from './scenery.ts';

const BAR = { x: 95, width: 260 };

/** The loading screen, which is visible until the files of the menu are loaded. */
export function dataInit(world: World): GameScreen {
  const { screen } = newScreen(world, 'data_init');
  soundCheck(world);
  world.adverts.loadInterstitial();
  screen.layer('dark', { fill: 0x12154a, opacity: 45 });
  const layer = screen.layer('loader');
  layer.picture('title', 225, 290, 400, 246);
  layer.picture('slot', 225, 470, 276, 36);
  const bar = layer.add(new Filling(BAR.x, 470, 20));
  write(layer, 'bigtext', 225, 520, () => say(TEXT.pleaseWait, world.globals.languageId), { scale: 0.8 });
  const leave = curtain(screen, { colour: 0x12154a, opens: 0.2, closes: 0.25 });
  screen.rule(() => {
    const loaded = world.loaded(NEEDS.main_menu);
    bar.width = BAR.width * loaded;
    if (loaded === 1) leave(() => world.go('main_menu'));
  });
  return screen;
}
