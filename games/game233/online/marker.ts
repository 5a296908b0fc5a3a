/** One side of a match on two devices, and the input of its player. */
export interface Marker {
  peerId: number;
  alias: string;
  /** 1 blue, 2 red. */
  team: 1 | 2;
  /** Frame of the side's pictures. */
  frame: 0 | 1;
  goals: number;
  /** Bits 1 to 3 stand for the red discs. A set bit flicks its disc. */
  inputBits: number;
  /** Always 0, but part of the message format. */
  moveBits: number;
  /** Places of the aim point, of the disc that is flicked, and of the finger. */
  aimX: number;
  aimY: number;
  anchorX: number;
  anchorY: number;
  touchX: number;
  touchY: number;
}

/** The longest name that the keyboard on the screen can write. */
const LONGEST_NAME = 8;

export const newMarker = (peerId: number, alias: string, team: 1 | 2): Marker => ({
  peerId,
  alias: alias.slice(0, LONGEST_NAME),
  team,
  frame: team === 1 ? 0 : 1,
  goals: 0,
  inputBits: 0,
  moveBits: 0,
  aimX: 0,
  aimY: 0,
  anchorX: 0,
  anchorY: 0,
  touchX: 0,
  touchY: 0,
});

/** The input that the second device sends. Names and order are part of the message format. */
const INPUTS = [
  ['inputs', 'inputBits'],
  ['mirax', 'aimX'],
  ['miray', 'aimY'],
  ['mirafixax', 'anchorX'],
  ['mirafixay', 'anchorY'],
  ['ladox', 'touchX'],
  ['ladoy', 'touchY'],
  ['Movement', 'moveBits'],
] as const;
/** The bits that stand for red discs. */
const BITS = 0b1110;
const FARTHEST = 32767;

export function inputsOf(marker: Marker): Record<string, number> {
  const own = INPUTS.map(([tag, field]) => [tag, Math.round(marker[field])]);
  return { framePlayer: 0, ...Object.fromEntries(own) };
}

/** Applies the input from another device. Impossible values are ignored or limited. */
export function takeInputs(marker: Marker, data: unknown): void {
  for (const [tag, field] of INPUTS) {
    const value = (data as Record<string, unknown> | null)?.[tag];
    if (typeof value !== 'number' || !Number.isFinite(value)) continue;
    if (field === 'inputBits') marker.inputBits = value & BITS;
    else if (field !== 'moveBits') marker[field] = Math.min(FARTHEST, Math.max(-FARTHEST, value));
  }
}
