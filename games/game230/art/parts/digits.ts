import { digitFrames, drawing, label } from '../../../../art/ui/index.ts';
import type { Frame } from './buttons.ts';

const W = 22;
const H = 28;

/** `dig_` digits are white, for plates of any colour; `digBright_` ones golden. Cells of one width keep numbers still. */
const row = (prefix: string, face?: string[], body?: [string, string]): [string, Frame][] =>
  digitFrames(W, H, { ...(face && { face }), ...(body && { body }) }).map((draw, i) => [
    `${prefix}${i}`,
    { w: W, h: H, draw },
  ]);

/** A sign in the look of the white digits. */
const sign = (text: string, w: number, h: number, y: number, size: number): Frame => ({
  w,
  h,
  draw: drawing(w, h, (paper) => {
    label(paper, text, w / 2, y, { size });
  }),
});

export const DIGITS: Record<string, Frame> = {
  ...Object.fromEntries(row('dig_', ['#ffffff', '#ffffff', '#e6ecff'], ['#2a2e6e', '#1a1d42'])),
  ...Object.fromEntries(row('digBright_')),
  dig_11: sign('.', 14, H, 13, 34),
  dig_12: sign(':', 16, H, 15, 32),
  dig_13: sign('?', 22, 27, 13, 28),
};
