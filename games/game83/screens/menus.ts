import { fade } from '../../../kits/event-sheet/behaviours/fade.ts';
import { showPage, slide } from '../../../kits/event-sheet/behaviours/pages.ts';
import { spring } from '../../../kits/event-sheet/behaviours/spring.ts';
import { curtain } from '../../../kits/event-sheet/controls/curtain.ts';
import { Functions } from '../../../kits/event-sheet/flow/functions.ts';
import type { GameScreen } from '../../../kits/event-sheet/scene/screen.ts';
import { type Pace, reset, setPace } from '../rules/globals.ts';
import { playMusic, type ScreenName, type World } from '../world.ts';
import { button, DARK, darkness, menuTable, newScreen, toggles } from './parts.ts';

const MAIN_PAGE = 360;
const SETTINGS_PAGE = 1080;
/** A page that is this many pixels from its place begins to fade. At twice the distance it is invisible. */
const AWAY = 340;

/** Resets the match, and starts the banner and the music. Call it when a menu opens. */
function begin(world: World): void {
  reset(world.globals);
  Object.assign(world, { ball: undefined, player: undefined, cpu: undefined, btnpause: undefined, point: undefined });
  world.adverts.loadBanner();
  world.adverts.placeBanner();
  playMusic(world);
}

/** Returns a function that leaves the menu. It works only once, however often the player taps. */
function exits(world: World, screen: GameScreen) {
  const leave = curtain(screen, { colour: DARK });
  const fader = darkness(screen, screen.layer('Fade', { parallax: 0 }), 0);
  world.menu = {
    sFade() {
      fader.opacity = 100;
      fade(screen, fader, 0.4);
    },
    eFade: () => void fade(screen, fader, 0.3, { to: 100 }),
  };
  return (next: ScreenName, prepare?: () => void) => {
    if (leave(() => world.go(next))) prepare?.();
  };
}

export function menu(world: World): GameScreen {
  const screen = newScreen('Menu');
  menuTable(screen.layer('Background', { parallax: 0 }));
  const page = screen.layer('Menu');
  const settings = screen.layer('Settings');
  const leave = exits(world, screen);
  begin(world);

  const title = page.picture('gametitle', 358, 325, 859, 738);
  spring(screen, title, 0.75, 0.6);
  const choose = (players: number, next: ScreenName) => () =>
    leave(next, () => {
      world.globals.gamePlayer = players;
    });
  button(world, screen, [page, 'btn1player', 360, 684, 603, 232], choose(1, '1Player'));
  button(world, screen, [page, 'btn2player', 360, 860, 603, 232], choose(2, '2Player'));
  button(world, screen, [page, 'btnexit', 544, 1060, 207, 205], () => world.exit());
  screen.back = () => world.exit();

  // 0: the page rests. 1: it slides to the settings. 2: it slides back.
  let scroll = 0;
  button(world, screen, [page, 'btnset', 176, 1060, 207, 205], () => {
    if (scroll !== 0) return;
    screen.wait(0.2, () => {
      scroll = 1;
    });
  });
  settings.picture('tsettings', 1080, 421, 575, 131);
  settings.picture('setboard', 1065, 684, 600, 356);
  settings.picture('oset', 1125, 676, 360, 269);
  toggles(world, screen, settings, 877, [582, 678, 774]);
  button(world, screen, [settings, 'btnback', 1288, 1060, 207, 205], () => {
    if (scroll !== 1) return;
    screen.wait(0.2, () => {
      scroll = 2;
    });
    screen.wait(1.2, () => {
      scroll = 0;
    });
  });
  const pages = [
    [page, MAIN_PAGE],
    [settings, SETTINGS_PAGE],
  ] as const;
  screen.rule(() => {
    const { view } = screen;
    if (scroll !== 0) view.x = slide(view.x, scroll === 1 ? SETTINGS_PAGE : MAIN_PAGE);
    showPage(pages, view.x, AWAY);
  });
  return screen;
}

/** A menu with a heading and three speeds. */
function paces(world: World, name: string, heading: [string, number, number], list: [Pace, number][]): GameScreen {
  const screen = newScreen(name);
  const page = screen.layer('Menu');
  const leave = exits(world, screen);
  begin(world);
  menuTable(page);
  page.picture('gametitle', 358, 256, 859, 738);
  page.picture(heading[0], 360, 571, heading[1], heading[2]);
  const functions = new Functions(Object.fromEntries(list.map(([pace]) => [pace, () => setPace(world.globals, pace)])));
  for (const [pace, y] of list)
    button(world, screen, [page, `btn${pace}`, 360, y, 603, 232], () => leave('Game', () => functions.call(pace)));
  const back = () => leave('Menu');
  button(world, screen, [page, 'btnback', 568, 1204, 155, 154], back);
  screen.back = back;
  return screen;
}

export const onePlayer = (world: World) =>
  paces(
    world,
    '1Player',
    ['tdifficulty', 496, 176],
    [
      ['easy', 721],
      ['medium', 889],
      ['hard', 1049],
    ],
  );

export const twoPlayers = (world: World) =>
  paces(
    world,
    '2Player',
    ['tspeed', 681, 244],
    [
      ['slow', 721],
      ['smedium', 888],
      ['fast', 1056],
    ],
  );
