import { DIAL, dashboard, gearButton, hub, nitroButton, revNeedle, shiftMark } from '../../ui/dashboard.ts';
import { drawing, GOLD_NUMBER, label } from '../../ui/index.ts';

const K = 2;

/** Digits of counters, and the instruments of a race on their canvas of 700 × 450 units. */
export const counters = drawing(
  780 * K,
  190 * K,
  (paper) => {
    const c = paper.at();
    c.fillStyle = '#79839a';
    c.fillRect(0, 0, 780, 190);
    label(paper, '0123456789', 140, 95, { size: 36, ...GOLD_NUMBER });
    paper.inset(
      (inner) => {
        dashboard(inner);
        shiftMark(inner, DIAL.x, 438, Math.PI * -0.2);
        revNeedle(inner, DIAL.x, DIAL.y, Math.PI * -0.35);
        hub(inner);
        nitroButton(inner, 60, 390, 84);
        gearButton(inner, 640, 380, 78, 120, true);
        label(inner, '147', 194, 419, { size: 38, font: 'Saira Condensed' });
        label(inner, '4', 508, 419, { size: 40, font: 'Saira Condensed' });
      },
      { w: 700, h: 450 },
      530,
      190 - 450 * 0.34,
      0.68,
    );
  },
  K,
);
