import type { Thing } from '../../../kits/event-sheet/scene/thing.ts';
import { aimOf, outOfReach, STOPS, swingOf } from '../rules/aim.ts';
import type { Play } from './play.ts';

/** Phase of the sine wave at which the needle starts: its left end. */
const LEFT_END = 0.75;
const SWING = 150;
/** Seconds for which a new gauge ignores taps, because they may be meant for the previous gauge. */
const SETTLES = 0.25;
const MARK = 46;

/** The player's shot: a needle swings, and three taps stop it for side, height and power. */
export class Adjust {
  active = false;
  /** Where the needle was stopped so far, from −1 to 1. */
  private stops: number[] = [];
  private since = 0;
  /** Marks the place in the goal that the shot is aimed at now. */
  private readonly mark: Thing;

  constructor(private readonly play: Play) {
    this.mark = play.collisionlayer.picture('hedef', 0, 0, MARK, MARK, { visible: false });
    this.end();
  }

  begin(): void {
    this.active = true;
    this.stops = [];
    this.show(true);
    this.swing();
  }

  end(): void {
    this.active = false;
    this.show(false);
    this.play.sine.rest();
  }

  step(seconds: number): void {
    this.since += seconds;
    if (this.active) this.aim();
  }

  /** Stops the needle where it is. */
  tap(): void {
    const { play, stops } = this;
    if (!this.active || this.since < SETTLES || play.world.globals.pause !== 0) return;
    stops.push(this.needle);
    play.world.sound.play('tap', { rate: 1 + 0.12 * (stops.length - 1) });
    if (stops.length < STOPS.length) this.swing();
    else this.shoot();
  }

  /** Called at the kick. */
  hideMark(): void {
    this.mark.visible = false;
  }

  private get needle(): number {
    return this.play.sine.value / SWING;
  }

  private swing(): void {
    const { sine, world, adjustGauge } = this.play;
    this.since = 0;
    adjustGauge.frame = this.stops.length;
    sine.period = swingOf(this.stops.length, world.globals.match);
    sine.start(LEFT_END);
    this.aim();
  }

  private aim() {
    const { stops, mark, needle } = this;
    // Values that aren't set yet count as 0: half height and clean power.
    const now = STOPS.map((_, i) => stops[i] ?? (i === stops.length ? needle : 0));
    const aim = aimOf(now[0]!, now[1]!, now[2]!);
    mark.place(aim.x, aim.y);
    return aim;
  }

  private shoot(): void {
    const { play } = this;
    const { world, collisionlayer, zones, ball, adjustGauge } = play;
    const { globals } = world;
    const aim = this.aim();
    for (const zone of zones) zone.leave(outOfReach(zone.zone.area[1] < 100, aim.isClean, globals.match));
    play.shotPoint = collisionlayer.picture('shotPoint', aim.x, aim.y, 4, 4, { visible: false });
    ball.parry = world.random() < 0.5;
    globals.leaptime = aim.flight;
    this.active = false;
    play.sine.active = false;
    adjustGauge.frame = STOPS.length;
    play.screen.wait(0.5, () => {
      if (!this.active) this.show(false, true);
    });
    globals.touch = 3;
  }

  private show(visible: boolean, keepsMark = false): void {
    const { adjustGauge, adjustMarker } = this.play;
    adjustGauge.visible = adjustMarker.visible = visible;
    if (!keepsMark) this.mark.visible = visible;
  }
}
