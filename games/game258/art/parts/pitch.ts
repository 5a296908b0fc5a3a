import { type Canvas, type Context, newCanvas } from '../../../../art/base/canvas.ts';
import { chance } from '../../../../art/base/chance.ts';
import { rgba } from '../../../../art/base/colour.ts';
import { type Frame, onCanvas } from '../../../../art/world/places/around.ts';
import { drawGoal, pitchPlan } from '../../../../art/world/places/pitch-plan.ts';

const W = 1120;
const H = 1400;
const MIDDLE = W / 2;
/** The walls that the ball bounces off, and their thickness. */
const WALLS = { left: 172, right: 948, thick: 10 };
/** Width of the grass beside the walls, depth of the goals, and distance from the goal lines to the boards. */
const STRIP = 76;
const NET = 136;
const BEHIND = 168;
/** The walls of each half glow in the colour of its keeper. The upper half comes first. */
const LIGHTS = [
  { face: '#ff4a3d', deep: '#7a1420' },
  { face: '#2f86ff', deep: '#123a8e' },
] as const;
/** Scale of the spectators: they are as large as the keepers. Wide windows would show smaller ones as dots. */
const CROWD = 1.9;
const SEAT = 37 * CROWD;
const SKIN = '#e8ac84';
const SHIRTS = ['#2f62d8', '#2f62d8', '#4f86f0', '#f3f5fb', '#f3f5fb', '#cfd9f2', '#2b3a78', '#7d8fb4', '#ff8a2e'];
const HAIR = ['#2c1b17', '#4a2614', '#14121c', '#a8672a', '#d9b26a', '#6e3a1c', '#c9cdd8'];

/** Draws one wall: two tubes of light on the ground, one for each half. Phones show only the inner edge of the wall. */
function drawWall(g: Context, x: number, out: 1 | -1): void {
  LIGHTS.forEach(({ face, deep }, half) => {
    const strip = (from: number, to: number, fill: string | CanvasGradient) => {
      g.fillStyle = fill;
      g.fillRect(Math.min(x + out * from, x + out * to), (half * H) / 2, Math.abs(to - from), H / 2);
    };
    const glow = g.createLinearGradient(x - out * 7, 0, x - out * 60, 0);
    glow.addColorStop(0, rgba(face, 0.26));
    glow.addColorStop(1, rgba(face, 0));
    strip(-7, -60, glow);
    const tube = g.createLinearGradient(x - out * 7, 0, x + out * WALLS.thick, 0);
    for (const [at, colour] of [
      [0, face],
      [0.3, '#ffffff'],
      [0.55, face],
      [1, deep],
    ] as const)
      tube.addColorStop(at, colour);
    strip(-7, WALLS.thick, tube);
  });
}

/** The boards around the pitch, seen from above, with their lamps and their shadow on the grass. */
function drawBoards(g: Context, left: number, top: number, w: number, h: number): void {
  g.save();
  g.shadowColor = 'rgba(2,8,24,.8)';
  g.shadowBlur = 14;
  g.lineJoin = 'round';
  g.lineWidth = 15;
  g.strokeStyle = '#141a44';
  g.strokeRect(left, top, w, h);
  g.restore();
  g.lineWidth = 7;
  // Blue and white lamps alternate.
  const length = 140;
  for (const [colour, from] of [
    ['#3f7bff', 0],
    ['#ffffff', length],
  ] as const) {
    g.setLineDash([length - 12, length + 12]);
    g.lineDashOffset = -from;
    g.strokeStyle = colour;
    g.strokeRect(left, top, w, h);
  }
  g.setLineDash([]);
}

interface Spectator {
  shirt: string;
  hair: string;
  cheers: boolean;
}

