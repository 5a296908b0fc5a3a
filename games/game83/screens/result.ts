import { fade } from '../../../kits/event-sheet/behaviours/fade.ts';
import { Rotate } from '../../../kits/event-sheet/behaviours/simple.ts';
import { Sine } from '../../../kits/event-sheet/behaviours/sine.ts';
import { FontText } from '../../../kits/event-sheet/scene/font-text.ts';
import type { Layer } from '../../../kits/event-sheet/scene/layer.ts';
import type { GameScreen } from '../../../kits/event-sheet/scene/screen.ts';
import { back } from '../../../platform/ease.ts';
import { reset } from '../rules/globals.ts';
import type { PlayedPoint } from '../rules/point.ts';
import { play, type World } from '../world.ts';
import { darkness, WIDTH } from './parts.ts';
import { CORNER_SPARKS, FOUNTAIN, throwSparks } from './sparks.ts';

const WON = 0;
const LOST = 1;

/** Rays and sparks for who has won. */
function cheer(world: World, screen: GameScreen, layer: Layer, y: number): void {
  const rays = layer.picture('rays', WIDTH / 2, y, 680, 680, { opacity: 0 });
  rays.does(new Rotate(rays, 24));
  fade(screen, rays, 0.5, { to: 75 });
  CORNER_SPARKS.forEach((name, i) => {
    const at = { x: 120 + 160 * i, y: y + (i % 2 ? 90 : -90) };
    screen.wait(0.25 + 0.3 * i, () => throwSparks(world, layer, name, at, { ...FOUNTAIN, spray: 180 }));
  });
}

/** The end of a match; a tap begins the next one with the same speeds. */
export function showResult(world: World, screen: GameScreen, layer: Layer, point: PlayedPoint): void {
  const { globals, adverts } = world;
  const together = globals.gamePlayer === 2;
  const bottomWon = globals.GoalCPU > globals.GoalPlayer;
  point.ball.timeScale = 0;
  point.frozen = true;
  fade(screen, darkness(screen, layer, 0), 0.4, { to: 70 });
  play(world, 'finish1');

  const banner = (y: number, frame: number) => {
    if (frame === WON) cheer(world, screen, layer, y);
    const thing = layer.picture('gameover', 360, y, 478, 94, { frame });
    thing.zoom = 0.6;
    screen.time.to(thing, { zoom: 1 }, 0.35, { ease: back.out });
    return thing;
  };
  if (together) {
    banner(820, bottomWon ? WON : LOST);
    const top = banner(460, bottomWon ? LOST : WON);
    top.mirrored = top.flipped = true;
  } else banner(640, bottomWon ? WON : LOST);
  const text = `${globals.GoalCPU}:${globals.GoalPlayer}`;
  layer.add(new FontText('finalscore', 360, together ? 640 : 736, { text, scale: 0.8 }));

  screen.wait(2, () => {
    if (!together) adverts.showInterstitial();
    const tap = layer.picture('tap', 360, together ? 948 : 840, 370, 66, { opacity: 40 });
    tap.does(new Sine(tap, 'opacity', { period: 1, magnitude: 40 }));
    // Not a finger that has steered until now and is lifted.
    const begun = new Set<number>();
    screen.touches.onStart(undefined, ({ id }) => begun.add(id));
    screen.touches.onTap(undefined, ({ id }) => {
      if (!begun.has(id)) return;
      reset(globals);
      world.go('Game');
    });
  });
}
