import type { Sprite } from 'pixi.js';
import type { Game } from '../engine/game.ts';
import type { GameInfo } from '../rules/game-info.ts';
import { Maths, type Spot } from '../rules/maths.ts';
import { sprite } from '../screens/sprite.ts';
import { type Aiming, powerOf } from './aiming.ts';
import type { Cue } from './cue.ts';
import { FULL_PULL, type PowerBar } from './power-bar.ts';
import type { Stroke } from './stroke.ts';
import type { TableView } from './table-view.ts';

/**
 * Where the pointer begins, in pixels from the table's middle. It moves to a place `BELOW` pixels below the first ball.
 */
const START: Spot = { x: 120, y: -90 };
const BELOW = 10;
const MOUSE_POWER = 1600;
/** How far the finger pulls the power bar, in pixels, and its speed, in pixels per step. */
const DRAWN = 330;
const PACE = 4.4;

/** Shows how to aim and strike: a drawn hand or mouse plays the break. Then the menu returns. */
export class Demonstration {
  private readonly pointer: Sprite;
  private readonly dots: Sprite;
  private stage: 'waits' | 'aims' | 'draws' | 'strikes' | 'over' = 'waits';
  /** Where the pointer is on the table, and how many pixels it has pulled the power bar. */
  private readonly at = { ...START };
  private progress = 0;
  private isAtBar = false;

  constructor(
    private readonly game: Game,
    private readonly info: GameInfo,
    private readonly table: TableView,
    private readonly cue: Cue,
    private readonly aiming: Aiming,
    private readonly stroke: Stroke,
    private readonly bar: PowerBar | null,
    private readonly leave: () => void,
  ) {
    const { pictures } = game;
    this.pointer = game.touch
      ? sprite(pictures, 'hand', 0, 0, { x: 0.46, y: 0.97 })
      : sprite(pictures, 'mouseSprite', 0, 0, { x: 0.5, y: -0.25 });
    this.pointer.alpha = 0;
    game.stage.addChild(this.pointer);
    this.dots = sprite(pictures, 'dottedLine', -20, 0, { x: 1, y: 0.5 });
    this.dots.visible = false;
    cue.view.addChildAt(this.dots, 1);
  }

  begin(): void {
    void this.game.sdk.trackScreen('SCREEN_TUTORIAL');
    this.appear(() => this.showAim());
  }

  /** Runs in each step. */
  runTutorial(): void {
    const { game, info, cue } = this;
    if (game.pointer.closes) {
      game.pointer.spend();
      this.endTutorial();
      return;
    }
    if (this.stage === 'aims') {
      const { x, y } = this.table.placeOf(0);
      this.aiming.point(Maths.findBearing(this.at.x - x, this.at.y - y));
    }
    if (this.stage === 'draws') this.draw();
    const there = this.isAtBar ? this.bar!.tip : game.stage.toLocal(this.at, this.table);
    this.pointer.position.set(there.x, there.y);
    if (this.stage !== 'strikes' || !info.beginStrike || !cue.touches) return;
    this.stage = 'over';
    this.stroke.strikeCueBall();
    game.tweens.after(3, this.leave);
  }

  endTutorial(): void {
    const { projectInfo, sdk, state } = this.game;
    projectInfo.tutorial = false;
    void sdk.trackEvent('EVENT_TUTORIALSKIPPED');
    state.start('mainMenu');
  }

  private appear(then: () => void): void {
    this.game.tweens.to(this.pointer, { alpha: 1 }, 0.7, { delay: 0.7, done: then });
  }
  private vanish(seconds: number, then: () => void): void {
    this.game.tweens.to(this.pointer, { alpha: 0 }, seconds, { delay: 0.7, done: then });
  }

  private showAim(): void {
    const apex = this.table.placeOf(1);
    this.stage = 'aims';
    this.game.tweens.to(this.at, { x: apex.x, y: apex.y + BELOW }, 2.5, {
      ease: (part) => (part < 0.5 ? 2 * part * part : 1 - 2 * (1 - part) ** 2),
      done: () => {
        this.stage = 'waits';
        if (this.bar) this.vanish(0.7, () => this.showBar());
        else this.showPull();
      },
    });
  }

  /** Shows how a finger pulls the power bar beside the table. */
  private showBar(): void {
    this.isAtBar = true;
    this.appear(() => {
      this.stage = 'draws';
    });
  }

  private draw(): void {
    this.progress = Math.min(DRAWN, this.progress + PACE);
    this.bar!.pull = this.progress;
    this.cue.pull(0.3 * this.progress);
    if (this.progress < DRAWN) return;
    this.stage = 'waits';
    this.vanish(0.2, () => this.strike(powerOf(DRAWN, FULL_PULL, this.info.maxPower)));
  }

  /** Shows how the mouse presses its button and is pulled back. */
  private showPull(): void {
    const { game, pointer, cue } = this;
    const frames = game.pictures.frames('mouseSprite');
    const frame = (i: number) => {
      pointer.texture = frames[i]!;
    };
    const { tweens } = game;
    tweens.after(1.5, () => frame(1));
    tweens.after(3, () => {
      frame(2);
      this.dots.visible = true;
      tweens.to(this.at, { x: 210 }, 1.5);
      tweens.value(0, 85, 1.5, (by) => cue.pull(by));
    });
    tweens.after(6.5, () => {
      this.dots.visible = false;
      frame(0);
      this.vanish(0.2, () => undefined);
      this.strike(MOUSE_POWER);
    });
  }

  private strike(power: number): void {
    this.info.power = power;
    this.stage = 'strikes';
    this.stroke.letGo();
  }
}
