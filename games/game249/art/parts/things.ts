import type { Canvas } from '../../../../art/base/canvas.ts';
import {
  circle,
  INK,
  moved,
  newPath,
  type Paper,
  polygon,
  polyline,
  roundRect,
  solid,
  starShape,
  stroke,
  TONES,
} from '../../../../art/ui/index.ts';
import { ball, basketball, beachBall, bowling, football, rolled } from '../../../../art/world/index.ts';

// Everything on the pitch except the players. Each thing is painted from the upper left corner of its frame.

/** A goal seen from the side, 60 × 175, open to the right. */
export function goal(paper: Paper): void {
  const c = paper.at();
  const inside = polygon([
    [53, 9],
    [14, 2.5],
    [4.5, 171],
    [53, 171],
  ]);
  c.save();
  c.clip(inside);
  const depth = c.createLinearGradient(0, 0, 60, 0);
  depth.addColorStop(0, 'rgba(30,44,110,.42)');
  depth.addColorStop(1, 'rgba(60,90,170,.12)');
  c.fillStyle = depth;
  c.fill(inside);
  c.lineWidth = 1.7;
  c.strokeStyle = 'rgba(255,255,255,.9)';
  c.beginPath();
  for (let i = 0; i < 19; i++) {
    // The net sags a little.
    c.moveTo(0, i * 10 + 1);
    c.quadraticCurveTo(30, i * 10 + 6, 60, i * 10 + 3);
  }
  for (const x of [12, 21.5, 31, 40.5]) {
    c.moveTo(x + (53 - x) * 0.22, 0);
    c.lineTo(x, 175);
  }
  c.stroke();
  c.restore();
  const bar = (points: [number, number][], width: number, fill: readonly string[]) =>
    solid(paper, stroke(polyline(points), width), {
      fill,
      inkWidth: 2.4,
      edge: width * 0.5,
      high: 0.9,
      shadow: 0,
      wall: '#8d9cc4',
    });
  bar(
    [
      [15, 5],
      [5.4, 170],
      [50, 170],
    ],
    4.4,
    ['#e3e9f6', '#c6d0e8'],
  );
  bar(
    [
      [53, 9.6],
      [15, 4.6],
    ],
    6,
    ['#ffffff', '#e6ecf8'],
  );
  bar(
    [
      [53, 9.6],
      [53, 169],
    ],
    8.6,
    ['#ffffff', '#eef2fb'],
  );
}

/** A round bumper, 100 × 100, by day or night. */
export function bumper(paper: Paper, night: boolean): void {
  const rubber = night ? TONES.indigo : TONES.red;
  const at: [number, number] = [50, 50];
  solid(paper, circle(0, 0, 46), {
    at,
    fill: [rubber.light, rubber.face, rubber.low],
    wall: rubber.wall,
    inkWidth: 4,
    edge: 13,
    high: 0.9,
    shadow: 0,
  });
  solid(paper, circle(0, 0, 29), {
    at,
    fill: night ? ['#7fe9ff', '#2fb4f0'] : ['#fff8e6', '#ffe1a8'],
    inkWidth: 3.4,
    edge: 5,
    shadow: 0,
  });
  solid(paper, starShape(), {
    at: [50, 49, 0.46],
    fill: night ? ['#ffffff', '#dff8ff'] : [rubber.face, rubber.low],
    inkWidth: 5,
    edge: 8,
    shadow: 0,
  });
}

/**
 * A padded bar, 100 × 100, which the game stretches: a horizontal one to about five times its height, a `tall` one to
 * more than twice its width.
 */
export function padding(paper: Paper, night: boolean, tall = false): void {
  const { light, face, low, wall } = night ? TONES.indigo : TONES.red;
  const c = paper.at();
  const [inkX, inkY] = tall ? [7, 2.8] : [2.4, 12];
  c.fillStyle = INK;
  c.fillRect(0, 0, 100, 100);
  const fill = tall ? c.createLinearGradient(inkX, 0, 100 - inkX, 0) : c.createLinearGradient(0, inkY, 0, 100 - inkY);
  for (const [at, colour] of [
    [0, light],
    [0.24, light],
    [0.32, face],
    [0.76, face],
    [0.87, low],
    [1, wall],
  ] as const)
    fill.addColorStop(at, colour);
  c.fillStyle = fill;
  c.fillRect(inkX, inkY, 100 - 2 * inkX, 100 - 2 * inkY);
  c.fillStyle = night ? '#5cd8ff' : '#fff3d4';
  const stripe = (x: number) =>
    tall
      ? [
          [inkX, x + 17],
          [100 - inkX, x],
          [100 - inkX, x + 11],
          [inkX, x + 28],
        ]
      : [
          [x + 8, inkY],
          [x + 20, inkY],
          [x + 12, 100 - inkY],
          [x, 100 - inkY],
        ];
  for (const x of tall ? [10, 36, 62] : [14, 38, 62]) c.fill(polygon(stripe(x) as [number, number][]));
}

