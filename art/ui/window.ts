import { mix, rgba } from '../base/colour.ts';
import { hollow, SLOT } from './hollow.ts';
import { BOARDS, INK, SHADOW } from './palette.ts';
import { type Paper, shaded } from './paper.ts';
import { circle, cut, roundRect } from './path.ts';
import { relief } from './relief.ts';
import { solid } from './solid.ts';
import { amber, indigo, type Tone } from './tones.ts';
import { label } from './words.ts';

/** Upper left corner and size in units. */
export type Rect = [x: number, y: number, w: number, h: number];

export interface PanelLook {
  corner?: number;
  frameWidth?: number;
  /** Ivory for texts and choices, dark for numbers and for panels next to the game, or a list of other colours. */
  board?: keyof typeof BOARDS | readonly string[];
  depth?: number;
  /** Strength of the shadow. Use 0 if the picture has no room for it. */
  shadow?: number;
}

/**
 * A window: a raised frame around an empty board. Leave 20 units around it for the outline, the side and the shadow.
 */
export function panel(paper: Paper, [x, y, w, h]: Rect, o: PanelLook = {}): void {
  const { corner = 26, frameWidth = 11, board = 'ivory', depth = 7, shadow = 0.42 } = o;
  const { light, face, low, wall } = indigo;
  const { k } = paper;
  const ink = paper.inked(4);
  const outer = roundRect(x, y, w, h, corner);
  const inner = roundRect(
    x + frameWidth,
    y + frameWidth,
    w - 2 * frameWidth,
    h - 2 * frameWidth,
    corner - frameWidth * 0.62,
  );
  const context = paper.at();
  if (shadow) {
    context.save();
    context.filter = `blur(${4.5 * k}px)`;
    context.fillStyle = rgba(SHADOW, shadow);
    context.fill(roundRect(x, y + depth + 6, w, h, corner));
    context.restore();
  }
  context.fillStyle = INK;
  context.fill(roundRect(x - ink, y - ink, w + 2 * ink, h + 2 * ink + depth, corner + ink));
  context.fillStyle = shaded(context, 0, 0, [mix(wall, face, 0.25), wall], x, x + w);
  context.fill(roundRect(x, y, w, h + depth, corner));
  const fill = typeof board === 'string' ? BOARDS[board] : board;
  hollow(paper, inner, { fill, deep: 6, shade: board === 'ivory' ? '#7A5420' : '#05061C', lip: '#000000' });

  const ring = paper.layer(paper.pixels([x, y, x + w, y + h]));
  const painter = ring.at();
  painter.fillStyle = shaded(painter, y, y + h, [light, face, low]);
  painter.fill(cut(outer, inner));
  relief(ring.canvas, { edge: frameWidth * 0.45 * k, high: 0.85, soft: 0.5 * k, to: wall });
  paper.put(ring);
}

/** A name plate with two rivets, for the upper frame of a window. Its middle is at x, y. */
export function plate(
  paper: Paper,
  text: string,
  x: number,
  y: number,
  w: number,
  h: number,
  o: { tone?: Tone; size?: number } = {},
): void {
  const { light, face, low, wall, deep } = o.tone ?? amber;
  const { size = h * 0.62 } = o;
  solid(paper, roundRect(-w / 2, -h / 2, w, h, h * 0.34), {
    at: [x, y],
    fill: [light, face, low],
    wall,
    depth: 5,
    inkWidth: 4,
    edge: h * 0.13,
    high: 0.7,
  });
  for (const side of [-1, 1])
    solid(paper, circle(0, 0, h * 0.085), {
      at: [x + side * (w / 2 - h * 0.3), y],
      fill: ['#FFFBEA', '#E9CF9B'],
      inkWidth: 1.6,
      ink: wall,
      edge: h * 0.07,
      shadow: 0,
    });
  label(paper, text, x, y, {
    size,
    track: size * 0.03,
    face: ['#FFFFFF', '#FFF2D2'],
    body: [wall, deep],
    depth: [0, size * 0.07],
    ink: deep,
    inkWidth: size * 0.055,
    edge: size * 0.045,
    dim: [0.74, 0.62, 0.62],
  });
}

/** The heading of all pause screens. It is on the upper frame of a window, or alone above the buttons. */
export const pausedPlate = (paper: Paper, x: number, y: number, w = 260, h = 66): void =>
  plate(paper, 'PAUSED', x, y, w, h);

/** The dark outline of a slot with round ends. */
function inkRim(paper: Paper, [x, y, w, h]: Rect): void {
  const ink = paper.inked(3);
  const context = paper.at();
  context.fillStyle = INK;
  context.fill(roundRect(x - ink, y - ink, w + 2 * ink, h + 2 * ink, h / 2 + ink));
}

/** The empty slot of a progress bar, with a dark outline. */
export function barSlot(paper: Paper, [x, y, w, h]: Rect): void {
  inkRim(paper, [x, y, w, h]);
  hollow(paper, roundRect(x, y, w, h, h / 2), SLOT);
}

/** The striped, filled part of a progress bar. `share`: how much is filled, from 0 to 1. */
export function barFill(
  paper: Paper,
  [x, y, w, h]: Rect,
  share = 1,
  fill: readonly string[] = ['#FFE27A', '#FFB422', '#F58A18'],
): void {
  const gap = h * 0.13;
  const length = Math.max(h - 2 * gap, (w - 2 * gap) * share);
  solid(paper, roundRect(x + gap, y + gap, length, h - 2 * gap, h / 2 - gap), {
    fill,
    inkWidth: 0,
    shadow: 0,
    edge: h * 0.3,
    paint: (context) => {
      context.globalAlpha = 0.28;
      context.fillStyle = '#FFF6C8';
      for (let i = -1; i < (length / h) * 1.1 + 1; i++) {
        const left = x + i * h * 0.95;
        context.beginPath();
        context.moveTo(left, y + h);
        context.lineTo(left + h * 0.42, y + h);
        context.lineTo(left + h * 0.92, y);
        context.lineTo(left + h * 0.5, y);
        context.fill();
      }
      context.globalAlpha = 1;
    },
  });
}

/** A dark capsule behind a number, beside a coin or clock at the top of the screen. */
export function capsule(paper: Paper, [x, y, w, h]: Rect, shadow = 0.35): void {
  const context = paper.at();
  context.save();
  context.filter = `blur(${3 * paper.k}px)`;
  context.fillStyle = rgba(SHADOW, shadow);
  context.fill(roundRect(x, y + 4, w, h, h / 2));
  context.restore();
  inkRim(paper, [x, y, w, h]);
  hollow(paper, roundRect(x, y, w, h, h / 2), SLOT);
}

/** A slot for a large number on a board. */
export function numberSlot(paper: Paper, [x, y, w, h]: Rect): void {
  hollow(paper, roundRect(x, y, w, h, h * 0.3), SLOT);
}
