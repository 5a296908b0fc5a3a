// @vitest-environment happy-dom
import { expect, test, vi } from 'vitest';
import { drawGround, Repeating } from './repeating.ts';

test('ground is drawn row by row from the horizon to the viewer, and repeats without end', () => {
  vi.spyOn(HTMLCanvasElement.prototype, 'getContext').mockReturnValue({ drawImage: () => undefined } as never);
  const texture = new Repeating({ width: 700, height: 1000 } as HTMLCanvasElement, 'across');
  const rows = (scroll: number) => {
    const drawImage = vi.fn();
    drawGround({ drawImage, canvas: { height: 400 } } as unknown as CanvasRenderingContext2D, {
      texture,
      rows: 25,
      box: [0, 180, 700, 300],
      window: (row) => [row * 9 + scroll, row * 40, 700 - row * 18, 40],
    });
    return drawImage.mock.calls.map(([, ...numbers]) => numbers.map((value: number) => Math.round(value * 10) / 10));
  };
  const far = rows(0);
  // The three rows at the horizon are drawn together, in two slices. Each slice overlaps the next one by a pixel.
  expect(far[0]).toEqual([18, 0, 664, 20, 0, 180, 700, 2.1]);
  // Near rows are cut into thin slices without gaps, down to the edge of the canvas.
  for (const [i, [, , , , , top = 0, , high = 0]] of far.entries()) {
    expect(high).toBeLessThanOrEqual(3);
    if (i > 0) expect(top).toBeCloseTo(far[i - 1]![5]! + far[i - 1]![7]! - 1, 0);
  }
  const [, , , , , top = 0, , high = 0] = far.at(-1)!;
  expect(top + high).toBeGreaterThan(400);
  expect(rows(700)).toEqual(far);
  expect(rows(-350)[0]![0]).toBe(368);
});
