import { type Random, wholeBetween } from '../../../platform/random.ts';
import type { Voice } from '../../../platform/sound.ts';
import type { Racer } from './racer.ts';

/** Length of the engine sound in seconds. If a gear lasts longer, the sound is played again. */
const HUM = 5.8;

interface Engine {
  volume: number;
  voices: Voice[];
  /** Seconds since the engine sound began. */
  time: number;
}

interface Player {
  playSound(name: string, options?: { volume?: number }): Voice;
}

/** Plays the engine sounds of a race, and sounds that have several takes. */
export class RaceSounds {
  private readonly engines = new Map<Racer, Engine>();
  private readonly blips = new Map<object, Voice>();

  constructor(
    private readonly audio: Player,
    private readonly random: Random,
  ) {}

  update(seconds: number): void {
    for (const [racer, engine] of this.engines) {
      engine.time += seconds;
      if (engine.time > HUM && !racer.hasFinished) this.hum(racer, engine.volume);
    }
  }

  /** Plays a random take of a sound. */
  playOne(name: string, takes: number): Voice {
    return this.audio.playSound(`${name}${wholeBetween(this.random, 0, takes - 1)}`);
  }

  /**
   * Plays the sound of an engine that revs up. The vehicle's previous sound fades out, because many quick presses would
   * become too loud.
   */
  rev(vehicle: object): void {
    this.blips.get(vehicle)?.fade(0, 0.12);
    this.blips.set(vehicle, this.playOne('rev', 2));
  }

  driveOff(racer: Racer): void {
    this.hum(racer);
    this.engines.get(racer)!.voices.push(this.audio.playSound('driveOff'));
  }

  /** Plays the engine sound for a new gear. The sound of the previous gear fades out. */
  hum(racer: Racer, volume = 1): void {
    this.fade(racer, 0.3);
    this.engines.set(racer, { volume, voices: [this.audio.playSound('engineHum', { volume })], time: 0 });
  }

  fade(racer: Racer, seconds: number): void {
    for (const voice of this.engines.get(racer)?.voices ?? []) voice.fade(0, seconds);
  }
}
