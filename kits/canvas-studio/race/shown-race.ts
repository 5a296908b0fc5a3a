import type { Tweens } from '../../../platform/tweens.ts';
import { playEffects } from '../effects.ts';
import type { Machine } from './machine.ts';
import { type Grade, Race, type RaceEvents, type RaceRules } from './race.ts';
import type { HudPlan, RaceHud } from './race-hud.ts';
import type { RaceProgress } from './race-progress.ts';
import { RaceSounds } from './race-sounds.ts';
import type { RaceVehicle } from './race-vehicle.ts';
import type { Box, RaceWorld } from './race-world.ts';
import type { Racer } from './racer.ts';

/** Place of the fireworks after a good launch or change of gear. */
const SKY: Box = [50, 60, 600, 100];
const GEAR_AREA = [524, 324, 680, 450] as const;
const NITRO_AREA = [58, 341, 148, 433] as const;

/** Sound and number of fireworks for a good launch or change of gear. */
const PRAISE = { greatStart: ['perfectGear', 5], perfect: ['perfectGear', 5], good: ['goodGear', 2] } as const;

interface Start {
  rules: RaceRules;
  user: Machine;
  enemy: Machine;
  /** In metres. */
  distance: number;
  /** Called when the last message has disappeared. The result can be shown then. */
  over(): void;
}

interface Instruments extends RaceHud {
  render(): void;
}

/** Shows a race and plays its sounds. Each game draws its own road and vehicles, and adds its special features. */
export abstract class ShownRace<Vehicle extends RaceVehicle = RaceVehicle, Hud extends Instruments = Instruments>
  implements RaceEvents
{
  readonly race: Race;
  abstract readonly oRaceProgress: RaceProgress;
  abstract hud: Hud;
  abstract readonly userCar: Vehicle;
  abstract readonly enemyCar: Vehicle;
  /** Tweens that pause with the race. */
  protected readonly tweens: Tweens;
  protected readonly sounds: RaceSounds;
  protected readonly hudPlan: Pick<HudPlan, 'race' | 'tweens' | 'lit' | 'over'>;

  constructor(
    protected readonly game: RaceWorld,
    { rules, user, enemy, distance, over }: Start,
  ) {
    const { studio, raceType } = game;
    const { random } = studio.world;
    const tweens = studio.beginPlay();
    this.tweens = tweens;
    this.sounds = new RaceSounds(studio.audio, random);
    const defeats = raceType === 'career' ? game.defeats : 0;
    this.race = new Race({ rules, user, enemy, raceLength: distance / 1000, tweens, random, events: this, defeats });
    const lit = (state: number) => void studio.audio.playSound(state === 3 ? 'timer1' : 'timer0');
    this.hudPlan = { race: this.race, tweens, lit, over };
  }

  abstract addExhaust(vehicle: Vehicle): void;
  abstract addSmoke(vehicle: Vehicle): void;

  /** Handles the pedal before the start. */
  accelerate(isDown: boolean): void {
    const { race, hud } = this;
    if (race.accPedalIsDown === isDown) return;
    race.accPedalIsDown = isDown;
    if (!isDown) {
      hud.releasePedal();
      return;
    }
    hud.pressPedal();
    if (hud.pauseStartTimer) hud.tweenLights();
    this.rev(this.userCar);
  }

  /** Fires the nitro, but only after its button has slid in. */
  fireNitro(): void {
    if (this.hud.nitroPosY === 0) this.race.fireNitro();
  }

  launched(isGreat: boolean): void {
    const { sounds, game } = this;
    const { user } = this.race;
    const hasNitro = user.machine.nitro > 0;
    sounds.playOne('startSpin', 3);
    sounds.driveOff(user);
    if (isGreat) this.praise('greatStart');
    this.hud.launched(hasNitro);
    game.studio.userInput.removeHitArea('accPedal');
    game.studio.addRect('gearChange', { aRect: GEAR_AREA }, {});
    if (hasNitro) game.studio.addRect('nitroBoost', { aRect: NITRO_AREA }, {});
  }

  /** Does nothing here. In some games, a vehicle rocks when its wheels grip. */
  climbs(_racer: Racer): void {}

  changedGear(racer: Racer, grade: Grade): void {
    const vehicle = this.vehicleOf(racer);
    const isUser = racer === this.race.user;
    this.sounds.hum(racer, isUser ? 1 : 0.4);
    this.addExhaust(vehicle);
    this.addSmoke(vehicle);
    if (!isUser) return;
    this.sounds.playOne('changeGear', 4);
    this.hud.pressGear();
    if (racer.isInTopGear) this.lockGears();
    if (grade) this.praise(grade);
  }

  firedNitro(racer: Racer): void {
    this.addSmoke(this.vehicleOf(racer));
    if (racer !== this.race.user) return;
    const { game, hud, sounds } = this;
    hud.removeNitro();
    game.studio.userInput.removeHitArea('nitroBoost');
    sounds.playOne('startSpin', 3);
    game.studio.audio.playSound('nitro');
    game.addFireworks(3, [0, 275, 200, 200], 1, 1.5);
  }

  finished(racer: Racer): void {
    const { hud } = this;
    const { user, enemy } = this.race;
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

  /** Draws the instruments, and the fireworks above them. */
  protected renderFront(): void {
    const { game, hud } = this;
    const { audio, ctx, delta, world } = game.studio;
    hud.update(delta);
    hud.render();
    if (this.celebrates && world.random() < 6 * delta) {
      audio.playSound('firework');
      game.addFireworks(1, [50, 50, 600, 350], 2, 3);
    }
    playEffects(game.aFireworks, ctx, delta);
  }

  protected vehicleOf(racer: Racer): Vehicle {
    return racer === this.race.user ? this.userCar : this.enemyCar;
  }

  /** Shows and plays how an engine revs up before the start. */
  protected rev(vehicle: Vehicle): void {
    vehicle.revRock();
    this.sounds.rev(vehicle);
    this.addExhaust(vehicle);
    this.addSmoke(vehicle);
  }

  /** Called in the top gear and after the finish: the gear can't change any more. */
  protected lockGears(): void {
    this.game.studio.userInput.removeHitArea('gearChange');
  }

  private get celebrates(): boolean {
    const { user, enemy } = this.race;
    return user.hasFinished && !(enemy.hasFinished && enemy.finishTime <= user.finishTime);
  }

  private praise(message: keyof typeof PRAISE): void {
    const [sound, fireworks] = PRAISE[message];
    this.hud.addMessage(message);
    this.game.studio.audio.playSound(sound);
    this.game.addFireworks(fireworks, SKY, 1, 2);
  }
}
