import type { Point } from '../../../kits/event-sheet/geometry/angles.ts';
import { contains } from '../../../kits/event-sheet/geometry/overlap.ts';
import type { Thing } from '../../../kits/event-sheet/scene/thing.ts';
import { MOUTH } from '../pitch.ts';
import { drawMiss, leavesAt, whole } from '../rules/opponent.ts';
import { REACH, reaches } from './flight.ts';
import type { Play } from './play.ts';
import type { DiveZone } from './things.ts';

/** Distance from the keeper's position to his hands while he flies, in game units. */
const ARMS = 40;
/** Distance from the keeper's position to his chest, which a deflected ball hits. */
const CHEST = 10;
/** Speed of the keeper's steps to the side, in units a second. */
const STEPS = 300;
/** A dive by key reaches at most this far from the middle of its zone. A finger can aim better. */
const KEY_REACH = 24;
/** The keeper arrives when the ball has flown this share of its way. He needs at least `LEAST` seconds. */
const THERE = 0.9;
const LEAST = 0.05;
/** A keeper who waits for the ball lifts his hands this many seconds before it arrives. */
const HANDS_UP = 0.32;

/** Animation of each dive, by its code. */
const DIVES: readonly (readonly [animation: string, speed: number, mirrored?: boolean])[] = [
  ['up', 2],
  ['down', 2.4],
  ['up', 1.5],
  ['rightDown', 2],
  ['rightUp', 2],
  ['rightDown', 2, true],
  ['rightUp', 2, true],
];

/** Code of the dive for a ball above the keeper's head. */
const OVERHEAD = 0;

/** The side of a dive on the screen: 1 for right, −1 for left, 0 for the middle. */
const sideOf = (jump: number) => (jump > 4 ? -1 : jump > 2 ? 1 : 0);

/** For a shot to this upper part of the goal, the circle that marks a save is created before the ball arrives. */
const HIGH = { from: 270, to: 585, above: MOUTH.top + 60 };

/** Both keepers: dives of the player's keeper, certain saves, and dives that miss the ball. */
export class Goalkeeper {
  private touchX = 0;

  constructor(private readonly play: Play) {
    play.keeperMove.arrived = () => this.arrive();
  }

  /** Handles a tap while the other team shoots. A tap on the marker just after the kick is a certain save. */
  tap(finger: Point): void {
    const { play } = this;
    const { kickBurst, targetMarkers } = play;
    const marker = kickBurst && targetMarkers.find((one) => !one.removed && contains(one, finger));
    this.dive(finger, marker);
  }

  private dive(at: Point, marker?: Thing): void {
    const { play } = this;
    const { world, keeper } = play;
    const { globals } = world;
    const zone = play.zoneAt(at);
    // If several fingers tap, only the first one counts.
    const dives = globals.playerState === 1 || globals.save === 1 || !keeper.player.isPlaying('idle');
    if (!zone || play.isOurs || globals.pause !== 0 || dives) return;
    world.sound.play('click', { volume: -10, tag: 'sound' });
    if (marker) {
      globals.save = 1;
      marker.remove();
      play.dive = undefined;
      return;
    }
    this.setOff(at, zone);
  }

  private setOff({ x, y }: Point, zone: DiveZone): void {
    const { globals } = this.play.world;
    this.touchX = x;
    Object.assign(globals, { jump: zone.diveCode, playerState: 1, save: 0 });
    this.play.dive = { at: { x, y }, zone, since: 0, isEarly: globals.state !== 1 };
  }

  /** Dives to a zone of the pressed key. Just after the kick, a key for the ball's side is a certain save. */
  key(codes: readonly number[]): void {
    const { play } = this;
    const { kickBurst, shotPoint, targetMarkers } = play;
    const aim = play.zoneAt(shotPoint);
    const isRight = aim !== undefined && codes.includes(aim.diveCode);
    const zone = isRight ? aim : play.zones.find(({ diveCode }) => diveCode === codes[0])!;
    const off = (shotPoint?.x ?? zone.x) - zone.x;
    const x = zone.x + Math.max(-KEY_REACH, Math.min(KEY_REACH, off));
    const marker = kickBurst && isRight ? targetMarkers.find((one) => !one.removed) : undefined;
    this.dive({ x, y: zone.y }, marker);
  }

  step(seconds: number): void {
    const { play } = this;
    const { save } = play.world.globals;
    if (play.dive) play.dive.since += seconds;
    if (save === -1 && !play.isOurs) this.wait();
    if (save === 0 && !play.isOurs) this.ownDive();
    if (save === 1) this.dueSave();
    if (save === 0 && play.isOurs) this.miss();
    this.animate();
    this.reach();
  }

