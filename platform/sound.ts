import { decoderShift } from './decoder-shift.ts';
import { softLimiter } from './limiter.ts';
import { whileArriving } from './patience.ts';
import { Reasons } from './reasons.ts';
import { requestFile } from './request.ts';
import { ease, HUSH, type Source, silentVoice, WebVoice } from './voice.ts';

/** Where a clip lies in its file: start and length in seconds. */
export type Clip = readonly [start: number, length: number];
/** Clips by name. Several under one name are takes: they play in turn, each time at a slightly different pitch. */
export type Clips = Record<string, Clip | readonly Clip[]>;

export const takesOf = (clip: Clip | readonly Clip[]): readonly Clip[] =>
  typeof clip[0] === 'number' ? [clip as Clip] : (clip as readonly Clip[]);

export interface PlayOptions {
  /** 1 is as recorded. */
  volume?: number;
  /** 1 is as recorded. If a rate is given, takes don't vary in pitch. */
  rate?: number;
  loop?: boolean;
  /** A long sound fades out when it plays again, or cheers would add up. With `overlaps` it goes on, as engines do. */
  overlaps?: boolean;
  /** Called when the sound ends by itself, but not when it is stopped. */
  ended?: () => void;
}

/** One playing sound. All methods may also be called after it has ended. */
export interface Voice {
  readonly playing: boolean;
  volume: number;
  rate: number;
  stop(): void;
  pause(): void;
  resume(): void;
  /** Changes the volume gradually over this many seconds. At 0 the sound stops. */
  fade(volume: number, seconds: number): void;
}

interface LoadOptions {
  /** File formats in order of preference. The first one that can be played and arrives undamaged is used. */
  formats?: readonly SoundFormat[];
  /** The clips in the file. Without them, the whole file is one clip, named like the file. */
  clips?: Clips;
}
export type SoundFormat = 'ogg' | 'm4a' | 'mp3' | 'wav';

export interface Sounds {
  /**
   * The reasons for silence. 'player' mutes the sounds, which continue at volume 0. Any other reason (the host's pause,
   * a hidden page, a rotated device) also pauses them.
   */
  readonly silence: Reasons;
  /** Loads `file` (an address without extension). Never rejects: a sound that fails to load is silent. */
  load(file: string, options?: LoadOptions): Promise<void>;
  has(name: string): boolean;
  /**
   * Plays a clip by name, also several times at once. A sound that can't be heard now is skipped, and so is the same
   * clip twice at one moment. A loop starts as soon as it can. The event "unheard" reports what was skipped, and why.
   */
  play(name: string, options?: PlayOptions): Voice;
}

export const decibels = (db: number) => 10 ** (db / 20);

const TYPES: Record<SoundFormat, string> = {
  ogg: 'audio/ogg; codecs="vorbis"',
  m4a: 'audio/mp4; codecs="mp4a.40.2"',
  mp3: 'audio/mpeg',
  wav: 'audio/wav',
};

/** Volume of an impact by its speed, in decibels relative to the hardest one. */
export const hitLevel = (speed: number, hardest: number) => 14 * Math.log10(Math.min(1, Math.abs(speed) / hardest));

// Milliseconds for which the context's time may stand still before we assume that the system blocks the sound, and in
// which the same clip isn't played again.
const PATIENCE = 300;
const SAME = 40;
/** Milliseconds after which a sound output that hasn't started is stuck. Wireless ones take a while. */
const STUCK = 1500;
/** Seconds from which a sound counts as long, and in which it fades out when it is played again. */
const LONG = 3;
const MAKES_WAY = 0.3;
/** Milliseconds after which a name that was played but isn't loaded yet is reported as wrong. */
const UNKNOWN = 30_000;
/** Largest change of a take's rate. */
const VARIATION = 0.03;

/** Sounds over Web Audio. They start with the player's first tap or key press, as web views require. */
export class WebSounds implements Sounds {
  private readonly context = openContext();
  private readonly out: GainNode | null = null;
  private readonly sources = new Map<string, Source[]>();
  private readonly voices = new Set<WebVoice>();
  /** Which take was played last, and when. */
  private readonly last = new Map<string, { take: number; at: number }>();
  /** Long sounds, which fade out when they are played again. */
  private readonly long = new Map<string, Voice>();
  private readonly unknown = new Set<string>();
  private unlocked = false;
  private runs = false;
  /** When the context's time was last seen to move. */
  private moved = { time: 0, at: 0 };
  private watching = false;

  constructor(readonly silence: Reasons = new Reasons()) {
    if (!this.context) return;
    this.out = this.context.createGain();
    const limiter = softLimiter(this.context);
    this.out.connect(limiter.input);
    limiter.output.connect(this.context.destination);
    silence.watch(() => this.settle());
    this.settle();
    for (const type of ['pointerdown', 'pointerup', 'touchend', 'keydown', 'click'])
      window.addEventListener(type, this.unlock, { capture: true, passive: true });
  }

  async load(file: string, { formats = ['ogg', 'm4a', 'mp3'], clips }: LoadOptions = {}): Promise<void> {
    if (!this.context) return;
    const add = (sources: [name: string, takes: Source[]][]) => {
      for (const [name, takes] of sources) this.sources.set(name, takes);
      for (const voice of this.voices) voice.begin();
    };
    const found = await whileArriving(findSources(this.context, file, formats, clips), add);
    if (found) add(found);
  }

  has(name: string): boolean {
    return this.sources.has(name);
  }

