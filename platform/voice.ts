import type { PlayOptions, Voice } from './sound.ts';

/** A clip in a decoded file. */
export interface Source {
  buffer: AudioBuffer;
  start: number;
  length: number;
}

/** Seconds that a sound takes to end amid its curve: at once, it would crack. */
const EDGE = 0.015;
/** The loudspeaker is ahead of what the context says: a way from now on would begin with a leap. */
const AHEAD = 0.02;
/** Until nothing is heard any more. */
export const HUSH = AHEAD + EDGE;

/** Brings a volume to another one without a crack. `runs`: time goes on. */
export function ease(context: AudioContext, volume: AudioParam, to: number, runs = context.state === 'running'): void {
  const now = context.currentTime;
  // Where time stands, what was there is over, and only a rise is still to be heard.
  const from = runs || volume.value === to ? volume.value : 0;
  const begin = runs ? now + AHEAD : now;
  volume.cancelScheduledValues(now);
  volume.setValueAtTime(from, now);
  if (from === to) return;
  volume.setValueAtTime(from, begin);
  // Up is quicker: a hit may begin just then.
  volume.linearRampToValueAtTime(to, begin + (to > from ? EDGE / 3 : EDGE));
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
  /** What sounds now, and the volume at its edges. */
  private run: { node: AudioBufferSourceNode; edge: GainNode } | null = null;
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

  /** Starts as soon as the clip is there; until then nothing happens. */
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
    // A hit has its own beginning; amid a sound there is none.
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

  /** A single sound that wasn't heard in time: nobody wants it later. */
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
    // A later stop replaces an earlier one: an hour stands for never.
    if (this.level === 0 || stopped) this.run?.node.stop(Math.min(this.end, now + 3600));
  }

  private finish(): void {
    if (!this.playing) return;
    this.stop();
    this.options.ended?.();
  }

  /** Counts what has been played until now. */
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
