import type { PlayOptions, Voice } from './sound.ts';

/** A clip in a decoded file. */
export interface Source {
  buffer: AudioBuffer;
  start: number;
  length: number;
}

/** Seconds in which a sound fades out when it is cut off. Without a fade it would click. */
const EDGE = 0.015;
/** Seconds by which the sound output is ahead of the context's time: a fade that starts now would begin with a jump. */
const AHEAD = 0.02;
/** Seconds until a stopped sound is silent. */
export const HUSH = AHEAD + EDGE;

/** Changes a volume without a click. `runs`: whether the context's time is running. */
export function ease(context: AudioContext, volume: AudioParam, to: number, runs = context.state === 'running'): void {
  const now = context.currentTime;
  // While the context's time stands still, nothing can be heard, so the fade starts from 0.
  const from = runs || volume.value === to ? volume.value : 0;
  const begin = runs ? now + AHEAD : now;
  volume.cancelScheduledValues(now);
  volume.setValueAtTime(from, now);
  if (from === to) return;
  volume.setValueAtTime(from, begin);
  // Fading in is faster, because a hit may begin at this moment.
  volume.linearRampToValueAtTime(to, begin + (to > from ? EDGE / 3 : EDGE));
}

/** A volume that Web Audio accepts: it throws on anything that isn't a number. */
const heard = (volume: number) => Math.max(0, volume || 0);

/** Stands in for a sound that isn't played. `ended` is still called. */
export function silentVoice({ volume = 1, rate = 1, ended }: PlayOptions = {}): Voice {
  if (ended) setTimeout(ended);
  return {
    playing: false,
    volume,
    rate,
    stop() {},
    pause() {},
    resume() {},
    fade() {},
  };
}

export class WebVoice implements Voice {
  playing = true;
  /** The node that is playing, and the gain that fades its start and end. */
  private run: { node: AudioBufferSourceNode; edge: GainNode } | null = null;
  private readonly gain: GainNode;
  private level: number;
  private speed: number;
  /** Seconds of the clip that were played before the last start or change of rate. */
  private played = 0;
  private since = 0;
  private paused = false;
  /** When a fade to 0 ends the sound, in the context's time. */
  private end = Number.POSITIVE_INFINITY;

  constructor(
    private readonly context: AudioContext,
    out: AudioNode,
    private readonly find: () => Source | undefined,
    private readonly options: PlayOptions,
    private readonly gone: () => void,
  ) {
    this.level = heard(options.volume ?? 1);
    this.speed = options.rate ?? 1;
    this.gain = context.createGain();
    this.gain.gain.value = this.level;
    this.gain.connect(out);
  }

  get volume(): number {
    return this.level;
  }

  set volume(volume: number) {
    this.level = heard(volume);
    ease(this.context, this.gain.gain, this.level);
  }

  get rate(): number {
    return this.speed;
  }

  set rate(rate: number) {
    this.note();
    this.speed = rate;
    if (this.run) this.run.node.playbackRate.value = rate;
  }

  /** Starts the sound if its clip is loaded. It is called again when more files have arrived. */
  begin(): void {
    const source = this.find();
    if (!this.playing || this.paused || this.run || !source) return;
    const { context, options, played } = this;
    if (context.currentTime >= this.end) {
      this.stop();
      return;
    }
    const { buffer, start, length } = source;
    const edge = context.createGain();
    edge.connect(this.gain);
    // Fade in a loop or a resumed sound. A new sound keeps its own, sharp beginning.
    if (options.loop || played) {
      edge.gain.value = 0;
      ease(context, edge.gain, 1);
    }
    const node = context.createBufferSource();
    node.buffer = buffer;
    node.playbackRate.value = this.speed;
    node.connect(edge);
    if (options.loop) {
      node.loop = true;
      node.loopStart = start;
      node.loopEnd = start + length;
      node.start(0, start + (played % length));
    } else node.start(0, start + played, Math.max(0, length - played));
    node.onended = () => {
      this.run = null;
      edge.disconnect();
      this.finish();
    };
    if (this.end < Number.POSITIVE_INFINITY) node.stop(this.end);
    this.since = context.currentTime;
    this.run = { node, edge };
  }

  stop(): void {
    if (!this.playing) return;
    this.playing = false;
    this.silence();
    this.gone();
  }

  /** Ends a single sound that couldn't be heard in time. A loop waits. */
  drop(): void {
    if (!this.options.loop && !this.paused) this.finish();
  }

  pause(): void {
    if (!this.playing || this.paused) return;
    this.note();
    this.paused = true;
    this.silence();
  }

  resume(): void {
    if (!this.paused) return;
    this.paused = false;
    this.begin();
  }

  fade(volume: number, seconds: number): void {
    const now = this.context.currentTime;
    const gain = this.gain.gain;
    const from = gain.value;
    gain.cancelScheduledValues(now);
    gain.setValueAtTime(from, now);
    this.level = heard(volume);
    gain.linearRampToValueAtTime(this.level, now + seconds);
    const stopped = this.end < Number.POSITIVE_INFINITY;
    this.end = this.level === 0 ? now + seconds : Number.POSITIVE_INFINITY;
    // A new stop time replaces the old one. "In an hour" means never.
    if (this.level === 0 || stopped) this.run?.node.stop(Math.min(this.end, now + 3600));
  }

  private finish(): void {
    if (!this.playing) return;
    this.stop();
    this.options.ended?.();
  }

  /** Updates how much of the clip has been played. */
  private note(): void {
    if (!this.run) return;
    const now = this.context.currentTime;
    this.played += (now - this.since) * this.speed;
    this.since = now;
  }

  private silence(): void {
    const { run, context } = this;
    this.run = null;
    if (!run) {
      this.letGo();
      return;
    }
    const { node, edge } = run;
    node.onended = () => {
      edge.disconnect();
      this.letGo();
    };
    ease(context, edge.gain, 0);
    node.stop(context.state === 'running' ? context.currentTime + HUSH : 0);
  }

  private letGo(): void {
    if (!this.playing) this.gain.disconnect();
  }
}
