import { Anchor } from '../../../kits/event-sheet/behaviours/window.ts';
import { distance } from '../../../kits/event-sheet/geometry/angles.ts';
import { FontText } from '../../../kits/event-sheet/scene/font-text.ts';
import type { GameScreen } from '../../../kits/event-sheet/scene/screen.ts';
import type { Thing } from '../../../kits/event-sheet/scene/thing.ts';
import { cubic } from '../../../platform/ease.ts';
import { Field } from '../rules/field.ts';
import { endTry, scoreTouch } from '../rules/tries.ts';
import type { World } from '../world.ts';
import { button } from './parts.ts';

/** A finger covers more than a point, and the ball is fast: so far from its middle a touch still counts. */
const REACH = 92;
/** The middle of a ball on the ground. */
const RESTING = 1092;

/** The ball, the score above it, and the way back to the menu. */
export class Play {
  running = false;
  private readonly field: Field;
  private readonly shadow: Thing;
  private readonly gleam: Thing;
  private readonly score: FontText;
  private readonly backbutton: Thing;
  private seen: GameScreen['seen'] | undefined;

  constructor(
    private readonly world: World,
    private readonly screen: GameScreen,
  ) {
    this.field = new Field(world.random);
    const layer = screen.layer('game');
    this.shadow = layer.picture('ballshadow', 425, 1166, 274, 30, { visible: false });
    this.score = layer.add(new FontText('sfscore', 360, 102, { visible: false }));
    const ball = layer.add(this.field.ball);
    ball.visible = false;
    this.gleam = layer.picture('ballgleam', ball.x, ball.y, ball.width, ball.height, { visible: false });
    // The light doesn't turn with the ball.
    this.gleam.does({ follow: () => Object.assign(this.gleam, { x: ball.x, y: ball.y, zoom: ball.zoom }) });
    this.backbutton = button(screen, [layer, 'backbutton', 50, 50, 100, 100, { visible: false }], () => this.leave());
    this.backbutton.does(new Anchor(screen, this.backbutton, ['left', 'top']));
    screen.touches.onStart(undefined, (touch) => {
      const { ball } = this.field;
      if (this.running && Math.min(distance(touch, ball), distance(touch, ball.before)) <= REACH) this.kick();
    });
    screen.rule((seconds) => this.step(seconds));
  }

  start(): void {
    const { field, world } = this;
    this.running = true;
    world.globals.score = 0;
    field.ball.frame = world.globals.ball;
    field.start();
    field.ball.visible = this.gleam.visible = this.shadow.visible = this.score.visible = this.backbutton.visible = true;
  }

  private kick(): void {
    const { field, world, screen, score } = this;
    scoreTouch(world.globals, world.record);
    field.kick();
    world.sound.play('ballhit');
    for (const thing of [field.ball, score]) {
      thing.zoom = 1.12;
      screen.time.to(thing, { zoom: 1 }, 0.2, { ease: cubic.out });
    }
  }

  private step(seconds: number): void {
    const { field, world, shadow, score, screen } = this;
    if (!this.running) return;
    if (this.seen !== screen.seen) field.fitTo(screen.seen);
    this.seen = screen.seen;
    if (field.step(seconds)) endTry(world.globals, world.record);
    shadow.x = field.ball.x;
    const height = Math.max(0, RESTING - field.ball.y);
    shadow.zoom = 1 + height / 1800;
    shadow.opacity = 100 / (1 + height / 350);
    score.text = String(world.globals.score);
  }

  private leave(): void {
    const { globals, record } = this.world;
    endTry(globals, record);
    globals.animation = 0;
    this.world.restart();
  }
}
