/*
 * Turns the XML of a sheet into places by name, with four numbers for a plain picture and eight
 * for one that has a frame.
 */
import type { Places } from '../../../platform/sheet.ts';

/** Reads a sheet's description. Of a name that occurs twice the later place counts. */
export function readAtlasXml(text: string): Places {
  const places: Places = {};
  const root = new DOMParser().parseFromString(text, 'text/xml').documentElement;
  for (const child of Array.from(root?.children ?? [])) {
    const name = child.getAttribute('name');
    if (child.nodeName !== 'SubTexture' || name === null) continue;
    const field = (of: string) => Number.parseFloat(child.getAttribute(of) ?? '');
    const cut = [field('x'), field('y'), field('width'), field('height')] as const;
    // The offsets change their sign: a `frameX` of -3 is stored as 3.
    places[name] = child.hasAttribute('frameX')
      ? [...cut, -field('frameX'), -field('frameY'), field('frameWidth'), field('frameHeight')]
      : cut;
  }
  return places;
}
