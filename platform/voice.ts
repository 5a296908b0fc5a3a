import type { PlayOptions, Voice } from './sound.ts';

/** A clip in a decoded file. */
export interface Source {
  buffer: AudioBuffer;
  start: number;
  length: number;
}

/** A volume that Web Audio takes: it would throw at what is no number. */
const heard = (volume: number) => Math.max(0, volume || 0);

/** What stands for a sound that isn't heard. Whoever waits for its end still gets on. */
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
  private node: AudioBufferSourceNode | null = null;
  private readonly gain: GainNode;
  private level: number;
  private speed: number;
  /** Seconds of the clip that have been played before the last start or change of rate. */
  private played = 0;
  private since = 0;
  private paused = false;
  /** When a fade to nothing ends it, in the context's time. */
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
    this.gain.gain.cancelScheduledValues(this.context.currentTime);
    this.gain.gain.setTargetAtTime(this.level, this.context.currentTime, 0.01);
  }

  get rate(): number {
    return this.speed;
  }

  set rate(rate: number) {
    this.note();
    this.speed = rate;
    if (this.node) this.node.playbackRate.value = rate;
  }

  /** Starts as soon as the clip is there; until then nothing happens. */
  begin(): void {
    const source = this.find();
    if (!this.playing || this.paused || this.node || !source) return;
    if (this.context.currentTime >= this.end) {
      this.stop();
      return;
    }
    const { buffer, start, length } = source;
    const { loop = false, ended } = this.options;
    const node = this.context.createBufferSource();
    node.buffer = buffer;
    node.playbackRate.value = this.speed;
    node.connect(this.gain);
    if (loop) {
      node.loop = true;
      node.loopStart = start;
      node.loopEnd = start + length;
      node.start(0, start + (this.played % length));
    } else node.start(0, start + this.played, Math.max(0, length - this.played));
    node.onended = () => {
      if (this.node !== node) return;
      this.stop();
      ended?.();
    };
    if (this.end < Number.POSITIVE_INFINITY) node.stop(this.end);
    this.since = this.context.currentTime;
    this.node = node;
  }

  stop(): void {
    if (!this.playing) return;
    this.playing = false;
    this.silence();
    this.gain.disconnect();
    this.gone();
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
    gain.cancelScheduledValues(now);
    gain.setValueAtTime(gain.value, now);
    this.level = heard(volume);
    gain.linearRampToValueAtTime(this.level, now + seconds);
    const stopped = this.end < Number.POSITIVE_INFINITY;
    this.end = this.level === 0 ? now + seconds : Number.POSITIVE_INFINITY;
    // A later stop replaces an earlier one: an hour stands for never.
    if (this.level === 0 || stopped) this.node?.stop(Math.min(this.end, now + 3600));
  }

  /** Counts what has been played until now. */
  private note(): void {
    if (!this.node) return;
    const now = this.context.currentTime;
    this.played += (now - this.since) * this.speed;
    this.since = now;
  }

  private silence(): void {
    const node = this.node;
    this.node = null;
    node?.stop();
    node?.disconnect();
  }
}
