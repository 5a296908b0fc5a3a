import type { Place, Places } from '../../../platform/sheet.ts';

const number = (element: Element, name: string) => Number.parseFloat(element.getAttribute(name) ?? '');

/** Reads a sheet's description. Of a name that occurs twice the later place counts. */
export function readAtlasXml(text: string): Places {
  const places: Places = {};
  const root = new DOMParser().parseFromString(text, 'text/xml').documentElement;
  for (const child of Array.from(root?.children ?? [])) {
    const name = child.getAttribute('name');
    if (child.nodeName !== 'SubTexture' || name === null) continue;
    const [x, y, w, h] = ['x', 'y', 'width', 'height'].map((field) => number(child, field)) as [
      number,
      number,
      number,
      number,
    ];
    const frameX = number(child, 'frameX');
    const place: Place = Number.isNaN(frameX)
      ? [x, y, w, h]
      : [x, y, w, h, -frameX, -number(child, 'frameY'), number(child, 'frameWidth'), number(child, 'frameHeight')];
    places[name] = place;
  }
  return places;
}
