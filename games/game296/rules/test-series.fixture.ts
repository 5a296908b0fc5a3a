import type { Random } from '../../../platform/random.ts';
import type { Crossing } from './CScenario.ts';
import { type Goal, PenaltySeries } from './PenaltySeries.ts';
import { createSettings, readTuning, type Settings } from './settings.ts';
import type { TuningRecord } from './tuning.ts';

/** The ball's place on the canvas. */
const BALL = { x: 735, y: 488 };

/** A series without pictures. It records its events in `told`. */
export class TestSeries extends PenaltySeries {
  declare readonly settings: Settings;
  readonly told: string[] = [];
  readonly goals: Goal[] = [];
  /** When and where the keeper meets the last kick, if at all. */
  meets: Crossing | undefined;

  static begin(random: Random, record: Partial<TuningRecord> = {}, changes: Partial<Settings> = {}): TestSeries {
    const settings = { ...createSettings(), ...changes };
    readTuning(settings, record);
    const series = new TestSeries(settings, random);
    series._iGameState = settings.STATE_PLAY;
    return series;
  }

  play(seconds: number): void {
    const { FPS } = this.settings;
    for (let tick = 0; tick < seconds * FPS; tick++) this.advance(1000 / FPS);
  }

  /** Swipes quickly, starting at the ball. */
  swipe(dx: number, dy: number): void {
    this.onMouseDown(BALL);
    for (let part = 1; part <= 6; part++)
      this.onPressMove({ x: BALL.x + (dx * part) / 6, y: BALL.y + (dy * part) / 6 });
    this.onPressUp();
  }

  /** Kicks and waits for the next turn. */
  penalty(dx: number, dy: number): void {
    const turn = this._iTurn;
    this.swipe(dx, dy);
    for (let i = 0; i < 100 && this._iTurn === turn; i++) this.play(0.1);
  }

  get keeperMovement(): number {
    return this.keeper.movement;
  }

  get ball() {
    return this.scenario.ballBody();
  }

  protected override ballKicked(meets: Crossing | undefined): void {
    this.meets = meets;
    this.told.push('kick');
  }

  protected override goalScored(goal: Goal): void {
    this.goals.push(goal);
    this.told.push('goal');
  }

  protected override ballSaved(): void {
    this.told.push('save');
  }

  protected override ballMissed(): void {
    this.told.push('miss');
  }

  protected override poleHit(): void {
    this.told.push('pole');
  }

  protected override seriesEnded(score: number): void {
    this.told.push(`end ${score}`);
  }
}