  play(name: string, options: PlayOptions = {}): Voice {
    if (!this.context || !this.out) return silentVoice(options);
    if (options.loop) return this.start(() => this.sources.get(name)?.[0], options);
    const last = this.last.get(name);
    const now = performance.now();
    const takes = this.sources.get(name);
    // A sound that can't be heard now would come much too late; the same one twice at the same moment is only louder.
    const unheard = takes ? this.whySilent(last && now - last.at) : 'it has not been loaded';
    if (!takes || unheard) {
      window.dispatchEvent(new CustomEvent('unheard', { detail: `${name}: ${unheard}` }));
      if (!takes) this.expect(name);
      return silentVoice(options);
    }
    const take = last ? (last.take + 1) % takes.length : 0;
    this.last.set(name, { take, at: now });
    this.watchWaiting();
    const varied = takes.length > 1 ? 1 + VARIATION * (2 * Math.random() - 1) : 1;
    const voice = this.start(() => takes[take], { ...options, rate: options.rate ?? varied });
    if (takes[take]!.length >= LONG && !options.overlaps) {
      this.long.get(name)?.fade(0, MAKES_WAY);
      this.long.set(name, voice);
    }
    return voice;
  }

  /** `since`: milliseconds since the same clip began. */
  private whySilent(since = SAME): string | undefined {
    if (!this.unlocked) return 'nobody has touched the page yet';
    if (this.stands) return 'the game stands still';
    if (this.held) return 'the system holds the sound';
    return since < SAME ? 'it has just begun' : undefined;
  }

  /** Warns once about a name that no loaded file contains. */
  private expect(name: string): void {
    if (this.unknown.has(name)) return;
    this.unknown.add(name);
    setTimeout(() => this.has(name) || console.warn(`nothing brings the sound "${name}"`), UNKNOWN);
  }

  private start(source: () => Source | undefined, options: PlayOptions): Voice {
    const voice = new WebVoice(this.context!, this.out!, source, options, () => void this.voices.delete(voice));
    this.voices.add(voice);
    voice.begin();
    return voice;
  }

  /** Whether any reason pauses the sounds, not only mutes them. */
  private get stands(): boolean {
    return this.silence.anyBut('player');
  }

  /** Milliseconds for which the context's time hasn't moved, whatever its `state` says. */
  private get stood(): number {
    const time = this.context!.currentTime;
    const at = performance.now();
    if (time !== this.moved.time) this.moved = { time, at };
    return at - this.moved.at;
  }

  /** Whether the system blocks the sound. */
  private get held(): boolean {
    return this.stood > PATIENCE;
  }

  /** Drops sounds that the system has blocked: otherwise all of them would play at once when it stops blocking. */
  private watchWaiting(): void {
    if (this.watching) return;
    this.watching = true;
    setTimeout(() => {
      this.watching = false;
      if (!this.stands && this.held) for (const voice of this.voices) voice.drop();
    }, PATIENCE + 10);
  }

  private readonly unlock = () => {
    this.unlocked = true;
    if (this.runs && this.stood > STUCK) this.wake();
    this.settle();
  };

  /**
   * After a phone call or some time in the background, some web views report that the sound is running when it isn't.
   * Suspending the context and resuming it helps.
   */
  private wake(): void {
    this.moved.at = performance.now();
    void this.context!.suspend()
      .catch(() => undefined)
      .then(() => this.settle());
  }

  private settle(): void {
    const { context, out } = this;
    if (!context || !out) return;
    const runs = this.unlocked && !this.stands;
    // A hidden page may lose its timers at any moment, so the sound stops at once, without a fade.
    const leaves = !runs && document.hidden;
    ease(context, out.gain, this.silence.any ? 0 : 1, context.state === 'running' && !leaves);
    if (runs && !this.runs) this.moved = { time: context.currentTime, at: performance.now() };
    this.runs = runs;
    // Call it every time: the context's `state` is updated late, and the system may have suspended it.
    if (runs) void context.resume().catch(() => undefined);
    else if (leaves) this.suspend();
    else setTimeout(() => !this.runs && this.suspend(), HUSH * 1000);
  }

  private suspend(): void {
    void this.context!.suspend().catch(() => undefined);
  }
}

/** Null on a device without sound. */
function openContext(): AudioContext | null {
  try {
    return new AudioContext();
  } catch {
    return null;
  }
}

/** The clips of a file, in the first format that can be loaded. */
async function findSources(
  context: AudioContext,
  file: string,
  formats: readonly SoundFormat[],
  clips: Clips | undefined,
): Promise<[name: string, takes: Source[]][]> {
  const probe = document.createElement('audio');
  const playable = formats.filter((format) => probe.canPlayType(TYPES[format]));
  for (const format of playable.length ? playable : formats) {
    const buffer = await fetchBuffer(context, `${file}.${format}`);
    if (!buffer) continue;
    const shift = await decoderShift(context, format);
    const places = clips ?? { [file.slice(file.lastIndexOf('/') + 1)]: [0, buffer.duration] as Clip };
    return Object.entries(places).map(([name, clip]) => [
      name,
      takesOf(clip).map(([start, length]) => ({ buffer, start: Math.max(0, start + shift), length })),
    ]);
  }
  return [];
}

async function fetchBuffer(context: AudioContext, address: string): Promise<AudioBuffer | null> {
  try {
    return await context.decodeAudioData(await requestFile(address, 'arraybuffer'));
  } catch (error) {
    console.warn(`no sound: ${address}`, error);
    return null;
  }
}