/** A sitting spectator, seen from above and turned by `turn` radians. */
function drawSpectator(g: Context, x: number, y: number, turn: number, { shirt, hair, cheers }: Spectator): void {
  const oval = (colour: string, ...[left, top, w, h, tilt = 0]: [number, number, number, number, number?]) => {
    g.fillStyle = colour;
    g.beginPath();
    g.ellipse(left, top, w, h, tilt, 0, 7);
    g.fill();
  };
  g.save();
  g.translate(x, y);
  g.rotate(turn);
  g.scale(CROWD, CROWD);
  oval('rgba(2,6,22,.5)', 2, 4, 15, 10);
  for (const side of [-1, 1]) {
    oval('#1b2450', side * 5, -9, 3.6, 8);
    // The arms are in the air, or the hands are on the knees.
    if (cheers) {
      oval(SKIN, side * 15, -9, 2.6, 7.5, side * 0.35);
      oval(SKIN, side * 17.5, -16, 3.2, 3.2);
    } else oval(SKIN, side * 9, -9, 2.4, 6, side * -0.4);
  }
  oval(shirt, 0, 0, 14, 7.5);
  oval('rgba(255,255,255,.22)', -4, -2.5, 8, 3);
  oval(SKIN, 0, -4, 7, 7);
  oval(hair, 0, -0.8, 7.2, 6.4);
  g.restore();
}

/** Rows of seats on all sides, with aisles between them. */
function drawStands(g: Context, beyondX: number, beyondY: number): void {
  const r = chance('stands');
  const edge = { x: WALLS.left - STRIP - 44, y: -BEHIND - 44 };
  const row = 36 * CROWD;
  const rows = Math.ceil((beyondX + edge.x) / row) + 1;
  for (let i = 0; i < rows; i++) {
    const [left, top] = [edge.x - i * row, edge.y - i * row];
    const [w, h] = [2 * (MIDDLE - left), H - 2 * top];
    g.strokeStyle = i % 2 ? '#26346f' : '#2d3c80';
    g.lineWidth = row + 1;
    g.strokeRect(left - row / 2, top - row / 2, w + row, h + row);
    const seat = (x: number, y: number, along: number, turn: number) => {
      // Every ninth place is an aisle, and a few seats are free.
      if (Math.abs(Math.round(along / SEAT)) % 9 === 5 || r.range(0, 1) < 0.06) return;
      drawSpectator(g, x + r.range(-3, 3), y + r.range(-3, 3), turn, {
        shirt: r.pick(SHIRTS),
        hair: r.pick(HAIR),
        cheers: r.range(0, 1) < 0.35,
      });
    };
    const seen = beyondY + H / 2 + 40;
    for (let along = 0; along < h / 2 && along < seen; along += SEAT)
      for (const side of along ? [-1, 1] : [1]) {
        seat(left - row / 2, H / 2 + side * along, side * along, Math.PI / 2);
        seat(W - left + row / 2, H / 2 + side * along, side * along, -Math.PI / 2);
      }
    if (top - row < -beyondY - row) continue;
    for (let along = 0; along < w / 2; along += SEAT)
      for (const side of along ? [-1, 1] : [1]) {
        seat(MIDDLE + side * along, top - row / 2, side * along, Math.PI);
        seat(MIDDLE + side * along, H - top + row / 2, side * along, 0);
      }
  }
}

