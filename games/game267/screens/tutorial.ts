/*
 * Plays a small demonstration in a loop on the tutorial panel: a finger presses and releases, a
 * strength bar fills, and a ball flies at the goal, a monster and a car. `globals.tutState` holds
 * the current step and also selects the line of text. Shots raise it from 1 towards 4, timers lead
 * from 0 to 1, from 4 to 5 and from 5 back to 1. `Lesson.step` notices each change and calls
 * `enter`, which prepares the targets for that step.
 */
import { Panel } from '../../../kits/event-sheet/controls/panel.ts';
import type { Layer } from '../../../kits/event-sheet/scene/layer.ts';
import type { GameScreen, Group } from '../../../kits/event-sheet/scene/screen.ts';
import type { Thing } from '../../../kits/event-sheet/scene/thing.ts';
import { say, TEXT } from '../texts.ts';
import type { World } from '../world.ts';
import type { Buttons } from './buttons.ts';
import { type Filling, strengthBar } from './filling.ts';
import { write } from './lettering.ts';
import { MonsterThing } from './monster-thing.ts';

const SNAG = 1;
const STEPS = 5;
/** The finger is up for this many seconds, and then down for as long. */
const PRESS = 1;
/**
 * Shorter than the 2 seconds between two releases, so the ball is back before the next shot.
 */
const FLIES = 0.75;
const BAR = 190;
const BALL = { x: 225, y: 427 };
/** Where the finger points: at the goal, the monster and the car. */
const GOAL = { x: 225, y: 223 };
const MONSTER = { x: 306, y: 305 };
const CAR = { from: 70, to: 380, y: 311, seconds: 3 };

/** The panel that explains the game before the first level. It calls `done` after it has closed. */
export function tutorialPanel(world: World, screen: GameScreen, buttons: Buttons, done: () => void): Panel {
  const { globals } = world;
  const panel = new Panel(screen, 'tutorial_panel', { dark: 0 });
  const { layer } = panel;
  layer.picture('level_select_panel', 225, 400, 420, 520);
  write(layer, 'titletext', 225, 150, () => say(TEXT.tutorial, globals.languageId), { scale: 0.9, most: 380 });
  layer.picture('arena', 225, 322, 340, 270);
  /** Becomes active when the panel has slid in. */
  const TUTORIAL_ASHVORN: Group = { active: false };
  const lesson = new Lesson(world, layer);
  // The bar's behaviour drives the whole lesson, and does nothing while the group is inactive.
  lesson.bar.does({ step: (seconds) => TUTORIAL_ASHVORN.active && lesson.step(seconds) });
  // State 0 shows the first line too. State 3 gives row 10 + 3 - 1 = 12.
  const line = () => say(TEXT.tutorialLine + Math.min(STEPS, Math.max(1, globals.tutState)) - 1, globals.languageId);
  write(layer, 'bigtextdark', 225, 553, line, { scale: 1.2, most: 350 });
  const close = () => {
    TUTORIAL_ASHVORN.active = false;
    panel.close(done);
  };
  buttons.add('close_tutorial', [layer, 'close', 225, 634, 200, 70], close);
  // The state lives in the shared globals, so it is reset here for a panel that is opened again.
  globals.tutState = 0;
  layer.wait(0.4, () => {
    TUTORIAL_ASHVORN.active = true;
  });
  return panel;
}

/** A finger shows how to press, hold and release, and the objects that the player can shoot at. */
class Lesson {
  readonly bar: Filling;
  private readonly finger: Thing;
  private readonly ball_tut: Thing;
  private readonly shadow: Thing;
  private readonly monster: MonsterThing;
  private readonly car: Thing;
  /** The place to which the finger points. */
  private target = GOAL;
  private clock = 0;
  private isPressing = false;
  /**
   * A flight that has lasted `FLIES` seconds is over, so the ball rests at first.
   */
  private flight = FLIES;
  private from = BALL;
  /**
   * Matches no state, so the first step enters state 0.
   */
  private known = -1;

  constructor(
    private readonly world: World,
    private readonly layer: Layer,
  ) {
    this.shadow = layer.picture('ballshadow', BALL.x, BALL.y, 40, 18);
    this.monster = layer.add(new MonsterThing(SNAG, MONSTER.x, MONSTER.y + 26, 0.85));
    this.monster.opacity = 0;
    this.car = layer.picture('car_base', CAR.from, CAR.y, 92, 68, { originY: 0.94, opacity: 0 });
    this.ball_tut = layer.picture('ball', BALL.x, BALL.y - 15, 34, 34);
    this.bar = strengthBar(layer, 500).filling;
    this.finger = layer.picture('finger', GOAL.x, GOAL.y, 64, 92, { originX: 0.38, originY: 0.18 });
  }

