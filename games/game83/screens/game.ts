import { fade } from '../../../kits/event-sheet/behaviours/fade.ts';
import { ScrollTo } from '../../../kits/event-sheet/behaviours/window.ts';
import type { Layer } from '../../../kits/event-sheet/scene/layer.ts';
import type { GameScreen } from '../../../kits/event-sheet/scene/screen.ts';
import type { Thing } from '../../../kits/event-sheet/scene/thing.ts';
import { cubic, quad } from '../../../platform/ease.ts';
import { publish } from '../../../platform/page-names.ts';
import { countGoal, matchIsOver, OPPONENT, type Side } from '../rules/globals.ts';
import { PlayedPoint } from '../rules/point.ts';
import { steering } from '../rules/steering.ts';
import { play, playMusic, stopMusic, type World } from '../world.ts';
import { glide, invite, kick } from './paddles.ts';
import { button, darkness, newScreen } from './parts.ts';
import { PausePanel } from './pause.ts';
import { showPuck } from './puck.ts';
import { showResult } from './result.ts';
import { TablePicture } from './table.ts';

/** Tint of the arcade during a match. It is darker than in the menus, so that the table stands out. */
const DIMMED = 0xa4a4c8;

/** The screen of one point. It is built again for each point of a match. */
export function game(world: World): GameScreen {
  const { globals, adverts } = world;
  const screen = newScreen('Game', DIMMED);
  const table = new TablePicture(world, screen);
  const layer = screen.layer('Game');
  const gui = screen.layer('GUI', { parallax: 0 });

  const point = new PlayedPoint(screen, globals, world.random, {
    hit(side, puck) {
      play(world, side === 'cpu' ? 'cpuc' : 'playerc', { speed: point.speed });
      kick(screen, point[side]);
      // The puck may still be fading in.
      if (puck.opacity < 100) fade(screen, puck, 0.1, { to: 100 });
      table.strike(side, side === 'player' ? puck : point.front);
    },
    // The sound of a faster puck is louder and higher.
    bounce: () => play(world, 'bounce', { speed: point.speed, rate: 0.9 + point.speed / 6000 }),
    corner: (frame) => table.flash(frame, point.front),
    goal(side) {
      countGoal(globals, side);
      goal(side);
    },
  });
  const { ball, player, cpu } = point;
  Object.assign(world, { ball, player, cpu, menu: undefined });
  // Scripts of the page find the state of play in these objects.
  publish(point, ['speed'], ball);
  publish(point, ['chase', 'heading'], cpu);
  for (const paddle of [player, cpu]) publish(point, ['frozen'], paddle);
  const ring = layer.picture('ballring', ball.x, ball.y, 30.5, 30.5, { opacity: 40 });
  showPuck(layer, ball);
  for (const paddle of [player, cpu]) layer.add(paddle);
  ball.opacity = 0;
  fade(screen, ball, 1.2, { to: 100 });
  screen.time.to(ring, { width: 236, height: 236 }, 1, { ease: quad.out });
  fade(screen, ring, 1, { remove: true });

  const shake = layer.picture('shake', 360, 640, 0, 0, { visible: false });
  const camera = shake.does(new ScrollTo(screen, shake, world.random));
  gui.picture('gamemode', 47, 58, 64, 64, { frame: globals.gamePlayer - 1 });

  const pause = new PausePanel(world, screen, point);
  const result = { behind: screen.layer('Cheer', { parallax: 0 }), words: screen.layer('Result', { parallax: 0 }) };
  const btnpause = button(world, screen, [gui, 'btnpause', 621, 54, 82, 82], () => pause.open());
  world.btnpause = btnpause;
  publish(pause, ['paused', 'state'], btnpause);
  screen.back = () => pause.back();
  screen.rule((seconds) => {
    const { touches } = screen;
    point.step(seconds, steering(touches.down, globals, point.frozen > 0 || touches.rests(btnpause)));
  });

  adverts.loadInterstitial();
  adverts.showBanner();
  if (globals.FirstPlay === 1) {
    fade(screen, darkness(screen, gui, 100), 0.4, { remove: true });
    globals.FirstPlay = 0;
    stopMusic(world);
  } else if (world.lastPoint) {
    const { scorer, paddles } = world.lastPoint;
    table.showChange(scorer);
    for (const side of ['player', 'cpu'] as const) glide(screen, layer, point[side], paddles[side]);
  }
  for (const paddle of globals.gamePlayer === 1 ? [player] : [player, cpu])
    invite(screen, table, paddle, () => pause.isPlay);
  play(world, 'start');
  playMusic(world);

  /** Shows the banner after `side` has conceded a goal. The banner of the last goal stays until the result appears. */
  function tell(side: Side): Thing {
    const banner = showBanner(screen, gui, side, globals.gamePlayer);
    if (!matchIsOver(globals)) fade(screen, banner, 0.2, { wait: 1.8 });
    return banner;
  }
  /** Celebrates a goal that `side` has conceded. Then the next point begins, or the result appears. */
  function goal(side: Side): void {
    pause.state = 'goal';
    const scorer = OPPONENT[side];
    // The puck drops into the slot behind the goal.
    fade(screen, ball, 0.05);
    table.letIn(side, ball.x);
    screen.wait(0.3, () => {
      table.update();
      const banner = tell(side);
      camera.shake(20, 0.4);
      table.celebrate(side);
      play(world, 'goal');
      if (matchIsOver(globals)) table.runLights(3);
      screen.wait(2, () => {
        if (!matchIsOver(globals)) {
          world.lastPoint = { scorer, paddles: { player, cpu } };
          world.go('Game');
          return;
        }
        fade(screen, banner, 0.4);
        table.showChange(scorer);
        screen.wait(1, () => {
          gameover();
        });
      });
    });
  }
  function gameover(): void {
    pause.state = 'gameover';
    showResult(world, screen, result, point);
  }
  world.point = {
    update: () => table.update(),
    goal: () => goal(globals.Goal || 'cpu'),
    goal2: () => void tell(globals.Goal || 'cpu'),
    gameover,
    popup: () => pause.open(),
  };
  return screen;
}

/** Shows who has scored when `side` has conceded. If the top player of two has scored, the banner is upside down. */
function showBanner(screen: GameScreen, gui: Layer, side: Side, players: number): Thing {
  const banner = gui.picture('goal', 360, 640, 206, 77, { opacity: 0, frame: side === 'cpu' ? 0 : 1 });
  banner.mirrored = banner.flipped = players === 2 && side === 'player';
  screen.time.to(banner, { width: 485, height: 179 }, 0.7, { ease: cubic.out });
  fade(screen, banner, 0.4, { to: 100 });
  return banner;
}
