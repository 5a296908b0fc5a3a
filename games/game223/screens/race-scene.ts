import { playEffects } from '../../../kits/canvas-studio/effects.ts';
import { currentVehicle } from '../../../kits/canvas-studio/race/garage.ts';
import type { Grade, RaceRules } from '../../../kits/canvas-studio/race/race.ts';
import { raceProgress } from '../../../kits/canvas-studio/race/race-progress.ts';
import { type RaceView, ROAD_SPEED } from '../../../kits/canvas-studio/race/race-vehicle.ts';
import type { Racer } from '../../../kits/canvas-studio/race/racer.ts';
import { ShownRace } from '../../../kits/canvas-studio/race/shown-race.ts';
import { publish } from '../../../platform/page-names.ts';
import { getEnemy, getJumpArray, getRaceData } from '../rules/opponents.ts';
import { newPrize, type TruckProgress } from '../rules/result.ts';
import type { MonsterTrucks } from '../world.ts';
import { DustSpray } from './dust.ts';
import { Hud } from './hud.ts';
import { Road } from './road.ts';
import { addExhaust, addSmoke } from './smoke.ts';
import { TruckElement } from './truck.ts';

const rules: RaceRules = { launchWindow: 0.075, perfectShift: 0.4, goodShift: 0.6 };
const SPACE_BAR = 32;
/** Pixels that the player's truck can rise before it touches the upper instruments. */
const HEADROOM = 32;

/** A race as the player sees and hears it: the road with its ramps, both trucks, smoke and instruments. */
export class RaceScene extends ShownRace<TruckElement, Hud> {
  readonly oRaceProgress: TruckProgress;
  hud: Hud;
  /** Creates instruments in their state before the start. */
  readonly newHud: () => Hud;
  readonly road: Road;
  readonly userCar: TruckElement;
  readonly enemyCar: TruckElement;
  readonly dustSpray: DustSpray;
  /** Whether the result screen has taken over this race. It must count the race only once. */
  isOver = false;

  constructor(
    protected override readonly game: MonsterTrucks,
    over: () => void,
  ) {
    const { studio, raceType, oUserCareerData: career, oPrevCareerData: place } = game;
    const data = getRaceData(career, raceType, place);
    const user = currentVehicle(game);
    const enemy = getEnemy(career, raceType, place);
    super(game, { rules, user, enemy, distance: data.distance, over });
    const { race, tweens } = this;
    const aJumpPos = getJumpArray(career, raceType, place);
    this.oRaceProgress = raceProgress(race, newPrize({ ...data, aJumpPos }));
    this.road = new Road(game, data.background);
    const landed = (truck: TruckElement) => this.landed(truck);
    this.userCar = new TruckElement(game, true, user, race.user, tweens, landed);
    this.enemyCar = new TruckElement(game, false, enemy, race.enemy, tweens, landed);
    publish(race, ['aEnemyGearOffset'], this.enemyCar);
    this.dustSpray = new DustSpray(studio.assetLib.getData('dustSpray'), this.userCar);
    this.newHud = () =>
      new Hud(game, {
        ...this.hudPlan,
        startTimerX: -200,
        messageY: { greatStart: 286, perfect: 286, endLose: 170, endWin: 160 },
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
    // The camera follows a truck that flies high.
    const rise = Math.max(0, -userCar.jumpHeight * userCar.scale - HEADROOM);
    ctx.translate(0, rise);
    if (rise > 0) road.renderSky(ctx, rise);
    road.render(ctx, 2 * hud.userNitroShake);
    road.renderJumps(userCar, enemyCar);
    if (!race.clockIsOn && enemyCar.wantsToRev(delta, world.random)) this.rev(enemyCar);
    userCar.update();
    enemyCar.update();
    enemyCar.render();
    playEffects(game.aUnderEffects, ctx, delta);
    userCar.render();
    dustSpray.update(delta);
    dustSpray.render(ctx);
    playEffects(game.aOverEffects, ctx, delta);
    ctx.restore();
    this.renderFront();
  }

  /** The data from which a truck calculates its position. */
  viewOf({ isUser }: TruckElement): RaceView {
    const { race, road, userCar, enemyCar } = this;
    return { race, scrollX: road.scrollX, other: isUser ? enemyCar : userCar };
  }

  override launched(isGreat: boolean): void {
    this.hud.shake();
    super.launched(isGreat);
    for (const truck of [this.userCar, this.enemyCar]) truck.rotTween?.stop();
    this.game.studio.addKey('gearChange', SPACE_BAR);
  }

  override changedGear(racer: Racer, grade: Grade): void {
    super.changedGear(racer, grade);
    if (racer === this.race.user) this.hud.shake();
  }

  addExhaust(truck: TruckElement): void {
    addExhaust(this.game, truck);
  }

  addSmoke(truck: TruckElement): void {
    addSmoke(this.game, truck);
  }

  /** The player's truck rocks more than the opponent's when its engine revs up. */
  protected override rev(truck: TruckElement): void {
    super.rev(truck);
    if (truck.isUser) truck.revRock(3);
  }

  protected override lockGears(): void {
    super.lockGears();
    this.game.studio.userInput.removeKey('gearChange');
  }

  /** Puts a truck's next ramp on the road when the truck has come far enough. */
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

  /** The player is paid only for the best jump. The opponent's jumps don't count. */
  private landed(truck: TruckElement): void {
    const { oRaceProgress: record } = this;
    if (truck.isUser) {
      record.userJumpTiggered = false;
      record.jumpBonus = Math.max(record.jumpBonus, Math.round(truck.curJumpBonus));
    } else record.enemyJumpTiggered = false;
  }
}
