import { addEffect, type Effect, playEffects } from '../../../kits/canvas-studio/effects.ts';
import { currentVehicle } from '../../../kits/canvas-studio/race/garage.ts';
import { EXHAUST, PuffEffect, SMOKE } from '../../../kits/canvas-studio/race/puffs.ts';
import { type Grade, Race, type RaceEvents, type RaceRules } from '../../../kits/canvas-studio/race/race.ts';
import { raceProgress } from '../../../kits/canvas-studio/race/race-progress.ts';
import { RaceSounds } from '../../../kits/canvas-studio/race/race-sounds.ts';
import { ROAD_SPEED } from '../../../kits/canvas-studio/race/race-vehicle.ts';
import type { Racer } from '../../../kits/canvas-studio/race/racer.ts';
import { ScrollGround } from '../../../kits/canvas-studio/race/scroll-ground.ts';
import { publish } from '../../../platform/page-names.ts';
import { getEnemy, getRaceData } from '../rules/opponents.ts';
import { type DragProgress, gearShiftMultiplier, newPrize, startMultiplier } from '../rules/result.ts';
import type { DragRacing } from '../world.ts';
import { CarElement } from './car.ts';
import { Hud } from './hud.ts';

const RULES: RaceRules = { launchWindow: 0.05, perfectShift: 0.2, goodShift: 0.4 };
/** Where fireworks for a good launch or change of gear burst. */
const SKY = [50, 60, 600, 100] as const;
const GEAR_AREA = [524, 324, 680, 450] as const;
const NITRO_AREA = [58, 341, 148, 433] as const;

/** One race as it is seen and heard: the road, both cars, smoke and instruments. */
export class RaceScene implements RaceEvents {
  readonly race: Race;
  readonly oRaceProgress: DragProgress;
  hud: Hud;
  /** Instruments that stand as before the start. */
  readonly newHud: () => Hud;
  scrollGround: ScrollGround;
  readonly userCar: CarElement;
  enemyCar: CarElement;
  aEffects: Effect[] = [];
  private readonly sounds: RaceSounds;

  constructor(
    private readonly game: DragRacing,
    over: () => void,
  ) {
    const { studio, raceType } = game;
    const { assetLib, world } = studio;
    const tweens = studio.beginPlay();
    this.sounds = new RaceSounds(studio.audio, world.random);
    const data = getRaceData(game, raceType);
    const user = currentVehicle(game);
    const enemy = getEnemy(game, raceType);
    const raceLength = data.distance / 1000;
    const defeats = raceType === 'career' ? game.defeats : 0;
    const { random } = world;
    this.race = new Race({ rules: RULES, user, enemy, raceLength, tweens, random, events: this, defeats });
    this.oRaceProgress = raceProgress(this.race, newPrize(data));
    this.scrollGround = new ScrollGround(assetLib.getData('road'), assetLib.getData(`roadBg${data.background}`));
    this.userCar = new CarElement(game, true, user, this.race.user, tweens);
    this.enemyCar = new CarElement(game, false, enemy, this.race.enemy, tweens);
    publish(this.race, ['aEnemyGearOffset'], this.enemyCar);
    this.newHud = () =>
      new Hud(game, {
        race: this.race,
        tweens,
        startTimerX: 350,
        messageY: { greatStart: 98, perfect: 98, good: 98, endLose: 100, endWin: 120 },
        lit: (state) => void studio.audio.playSound(state === 3 ? 'timer1' : 'timer0'),
        over,
      });
    this.hud = this.newHud();
  }

  frame(): void {
    const { game, race, scrollGround, userCar, enemyCar, hud } = this;
    const { ctx, delta, world } = game.studio;
    race.step(delta);
    this.sounds.update(delta);
    scrollGround.scrollX += race.user.speed * delta * ROAD_SPEED;
    scrollGround.render(ctx);
    playEffects(this.aEffects, ctx, delta);
    if (!race.clockIsOn && enemyCar.wantsToRev(delta, world.random)) this.rev(enemyCar);
    for (const [car, other] of [
      [userCar, enemyCar],
      [enemyCar, userCar],
    ] as const) {
      car.lean(delta);
      car.takePlace(delta, { race, scrollX: scrollGround.scrollX, other });
    }
    enemyCar.render();
    userCar.render();
    hud.update(delta);
    hud.render();
    if (this.celebrates && world.random() < 6 * delta) {
      game.studio.audio.playSound('firework');
      game.addFireworks(1, [50, 50, 600, 350], 2, 3);
    }
    playEffects(game.aFireworks, ctx, delta);
  }

