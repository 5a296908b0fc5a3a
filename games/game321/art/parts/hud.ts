import { type Canvas, drawFine } from '../../../../art/base/canvas.ts';
import { TAU } from '../../../../art/base/maths.ts';
import { INK } from '../../../../art/ui/index.ts';

/** The cross-hair. Its white lines have a dark outline, so that they are visible in front of sky and grass. */
export const scope = (size: number): Canvas =>
  drawFine(size, size, (c) => {
    const r = size / 2;
    c.translate(r, r);
    c.lineCap = 'round';
    const lines = () => {
      c.beginPath();
      c.arc(0, 0, r * 0.74, 0, TAU);
      c.stroke();
      for (let i = 0; i < 4; i++) {
        c.beginPath();
        c.moveTo(r * 0.3, 0);
        c.lineTo(r * 0.92, 0);
        c.stroke();
        c.rotate(TAU / 4);
      }
    };
    c.strokeStyle = INK;
    c.lineWidth = r * 0.15;
    lines();
    c.strokeStyle = '#ffffff';
    c.lineWidth = r * 0.075;
    lines();
    c.fillStyle = INK;
    c.beginPath();
    c.arc(0, 0, r * 0.085, 0, TAU);
    c.fill();
    c.fillStyle = '#ff3b30';
    c.beginPath();
    c.arc(0, 0, r * 0.055, 0, TAU);
    c.fill();
  });

/** A cartridge with its brass end at the bottom. */
export const cartridge = (w: number, h: number): Canvas =>
  drawFine(w, h, (c) => {
    const body = (x: number, y: number, width: number, height: number, colours: [string, string, string]) => {
      const round = c.createLinearGradient(x, 0, x + width, 0);
      round.addColorStop(0, colours[0]);
      round.addColorStop(0.35, colours[1]);
      round.addColorStop(1, colours[2]);
      c.fillStyle = round;
      c.fillRect(x, y, width, height);
    };
    c.fillStyle = INK;
    c.beginPath();
    c.roundRect(w * 0.08, h * 0.02, w * 0.84, h * 0.96, w * 0.2);
    c.fill();
    body(w * 0.22, h * 0.08, w * 0.56, h * 0.6, ['#e8382f', '#ff8a78', '#a81620']);
    body(w * 0.18, h * 0.68, w * 0.64, h * 0.24, ['#e0a32c', '#fff0a8', '#a8701a']);
  });

type Shot = 'hit' | 'available' | 'nohit';

/** The icon of a target in the row at the bottom: waiting, hit (with a green tick) or missed (pale). */
export const targetIcon = (w: number, h: number, shot: Shot): Canvas =>
  drawFine(
    w,
    h,
    (c) => {
      const x = w / 2;
      const y = h / 2;
      const disc = (rx: number, ry: number, colour: string, dy = 0) => {
        c.fillStyle = colour;
        c.beginPath();
        c.ellipse(x, y + dy, w * rx, w * ry, 0, 0, TAU);
        c.fill();
      };
      if (shot === 'hit') {
        disc(0.44, 0.44, '#0f5534');
        disc(0.37, 0.37, '#4fc03a');
        c.strokeStyle = '#ffffff';
        c.lineWidth = w * 0.13;
        c.lineCap = c.lineJoin = 'round';
        c.beginPath();
        c.moveTo(x - w * 0.17, y + w * 0.01);
        c.lineTo(x - w * 0.04, y + w * 0.14);
        c.lineTo(x + w * 0.18, y - w * 0.13);
        c.stroke();
        return;
      }
      const [rim, face, top] = shot === 'nohit' ? ['#3d4478', '#5d659c', '#7a82b6'] : ['#8a2c08', '#ff7a1a', '#ffb070'];
      disc(0.42, 0.24, rim, w * 0.08);
      disc(0.38, 0.2, face, 0);
      disc(0.2, 0.09, top, -w * 0.03);
    },
    4,
  );
