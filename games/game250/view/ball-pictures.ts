import { type Frame, frame } from '../rules/atlas.ts';
import { BALL_PICTURES } from '../rules/ball.ts';
import { state } from '../rules/state.ts';

const series = (name: string) =>
  Array.from({ length: BALL_PICTURES }, (_, i) => `${name}${String(2 * i).padStart(4, '0')}`);
const flyingNames = series('ball');
const rollingNames = series('all');
const ballFramesFlug = flyingNames.map(frame);
const ballFrames = rollingNames.map(frame);

/** If the ball turns by at least this many pictures per update, it is drawn blurred. */
const FAST = 0.6;

const index = () => Math.min(BALL_PICTURES - 1, Math.max(0, Math.floor(state.ballDrehFloat)));

export const ballPictures = {
  isFast: () => state.rotationsSpeed >= FAST,
  flying: (): Frame => ballFramesFlug[index()]!,
  rolling: (): Frame => ballFrames[index()]!,
  /** Name of the current picture in the fine sheet. */
  fine: (): string => (ballPictures.isFast() ? flyingNames : rollingNames)[index()]!,
};
