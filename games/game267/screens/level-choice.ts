import type { Layer } from '../../../kits/event-sheet/scene/layer.ts';
import type { GameScreen } from '../../../kits/event-sheet/scene/screen.ts';
import type { Thing } from '../../../kits/event-sheet/scene/thing.ts';
import { LEVEL_COUNT, leaderOf } from '../rules/levels.ts';
import { say, TEXT } from '../texts.ts';
import type { World } from '../world.ts';
import type { Buttons } from './buttons.ts';
import { write } from './lettering.ts';
import { MonsterThing } from './monster-thing.ts';

const TILE = { width: 96, height: 108, columns: 4, left: 72, top: 226, across: 102, down: 112 };
const HEADING = 156;
const MONSTER = { y: 34, size: 0.66 };
const STARS = [
  { x: -25, y: 45, size: 32 },
  { x: 25, y: 45, size: 32 },
  { x: 0, y: 48, size: 38 },
];
/** The star of each place, from the left. */
const ORDER = [0, 2, 1];
/** The share of what a tall window shows more that comes above each row. */
const SPREAD = 0.17;

const STEPS = { ArrowLeft: -1, ArrowRight: 1, ArrowUp: -TILE.columns, ArrowDown: TILE.columns };

/** All levels at once, each with the monster that waits there and the stars won. */
export function levelChoice(
  world: World,
  screen: GameScreen,
  layer: Layer,
  buttons: Buttons,
  choose: (level: number) => void,
): void {
  const { globals, stars } = world;
  /** Rows move apart in a tall window. */
  const inRow = <T extends Thing>(thing: T, row: number): T => {
    const { x, y } = thing;
    thing.does({ follow: () => thing.place(x, y - SPREAD * row * screen.seen.y) });
    return thing;
  };
  const heading = () => say(TEXT.pickLevel, globals.languageId);
  inRow(write(layer, 'titletext', 225, HEADING, heading, { scale: 0.56, most: 380 }), 0.5);

  const monsters: MonsterThing[] = [];
  const tiles = Array.from({ length: LEVEL_COUNT }, (_, level) => {
    const row = Math.floor(level / TILE.columns);
    const x = TILE.left + (level % TILE.columns) * TILE.across;
    const y = TILE.top + row * TILE.down;
    const place = <T extends Thing>(thing: T) => inRow(thing, row + 1);
    const tile = place(buttons.add('level', [layer, 'tile', x, y, TILE.width, TILE.height], () => choose(level)));
    tile.index = level;
    const monster = place(layer.add(new MonsterThing(leaderOf(level), x, y + MONSTER.y, MONSTER.size)));
    monster.steps = level * 0.31;
    monsters.push(monster);
    place(layer.picture('badge', x - 30, y - 42, 42, 34));
    place(write(layer, 'bigtext', x - 30, y - 43, () => String(level + 1), { scale: 0.66 }));
    for (const [i, { x: dx, y: dy, size }] of STARS.entries()) {
      const frame = ORDER[i]! < stars.of(level) ? 1 : 0;
      place(layer.picture('levelstar', x + dx, y + dy, size, size, { frame }));
    }
    return tile;
  });

  // With the keys one goes from tile to tile; the chosen monster stands out.
  let chosen = -1;
  for (const [key, step] of Object.entries(STEPS))
    screen.keys.onPress(key, () => {
      chosen = chosen < 0 ? 0 : Math.min(LEVEL_COUNT - 1, Math.max(0, chosen + step));
      for (const [level, monster] of monsters.entries()) {
        monster.size = MONSTER.size * (level === chosen ? 1.3 : 1);
        tiles[level]!.tint = level === chosen ? 0xffd84a : 0xffffff;
      }
    });
  for (const key of ['Enter', 'Space']) screen.keys.onPress(key, () => chosen >= 0 && choose(chosen));
  screen.rule((seconds) => {
    for (const monster of monsters) monster.live(seconds);
  });
}
