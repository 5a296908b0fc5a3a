import type { AtlasTable } from './atlas.ts';

/**
 * Reads the XML description of a sheet that many packing tools write. It has a `SubTexture` for each picture, with the
 * size of the edges that were cut off.
 */
export function describedAtlas(xml: string): AtlasTable {
  const root = new DOMParser().parseFromString(xml, 'text/xml').documentElement;
  const table: Record<string, readonly number[]> = {};
  for (const part of Array.from(root.children)) {
    if (part.tagName !== 'SubTexture') continue;
    const valuesOf = (...keys: string[]) => keys.map((key) => Number.parseFloat(part.getAttribute(key) ?? ''));
    const name = part.getAttribute('name') ?? '';
    const [frameX, frameY, ...size] = valuesOf('frameX', 'frameY', 'frameWidth', 'frameHeight') as [number, number];
    // If a name occurs twice, the later place counts. If the later one has no frame, the earlier frame stays.
    const frame = Number.isNaN(frameX) ? (table[name]?.slice(4) ?? []) : [-frameX, -frameY, ...size];
    table[name] = [...valuesOf('x', 'y', 'width', 'height'), ...frame];
  }
  return table;
}
