import { spring } from '../../../kits/event-sheet/behaviours/spring.ts';
import { Anchor } from '../../../kits/event-sheet/behaviours/window.ts';
import { curtain } from '../../../kits/event-sheet/controls/curtain.ts';
import { Panel } from '../../../kits/event-sheet/controls/panel.ts';
import type { GameScreen } from '../../../kits/event-sheet/scene/screen.ts';
import { LEVEL_COUNT, leaderOf } from '../rules/levels.ts';
import { say, TEXT } from '../texts.ts';
import { playMusic, soundCheck, type World } from '../world.ts';
import { Buttons } from './buttons.ts';
import { write } from './lettering.ts';
import { MonsterThing } from './monster-thing.ts';
import { newScreen } from './scenery.ts';

const TILE = { width: 96, height: 108, columns: 4, left: 72, top: 232, across: 102, down: 114 };
const MONSTER_SIZE = 0.66;
const CREDITS = ['MONSTER FOOTBALL', 'GAME, PICTURES AND SOUNDS', 'MADE FOR THIS COLLECTION', 'LETTERING: LILITA ONE'];

/** All levels at once, each with the monster that waits there and the stars won. */
export function mainMenu(world: World): GameScreen {
  const { globals, stars } = world;
  const { screen } = newScreen(world, 'main_menu');
  screen.layer('dark', { fill: 0x12154a, opacity: 62 });
  const layer = screen.layer('main_menu');
  const buttons = new Buttons(world, screen);
  const language = () => globals.languageId;
  soundCheck(world);
  playMusic(world);

  const title = layer.picture('title', 225, 70, 250, 154);
  // Where a tall window shows more, it stands between its edge and the levels.
  title.does({ follow: () => title.place(225, 70 + 0.4 * screen.seen.y) });
  spring(screen, title, 0.7, 0.5);
  const sound = buttons.addSound([layer, 42, 42, 56]);
  sound.does(new Anchor(screen, sound, ['left', 'top']));
  write(layer, 'titletext', 225, 160, () => say(TEXT.pickLevel, language()), { scale: 0.56, most: 380 });

  const monsters: MonsterThing[] = [];
  for (let level = 0; level < LEVEL_COUNT; level++) {
    const x = TILE.left + (level % TILE.columns) * TILE.across;
    const y = TILE.top + Math.floor(level / TILE.columns) * TILE.down;
    const button = buttons.add('level', [layer, 'tile', x, y, TILE.width, TILE.height], () => {
      leave(() => {
        globals.levelToPlay = level;
        world.go('level');
      });
    });
    button.index = level;
    const monster = layer.add(new MonsterThing(leaderOf(level), x, y + 34, MONSTER_SIZE));
    monster.steps = level * 0.31;
    monsters.push(monster);
    layer.picture('badge', x - 30, y - 42, 42, 34);
    write(layer, 'bigtext', x - 30, y - 43, () => String(level + 1), { scale: 0.66 });
    for (const i of [0, 2, 1]) {
      const star = layer.picture(
        'levelstar',
        x + (i - 1) * 25,
        y + (i === 1 ? 48 : 45),
        i === 1 ? 38 : 32,
        i === 1 ? 38 : 32,
      );
      star.does({
        follow() {
          star.frame = i < stars.of(level) ? 1 : 0;
        },
      });
    }
  }
  screen.rule((seconds) => {
    for (const monster of monsters) monster.live(seconds);
  });

  const panel = new Panel(screen, 'credits_panel');
  const credits = buttons.add('credits', [layer, 'credits', 225, 772, 170, 44], () => panel.open());
  credits.does(new Anchor(screen, credits, ['bottom']));
  const caption = write(layer, 'bigtext', 225, 770, () => say(TEXT.credits, language()), { scale: 0.8, most: 140 });
  caption.does(new Anchor(screen, caption, ['bottom']));
  panel.layer.picture('panel', 225, 400, 380, 330);
  write(panel.layer, 'titletext', 225, 248, () => say(TEXT.credits, language()), { scale: 0.8, most: 340 });
  CREDITS.forEach((line, i) => {
    write(panel.layer, 'bigtextdark', 225, 320 + 44 * i, () => line, { most: 310, scale: i ? 0.75 : 1 });
  });
  const close = buttons.add('back_to_menu', [panel.layer, 'home', 225, 540, 84], () => panel.close());
  panel.closesBeside(close);

  screen.back = () => (panel.isOpen ? panel.close() : world.exit());
  const leave = curtain(screen, { colour: 0x12154a, opens: 0.25, closes: 0.2 });
  return screen;
}
