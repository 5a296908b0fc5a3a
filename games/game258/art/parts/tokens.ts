import {
  circle,
  cut,
  grow,
  type Paper,
  type Path,
  type Place,
  polygon,
  polyline,
  roundRect,
  solid,
  stroke,
  TONES,
  type Tone,
  union,
} from '../../../../art/ui/index.ts';

const arrow = (x: number, side: 1 | -1): Path =>
  grow(
    polygon([
      [x, -11],
      [x + side * 15, 0],
      [x, 11],
    ]),
    3,
  );
const bar = (half: number) => roundRect(-half, -9, 2 * half, 18, 8);

/** The signs on the power-ups, drawn around the point (0, 0). */
const SIGNS = {
  large: () => union(bar(19), arrow(27, 1), arrow(-27, -1)),
  short: () => union(bar(13), arrow(40, -1), arrow(-40, 1)),
  superShot: () =>
    grow(
      polygon([
        [6, -34],
        [-20, 6],
        [-3, 6],
        [-8, 34],
        [20, -8],
        [2, -8],
      ]),
      3,
    ),
  doubleBalls: () => union(cut(circle(-11, -9, 18), circle(13, 11, 22)), circle(13, 11, 17)),
  crazyBall: () =>
    union(
      stroke(
        polyline([
          [-30, 16],
          [-14, -14],
          [2, 14],
          [16, -12],
        ]),
        11,
      ),
      circle(22, -17, 12),
    ),
} satisfies Record<string, () => Path>;

interface TokenLook {
  sign: () => Path;
  w: number;
  tone: Tone;
}

export const TOKEN_HEIGHT = 95;
export const TOKENS = {
  large_bonus: { sign: SIGNS.large, w: 115, tone: TONES.green },
  short_malus: { sign: SIGNS.short, w: 130, tone: TONES.red },
  super_shot: { sign: SIGNS.superShot, w: 95, tone: TONES.amber },
  double_balls: { sign: SIGNS.doubleBalls, w: 95, tone: TONES.blue },
  crazy_ball: { sign: SIGNS.crazyBall, w: 95, tone: TONES.indigo },
} satisfies Record<string, TokenLook>;

/**
 * A power-up: a thick disc with a sign. While it pulses, a light runs over it. `beat` is the progress of the pulse,
 * from 0 to 1.
 */
export function token(paper: Paper, [x, y, scale = 1]: Place, { sign, w, tone }: TokenLook, beat = 0): void {
  const { light, face, low, wall } = tone;
  const size = scale * (0.94 + 0.04 * Math.cos(beat * 2 * Math.PI));
  const h = 80;
  const at: Place = [x, y - 3 * scale, size];
  const half = (w - 11) / 2;
  solid(paper, roundRect(-half, -h / 2, 2 * half, h, h / 2), {
    at,
    fill: ['#fffdf0', '#ffe9b4'],
    wall: '#c98a2c',
    depth: 6,
    inkWidth: 3,
    edge: 7,
    high: 0.9,
  });
  solid(paper, roundRect(-half + 8, -h / 2 + 8, 2 * half - 16, h - 16, (h - 16) / 2), {
    at,
    fill: [light, face, low],
    inkWidth: 0,
    shadow: 0,
    edge: 9,
    high: 0.7,
    to: wall,
    after: (g) => {
      g.fillStyle = 'rgba(255,255,255,.42)';
      const shift = -130 + beat * 260;
      g.beginPath();
      g.moveTo(shift, 50);
      g.lineTo(shift + 18, 50);
      g.lineTo(shift + 52, -50);
      g.lineTo(shift + 34, -50);
      g.fill();
    },
  });
  solid(paper, sign(), {
    at: [x, y - 3 * scale, size * 0.86],
    fill: ['#ffffff', '#fff0cf'],
    ink: wall,
    inkWidth: 3,
    depth: 3,
    wall: '#d9b98c',
    edge: 5,
    shadow: 0,
  });
}
