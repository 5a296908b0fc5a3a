import { MOODS, PEOPLE, portrait } from '../../figures/index.ts';
import { CREATURES } from '../../figures/jointed/creatures/league.ts';
import { piece } from '../../figures/jointed/creatures/pieces.ts';
import type { Draw } from '../../recipe.ts';
import { badge, robot } from '../../ui/badge.ts';
import {
  barFill,
  barSlot,
  button,
  coin,
  drawing,
  enlarged,
  GOLD_NUMBER,
  ICONS,
  label,
  labelOnDark,
  numberSlot,
  type Paper,
  panel,
  plate,
  poolBall,
  print,
  star,
  TONES,
} from '../../ui/index.ts';

const K = 2;
const ground = (paper: Paper, w: number, h: number): void => {
  const c = paper.at();
  c.fillStyle = '#a9c3dc';
  c.fillRect(0, 0, w, h);
};
const sample = (w: number, h: number, paint: (paper: Paper) => void): Draw =>
  drawing(
    w * K,
    h * K,
    (paper) => {
      ground(paper, w, h);
      paint(paper);
    },
    K,
  );

/** All icons, and the three states of a button. */
export const buttons = sample(780, 150, (paper) => {
  const tones = [TONES.green, TONES.amber, TONES.blue, TONES.red];
  for (const [i, icon] of Object.values(ICONS).entries())
    button(paper, 26 + (i % 13) * 44, 28 + Math.floor(i / 13) * 46, { w: 39, h: 39 }, { icon, tone: tones[i % 4]! });
  for (const [i, state] of (['up', 'down', 'off'] as const).entries())
    button(paper, 650, 28 + i * 46, { w: 100, h: 40 }, { icon: ICONS.play, label: 'PLAY', state });
  badge(paper, [742, 36, 0.55], TONES.red, robot);
  badge(paper, [742, 104, 0.55], TONES.blue, portrait({ who: PEOPLE.rusty, mood: MOODS.grin, px: 120 }));
  const { canvas } = piece(CREATURES.unicorn, 'head', { px: 150, yaw: 24 });
  badge(paper, [400, 122, 0.5], TONES.amber, canvas);
  barSlot(paper, [18, 110, 300, 24]);
  barFill(paper, [18, 110, 300, 24], 0.62);
});

/**
 * Windows. All have the same frame. Ivory ones are for texts and choices, dark ones for numbers and for panels next to
 * the game.
 */
export const windows = sample(780, 330, (paper) => {
  panel(paper, [24, 40, 230, 266]);
  plate(paper, 'PAUSED', 139, 42, 150, 40);
  button(paper, 139, 104, { w: 166, h: 54 }, { icon: ICONS.play, label: 'RESUME' });
  button(paper, 139, 166, { w: 166, h: 54 }, { tone: TONES.amber, icon: ICONS.restart, label: 'RESTART' });
  for (const [i, icon] of [ICONS.home, ICONS.sound, ICONS.settings].entries())
    button(paper, 79 + i * 60, 238, { w: 50, h: 50 }, { tone: TONES.blue, icon });

  panel(paper, [280, 40, 230, 266], { board: 'dark' });
  for (const [i, x] of [320, 395, 470].entries())
    star(paper, [x, i === 1 ? 44 : 56, i === 1 ? 0.9 : 0.68, (i - 1) * 0.2], i < 2);
  labelOnDark(paper, 'LEVEL 7', 395, 114, { size: 26 });
  numberSlot(paper, [310, 136, 170, 50]);
  label(paper, '12 480', 395, 161, { size: 38, ...GOLD_NUMBER });
  labelOnDark(paper, 'BEST 15 200', 395, 208, { size: 19 });
  button(paper, 395, 264, { w: 74, h: 74 }, { icon: ICONS.next });
  button(paper, 330, 268, { w: 48, h: 48 }, { tone: TONES.blue, icon: ICONS.home });
  button(paper, 460, 268, { w: 48, h: 48 }, { tone: TONES.amber, icon: ICONS.restart });

  poolBall(paper, [620, 130, 0.8]);
  coin(paper, [736, 60, 0.5]);
});

const score = (paper: Paper): void => {
  panel(paper, [9, 8, 182, 68], { corner: 20, frameWidth: 7, board: 'dark' });
  labelOnDark(paper, 'SCORE 7', 76, 42, { size: 22 });
  button(paper, 158, 41, { w: 40, h: 40 }, { tone: TONES.amber, icon: ICONS.pause });
};

/** A picture for a canvas game, normal and with thicker outlines. Both are enlarged as on a phone. */
export const enlargedPictures = async () => {
  const [usual, bold] = [await drawing(200, 94, score)(), await enlarged(drawing(200, 94, score))()];
  return sample(780, 200, (paper) => {
    const c = paper.at();
    c.drawImage(usual, 10, 6, 370, 174);
    c.drawImage(bold, 400, 6, 370, 174);
    print(paper, 'usual', 195, 196, 16);
    print(paper, 'enlarged(…)', 585, 196, 16);
  })();
};
