/*
 * Runs a try, from the first kick to the landing. Touches that reach the ball become kicks, which
 * raise the score. A rule moves the field on in each step while play is running, and passes hits
 * to the effects, the sounds and the end of the try. The rules modules change the score in the
 * shared globals, and the score's text is copied from there.
 */
import { gleam } from '../../../kits/event-sheet/behaviours/gleam.ts';
import { Anchor } from '../../../kits/event-sheet/behaviours/window.ts';
import type { Point } from '../../../kits/event-sheet/geometry/angles.ts';
import { FontText } from '../../../kits/event-sheet/scene/font-text.ts';
import type { Layer } from '../../../kits/event-sheet/scene/layer.ts';
import type { GameScreen } from '../../../kits/event-sheet/scene/screen.ts';
import type { Thing } from '../../../kits/event-sheet/scene/thing.ts';
import { cubic } from '../../../platform/ease.ts';
import { Field, FLOOR, type Hit } from '../rules/field.ts';
import { endTry, scoreTouch } from '../rules/tries.ts';
import { ENLARGED } from '../views.ts';
import type { World } from '../world.ts';
import type { Buttons } from './buttons.ts';
import { Effects, squash } from './effects.ts';
import { Hint } from './hint.ts';
import { Result } from './result.ts';

const SHADOW = { width: 274, height: 30 };
/** Below this speed, in pixels a second, the ball makes no sound when it hits something. */
const SOFT = 160;
/** The crowd reacts to the end of a try with at least this score. */
const FEAT = 5;

/** The ball, the score above it, and the button that leads back to the menu. */
export class Play {
  /**
   * Stays true once play has begun, also between tries. The way back to the menu is
   * `world.restart`.
   */
  running = false;
  private readonly layer: Layer;
  private readonly ballLayer: Layer;
  private readonly field: Field;
  private readonly effects: Effects;
  private readonly hint: Hint;
  private readonly result: Result;
  private readonly shadow: Thing;
  private readonly score: FontText;
  private readonly backbutton: Thing;
  /**
   * The view that was last fitted, compared by identity. It is undefined at first, so the first
   * step of play fits everything.
   */
  private seen: GameScreen['seen'] | undefined;

  constructor(
    private readonly world: World,
    private readonly screen: GameScreen,
    buttons: Buttons,
  ) {
    this.field = new Field(world.random);
    const { ball } = this.field;
    this.effects = new Effects(screen, screen.layer('effects'), world.random);
    const layer = screen.layer('game', { visible: false });
    this.layer = layer;
    const ballLayer = screen.layer('ball', { visible: false });
    this.ballLayer = ballLayer;
    this.shadow = ballLayer.picture('ballshadow', 425, 1166, SHADOW.width, SHADOW.height);
    this.score = layer.add(new FontText('sfscore', 360, 102));
    this.result = new Result(screen, layer, this.score);
    ballLayer.add(ball);
    gleam(ballLayer, 'ballgleam', ball);
    this.hint = new Hint(world, ball, ballLayer);
    this.backbutton = buttons.add([layer, 'backbutton', 50, 50, 100, 100], () => this.leave());
    this.backbutton.does(new Anchor(screen, this.backbutton, ['left', 'top']));
    // A kick wins over a button: where the ball covers a button, the same touch must not press it
    // too.
    buttons.covered = (touch) => this.reaches(touch);
    screen.touches.onStart(undefined, (touch) => {
      if (this.reaches(touch)) this.kick();
    });
    screen.rule((seconds) => this.step(seconds));
  }

  /**
   * Also starts a new try during play. The score shows at once, but the ball's layer waits for
   * `showBall`, because the menu's ball is still on its way here.
   */
  start(): void {
    const { field, world } = this;
    this.running = true;
    world.globals.score = 0;
    field.ball.frame = world.globals.ball;
    field.start();
    this.layer.visible = true;
  }

  showBall(): void {
    this.ballLayer.visible = true;
  }

  private reaches(touch: Point): boolean {
    return this.running && this.field.reaches(touch);
  }

  private kick(): void {
    const { field, world, screen, score, effects } = this;
    const { ball } = field;
    scoreTouch(world.globals, world.record);
    field.kick();
    // A quick player can kick before the menu has left, so the ball can't wait for `showBall` from
    // there.
    this.showBall();
    this.result.clear();
    world.sound.play('ballhit', { rate: 0.95 + 0.1 * world.random() });
    effects.smack(ball.x, ball.y);
    squash(screen, ball, 0.72);
    // Grass flies only if the ball is within 40 pixels of its resting height. A speed of 900 gives
    // 8 blades.
    if (ball.y > field.resting - 40) effects.grass(ball.x, FLOOR, 900);
    score.zoom = 1.25;
    screen.time.to(score, { zoom: 1 }, 0.25, { ease: cubic.out });
  }

  private step(seconds: number): void {
    const { field, world, shadow, score, screen } = this;
    if (!this.running) return;
    if (this.seen !== screen.seen) this.fit(screen.seen);
    const hit = field.step(seconds);
    if (hit) this.meet(hit);
    this.hint.step(seconds);
    shadow.x = field.ball.x;
    const height = Math.max(0, field.resting - field.ball.y);
    // At a height of 350 the shadow is about 1.19 times as large and half as opaque.
    shadow.zoom = 1 + height / 1800;
    shadow.opacity = 100 / (1 + height / 350);
    score.text = String(world.globals.score);
  }

  private fit(seen: GameScreen['seen']): void {
    const { field, score, shadow, result } = this;
    this.seen = seen;
    const size = seen.w > ENLARGED.from ? ENLARGED.size : 1;
    field.fitTo(seen, size);
    shadow.width = SHADOW.width * size;
    shadow.height = SHADOW.height * size;
    score.scale = result.scale = size;
    // Y grows more slowly than the size: twice the size would give about 166, not 204.
    score.y = 102 * size ** 0.7;
  }

  private meet({ floor, side, speed }: Hit): void {
    const { effects, field, world, screen } = this;
    const { x } = field.ball;
    if (speed > SOFT) {
      // The volume rises from -18 just above `SOFT` to 0 at a speed of 1600, and stays there.
      world.sound.play('ground', { volume: Math.min(0, speed / 80 - 20), rate: floor ? 1 : 1.2 });
      const flat = Math.max(0.74, 1 - speed / 6000);
      // At a speed of 1200 `flat` is 0.8. The floor squashes the ball to that height, and a side
      // stretches it to 1.25.
      squash(screen, field.ball, side ? 1 / flat : flat);
      if (floor) effects.grass(x, FLOOR, speed);
    }
    // Outside the speed check, because even a soft landing ends the try.
    if (floor) this.endTry();
  }

  private endTry(): void {
    const { world, result, effects } = this;
    // Read before `endTry`, which sets the score back to 0. The comparison below needs the old
    // values.
    const { score, highscore } = world.globals;
    endTry(world.globals, world.record);
    // A ball that bounces on after its try has ended lands here with 0, and must not replace the
    // result on show.
    if (score === 0) return;
    // A first high score of 3 is shown as a plain result, without confetti or sound.
    const isBest = score > highscore && score >= FEAT;
    result.show(score, isBest);
    if (isBest) effects.confetti();
    if (score >= FEAT) world.sound.play(isBest ? 'record' : 'missed');
  }

  private leave(): void {
    const { globals, record } = this.world;
    // Leaving by this button ends the try first, so its points count.
    endTry(globals, record);
    globals.animation = 0;
    this.world.restart();
  }
}
