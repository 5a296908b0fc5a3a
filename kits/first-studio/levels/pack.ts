import { strFromU8, unzlibSync } from 'fflate';

// A level pack as it is stored: every screen of a game, and the clips that their elements show.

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
    /** Its clip. */
    libName: string;
    al?: number | null;
  };
}

export interface LevelRecord {
  /** "level" and its number, which is its place in the pack, or "level_select". */
  name: string;
  bg: { i: string; x: number; y: number };
  /** The first one lies on top. */
  elements: ElementRecord[];
  space: Placing;
  /** Text of a `LevelSetup`. */
  levelSetup: string;
}

/** A polygon in which a point counts as hit. */
export interface HitZone {
  points: { x: number; y: number }[];
}

export interface ClassRecord {
  totalFrames: number;
  /** Of each frame its pictures, eight values each: name, a, b, c, d, tx, ty, alpha. */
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

/** What a packed pack ends with. */
function adler32(bytes: Uint8Array): number {
  let [a, b] = [1, 0];
  for (const byte of bytes) {
    a = (a + byte) % 65521;
    b = (b + a) % 65521;
  }
  return ((b << 16) | a) >>> 0;
}

/** Reads the packed text; throws at one that is damaged. */
export function unpack(packed: Uint8Array): LevelPack {
  const text = unzlibSync(packed);
  const { buffer, byteOffset, byteLength } = packed;
  if (new DataView(buffer, byteOffset, byteLength).getUint32(byteLength - 4) !== adler32(text))
    throw new Error('the level pack is damaged');
  return JSON.parse(strFromU8(text)) as LevelPack;
}

/** The same from the bundle, which holds text only. */
export const unpackText = (text: string): LevelPack =>
  unpack(Uint8Array.from(atob(text), (letter) => letter.charCodeAt(0)));

/** The highest number that a level has: finishing it ends the game. */
export const lastLevelOf = ({ levels }: LevelPack): number =>
  Math.max(
    0,
    ...levels.map(({ name }) => (name.includes('level') ? Number.parseInt(name.replace(/level/g, ''), 10) : 0) || 0),
  );