/**
 * The padded rail in an upper corner, 342 × 269, with the plate for the score. Its frame starts 20 units left of the
 * stage.
 */
export function corner(paper: Paper): void {
  const { light, face, low, wall } = TONES.indigo;
  const inner = newPath(
    'M352 -10 C270 4 190 16 142 26 C112 32 98 38 84 52 L72 64 C58 78 52 92 46 122 C39 160 33 206 29 256',
  );
  const rail = moved(stroke(inner, 15), -6, -6);
  solid(paper, rail, {
    fill: [light, face, face, low],
    wall,
    depth: 3,
    inkWidth: 3.4,
    edge: 7,
    high: 0.95,
    shadow: 0.3,
  });
  scorePlate(paper, 27, 13);
}

/** The plate for a score. Its front is 84 × 62. */
export function scorePlate(paper: Paper, x: number, y: number): void {
  const { light, face, low, wall } = TONES.indigo;
  solid(paper, roundRect(x, y, 84, 62, 18), {
    fill: [light, face, low],
    wall,
    depth: 5,
    inkWidth: 3.6,
    edge: 7,
    high: 0.8,
    shadow: 0.3,
  });
  slot(paper, x + 10, y + 6, 64, 48);
}

/** Dark glass behind golden digits. */
function slot(paper: Paper, x: number, y: number, w: number, h: number): void {
  const c = paper.at();
  c.fillStyle = INK;
  c.fill(roundRect(x, y, w, h, 13));
  const glass = c.createLinearGradient(0, y, 0, y + h);
  glass.addColorStop(0, '#1b1e4e');
  glass.addColorStop(1, '#333a88');
  c.fillStyle = glass;
  c.fill(roundRect(x + 2, y + 3, w - 4, h - 5, 11));
}

/** The panel of the clock, 172 × 78. It hangs from the upper edge. */
export function clockPanel(paper: Paper): void {
  const { light, face, low, wall } = TONES.indigo;
  solid(paper, roundRect(5, -28, 162, 96, 24), {
    fill: [light, face, low],
    wall,
    depth: 5,
    inkWidth: 4,
    edge: 8,
    high: 0.8,
    shadow: 0,
  });
  slot(paper, 22, 15, 128, 47);
}

const SKINS = [football, bowling, basketball, beachBall];
/** Size of a ball in its frame of 48 × 48. With this size, the picture is as large as the ball's body in a match. */
const BALL_SIZE = 33;

/** The balls, each in the middle of a frame of 48 × 48. */
export const ballAt =
  (i: number) =>
  (paper: Paper): void => {
    const skin = i === 1 ? bowling({ base: '#4a1fc0', cloud: '#8a4dff' }) : SKINS[i]!();
    const picture: Canvas = ball(skin, Math.round(BALL_SIZE * paper.k), { rotation: rolled(0.7, 0.3) });
    paper.at().drawImage(picture, (48 - BALL_SIZE) / 2, (48 - BALL_SIZE) / 2, BALL_SIZE, BALL_SIZE);
  };

/** A translucent block of ice around a head, 70 × 70. */
export function ice(paper: Paper): void {
  const c = paper.at();
  const block = newPath(
    'M14 8 L55 5 C60 5 63 8 64 12 L66 54 C66 60 62 64 57 64 L12 66 C7 66 4 62 4 57 L6 16 C6 11 9 8 14 8 Z',
  );
  const fill = c.createLinearGradient(0, 5, 30, 66);
  fill.addColorStop(0, 'rgba(235,252,255,.78)');
  fill.addColorStop(0.45, 'rgba(150,226,255,.36)');
  fill.addColorStop(1, 'rgba(70,170,240,.62)');
  c.fillStyle = fill;
  c.fill(block);
  c.lineWidth = 3;
  c.strokeStyle = 'rgba(26,60,130,.9)';
  c.stroke(block);
  c.lineWidth = 2.4;
  c.lineCap = 'round';
  c.strokeStyle = 'rgba(255,255,255,.95)';
  c.stroke(newPath('M12 50 L13 18 C13 15 15 13 18 13 L38 11'));
  c.lineWidth = 1.6;
  c.strokeStyle = 'rgba(255,255,255,.7)';
  c.stroke(newPath('M46 60 L60 46 M50 22 L58 14 M54 26 L60 20'));
}

/** The shadow of a player or the ball, 64 × 16. */
export function shadow(paper: Paper): void {
  const c = paper.at();
  c.translate(32, 8);
  c.scale(1, 0.25);
  const dark = c.createRadialGradient(0, 0, 0, 0, 0, 31);
  dark.addColorStop(0, 'rgba(8,14,46,.55)');
  dark.addColorStop(0.55, 'rgba(8,14,46,.4)');
  dark.addColorStop(1, 'rgba(8,14,46,0)');
  c.fillStyle = dark;
  c.fillRect(-32, -32, 64, 64);
}
