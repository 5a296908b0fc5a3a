// @vitest-environment happy-dom
import { expect, test, vi } from 'vitest';
import type { Picture } from '../../../kits/canvas-studio/frames.ts';
import { CountryFlags } from '../rules/countries.ts';
import { FlagPictures } from './flag-pictures.ts';

test('a flag is cut out only once, and again when the real sheet replaces a blank one', () => {
  const sheets = ['blank', 'real'] as unknown as Picture[];
  const cutFrom: unknown[] = [];
  const context = { drawImage: (from: unknown) => cutFrom.push(from) };
  const canvas = new Proxy(context, { get: (it, name) => it[name as 'drawImage'] ?? (() => undefined) });
  vi.spyOn(HTMLCanvasElement.prototype, 'getContext').mockReturnValue(canvas as never);
  const screen = { drawImage: () => undefined } as unknown as CanvasRenderingContext2D;

  let sheet = sheets[0]!;
  const flags = new FlagPictures(new CountryFlags(['CA']), () => sheet);
  for (const shown of [0, 0, 1, 1]) {
    sheet = sheets[shown]!;
    flags.draw(screen, 53, 0, 0, 1);
  }
  expect(cutFrom).toEqual(['blank', 'real']);
});
