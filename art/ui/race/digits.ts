import { digitFrames } from '../index.ts';

const READING = {
  font: 'Saira Condensed',
  body: ['#14163C', '#14163C'],
  depth: [0, 1.4],
  edge: 2,
} satisfies Parameters<typeof digitFrames>[2];

/** Digits for panels and clocks. Frame 10 is the "/" between two numbers, frame 11 the "m" after a distance. */
export const panelDigits = (w: number, h: number, size: number, inkWidth: number) =>
  digitFrames(w, h, {
    ...READING,
    signs: '0123456789/m',
    size,
    tall: 1.12,
    inkWidth,
    face: ['#FFFFFF', '#FFF3CF', '#FFD978'],
  });

/** Digits for the speed and the gear. Frame 10 is the "N" of the neutral gear, before the start. */
export const speedDigits = () =>
  digitFrames(29, 55, {
    ...READING,
    signs: '0123456789N',
    size: 37,
    tall: 1.42,
    inkWidth: 0.8,
    face: ['#FFFFFF', '#DDF2FF', '#A9DCFF'],
  });
