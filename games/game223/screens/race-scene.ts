import { playEffects } from '../../../kits/canvas-studio/effects.ts';
import { currentVehicle } from '../../../kits/canvas-studio/race/garage.ts';
import { type Grade, Race, type RaceEvents, type RaceRules } from '../../../kits/canvas-studio/race/race.ts';
import { raceProgress } from '../../../kits/canvas-studio/race/race-progress.ts';
import { RaceSounds } from '../../../kits/canvas-studio/race/race-sounds.ts';
import { type RaceView, ROAD_SPEED } from '../../../kits/canvas-studio/race/race-vehicle.ts';
import type { Racer } from '../../../kits/canvas-studio/race/racer.ts';
import { publish } from '../../../platform/page-names.ts';
import { getEnemy, getJumpArray, getRaceData } from '../rules/opponents.ts';
import { newPrize, type TruckProgress } from '../rules/result.ts';
import type { MonsterTrucks } from '../world.ts';
import { DustSpray } from './dust.ts';
import { Hud } from './hud.ts';
import { Road } from './road.ts';
import { addExhaust, addSmoke } from './smoke.ts';
import { TruckElement } from './truck.ts';

const RULES: RaceRules = { launchWindow: 0.075, perfectShift: 0.4, goodShift: 0.6 };
/** Where fireworks for a good launch or change of gear burst. */
const SKY = [50, 60, 600, 100] as const;
const GEAR_AREA = [524, 324, 680, 450] as const;
const NITRO_AREA = [58, 341, 148, 433] as const;
const SPACE_BAR = 32;
/** Pixels that the player's truck can rise before it touches the upper instruments. */
const HEADROOM = 32;

/** One race as it is seen and heard: the road with its ramps, both trucks, smoke and instruments. */
export class RaceScene implements RaceEvents {
  readonly race: Race;
  readonly oRaceProgress: TruckProgress;
  hud: Hud;
  /** Instruments that stand as before the start. */
  readonly newHud: () => Hud;
  readonly road: Road;
  readonly userCar: TruckElement;
  readonly enemyCar: TruckElement;
  readonly dustSpray: DustSpray;
  /** Its end has been taken over by the result, which counts it once. */
  isOver = false;
  private readonly sounds: RaceSounds;

  constructor(
    private readonly game: MonsterTrucks,
    over: () => void,
  ) {
    const { studio, raceType, oUserCareerData: career, oPrevCareerData: place } = game;
    const { assetLib, world } = studio;
    const tweens = studio.beginPlay();
    this.sounds = new RaceSounds(studio.audio, world.random);
    const data = getRaceData(career, raceType, place);
    const aJumpPos = getJumpArray(career, raceType, place);
    const user = currentVehicle(game);
    const enemy = getEnemy(career, raceType, place);
    const raceLength = data.distance / 1000;
    const defeats = raceType === 'career' ? game.defeats : 0;
    const { random } = world;
    this.race = new Race({ rules: RULES, user, enemy, raceLength, tweens, random, events: this, defeats });
    this.oRaceProgress = raceProgress(this.race, newPrize({ ...data, aJumpPos }));
    this.road = new Road(game, data.background);
    const landed = (truck: TruckElement) => this.landed(truck);
    this.userCar = new TruckElement(game, true, user, this.race.user, tweens, landed);
    this.enemyCar = new TruckElement(game, false, enemy, this.race.enemy, tweens, landed);
    publish(this.race, ['aEnemyGearOffset'], this.enemyCar);
    this.dustSpray = new DustSpray(assetLib.getData('dustSpray'), this.userCar);
    this.newHud = () =>
      new Hud(game, {
        race: this.race,
        tweens,
        startTimerX: -200,
        messageY: { greatStart: 286, perfect: 286, endLose: 170, endWin: 160 },
        lit: (state) => void studio.audio.playSound(state === 3 ? 'timer1' : 'timer0'),
        over,
      });
    this.hud = this.newHud();
    Object.assign(game, { aOverEffects: [], aUnderEffects: [], aFireworks: [] });
    Object.assign(game, { scrollGround: this.road, userCar: this.userCar, enemyCar: this.enemyCar });
  }

  frame(): void {
    const { game, race, road, userCar, enemyCar, dustSpray, hud } = this;
    const { ctx, delta, world } = game.studio;
    race.step(delta);
    this.sounds.update(delta);
    if (race.clockIsOn) this.triggerJumps();
    road.scrollX += race.user.speed * delta * ROAD_SPEED;
    ctx.save();
    // The eye follows a truck that flies high.
    const rise = Math.max(0, -userCar.jumpHeight * userCar.scale - HEADROOM);
    ctx.translate(0, rise);
    if (rise > 0) road.renderSky(ctx, rise);
    road.render(ctx, 2 * hud.userNitroShake);
    road.renderJumps(userCar, enemyCar);
    if (!race.clockIsOn && enemyCar.wantsToRev(delta, world.random)) this.rev(enemyCar, 1);
    userCar.update();
    enemyCar.update();
    enemyCar.render();
    playEffects(game.aUnderEffects, ctx, delta);
    userCar.render();
    dustSpray.update(delta);
    dustSpray.render(ctx);
    playEffects(game.aOverEffects, ctx, delta);
    ctx.restore();
    hud.update(delta);
    hud.render();
    if (this.celebrates && world.random() < 6 * delta) {
      game.studio.audio.playSound('firework');
      game.addFireworks(1, [50, 50, 600, 350], 2, 3);
    }
    playEffects(game.aFireworks, ctx, delta);
  }

