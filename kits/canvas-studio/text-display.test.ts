/*
 * Checks where and how large `TextDisplay` draws its glyphs, without a real canvas or font file. A
 * fake context records the `drawImage` calls, and a helper reduces them to numbers that the tests
 * compare. Each test builds its own display, because the phase of the wave is kept between calls.
 */
import { expect, test, vi } from 'vitest';
import type { AssetLoader } from './assets.ts';
import { TextDisplay } from './text-display.ts';

/** A glyph that is 10 pixels wide and 15 high. The next glyph begins 12 pixels to the right. */
const glyph = (letter: string, x: number, xoffset = 0) => ({
  '@id': String(letter.charCodeAt(0)),
  '@x': String(x),
  '@y': '0',
  '@width': '10',
  '@height': '15',
  '@xoffset': String(xoffset),
  '@yoffset': '2',
  '@xadvance': '12',
});

function display() {
  const drawImage = vi.fn();
  const font = { text: { common: { '@lineHeight': '20' }, chars: { char: [glyph('A', 0, 1), glyph('B', 10)] } } };
  const texts = { go: { '@text': ['AB', 'A?'], '@fontId': '0' }, lost: { '@text': ['A'], '@fontId': '7' } };
  const img = { width: 20, height: 15 };
  const assetLib = {
    textData: { langText: { text: { EN: texts } }, fontData0: font, fontData7: null },
    getData: () => ({ img }),
  } as unknown as AssetLoader;
  const ctx = { drawImage } as unknown as CanvasRenderingContext2D;
  const text = new TextDisplay({ ctx, assetLib, curLang: 'EN', delta: 0.1 });
  /** Returns the left edge, the top edge and the width of each letter. */
  const letters = (request: Partial<Parameters<typeof text.renderText>[0]>) => {
    // The mock collects calls, so without this a request would also return the letters of earlier
    // ones.
    drawImage.mockClear();
    text.renderText({ text: 'go', x: 100, y: 100, ...request });
    return drawImage.mock.calls.map(([, , , , , left, top, width]) => [left, top, width]);
  };
  return { letters };
}

test('a text is drawn line by line, can be centred, and shrinks to fit', () => {
  const { letters } = display();
  // The font has no "?".
  expect(letters({})).toEqual([
    [101, 102, 10],
    [112, 102, 10],
    [101, 122, 10],
  ]);
  // The lines are 23 and 11 pixels wide.
  expect(letters({ alignX: 'centre', alignY: 'centre', lineOffsetY: 4 })).toEqual([
    [89.5, 80, 10],
    [100.5, 80, 10],
    [95.5, 104, 10],
  ]);
  // At scale 2 the block would be 46 pixels wide, so its size becomes 11.5 / 23 = 0.5. The "B"
  // then begins at 100 + 12 * 0.5 = 106.
  expect(letters({ scale: 2, maxWidth: 11.5 })[1]).toEqual([106, 101, 5]);
  // The phase grows from 0 by 7 * 0.1, so this must be the first animated call.
  expect(letters({ anim: true })[0]![1]).toBeCloseTo(102 + Math.sin(0.7));
});

test('nothing is drawn if a text or its font is missing', () => {
  const { letters } = display();
  expect([letters({ text: 'lost' }), letters({ text: 'nowhere' })]).toEqual([[], []]);
});
