import type { Layer } from '../../../kits/event-sheet/scene/layer.ts';
import type { GameScreen } from '../../../kits/event-sheet/scene/screen.ts';
import type { Thing } from '../../../kits/event-sheet/scene/thing.ts';
import { LEVEL_COUNT, leaderOf } from '../rules/levels.ts';
import { say, TEXT } from '../texts.ts';
import type { World } from '../world.ts';
import type { Buttons } from './buttons.ts';
import { write } from './lettering.ts';
import { keepInMenu, menuLayout } from './menu-layout.ts';
import { MonsterThing } from './monster-thing.ts';

const TILE = { width: 96, height: 108 };
const MONSTER = { y: 34, size: 0.66 };
const BADGE = { x: -30, y: -42 };
const STARS = [
  { x: -25, y: 45, size: 32 },
  { x: 25, y: 45, size: 32 },
  { x: 0, y: 48, size: 38 },
];
/** The place of each of these stars, counted from the left. The middle star is drawn last. */
const ORDER = [0, 2, 1];

/** By how many tiles each key moves the choice. */
const STEPS = {
  ArrowLeft: () => -1,
  ArrowRight: () => 1,
  ArrowUp: (columns: number) => -columns,
  ArrowDown: (columns: number) => columns,
};

/** Shows all levels, each with its monster and the stars that the player has won there. */
export function levelChoice(
  world: World,
  screen: GameScreen,
  layer: Layer,
  buttons: Buttons,
  choose: (level: number) => void,
): void {
  const { globals, stars } = world;
  const zoom = () => menuLayout(screen).zoom;
  const heading = write(layer, 'titletext', 0, 0, () => say(TEXT.pickLevel, globals.languageId), {
    scale: 0.56,
    most: 380,
    zoom,
  });
  keepInMenu(screen, heading, (menu) => menu.heading);

  let chosen = -1;
  const monsters: MonsterThing[] = [];
  const tiles = Array.from({ length: LEVEL_COUNT }, (_, level) => {
    const place = <T extends Thing>(thing: T, beside?: { x: number; y: number }) =>
      keepInMenu(screen, thing, (menu) => menu.tile(level), beside);
    const tile = place(buttons.add('level', [layer, 'tile', 0, 0, TILE.width, TILE.height], () => choose(level)));
    tile.index = level;
    const monster = place(layer.add(new MonsterThing(leaderOf(level), 0, 0)), { x: 0, y: MONSTER.y });
    monster.steps = level * 0.31;
    monsters.push(monster);
    place(layer.picture('badge', 0, 0, 42, 34), BADGE);
    const number = write(layer, 'bigtext', 0, 0, () => String(level + 1), { scale: 0.66, zoom });
    place(number, { ...BADGE, y: BADGE.y - 1 });
    for (const [i, { size, ...beside }] of STARS.entries())
      place(layer.picture('levelstar', 0, 0, size, size, { frame: ORDER[i]! < stars.of(level) ? 1 : 0 }), beside);
    return tile;
  });

  // The arrow keys move the choice from tile to tile. The chosen monster is larger.
  for (const [key, step] of Object.entries(STEPS))
    screen.keys.onPress(key, () => {
      const next = chosen + step(menuLayout(screen).columns);
      chosen = chosen < 0 ? 0 : Math.min(LEVEL_COUNT - 1, Math.max(0, next));
      for (const [level, tile] of tiles.entries()) tile.tint = level === chosen ? 0xffd84a : 0xffffff;
    });
  for (const key of ['Enter', 'Space'])
    screen.keys.onPress(key, () => {
      const tile = tiles[chosen];
      // The keys do nothing while the credits cover the tile.
      if (tile && buttons.at(tile) === tile) choose(chosen);
    });
  screen.rule((seconds) => {
    for (const [level, monster] of monsters.entries()) {
      monster.live(seconds);
      monster.size = MONSTER.size * zoom() * (level === chosen ? 1.3 : 1);
    }
  });
}
