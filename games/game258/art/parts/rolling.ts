import type { Canvas } from '../../../../art/base/canvas.ts';
import type { AtlasFrame, Draw } from '../../../../art/recipe.ts';
import { strip } from '../../../../art/strip.ts';
import { rollingFrames } from '../../../../art/world/balls/from-above.ts';
import { glowDisc } from '../../../../art/world/effects/glow-disc.ts';
import { ball, ballShadow, football } from '../../../../art/world/index.ts';

const BALL = 60;
/** The frames of the rolling ball have more pixels, because most phones show a canvas unit with more than one pixel. */
const FINE = 1.5 * BALL;
const TURN = 16;

let rolled: Canvas[] | undefined;
const frames = Array.from(
  { length: TURN },
  (_, i): Draw =>
    () => {
      rolled ??= rollingFrames(football(), FINE, TURN);
      return rolled[i]!;
    },
);

/** Pictures of the ball: still, rolling, its shadow, and one light of its trail. The title screen uses them, too. */
export const rolling: Record<string, AtlasFrame> = {
  ball: { w: BALL, h: BALL, draw: () => ball(football(), BALL, { pitch: 64, floor: '#3d8f46' }) },
  ball_rolling: strip({ w: FINE, h: FINE, columns: 8, frames }),
  ball_shadow: { w: 90, h: 90, draw: () => ballShadow(90, 90, 0.8) },
  ball_trajectory: { w: 64, h: 64, draw: () => glowDisc(64) },
};
