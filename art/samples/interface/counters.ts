import {
  CAR_DASHBOARD,
  DIAL,
  dashboard,
  gearButton,
  hub,
  nitroButton,
  progressBar,
  revNeedle,
  shiftMark,
} from '../../ui/dashboard.ts';
import { drawing, flipDigit, GOLD_NUMBER, label, lampBoard, lampDigit } from '../../ui/index.ts';

const K = 2;

/** Digits of flip boards, lamps and counters, and a race's instruments on its canvas of 700 × 450. */
export const counters = drawing(
  780 * K,
  190 * K,
  (paper) => {
    const c = paper.at();
    c.fillStyle = '#79839a';
    c.fillRect(0, 0, 780, 190);
    for (let i = 0; i < 6; i++) flipDigit(paper, String(i), 40 + i * 42, 38);
    lampBoard(paper, 16, 76, 250, 62);
    for (let i = 0; i < 6; i++) lampDigit(paper, String(i + 4), 42 + i * 40, 107, 42);
    label(paper, '0123456789', 140, 164, { size: 36, ...GOLD_NUMBER });
    paper.inset(
      (inner) => {
        dashboard(inner);
        shiftMark(inner, DIAL.x, 438, Math.PI * -0.2);
        revNeedle(inner, DIAL.x, DIAL.y, Math.PI * -0.35);
        hub(inner);
        progressBar(inner, CAR_DASHBOARD.bars, 18.5, 0.7);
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
