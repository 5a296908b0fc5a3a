import { TAU } from '../../../art/base/maths.ts';
import { aim } from '../../../art/cups/aim.ts';
import { painted } from '../../../art/cups/interface.ts';
import { type AtlasFrame, atlas, type Recipe } from '../../../art/recipe.ts';
import { circle, hollow, INK, type Paper, panel, roundRect, TONES } from '../../../art/ui/index.ts';
import { ballShadow } from '../../../art/world/balls/shadow.ts';
import { ball, football } from '../../../art/world/index.ts';
import { chain, turnX, turnZ } from '../../../art/world/renderer/matrix.ts';
import { hand } from './parts/glove.ts';

const BALL = 110;
const ROLLS = 16;

/** A frame of the ball, which rolls towards the viewer. */
const roll = (i: number): AtlasFrame => ({
  w: BALL,
  h: BALL,
  draw: () =>
    ball(football(), BALL, { floor: '#5f9d45', rotation: chain(turnX((i / ROLLS) * TAU), turnZ(0.5), turnX(0.4)) }),
  tolerance: 3,
});

/** A place for a glove on the board: still empty, or won. */
const plate = (isWon: boolean) => (paper: Paper) =>
  hollow(paper, roundRect(3, 3, 54, 49, 14), {
    fill: isWon ? [TONES.green.low, TONES.green.face] : ['#0f1236', '#1b1f4e'],
    shade: INK,
    strength: 0.6,
    deep: 2.4,
    lip: '#9aa0f4',
  });

/** The mark of a shot: still to come, saved, or a goal. */
const mark = (colour: string) => (paper: Paper) => {
  const c = paper.at();
  c.fillStyle = INK;
  c.fill(circle(7, 7.5, 6));
  c.fillStyle = colour;
  c.fill(circle(7, 7, 4.4));
};

/** The trail behind a fast ball. */
const haze = (paper: Paper) => {
  const c = paper.at([16, 16]);
  const glow = c.createRadialGradient(0, 0, 2, 0, 0, 15);
  glow.addColorStop(0, 'rgba(255,255,255,.95)');
  glow.addColorStop(0.6, 'rgba(255,255,255,.6)');
  glow.addColorStop(1, 'rgba(255,255,255,0)');
  c.fillStyle = glow;
  c.fill(circle(0, 0, 15));
};

/** A ring of light that opens where the ball meets a glove. */
const ring = (paper: Paper) => {
  const c = paper.at([64, 64]);
  const glow = c.createRadialGradient(0, 0, 24, 0, 0, 60);
  glow.addColorStop(0, 'rgba(255,255,255,0)');
  glow.addColorStop(0.72, 'rgba(255,250,220,.9)');
  glow.addColorStop(1, 'rgba(255,240,170,0)');
  c.fillStyle = glow;
  c.fill(circle(0, 0, 62));
};

export default [
  atlas({
    file: 'images/match.webp',
    quality: 88,
    frames: {
      'glove/left/00': hand('left', 216),
      'glove/left/01': hand('left', 216, true),
      'glove/right/00': hand('right', 216),
      'glove/right/01': hand('right', 216, true),
      'glovesign/00': hand('left', 108),
      'glovesign/01': hand('right', 108),
      ...Object.fromEntries(Array.from({ length: ROLLS }, (_, i) => [`ball/${String(i).padStart(2, '0')}`, roll(i)])),
      ballshadow: { w: 96, h: 40, draw: () => ballShadow(96, 40, 0.7) },
      target: painted(72, 72, (paper) => aim(paper, 36, 36)),
      scoreboard: painted(820, 82, (paper) =>
        panel(paper, [10, 6, 800, 66], { corner: 22, frameWidth: 6, depth: 5, board: ['#262a66', '#353b88'] }),
      ),
      'gloveplate/00': painted(60, 56, plate(false)),
      'gloveplate/01': painted(60, 56, plate(true)),
      'shotstatus/00': painted(14, 15, mark('#5358cf')),
      'shotstatus/01': painted(14, 15, mark('#7be04e')),
      'shotstatus/02': painted(14, 15, mark('#ff5a4a')),
      trail: painted(32, 32, haze),
      ring: painted(128, 128, ring),
    },
  }),
] satisfies Recipe[];