  /** The pedal before the start. */
  accelerate(isDown: boolean): void {
    const { race, hud } = this;
    if (race.accPedalIsDown === isDown) return;
    race.accPedalIsDown = isDown;
    if (!isDown) {
      hud.releasePedal();
      return;
    }
    hud.pressPedal();
    hud.pauseStartTimer = false;
    this.rev(this.userCar);
  }

  /** The nitro works as soon as its button has come in. */
  fireNitro(): void {
    if (this.hud.nitroPosY === 0) this.race.fireNitro();
  }

  launched(isGreat: boolean): void {
    const { studio } = this.game;
    const { user } = this.race;
    this.oRaceProgress.startMultiplier = startMultiplier(user.gearAccuracy);
    this.sounds.playOne('startSpin', 3);
    this.sounds.driveOff(user);
    if (isGreat) this.praise('greatStart', 'perfectGear', 5);
    for (const car of [this.userCar, this.enemyCar]) car.revRock(-1, 2 * ((1 - car.oCarTypeData.gearBox) / 2 + 0.2));
    const hasNitro = user.machine.nitro > 0;
    this.hud.launched(hasNitro);
    studio.userInput.removeHitArea('accPedal');
    studio.addRect('gearChange', { aRect: GEAR_AREA }, {});
    if (hasNitro) studio.addRect('nitroBoost', { aRect: NITRO_AREA }, {});
  }

  climbs(racer: Racer): void {
    const { gear, machine } = racer;
    this.carOf(racer).revRock(-2, (0.5 + (6 * gear) / machine.gearNum + (2 - machine.revRate)) / 2);
  }

  changedGear(racer: Racer, grade: Grade): void {
    const car = this.carOf(racer);
    this.sounds.hum(racer, racer === this.race.user ? 1 : 0.4);
    this.addExhaust(car);
    this.addSmoke(car);
    car.revRock(0.5, 2);
    if (racer !== this.race.user) return;
    const { oRaceProgress: record, hud } = this;
    record.gearsShifted += 1;
    record.gearShiftMultiplierTotal += 2 - racer.gearAccuracy;
    this.sounds.playOne('changeGear', 4);
    hud.pressGear();
    if (racer.isInTopGear) this.game.studio.userInput.removeHitArea('gearChange');
    if (grade === 'perfect') this.praise('perfect', 'perfectGear', 5);
    else if (grade === 'good') this.praise('good', 'goodGear', 2);
  }

  firedNitro(racer: Racer): void {
    this.addSmoke(this.carOf(racer));
    if (racer !== this.race.user) return;
    const { game, hud } = this;
    hud.removeNitro();
    game.studio.userInput.removeHitArea('nitroBoost');
    this.sounds.playOne('startSpin', 3);
    game.studio.audio.playSound('nitro');
    game.addFireworks(3, [0, 275, 200, 200], 1, 1.5);
  }

  finished(racer: Racer): void {
    const { race, hud, oRaceProgress: record } = this;
    const { user, enemy } = race;
    const { audio, userInput } = this.game.studio;
    this.sounds.fade(racer, 2);
    if (racer === enemy) {
      if (user.hasFinished) hud.removeMessageAtEnd();
      return;
    }
    for (const area of ['pause', 'gearChange', 'nitroBoost']) userInput.removeHitArea(area);
    hud.removeButtons();
    record.gearShiftMultiplier = gearShiftMultiplier(record);
    const end = enemy.hasFinished ? 'endLose' : 'endWin';
    hud.addMessage(end);
    audio.playSound(end);
  }

  addExhaust(car: CarElement): void {
    const { engine } = car.oCarTypeData;
    this.puff('exhaust', EXHAUST, { ...car.exhaust(1.5 * engine * 56), scale: car.scale * 1.5 * engine });
  }

  addSmoke(car: CarElement): void {
    this.puff('smoke', SMOKE, { ...car.exhaust(80), scale: 2 * car.scale });
  }

  private puff(sheet: string, kind: typeof SMOKE, place: { x: number; y: number; scale: number }): void {
    const img = this.game.studio.assetLib.getData(sheet);
    addEffect(this.aEffects, () => new PuffEffect(img, kind, this.scrollGround, place));
  }

  private get celebrates(): boolean {
    const { user, enemy } = this.race;
    return user.hasFinished && !(enemy.hasFinished && enemy.finishTime <= user.finishTime);
  }

  private carOf(racer: Racer): CarElement {
    return racer === this.race.user ? this.userCar : this.enemyCar;
  }

  private rev(car: CarElement): void {
    car.revRock();
    this.sounds.rev(car);
    this.addExhaust(car);
    this.addSmoke(car);
  }

  private praise(message: 'greatStart' | 'perfect' | 'good', sound: string, fireworks: number): void {
    this.hud.addMessage(message);
    this.game.studio.audio.playSound(sound);
    this.game.addFireworks(fireworks, SKY, 1, 2);
  }
}
