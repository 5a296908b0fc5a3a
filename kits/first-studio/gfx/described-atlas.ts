import type { AtlasTable } from './atlas.ts';

/** Reads the description that many packing tools write: a `SubTexture` for each picture, with what was cut off its edges. */
export function describedAtlas(xml: string): AtlasTable {
  const root = new DOMParser().parseFromString(xml, 'text/xml').documentElement;
  const table: Record<string, readonly number[]> = {};
  for (const part of Array.from(root.children)) {
    if (part.tagName !== 'SubTexture') continue;
    const valuesOf = (...keys: string[]) => keys.map((key) => Number.parseFloat(part.getAttribute(key) ?? ''));
    const name = part.getAttribute('name') ?? '';
    const [frameX, frameY, ...size] = valuesOf('frameX', 'frameY', 'frameWidth', 'frameHeight') as [number, number];
    // A name that comes twice has the later place, and keeps what it has of a frame.
    const frame = Number.isNaN(frameX) ? (table[name]?.slice(4) ?? []) : [-frameX, -frameY, ...size];
    table[name] = [...valuesOf('x', 'y', 'width', 'height'), ...frame];
  }
  return table;
}
