// @vitest-environment happy-dom
import { expect, test, vi } from 'vitest';
import { drawGround, Repeating } from './repeating.ts';

test('ground is drawn row by row to the horizon, and goes on for ever', () => {
  vi.spyOn(HTMLCanvasElement.prototype, 'getContext').mockReturnValue({ drawImage: () => undefined } as never);
  const texture = new Repeating({ width: 700, height: 1000 } as HTMLCanvasElement, 'across');
  const rows = (scroll: number) => {
    const drawImage = vi.fn();
    drawGround({ drawImage } as unknown as CanvasRenderingContext2D, {
      texture,
      rows: 25,
      box: [0, 180, 700, 300],
      window: (row) => [row * 9 + scroll, row * 40, 700 - row * 18, 40],
    });
    return drawImage.mock.calls.map(([, ...numbers]) => numbers.map((value: number) => Math.round(value * 10) / 10));
  };
  const far = rows(0);
  // The three rows at the horizon are hardly higher than a pixel together.
  expect(far).toHaveLength(23);
  expect(far[0]).toEqual([18, 0, 664, 40, 0, 180, 700, 3.2]);
  expect(far[22]).toEqual([216, 960, 268, 40, 0, 396, 700, 85]);
  expect(rows(700)).toEqual(far);
  expect(rows(-350)[22]![0]).toBe(566);
});
