import { strFromU8, unzlibSync } from 'fflate';

// The stored form of a level pack: all screens of a game, and the clips that their elements show.

export interface Placing {
  a: number;
  b: number;
  c: number;
  d: number;
  tx: number;
  ty: number;
}

export interface ElementRecord {
  type: 'BodyBlock' | 'Graphic';
  name: string;
  folder: string;
  layer: string;
  element: Placing & {
    /** Name of the element's clip. */
    libName: string;
    al?: number | null;
  };
}

export interface LevelRecord {
  /** "level" and a number, which is the index in the pack, or "level_select". */
  name: string;
  bg: { i: string; x: number; y: number };
  /** The first element lies on top. */
  elements: ElementRecord[];
  space: Placing;
  /** A `LevelSetup` as text. */
  levelSetup: string;
}

/** A polygon of an element. Only points inside it count as hits. */
export interface HitZone {
  points: { x: number; y: number }[];
}

export interface ClassRecord {
  totalFrames: number;
  /** The pictures of each frame. Each picture has eight values: name, a, b, c, d, tx, ty, alpha. */
  frames: (string | number)[][];
  /** An animation goes from the label "NAME_…" to "NAME_end". */
  labels: { name: string; frame: number }[];
  sounds?: { name: string; frame: number }[] | null;
  hitObjects?: HitZone[][];
}

export interface LevelPack {
  levels: LevelRecord[];
  classes: Record<string, ClassRecord>;
}

export const SELECTION_LEVEL = 'level_select';

/** The checksum at the end of compressed data. */
function adler32(bytes: Uint8Array): number {
  let [a, b] = [1, 0];
  for (const byte of bytes) {
    a = (a + byte) % 65521;
    b = (b + a) % 65521;
  }
  return ((b << 16) | a) >>> 0;
}

/** Decompresses a pack. Throws an error if the data is damaged. */
export function unpack(packed: Uint8Array): LevelPack {
  const text = unzlibSync(packed);
  const { buffer, byteOffset, byteLength } = packed;
  if (new DataView(buffer, byteOffset, byteLength).getUint32(byteLength - 4) !== adler32(text))
    throw new Error('the level pack is damaged');
  return JSON.parse(strFromU8(text)) as LevelPack;
}

/** Decompresses a pack from its text in the game's bundle. */
export const unpackText = (text: string): LevelPack =>
  unpack(Uint8Array.from(atob(text), (letter) => letter.charCodeAt(0)));

/** The highest level number. The game ends when the player finishes that level. */
export const lastLevelOf = ({ levels }: LevelPack): number =>
  Math.max(
    0,
    ...levels.map(({ name }) => (name.includes('level') ? Number.parseInt(name.replace(/level/g, ''), 10) : 0) || 0),
  );