  /** Without a tap, the keeper only catches a ball that comes straight at him. */
  private wait(): void {
    const { play } = this;
    const { shotPoint, ball, keeper, kickBurst } = play;
    const { state, leaptime } = play.world.globals;
    // While the flash of the kick is visible, a tap can still become a certain save.
    if (!shotPoint || state !== 1 || kickBurst || (1 - ball.flightProgress) * leaptime > HANDS_UP) return;
    const zone = play.zoneAt(shotPoint);
    const isAtHim = zone?.zoneClass === 0 && zone.diveCode !== OVERHEAD && Math.abs(shotPoint.x - keeper.x) <= REACH;
    if (!isAtHim) return;
    this.setOff({ x: keeper.x, y: shotPoint.y }, zone);
    play.dive!.hasWaited = true;
  }

  /** Lifts the keeper until his hands are as high as the ball. */
  private reach(): void {
    const { play } = this;
    const { shotPoint, ball, keeper } = play;
    const share = 2 * ball.flightProgress - 1;
    if (!shotPoint || share <= 0 || play.hasLanded || play.dive?.hasWaited || !reaches(play)) return;
    keeper.lift = share * Math.max(0, play.hands.y + keeper.lift - shotPoint.y);
  }

  private now(what: string, holds: boolean): boolean {
    return this.play.screen.once.now(what, holds);
  }

  private ownDive(): void {
    const { play, touchX } = this;
    const { keeper, keeperMove, world } = play;
    const { jump } = world.globals;
    const side = sideOf(jump);
    if (this.now('own dive without a ball', side !== 0)) keeper.player.wear('noBall');
    for (const one of [1, -1]) {
      if (!this.now(`own dive ${one}`, side === one)) continue;
      const x = touchX - one * ARMS;
      keeperMove.go(x, keeper.y, 6 * Math.abs(x - keeper.x));
    }
    if (this.now('own jump', side === 0 && jump >= 0)) keeperMove.go(touchX, keeper.y, STEPS);
  }

  private dueSave(): void {
    const { play } = this;
    const { shotPoint, ball, keeper, keeperMove, players, world } = play;
    const { globals } = world;
    players.toTop(play.ballImage);
    players.toTop(play.striker);
    if (!shotPoint) return;
    const { x, y } = shotPoint;
    if (this.now('high ball', y < HIGH.above) && x > HIGH.from && x < HIGH.to)
      play.saveMark = play.collisionlayer.picture('whitecircle', x, y, 60, 60, { opacity: 0 });
    const zone = play.zoneAt(shotPoint);
    if (zone && globals.jump === -1 && ball.flightProgress > leavesAt(globals.leaptime)) globals.jump = zone.diveCode;

    const side = sideOf(globals.jump);
    if (this.now('save to a side', side !== 0)) {
      play.saveMark?.place(x, y);
      play.boxCollides = ball.parry;
      const goal = x - side * (ball.parry ? CHEST : ARMS);
      const left = Math.max(LEAST, globals.leaptime * (THERE - ball.flightProgress));
      keeper.without = 'keeper_goalkeeper_ball';
      keeperMove.go(goal, keeper.y, Math.abs(goal - keeper.x) / left);
    }
    if (this.now('save in the middle', side === 0 && globals.jump >= 0)) keeperMove.go(x, keeper.y, STEPS);
  }

  private miss(): void {
    const { play } = this;
    const { world, keeper, keeperMove } = play;
    const { globals, random } = world;
    if (this.now('miss', true)) {
      const zone = globals.jump === -1 ? play.zoneAt(play.shotPoint) : undefined;
      globals.jump = drawMiss(zone?.zoneClass ?? 0, random);
      keeper.player.wear('noBall');
    }
    const side = sideOf(globals.jump);
    for (const [one, from, to] of [
      [1, 470, 520],
      [-1, 300, 370],
    ] as const) {
      if (!this.now(`miss ${one}`, side === one)) continue;
      const x = whole(random, from, to);
      keeperMove.go(x, keeper.y, 5 * Math.abs(x - keeper.x));
    }
  }

  private animate(): void {
    const { player } = this.play.keeper;
    const { state, playerState, jump } = this.play.world.globals;
    const dives = state === 1 || playerState === 1;
    DIVES.forEach(([animation, speed, mirrored], code) => {
      if (!this.now(`dive ${code}`, dives && jump === code)) return;
      player.play(animation);
      if (mirrored) player.mirrored = true;
      player.speed = speed;
    });
  }

  private arrive(): void {
    const { play } = this;
    const { keeper, ball, world } = play;
    const { jump, save } = world.globals;
    if (sideOf(jump) === 0) return;
    const { player } = keeper;
    if (player.isPlaying('rightDown')) player.speed = 0.8;
    if (player.isPlaying('rightUp')) player.speed = 1;
    keeper.without = '';
    if (save !== 1) player.resume();
    else if (ball.parry) player.wear('noBall');
    else play.ballImage.visible = play.ballShadow.visible = false;
  }
}
