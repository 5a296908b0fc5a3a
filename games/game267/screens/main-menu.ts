import { spring } from '../../../kits/event-sheet/behaviours/spring.ts';
import { Anchor } from '../../../kits/event-sheet/behaviours/window.ts';
import { curtain } from '../../../kits/event-sheet/controls/curtain.ts';
import { Panel } from '../../../kits/event-sheet/controls/panel.ts';
import type { GameScreen } from '../../../kits/event-sheet/scene/screen.ts';
import { VEIL } from '../../../platform/veil.ts';
import { say, TEXT } from '../texts.ts';
import { playMusic, soundCheck, type World } from '../world.ts';
import { Buttons } from './buttons.ts';
import { write } from './lettering.ts';
import { levelChoice } from './level-choice.ts';
import { keepInMenu, menuLayout } from './menu-layout.ts';
import { newScreen } from './scenery.ts';

const CREDITS = ['MONSTER FOOTBALL', 'GAME, PICTURES AND SOUNDS', 'MADE FOR THIS COLLECTION', 'LETTERING: LILITA ONE'];

export function mainMenu(world: World): GameScreen {
  const { globals, stars } = world;
  const { screen } = newScreen(world, 'main_menu');
  stars.addOthers();
  world.match = undefined;
  screen.layer('dark', { fill: 0x12154a, opacity: 62 });
  const layer = screen.layer('main_menu');
  const buttons = new Buttons(world, screen);
  soundCheck(world);
  playMusic(world);

  const title = keepInMenu(screen, layer.picture('title', 0, 0, 250, 154), (menu) => menu.title);
  spring(screen, title, 0.7, 0.5);
  const sound = buttons.addSound([layer, 42, 42, 56]);
  sound.does(new Anchor(screen, sound, ['left', 'top']));
  const more = buttons.addMoreGames([layer, 408, 42, 98]);
  more.does(new Anchor(screen, more, ['right', 'top']));
  levelChoice(world, screen, layer, buttons, (level) =>
    leave(() => {
      globals.levelToPlay = level;
      world.go('level');
    }),
  );

  const panel = credits(world, screen, buttons);
  const open = buttons.add('credits', [layer, 'credits', 0, 0, 200, 52], () => panel.open());
  const caption = write(layer, 'bigtext', 0, 0, () => say(TEXT.credits, globals.languageId), {
    scale: 0.8,
    most: 140,
    zoom: () => menuLayout(screen).zoom,
  });
  for (const [thing, y] of [
    [open, 0],
    [caption, -2],
  ] as const)
    keepInMenu(screen, thing, (menu) => menu.credits, { x: 0, y });

  // While the credits close, they still count as open, because the player may have pressed the button twice.
  screen.back = () => (panel.layer.visible ? panel.close() : world.exit());
  const leave = curtain(screen, { colour: 0x12154a, opens: 0.25, closes: 0.2 });
  return screen;
}

function credits({ globals }: World, screen: GameScreen, buttons: Buttons): Panel {
  const panel = new Panel(screen, 'credits_panel', { dark: 100 * VEIL.alpha, colour: VEIL.colour });
  const { layer } = panel;
  const frame = layer.picture('panel', 225, 400, 380, 330);
  write(layer, 'titletext', 225, 252, () => say(TEXT.credits, globals.languageId), { scale: 0.9, most: 340 });
  CREDITS.forEach((line, i) => {
    write(layer, 'bigtextdark', 225, 330 + 40 * i, () => line, { most: 310, scale: i ? 0.75 : 1 });
  });
  buttons.add('back_to_menu', [layer, 'home', 225, 528, 84], () => panel.close());
  panel.closesBeside(frame);
  return panel;
}
