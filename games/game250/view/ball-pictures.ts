import { type Frame, frame } from '../rules/atlas.ts';
import { BALL_PICTURES } from '../rules/ball.ts';
import { spiel } from '../rules/state.ts';

const series = (name: string) =>
  Array.from({ length: BALL_PICTURES }, (_, i) => `${name}${String(2 * i).padStart(4, '0')}`);
const flugNamen = series('ball');
const langsamNamen = series('all');
const ballFramesFlug = flugNamen.map(frame);
const ballFrames = langsamNamen.map(frame);

/** From so many pictures an update on the ball is a blur. */
const SCHNELL = 0.6;

const index = () => Math.min(BALL_PICTURES - 1, Math.max(0, Math.floor(spiel.ballDrehFloat)));

export const ballPictures = {
  isFast: () => spiel.rotationsSpeed >= SCHNELL,
  flug: (): Frame => ballFramesFlug[index()]!,
  langsam: (): Frame => ballFrames[index()]!,
  /** Name of the same picture in the fine sheet. */
  fein: (): string => (ballPictures.isFast() ? flugNamen : langsamNamen)[index()]!,
};
