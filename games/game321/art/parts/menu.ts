import { type Canvas, newCanvas } from '../../../../art/base/canvas.ts';
import { figure, MOODS } from '../../../../art/figures/index.ts';
import { proud } from '../../../../art/figures/movements/clay-shooting.ts';
import { bulge, glyphs, type LetterLook, letters, Paper } from '../../../../art/ui/index.ts';
import { clayBurst, clayTarget } from '../../../../art/world/props/skeet/clay-target.ts';
import { CANVAS, passOut, range } from './range.ts';
import { SHOOTER } from './shooter.ts';

const BUILD = { keyWidth: 6, inkWidth: 10, edge: 12, depth: [0, 20] } satisfies LetterLook;

function title(paper: Paper, x: number, y: number): void {
  const line = glyphs('SKEET', { size: 205, track: 5, warp: bulge(0.1) });
  letters(paper, line.shapes, x - line.width / 2, y, {
    ...BUILD,
    face: ['#FFF7C8', '#FFC02E', '#FF7A14'],
    body: ['#1F5FD0', '#142C78'],
  });
}

/** The menu's background: the blurred shooting range, and the name of the game. */
export function menuPicture(): Canvas {
  const { w, h } = CANVAS;
  const [canvas, c] = newCanvas(w, h);
  c.filter = 'blur(3.2px)';
  c.drawImage(range(), -6, -6, w + 12, h + 12);
  c.filter = 'none';
  const calm = c.createLinearGradient(0, 0, 0, h);
  calm.addColorStop(0, 'rgba(190,228,255,.12)');
  calm.addColorStop(1, 'rgba(190,228,255,.3)');
  c.fillStyle = calm;
  c.fillRect(0, 0, w, h);
  passOut(canvas);

  const centre = (picture: Canvas, x: number, y: number, turn = 0) => {
    c.save();
    c.translate(x, y);
    c.rotate(turn);
    c.drawImage(picture, -picture.width / 2, -picture.height / 2);
    c.restore();
  };
  centre(clayBurst(380, 0.16), 190, 400);
  centre(clayTarget(170, 95), 408, 196, -0.22);
  const paper = new Paper(1, w, h);
  title(paper, 606, 448);
  c.drawImage(paper.canvas, 0, 0);
  return canvas;
}

export const HERO = 602;
/** The shooter in the menu, who stands on its lower edge. */
export const hero = (): Canvas =>
  figure({
    pose: proud,
    yaw: -14,
    above: 3,
    who: SHOOTER,
    mood: MOODS.grin,
    px: HERO / 0.86,
    density: 1,
    w: 0.86,
    h: 0.86,
    middle: [0, 112],
  });
