import { expect, test, vi } from 'vitest';
import type { AssetLoader } from './assets.ts';
import { TextDisplay } from './text-display.ts';

/** A glyph 10 wide and 15 high that moves the pen on by 12. */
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
  /** Where the letters lie: left, top and width. */
  const letters = (request: Partial<Parameters<typeof text.renderText>[0]>) => {
    drawImage.mockClear();
    text.renderText({ text: 'go', x: 100, y: 100, ...request });
    return drawImage.mock.calls.map(([, , , , , left, top, width]) => [left, top, width]);
  };
  return { letters };
}

test('a text is drawn line by line, centred, and shrinks to fit', () => {
  const { letters } = display();
  // The font lacks "?".
  expect(letters({})).toEqual([
    [101, 102, 10],
    [112, 102, 10],
    [101, 122, 10],
  ]);
  // Lines are 23 and 11 wide.
  expect(letters({ alignX: 'centre', alignY: 'centre', lineOffsetY: 4 })).toEqual([
    [89.5, 80, 10],
    [100.5, 80, 10],
    [95.5, 104, 10],
  ]);
  expect(letters({ scale: 2, maxWidth: 11.5 })[1]).toEqual([106, 101, 5]);
  expect(letters({ anim: true })[0]![1]).toBeCloseTo(102 + Math.sin(0.7));
});

test('a text that is not there, or whose font is not, draws nothing', () => {
  const { letters } = display();
  expect([letters({ text: 'lost' }), letters({ text: 'nowhere' })]).toEqual([[], []]);
});
