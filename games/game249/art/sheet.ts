import { newCanvas } from '../../../art/base/canvas.ts';
import { data, picture, type Recipe } from '../../../art/recipe.ts';
import { drawFrames, PICTURES } from './parts/pictures.ts';
import { titleWidths } from './parts/signs.ts';

// The game's only sheet, and the files that say where each picture is on it.

const SIZE = 2048;
const GAP = 2;
const NO_MARGINS = { left: 0, top: 0, right: 0, bottom: 0 };

/** Positions of the pictures on the sheet, in rows. The tallest pictures come first. */
const PLACES = (() => {
  const places: Record<string, { x: number; y: number }> = {};
  let [x, y, shelf] = [0, 0, 0];
  for (const [name, { w, h }] of Object.entries(PICTURES).sort(([, a], [, b]) => b.h - a.h)) {
    if (x + w > SIZE) [x, y, shelf] = [0, y + shelf + GAP, 0];
    places[name] = { x, y };
    x += w + GAP;
    shelf = Math.max(shelf, h);
  }
  if (y + shelf > SIZE) throw new Error(`the sheet is full: ${y + shelf}`);
  return places;
})();

function describe(): string {
  const sprites = Object.entries(PICTURES).map(([name, { w, h }]) => {
    const { x, y } = PLACES[name]!;
    return `  <sprite n="${name}.png" x="${x}" y="${y}" w="${w}" h="${h}" pX="0.5" pY="0.5"/>`;
  });
  const head = `<TextureAtlas imagePath="testSheet3.png" width="${SIZE}" height="${SIZE}">`;
  return ['<?xml version="1.0" encoding="UTF-8"?>', head, ...sprites, '</TextureAtlas>', ''].join('\n');
}

/** The same description as a property list, for tools that read this format. */
function propertyList(): string {
  const frames = Object.entries(PICTURES).map(([name, { w, h }]) => {
    const { x, y } = PLACES[name]!;
    return `<key>${name}.png</key><dict><key>frame</key><string>{{${x},${y}},{${w},${h}}}</string></dict>`;
  });
  const head = '<?xml version="1.0" encoding="UTF-8"?>\n<plist version="1.0"><dict><key>frames</key><dict>';
  return [head, ...frames, '</dict></dict></plist>', ''].join('\n');
}

export default [
  picture(
    'img/testSheet3.webp',
    SIZE,
    SIZE,
    () => {
      const [canvas, c] = newCanvas(SIZE, SIZE);
      for (const [name, sheetPicture] of Object.entries(PICTURES)) {
        const { x, y } = PLACES[name]!;
        c.drawImage(drawFrames(sheetPicture, 1, NO_MARGINS), x, y);
      }
      return canvas;
    },
    { quality: 85 },
  ),
  data('data/testSheet3.xml', describe),
  data('img/testSheet.plist', propertyList),
  data('tables/title-widths.json', () => JSON.stringify(titleWidths())),
] satisfies Recipe[];