/** The whole stadium from above. It continues beyond the canvas by `beyondX` and `beyondY` on each side. */
function drawPlace(beyondX: number, beyondY: number): Canvas {
  const [canvas, g] = newCanvas(W + 2 * beyondX, H + 2 * beyondY);
  g.translate(beyondX, beyondY);
  // The path between boards and stands.
  g.fillStyle = '#2a3466';
  g.fillRect(-beyondX, -beyondY, canvas.width, canvas.height);
  drawStands(g, beyondX, beyondY);
  // Blur and darken the stands, so that the pitch stands out.
  const [far, f] = newCanvas(canvas.width, canvas.height);
  f.filter = 'blur(4px)';
  f.drawImage(canvas, 0, 0);
  g.drawImage(far, -beyondX, -beyondY);
  g.fillStyle = 'rgba(8,10,40,.42)';
  g.fillRect(-beyondX, -beyondY, W + 2 * beyondX, H + 2 * beyondY);

  const field = WALLS.right - WALLS.left;
  const lawn = { w: field + 2 * STRIP, h: H + 2 * BEHIND };
  const left = MIDDLE - lawn.w / 2;
  const grass = pitchPlan(lawn.w, lawn.h, { x: lawn.w / 2, y: lawn.h / 2, w: field, h: H });
  g.drawImage(grass, left, -BEHIND);
  g.fillStyle = 'rgba(6,16,44,.4)';
  g.fillRect(left, -BEHIND, lawn.w, BEHIND);
  g.fillRect(left, H, lawn.w, BEHIND);
  g.fillRect(left, 0, STRIP - WALLS.thick, H);
  g.fillRect(WALLS.right + WALLS.thick, 0, STRIP - WALLS.thick, H);
  drawBoards(g, left, -BEHIND, lawn.w, lawn.h);

  const goal = { x: WALLS.left - WALLS.thick, w: field + 2 * WALLS.thick };
  drawGoal(g, goal.x, -13, goal.w, 13 - NET, LIGHTS[0].face);
  drawGoal(g, goal.x, H + 13, goal.w, NET - 13, LIGHTS[1].face);
  drawWall(g, WALLS.left, -1);
  drawWall(g, WALLS.right, 1);
  return canvas;
}

const BEYOND = { x: 1000, y: 260 };
let drawn: Canvas | undefined;
const whole = (): Canvas => (drawn ??= drawPlace(BEYOND.x, BEYOND.y));

function place({ k }: Frame): Canvas {
  const drawn = whole();
  const [canvas, g] = newCanvas(drawn.width * k, drawn.height * k);
  g.drawImage(drawn, 0, 0, canvas.width, canvas.height);
  return canvas;
}

export const PITCH = { w: W, h: H, beyondX: BEYOND.x, beyondY: BEYOND.y, draw: place };
export const pitch = (): Canvas => onCanvas(PITCH);

/**
 * The picture beside the canvas in wide windows. It isn't blurred, because such windows show it small. It gets darker
 * towards its left and right edge.
 */
export function pitchAround(): Canvas {
  const canvas = place({ beyondX: BEYOND.x, beyondY: BEYOND.y, k: 0.5 });
  const g = canvas.getContext('2d');
  const dark = g.createLinearGradient(0, 0, canvas.width, 0);
  const lit = BEYOND.x / (W + 2 * BEYOND.x);
  for (const [share, strength] of [
    [0, 0.86],
    [0.5, 0.56],
    [0.85, 0.36],
    [1, 0],
  ] as const) {
    dark.addColorStop(lit * share, `rgba(8,10,40,${strength})`);
    dark.addColorStop(1 - lit * share, `rgba(8,10,40,${strength})`);
  }
  g.fillStyle = dark;
  g.fillRect(0, 0, canvas.width, canvas.height);
  return canvas;
}

/** The size of a picture behind a goal line. Only tall windows show it, and they show nothing beside the walls. */
export const GOAL = { w: W - 2 * 168, h: BEYOND.y };

/** The area behind a goal line. It is as sharp as the pitch. */
export function behindGoal(isUpper: boolean): Canvas {
  const [canvas, g] = newCanvas(GOAL.w, GOAL.h);
  g.drawImage(whole(), (W - GOAL.w) / -2 - BEYOND.x, isUpper ? 0 : -BEYOND.y - H);
  const dark = g.createLinearGradient(0, isUpper ? GOAL.h : 0, 0, isUpper ? 0 : GOAL.h);
  dark.addColorStop(0.5, 'rgba(6,8,34,0)');
  dark.addColorStop(1, 'rgba(6,8,34,.8)');
  g.fillStyle = dark;
  g.fillRect(0, 0, GOAL.w, GOAL.h);
  return canvas;
}
