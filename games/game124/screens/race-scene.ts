import { addEffect, type Effect, playEffects } from '../../../kits/canvas-studio/effects.ts';
import { currentVehicle } from '../../../kits/canvas-studio/race/garage.ts';
import { EXHAUST, PuffEffect, SMOKE } from '../../../kits/canvas-studio/race/puffs.ts';
import type { Grade, RaceRules } from '../../../kits/canvas-studio/race/race.ts';
import { raceProgress } from '../../../kits/canvas-studio/race/race-progress.ts';
import { ROAD_SPEED } from '../../../kits/canvas-studio/race/race-vehicle.ts';
import type { Racer } from '../../../kits/canvas-studio/race/racer.ts';
import { ScrollGround } from '../../../kits/canvas-studio/race/scroll-ground.ts';
import { ShownRace } from '../../../kits/canvas-studio/race/shown-race.ts';
import { publish } from '../../../platform/page-names.ts';
import { getEnemy, getRaceData } from '../rules/opponents.ts';
import { type DragProgress, gearShiftMultiplier, newPrize, startMultiplier } from '../rules/result.ts';
import type { DragRacing } from '../world.ts';
import { CarElement } from './car.ts';
import { Hud } from './hud.ts';

const rules: RaceRules = { launchWindow: 0.05, perfectShift: 0.2, goodShift: 0.4 };

/** Shows a race and plays its sounds: the road, both cars, smoke and instruments. */
export class RaceScene extends ShownRace<CarElement, Hud> {
  readonly oRaceProgress: DragProgress;
  hud: Hud;
  /** Creates the instruments as they are before the start. */
  readonly newHud: () => Hud;
  scrollGround: ScrollGround;
  readonly userCar: CarElement;
  enemyCar: CarElement;
  aEffects: Effect[] = [];

  constructor(
    protected override readonly game: DragRacing,
    over: () => void,
  ) {
    const { studio, raceType } = game;
    const { assetLib } = studio;
    const data = getRaceData(game, raceType);
    const user = currentVehicle(game);
    const enemy = getEnemy(game, raceType);
    super(game, { rules, user, enemy, distance: data.distance, over });
    const { race, tweens } = this;
    this.oRaceProgress = raceProgress(race, newPrize(data));
    this.scrollGround = new ScrollGround(assetLib.getData('road'), assetLib.getData(`roadBg${data.background}`));
    this.userCar = new CarElement(game, true, user, race.user, tweens);
    this.enemyCar = new CarElement(game, false, enemy, race.enemy, tweens);
    publish(race, ['aEnemyGearOffset'], this.enemyCar);
    this.newHud = () =>
      new Hud(game, {
        ...this.hudPlan,
        startTimerX: 350,
        messageY: { greatStart: 98, perfect: 98, good: 98, endLose: 100, endWin: 120 },
      });
    this.hud = this.newHud();
  }

  frame(): void {
    const { game, race, scrollGround, userCar, enemyCar } = this;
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
    this.renderFront();
  }

  override launched(isGreat: boolean): void {
    this.oRaceProgress.startMultiplier = startMultiplier(this.race.user.gearAccuracy);
    super.launched(isGreat);
    for (const car of [this.userCar, this.enemyCar]) car.revRock(-1, 2 * ((1 - car.oCarTypeData.gearBox) / 2 + 0.2));
  }

  override climbs(racer: Racer): void {
    const { gear, machine } = racer;
    this.vehicleOf(racer).revRock(-2, (0.5 + (6 * gear) / machine.gearNum + (2 - machine.revRate)) / 2);
  }

  override changedGear(racer: Racer, grade: Grade): void {
    super.changedGear(racer, grade);
    this.vehicleOf(racer).revRock(0.5, 2);
    if (racer !== this.race.user) return;
    this.oRaceProgress.gearsShifted += 1;
    this.oRaceProgress.gearShiftMultiplierTotal += 2 - racer.gearAccuracy;
  }

  override finished(racer: Racer): void {
    super.finished(racer);
    const { race, oRaceProgress: record } = this;
    if (racer === race.user) record.gearShiftMultiplier = gearShiftMultiplier(record);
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
}