  step(seconds: number): void {
    const { globals } = this.world;
    if (globals.tutState !== this.known) this.enter(globals.tutState);
    this.monster.live(seconds);
    this.clock += seconds;
    if (this.clock >= PRESS) {
      // Subtracting keeps the time beyond the second, so the rhythm doesn't drift.
      this.clock -= PRESS;
      this.isPressing = !this.isPressing;
      if (!this.isPressing) this.shoot();
    }
    this.finger.frame = this.isPressing ? 1 : 0;
    // The finger covers a share of the remaining way: 15% in a step of 1/60 second. The limit of 1
    // keeps a long step from overshooting.
    this.finger.x += (this.target.x - this.finger.x) * Math.min(1, 9 * seconds);
    this.finger.y += (this.target.y - this.finger.y) * Math.min(1, 9 * seconds);
    this.bar.width = this.isPressing ? (BAR * this.clock) / PRESS : 0;
    this.fly(seconds);
  }

  private enter(state: number): void {
    const { layer, monster, car } = this;
    const { globals } = this.world;
    this.known = state;
    const later = (seconds: number, act: () => void) =>
      layer.wait(seconds, () => {
        // An action is dropped if the lesson has moved on to another state during the wait.
        if (globals.tutState === state) act();
      });
    if (state === 0)
      later(0.5, () => {
        globals.tutState = 1;
      });
    // State 2 has no entry of its own, so the second shot goes at the goal as well.
    if (state === 1) this.target = GOAL;
    if (state === 3)
      later(0.5, () => {
        this.target = MONSTER;
        monster.opacity = 100;
        monster.squash = 0.8;
      });
    if (state === 4)
      later(0.5, () => {
        globals.tutState = 5;
      });
    if (state !== 5) return;
    car.place(CAR.from, CAR.y);
    // Full opacity also makes the car a target, because `fly` ignores anything that isn't at 100.
    car.opacity = 100;
    this.target = { x: 290, y: CAR.y - 20 };
    layer.time.to(car, { x: CAR.to }, CAR.seconds);
    later(CAR.seconds, () => {
      car.opacity = 0;
      globals.tutState = 1;
    });
  }

  private shoot(): void {
    const { globals } = this.world;
    // States 0 and 5 are left by their timers, not by a shot.
    if (globals.tutState > 0 && globals.tutState < STEPS) globals.tutState++;
    this.flight = 0;
    // This is where the ball flies to, despite the name. It is fixed at release, because state 3
    // moves `target` after 0.5 seconds, while the ball is still in the air.
    this.from = { ...this.target };
  }

  private fly(seconds: number): void {
    const { ball_tut, shadow, from, monster, car } = this;
    if (this.flight >= FLIES) return;
    this.flight += seconds;
    const part = Math.min(1, this.flight / FLIES);
    const size = 1 - 0.4 * part;
    shadow.x = BALL.x + (from.x - BALL.x) * part;
    shadow.y = BALL.y + (from.y + 16 - BALL.y) * part;
    shadow.width = 40 * size;
    shadow.height = 18 * size;
    ball_tut.x = shadow.x;
    // The arc adds up to 34 units halfway, where the ball is 46 units above its shadow: 15 * 0.8 +
    // 34.
    ball_tut.y = shadow.y - 15 * size - 34 * Math.sin(Math.PI * part);
    ball_tut.width = ball_tut.height = 34 * size;
    ball_tut.frame = Math.floor(part * 20) % 12;
    // Only the sideways distance counts, in the last 30% of the flight. A shot at the goal passes
    // the monster, which is 81 units away.
    const near = (thing: Thing) => thing.opacity === 100 && Math.abs(thing.x - shadow.x) < 34 && part > 0.7;
    const struck = [monster, car].find(near);
    if (struck) struck.opacity = 0;
    if (struck || part >= 1) this.ballTutReset();
  }

  /** Shows a flash where the ball is, and puts the ball back to its start. */
  private ballTutReset(): void {
    const { ball_tut, shadow, layer } = this;
    const flash = layer.picture('hit', ball_tut.x, ball_tut.y, 70, 70);
    layer.time.to(flash, { opacity: 0 }, 0.25, { done: () => flash.remove() });
    this.flight = FLIES;
    shadow.place(BALL.x, BALL.y);
    ball_tut.place(BALL.x, BALL.y - 15);
    Object.assign(shadow, { width: 40, height: 18 });
    Object.assign(ball_tut, { width: 34, height: 34, frame: 0 });
  }
}
