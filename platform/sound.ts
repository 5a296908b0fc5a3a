import { Reasons } from './reasons.ts';
import { requestFile } from './request.ts';
import { type Source, silentVoice, WebVoice } from './voice.ts';

/** Where a clip lies in its file: start and length in seconds. */
export type Clip = readonly [start: number, length: number];
export type Clips = Record<string, Clip>;

export interface PlayOptions {
  /** 1 is as recorded. */
  volume?: number;
  rate?: number;
  loop?: boolean;
  /** Not called for a sound that is stopped. */
  ended?: () => void;
}

/** One sound that plays. All calls may come after it has ended. */
export interface Voice {
  readonly playing: boolean;
  volume: number;
  rate: number;
  stop(): void;
  pause(): void;
  resume(): void;
  /** To another volume in so many seconds; at 0 it stops. */
  fade(volume: number, seconds: number): void;
}

export interface LoadOptions {
  /** Endings in the order they are liked. Taken is the first that the web view can play and that arrives sound. */
  formats?: readonly SoundFormat[];
  /** Named places in the file. Without them the whole file is one clip named as the file. */
  clips?: Clips;
  /** The file holds our mark at 50 ms, by which a decoder's shift is found. */
  marked?: boolean;
}
export type SoundFormat = 'ogg' | 'm4a' | 'mp3' | 'wav';

export interface Sounds {
  /**
   * Why nothing is heard. 'player' turns the volume off and lets sounds run on; any other reason (the host's pause, a
   * hidden page, a rotated device) also stops them where they are.
   */
  readonly silence: Reasons;
  /** Loads `file` (an address without its ending). Never rejects: a sound that fails is silent. */
  load(file: string, options?: LoadOptions): Promise<void>;
  has(name: string): boolean;
  /** Plays a clip by name, also several times at once. A sound that isn't there yet is left out, a loop comes late. */
  play(name: string, options?: PlayOptions): Voice;
}

export const decibels = (db: number) => 10 ** (db / 20);

const TYPES: Record<SoundFormat, string> = {
  ogg: 'audio/ogg; codecs="vorbis"',
  m4a: 'audio/mp4; codecs="mp4a.40.2"',
  mp3: 'audio/mpeg',
  wav: 'audio/wav',
};

// In seconds: where the mark was put, and where the first sound may begin.
const MARK = 0.05;
const MARK_END = 0.14;

/** How far a decoder moved the file: the middle of the mark's energy against where it was put. */
function shiftOf(buffer: AudioBuffer): number {
  const samples = buffer.getChannelData(0);
  const end = Math.min(samples.length, buffer.sampleRate * MARK_END);
  let top = 0;
  for (let i = 0; i < end; i++) top = Math.max(top, Math.abs(samples[i]!));
  let energy = 0;
  let moment = 0;
  for (let i = 0; i < end; i++) {
    const sample = samples[i]!;
    // The noise that encoding leaves around the mark doesn't count.
    if (Math.abs(sample) <= top * 0.2) continue;
    energy += sample * sample;
    moment += sample * sample * i;
  }
  return energy ? moment / energy / buffer.sampleRate - MARK : 0;
}

/** Sound over Web Audio. It begins with the player's first gesture, as web views demand. */
export class WebSounds implements Sounds {
  private readonly context = openContext();
  private readonly out: GainNode | null = null;
  private readonly sources = new Map<string, Source>();
  private readonly voices = new Set<WebVoice>();
  private unlocked = false;

  constructor(readonly silence: Reasons = new Reasons()) {
    if (!this.context) return;
    this.out = this.context.createGain();
    this.out.connect(this.context.destination);
    silence.watch(() => this.settle());
    this.settle();
    for (const type of ['pointerdown', 'pointerup', 'touchend', 'keydown', 'click'])
      window.addEventListener(type, this.unlock, { capture: true, passive: true });
  }

  async load(file: string, { formats = ['ogg', 'm4a', 'mp3'], clips, marked }: LoadOptions = {}): Promise<void> {
    if (!this.context) return;
    const probe = document.createElement('audio');
    const playable = formats.filter((format) => probe.canPlayType(TYPES[format]));
    for (const format of playable.length ? playable : formats) {
      const buffer = await fetchBuffer(this.context, `${file}.${format}`);
      if (!buffer) continue;
      const shift = marked ? shiftOf(buffer) : 0;
      const places = clips ?? { [file.slice(file.lastIndexOf('/') + 1)]: [0, buffer.duration] as Clip };
      for (const [name, [start, length]] of Object.entries(places))
        this.sources.set(name, { buffer, start: start + shift, length });
      for (const voice of this.voices) voice.begin();
      return;
    }
  }

  has(name: string): boolean {
    return this.sources.has(name);
  }

  play(name: string, options: PlayOptions = {}): Voice {
    // What can't be heard now would be heard much too late; only a loop waits.
    const late = !options.loop && (!this.unlocked || this.stands || !this.has(name));
    if (!this.context || !this.out || late) return silentVoice(options);
    const source = () => this.sources.get(name);
    const voice = new WebVoice(this.context, this.out, source, options, () => void this.voices.delete(voice));
    this.voices.add(voice);
    voice.begin();
    return voice;
  }

  private get stands(): boolean {
    return this.silence.anyBut('player');
  }

  private readonly unlock = () => {
    this.unlocked = true;
    this.settle();
  };

  private settle(): void {
    if (!this.context || !this.out) return;
    this.out.gain.value = this.silence.any ? 0 : 1;
    const want = this.unlocked && !this.stands;
    // Asked for each time: the context's own state changes late, and the system may have stopped it.
    void (want ? this.context.resume() : this.context.suspend()).catch(() => undefined);
  }
}

/** Nothing on a device without sound. */
function openContext(): AudioContext | null {
  try {
    return new AudioContext();
  } catch {
    return null;
  }
}

async function fetchBuffer(context: AudioContext, address: string): Promise<AudioBuffer | null> {
  try {
    return await context.decodeAudioData(await requestFile(address, 'arraybuffer'));
  } catch (error) {
    console.warn(`no sound: ${address}`, error);
    return null;
  }
}
