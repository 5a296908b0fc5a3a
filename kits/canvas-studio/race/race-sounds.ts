import { type Random, wholeBetween } from '../../../platform/random.ts';
import type { Voice } from '../../../platform/sound.ts';
import type { Racer } from './racer.ts';

/** Seconds after which the sound of an engine ends: a long gear begins it anew. */
const HUM = 5.8;

interface Engine {
  volume: number;
  voices: Voice[];
  /** Seconds since it began. */
  time: number;
}

interface Player {
  playSound(name: string, options?: { volume?: number }): Voice;
}

/** The engines of a race, and sounds that come in several takes. */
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

  /** Plays one of several takes. */
  playOne(name: string, takes: number): Voice {
    return this.audio.playSound(`${name}${wholeBetween(this.random, 0, takes - 1)}`);
  }

  /** An engine blips: what is still heard of its last one goes, or quick feet would add up to a roar. */
  rev(vehicle: object): void {
    this.blips.get(vehicle)?.fade(0, 0.12);
    this.blips.set(vehicle, this.playOne('rev', 2));
  }

  driveOff(racer: Racer): void {
    this.hum(racer);
    this.engines.get(racer)!.voices.push(this.audio.playSound('driveOff'));
  }

  /** A new gear takes over from the last. */
  hum(racer: Racer, volume = 1): void {
    this.fade(racer, 0.3);
    this.engines.set(racer, { volume, voices: [this.audio.playSound('engineHum', { volume })], time: 0 });
  }

  fade(racer: Racer, seconds: number): void {
    for (const voice of this.engines.get(racer)?.voices ?? []) voice.fade(0, seconds);
  }
}