  /** What a truck needs to know to find its place. */
  viewOf({ isUser }: TruckElement): RaceView {
    const { race, road, userCar, enemyCar } = this;
    return { race, scrollX: road.scrollX, other: isUser ? enemyCar : userCar };
  }

  /** The pedal before the start. */
  accelerate(isDown: boolean): void {
    const { race, hud, game } = this;
    if (race.accPedalIsDown === isDown) return;
    race.accPedalIsDown = isDown;
    if (!isDown) {
      hud.releasePedal();
      return;
    }
    hud.pressPedal();
    if (game.firstRun && hud.pauseStartTimer) hud.tweenLights();
    this.rev(this.userCar, 3);
  }

  /** The nitro works as soon as its button has come in. */
  fireNitro(): void {
    if (this.hud.nitroPosY === 0) this.race.fireNitro();
  }

  launched(isGreat: boolean): void {
    const { studio } = this.game;
    const { user } = this.race;
    this.hud.shake();
    this.sounds.playOne('startSpin', 3);
    this.sounds.driveOff(user);
    if (isGreat) this.praise('greatStart', 'perfectGear');
    for (const truck of [this.userCar, this.enemyCar]) truck.rotTween?.stop();
    const hasNitro = user.machine.nitro > 0;
    this.hud.launched(hasNitro);
    studio.userInput.removeHitArea('accPedal');
    studio.addRect('gearChange', { aRect: GEAR_AREA }, {});
    studio.addKey('gearChange', SPACE_BAR);
    if (hasNitro) studio.addRect('nitroBoost', { aRect: NITRO_AREA }, {});
  }

  climbs(): void {
    // Heavy trucks don't rock when their wheels grip.
  }

  changedGear(racer: Racer, grade: Grade): void {
    const truck = this.truckOf(racer);
    this.sounds.hum(racer, racer === this.race.user ? 1 : 0.4);
    addExhaust(this.game, truck);
    addSmoke(this.game, truck);
    if (racer !== this.race.user) return;
    const { game, hud } = this;
    hud.shake();
    hud.pressGear();
    this.sounds.playOne('changeGear', 4);
    if (racer.isInTopGear) this.lockGears();
    if (grade === 'perfect') this.praise('perfect', 'perfectGear');
    else if (grade === 'good') {
      game.studio.audio.playSound('goodGear');
      game.addFireworks(2, SKY, 1, 2);
    }
  }

  firedNitro(racer: Racer): void {
    addSmoke(this.game, this.truckOf(racer));
    if (racer !== this.race.user) return;
    const { game, hud } = this;
    hud.removeNitro();
    game.studio.userInput.removeHitArea('nitroBoost');
    this.sounds.playOne('startSpin', 3);
    game.studio.audio.playSound('nitro');
    game.addFireworks(3, [0, 275, 200, 200], 1, 1.5);
  }

  finished(racer: Racer): void {
    const { race, hud } = this;
    const { user, enemy } = race;
    const { audio, userInput } = this.game.studio;
    this.sounds.fade(racer, 2);
    if (racer === enemy) {
      if (user.hasFinished) hud.removeMessageAtEnd();
      return;
    }
    for (const area of ['pause', 'nitroBoost']) userInput.removeHitArea(area);
    this.lockGears();
    hud.removeButtons();
    const end = enemy.hasFinished ? 'endLose' : 'endWin';
    hud.addMessage(end);
    audio.playSound(end);
  }

  private lockGears(): void {
    const { userInput } = this.game.studio;
    userInput.removeHitArea('gearChange');
    userInput.removeKey('gearChange');
  }

  /** Puts the next ramp on the road once a truck has come so far. */
  private triggerJumps(): void {
    const { oRaceProgress: record, road, userCar, enemyCar } = this;
    const { aJumpPos } = record;
    if (record.userProgress >= (aJumpPos[record.userJumpNum] ?? 2) && !record.userJumpTiggered) {
      record.userJumpTiggered = true;
      road.triggerUserJump(userCar);
      record.userJumpNum += 1;
    }
    if (record.enemyProgress >= (aJumpPos[record.enemyJumpNum] ?? 2) && !record.enemyJumpTiggered) {
      record.enemyJumpTiggered = true;
      road.triggerEnemyJump(enemyCar);
      record.enemyJumpNum += 1;
    }
  }

  /** Only the player's jumps are worth something, and of these the best. */
  private landed(truck: TruckElement): void {
    const { oRaceProgress: record } = this;
    if (truck.isUser) {
      record.userJumpTiggered = false;
      record.jumpBonus = Math.max(record.jumpBonus, Math.round(truck.curJumpBonus));
    } else record.enemyJumpTiggered = false;
  }

  private get celebrates(): boolean {
    const { user, enemy } = this.race;
    return user.hasFinished && !(enemy.hasFinished && enemy.finishTime <= user.finishTime);
  }

  private truckOf(racer: Racer): TruckElement {
    return racer === this.race.user ? this.userCar : this.enemyCar;
  }

  private rev(truck: TruckElement, rock: number): void {
    truck.revRock(rock);
    this.sounds.rev(truck);
    addExhaust(this.game, truck);
    addSmoke(this.game, truck);
  }

  private praise(message: 'greatStart' | 'perfect', sound: string): void {
    this.hud.addMessage(message);
    this.game.studio.audio.playSound(sound);
    this.game.addFireworks(5, SKY, 1, 2);
  }
}
