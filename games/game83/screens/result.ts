import { fade } from '../../../kits/event-sheet/behaviours/fade.ts';
import { Rotate } from '../../../kits/event-sheet/behaviours/simple.ts';
import { Sine } from '../../../kits/event-sheet/behaviours/sine.ts';
import { spring } from '../../../kits/event-sheet/behaviours/spring.ts';
import { FontText } from '../../../kits/event-sheet/scene/font-text.ts';
import type { Layer } from '../../../kits/event-sheet/scene/layer.ts';
import type { GameScreen } from '../../../kits/event-sheet/scene/screen.ts';
import { bounce } from '../../../platform/ease.ts';
import { screenOpened } from '../../../platform/pointers.ts';
import { reset, type Side } from '../rules/globals.ts';
import type { PlayedPoint } from '../rules/point.ts';
import { play, type World } from '../world.ts';
import { button, darkness, HEIGHT, WIDTH } from './parts.ts';
import { CORNER_SPARKS, FOUNTAIN, throwSparks } from './sparks.ts';

const WON = 0;
const LOST = 1;

/** Seconds from one firework to the next. */
const SALVO = 0.45;

/** Colour of the light behind a winner. It is the colour of the winner's paddle. */
const LIGHT = { player: 0xff8c00, cpu: 0xff1f50 } as const satisfies Record<Side, number>;

/** Light, rays and fireworks for the winner. */
function cheer(world: World, screen: GameScreen, layer: Layer, y: number, winner: Side): void {
  const rays = layer.picture('rays', WIDTH / 2, y, 680, 680, { opacity: 0, tint: LIGHT[winner], additive: true });
  rays.does(new Rotate(rays, 24));
  fade(screen, rays, 0.5, { to: 75 });
  const fire = (i: number) => {
    // With one player, fireworks appear above and below in turn. With two, only at the winner's end.
    const above = y === HEIGHT / 2 ? i % 2 === 0 : y < HEIGHT / 2;
    const at = { x: 110 + 500 * world.random(), y: y + (above ? -1 : 1) * (200 + 100 * world.random()) };
    throwSparks(world, layer, CORNER_SPARKS[i % 4]!, at, { ...FOUNTAIN, spray: 180 });
    screen.wait(SALVO, () => fire(i + 1));
  };
  screen.wait(0.25, () => fire(0));
}

/** Shows the result of a match. A tap begins the next match with the same speeds. */
export function showResult(
  world: World,
  screen: GameScreen,
  { behind, words }: { behind: Layer; words: Layer },
  point: PlayedPoint,
): void {
  const { globals, adverts } = world;
  const together = globals.gamePlayer === 2;
  const bottomWon = globals.GoalCPU > globals.GoalPlayer;
  point.ball.timeScale = 0;
  point.frozen = 1;
  fade(screen, darkness(screen, behind, 0), 0.4, { to: 70 });
  play(world, 'finish1');

  const banner = (side: Side, y: number, frame: number) => {
    const thing = words.picture('gameover', 360, y, 478, 94, { frame });
    if (frame === WON) {
      cheer(world, screen, behind, y, side);
      spring(screen, thing, 0.4, 0.4);
    } else {
      thing.place(360, y - 300);
      thing.opacity = 0;
      fade(screen, thing, 0.15, { to: 100 });
      screen.time.to(thing, { y }, 0.7, { ease: bounce.out });
    }
    return thing;
  };
  if (together) {
    banner('player', 820, bottomWon ? WON : LOST);
    const top = banner('cpu', 460, bottomWon ? LOST : WON);
    top.mirrored = top.flipped = true;
  } else {
    banner('player', 640, bottomWon ? WON : LOST);
    const hero = words.picture('hero', 360, 440, 300, 300, { frame: bottomWon ? WON : LOST });
    spring(screen, hero, 0, 0.45, 0.25);
    if (bottomWon) hero.does(new Sine(hero, 'y', { period: 0.9, magnitude: 9 }));
    else hero.does(new Sine(hero, 'angle', { period: 3, magnitude: 4 }));
  }
  const text = `${globals.GoalCPU}:${globals.GoalPlayer}`;
  const score = words.add(new FontText('finalscore', 360, together ? 640 : 736, { text, scale: 0.8 }));
  spring(screen, score, 0, 0.35, 0.3);

  screen.wait(2, () => {
    if (!together) adverts.showInterstitial();
    const tap = words.picture('tap', 360, together ? 948 : 840, 370, 66, { opacity: 40 });
    tap.does(new Sine(tap, 'opacity', { period: 1, magnitude: 40 }));
    screenOpened();
    // For phones without a back button.
    const btnback = button(world, screen, [words, 'btnback', 621, 1214, 110, 109], () => {
      reset(globals);
      world.go('Menu');
    });
    screen.touches.onTap(undefined, ({ from }) => {
      if (screen.touches.isOn(from, btnback)) return;
      reset(globals);
      world.go('Game');
    });
  });
}
