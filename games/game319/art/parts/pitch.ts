import { type Canvas, newCanvas } from '../../../../art/base/canvas.ts';
import { chain, goalPicture, move, pitchLines, stadium, turnY } from '../../../../art/world/index.ts';
import { line } from '../../../../art/world/paint.ts';
import { around, blendOut, type Frame, widerFov } from '../../../../art/world/places/around.ts';
import { BALL, LINE, PLAN, UNIT } from './view.ts';

const { w: W, h: H } = PLAN;
/** Enlarges the lines of the pitch, because the ball starts further away than at a real penalty. */
const WIDER = (LINE - BALL) / 11;
const CENTRE = 16;

function lines(x: number, z: number, pixel: number): number {
  const own = pitchLines(x / WIDER, (LINE - z) / WIDER, (pixel / WIDER) * 1.6);
  const circle = line(Math.hypot(x, z - CENTRE) - 9.15, 0.14, pixel * 4);
  return Math.max(own, circle, line(z - CENTRE, 0.14, pixel * 2.2));
}

/** The same view for a picture that shows more than the canvas. */
function planFor({ beyondX, beyondY, k }: Frame) {
  const [w, h] = [(W + 2 * beyondX) * k, (H + 2 * beyondY) * k];
  return { ...PLAN, w, h, fov: widerFov(PLAN.fov, h / (H * k)) };
}

/** Canvas y where the roof, the advertising boards and the grass begin. */
const ROOF = 160;
const BOARDS = 388;
const LAWN = 405;

/** Blurs and darkens the stands. At first the ball is as small as a head in the crowd, and would be hard to see. */
function quieten(canvas: Canvas, { beyondX, beyondY, k }: Frame): void {
  const [sharp, copy] = newCanvas(canvas.width, canvas.height);
  copy.drawImage(canvas, 0, 0);
  const g = canvas.getContext('2d');
  g.save();
  g.setTransform(k, 0, 0, k, beyondX * k, beyondY * k);
  g.beginPath();
  g.rect(-beyondX, ROOF, W + 2 * beyondX, BOARDS - ROOF);
  g.clip();
  g.filter = `blur(${1.8 * k}px)`;
  g.drawImage(sharp, -beyondX, -beyondY, W + 2 * beyondX, H + 2 * beyondY);
  g.filter = 'none';
  const haze = g.createLinearGradient(0, ROOF, 0, LAWN);
  haze.addColorStop(0, 'rgba(16,28,96,0)');
  haze.addColorStop(0.4, 'rgba(16,28,96,.2)');
  haze.addColorStop(1, 'rgba(16,28,96,.2)');
  g.fillStyle = haze;
  g.fillRect(-beyondX, ROOF, W + 2 * beyondX, LAWN);
  g.restore();
}

const ON_CANVAS: Frame = { beyondX: 0, beyondY: 0, k: 1 };

/** The pitch at night, seen from inside the goal, darker towards the edges. */
function ground(frame: Frame): Canvas {
  const { beyondX, beyondY, k } = frame;
  const plan = planFor(frame);
  const lawn = { light: '#4c9a3a', dark: '#357d33', stripe: 6.5 };
  const { canvas } = stadium(plan.w, plan.h, {
    ...plan,
    goal: false,
    lines,
    lawn,
    night: true,
    words: false,
    // The picture around the canvas shows no floodlights, because their glare would be too large.
    lights: beyondY ? 90 : 12.6,
  });
  const g = canvas.getContext('2d');
  g.setTransform(k, 0, 0, k, beyondX * k, beyondY * k);
  const light = g.createRadialGradient(640, 470, 120, 640, 470, 760);
  light.addColorStop(0, '#ffffff');
  light.addColorStop(0.45, '#dfe6f2');
  light.addColorStop(1, '#8391ba');
  g.globalCompositeOperation = 'multiply';
  g.fillStyle = light;
  g.fillRect(-beyondX, LAWN, W + 2 * beyondX, H + beyondY);
  g.resetTransform();
  g.globalCompositeOperation = 'source-over';
  quieten(canvas, frame);
  return canvas;
}

const net = (frame: Frame): Canvas =>
  goalPicture(
    planFor(frame),
    { half: 17.5 * UNIT, height: 15 * UNIT, post: 0.5 * UNIT, open: true, low: 5.25, top: 5.25, string: 0.0075 },
    { night: true, at: chain(move(0, 0, LINE), turnY(Math.PI)) },
  );

/** Posts, bar and net around the keeper. */
export const goal = (): Canvas => net(ON_CANVAS);

export const PITCH = { w: W, h: H, beyondX: 260, beyondY: 820, draw: ground };

export const pitch = (): Canvas => blendOut(ground(ON_CANVAS), around(PITCH), { sides: 50, ends: 90 });

/** The net continues around the canvas, and fades into the dark. */
export function pitchAround(): Canvas {
  const canvas = around(PITCH);
  const hanging = net({ ...PITCH, k: 0.5 });
  const g = hanging.getContext('2d');
  const { width: w, height: h } = hanging;
  g.globalCompositeOperation = 'source-atop';
  g.fillStyle = '#9aa6cf';
  g.fillRect(0, 0, w, h);
  g.globalCompositeOperation = 'destination-in';
  for (const [x, y] of [
    [w, 0],
    [0, h],
  ] as const) {
    const dark = g.createLinearGradient(0, 0, x, y);
    for (const [at, alpha] of [
      [0, 0],
      [0.34, 0.85],
      [0.66, 0.85],
      [1, 0],
    ] as const)
      dark.addColorStop(at, `rgba(0,0,0,${alpha})`);
    g.fillStyle = dark;
    g.fillRect(0, 0, w, h);
  }
  const whole = canvas.getContext('2d');
  whole.globalCompositeOperation = 'source-over';
  whole.drawImage(hanging, 0, 0);
  return canvas;
}
