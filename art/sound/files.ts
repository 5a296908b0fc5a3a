// A game's sound files, as recipes. They also write a table that tells the game's code where each sound is in its file.
import type { Clip, Clips } from '../../platform/sound.ts';
import { FIRST_FILE } from '../../platform/sound-files.ts';
import { type DataRecipe, data, type Recipe, type SoundFormat, type SoundRecipe, sound } from '../recipe.ts';
import type { Effect, Loop } from './catalogue/sounds.ts';
import { loop, song, takesOf } from './finished.ts';
import type { Song } from './music/song.ts';
import { loopWithMargin, MARGIN, type PlacedClip, spriteOf } from './sprite.ts';
import { type Channels, mono, RATE } from './synth/time.ts';

export interface SoundFile extends SoundRecipe {
  /** Start and length of each sound in the file. */
  clips: () => Promise<Clips>;
  /** For music: the volume at which it plays during a game. */
  volume?: number;
  loops?: boolean;
}

interface Target {
  /** Path without extension. */
  file: string;
  formats: SoundFormat[];
}

/**
 * The sound for one of a game's names: an effect of the library with all its takes, or a sound that the game mixes
 * itself.
 */
export type Heard = Effect | (() => Promise<Channels>);
/** A sound at a fixed place in the file, in milliseconds. Without a sound, the place is silent. */
export type HeardAt = readonly [start: number, length: number, heard?: Heard];

const takesFor = (heard: Heard | undefined): Promise<Channels[]> => {
  if (!heard) return Promise.resolve([]);
  return typeof heard === 'function' ? heard().then((made) => [mono(made)]) : takesOf(heard);
};

const GAP = 0.06;
/** Seconds before the first sound that has no fixed place. Encoders work badly at the start of a file. */
const FIRST = 0.2;

/**
 * One file with all effects of a game. Sounds without a fixed place, and all further takes, follow after the fixed
 * places.
 */
export function effectsFile({
  file,
  formats,
  sounds,
}: Target & { sounds: Record<string, Heard | HeardAt> }): SoundFile {
  const make = once(async () => {
    const fixed = Object.values(sounds).map((heard) => (isPlaced(heard) ? (heard[0] + heard[1]) / 1000 : 0));
    let end = Math.max(FIRST, ...fixed);
    const placed: PlacedClip[] = [];
    const clips: Record<string, Clip | Clip[]> = {};
    for (const [name, heard] of Object.entries(sounds)) {
      const [start, room, own] = isPlaced(heard) ? heard : [undefined, undefined, heard];
      const places: Clip[] = start === undefined ? [] : [[start / 1000, room! / 1000]];
      for (const [take, clip] of (await takesFor(own)).entries()) {
        if (!places[take]) {
          const length = Math.min(clip[0]!.length / RATE, (room ?? Number.POSITIVE_INFINITY) / 1000);
          places.push([end, Math.ceil(length * 1000) / 1000]);
          end = Math.ceil((end + length + GAP) * 100) / 100;
        }
        const [at, length] = places[take]!;
        placed.push({ at, length, clip });
      }
      clips[name] = places.length > 1 ? places : places[0]!;
    }
    return { channels: spriteOf(placed, end), clips };
  });
  return {
    ...sound({ file, formats, make: async () => (await make()).channels }),
    clips: async () => (await make()).clips,
  };
}

const isPlaced = (heard: Heard | HeardAt): heard is HeardAt => Array.isArray(heard);

/** A separate file for each sound, with the same name as the sound. */
export const singleFiles = (folder: string, formats: SoundFormat[], sounds: Record<string, Heard>): SoundFile[] =>
  Object.entries(sounds).map(([name, heard]) =>
    effectsFile({ file: `${folder}/${name}`, formats, sounds: { [name]: heard } }),
  );

/** A file with a background or another loop. */
export function loopFile({ file, formats, heard }: Target & { heard: Loop }): SoundFile {
  const make = once(() => loopWithMargin(loop(heard)));
  return {
    ...sound({ file, formats, make: () => make().channels }),
    clips: async () => ({ [nameOf(file)]: make().place }),
    loops: true,
  };
}

/** A file with music, levelled for the `volume` at which it plays during a game. */
export const songFile = ({ file, formats, heard, volume }: Target & { heard: Song; volume: number }): SoundFile => ({
  ...sound({ file, formats, music: true, make: async () => loopWithMargin(await song(heard, volume)).channels }),
  clips: async () => ({ [nameOf(file)]: [MARGIN, heard.seconds] }),
  volume,
  loops: true,
});

const nameOf = (file: string) => file.slice(file.lastIndexOf('/') + 1);

function once<T>(make: () => T): () => T {
  const made = new Map<typeof make, T>();
  return () => {
    if (!made.has(make)) made.set(make, make());
    return made.get(make)!;
  };
}

/** `tables/sounds.json`, which the game's code imports: where each sound is in its file. File names have no folder. */
export const soundTable = (files: SoundFile[]): DataRecipe =>
  data('tables/sounds.json', async () => {
    const sprites: Record<string, Clips> = {};
    const loops: Record<string, Clip> = {};
    for (const { file, clips, loops: goesOn } of files)
      if (goesOn) Object.assign(loops, await clips());
      else sprites[nameOf(file)] = await clips();
    return JSON.stringify({ sprites, loops });
  });

interface GameSounds<Name extends string> {
  /** Path of the file with the effects, without extension. All other sound files are in the same folder. */
  file: string;
  formats: SoundFormat[];
  effects: Record<Name, Heard | HeardAt>;
  /**
   * Effects for the buttons of the first screen. They are also written to a small file that loads before the first
   * screen.
   */
  first?: NoInfer<Name>[];
  /** Loops by file name: backgrounds, and music with the volume at which it plays. */
  loops?: Record<string, Loop | readonly [music: Song, volume: number]>;
}

/** All sound files of a game, and the table of where their sounds are. */
export function gameSounds<Name extends string>(game: GameSounds<Name>): Recipe[] {
  const { file, formats, effects, first = [], loops = {} } = game;
  const folder = file.slice(0, file.lastIndexOf('/'));
  const soundOf = (heard: Heard | HeardAt) => (isPlaced(heard) ? heard[2]! : heard);
  const early = Object.fromEntries(first.map((name) => [name, soundOf(effects[name])]));
  const files = [
    ...(first.length ? [effectsFile({ file: `${folder}/${FIRST_FILE}`, formats, sounds: early })] : []),
    effectsFile({ file, formats, sounds: effects }),
    ...Object.entries(loops).map(([name, heard]) => {
      const target = { file: `${folder}/${name}`, formats };
      return 'make' in heard
        ? loopFile({ ...target, heard })
        : songFile({ ...target, heard: heard[0], volume: heard[1] });
    }),
  ];
  return [...files, soundTable(files)];
}
