import { expect, test } from 'vitest';
import { RACERS } from './kinds/index.ts';
import { racerModel } from './racer.ts';
import { FRAME, frameOf, headingOf, racerFrame } from './turning.ts';

test('each heading gets the frame whose car drives in that direction', () => {
  for (let frame = 0; frame < FRAME.count; frame++) expect(frameOf(headingOf(frame) + 1e-6)).toBe(frame);
});

test('no car touches the edge of its frame, not even when it drives diagonally', () => {
  for (const racer of RACERS) {
    const model = racerModel(racer, racer.paints[0], 0.25);
    for (const frame of [8, 24, 40, 56]) {
      const { data } = racerFrame(model, frame, { fine: 1 }).getContext('2d').getImageData(0, 0, FRAME.w, FRAME.h);
      const edge = data.filter((_, i) => {
        const [x, y] = [(i >> 2) % FRAME.w, Math.floor((i >> 2) / FRAME.w)];
        return i % 4 === 3 && (x === 0 || y === 0 || x === FRAME.w - 1 || y === FRAME.h - 1);
      });
      expect(Math.max(...edge)).toBe(0);
    }
  }
});
